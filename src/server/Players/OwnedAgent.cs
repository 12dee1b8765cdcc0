namespace Talvo.Server.Players;

internal sealed class OwnedAgent
{
    public int Rank { get; set; } = 1;

    /// <summary>Levels of the skills that are unlocked, by their rows.</summary>
    public Dictionary<uint, int> Skills { get; set; } = [];
}
