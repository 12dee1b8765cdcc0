namespace Talvo.Server.Players;

internal sealed class OwnedAgent
{
    public int Rank { get; set; } = 1;

    /// <summary>Levels of the unlocked skills, by skill id.</summary>
    public Dictionary<uint, int> Skills { get; set; } = [];
}
