using Korvat.Core.Modular;

namespace Talvo.Revive;

/// <inheritdoc cref="IReviveManager"/>
public class ReviveManager : IReviveManager, IModule
{
    private readonly List<IRevive> _autoRevives = [];

    public void Init() { }

    public void PushRevive(IRevive revive) => _autoRevives.Add(revive);

    public IRevive PopRevive()
    {
        var last = _autoRevives[^1];
        _autoRevives.RemoveAt(_autoRevives.Count - 1);
        return last;
    }

    public Task<ReviveResult> GameTimeRevive() => AutoRevive(gameTime: true);

    public Task<ReviveResult> PausedRevive() => AutoRevive(gameTime: false);

    /// <summary>The first that revives decides.</summary>
    public async Task<ReviveResult> AutoRevive(bool gameTime)
    {
        for (var i = _autoRevives.Count - 1; i >= 0; i--)
            if (_autoRevives[i].IsGameTime() == gameTime && await _autoRevives[i].Revive() is not ReviveResult.NoRevive and var result)
                return result;
        return ReviveResult.NoRevive;
    }

    public void Destroy() { }
}
