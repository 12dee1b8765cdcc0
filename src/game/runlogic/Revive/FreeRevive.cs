using Stage;

namespace Talvo.Revive;

/// <summary>An agent's chance of a free revive after the first death of a run. A failed attempt also uses it up.</summary>
/// <param name="chance">In percent.</param>
public class FreeRevive(float chance) : IRevive
{
    private const int MaxFreeRevives = 1;
    private int _usedFreeRevives;

    public bool IsGameTime() => true;

    public Task<ReviveResult> Revive()
    {
        _usedFreeRevives++;
        var isRevived = _usedFreeRevives <= MaxFreeRevives && SharedRandom.Range(0, 100) < chance;
        return Task.FromResult(isRevived ? ReviveResult.FreeReviveChance : ReviveResult.NoRevive);
    }
}
