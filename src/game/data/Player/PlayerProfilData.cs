namespace Talvo.Player;

/// <summary>Somebody else as profiles and leaderboards show them.</summary>
public class PlayerProfilData : UserData
{
    public PlayerProfilData(long id)
        : base(id) => Inventory.Init();

    public long GroupId { get; set; }
    public long EndlessLeagueId { get; set; }
    public float Score { get; set; }

    /// <summary>The place in the group.</summary>
    public int Rank { get; set; }
}
