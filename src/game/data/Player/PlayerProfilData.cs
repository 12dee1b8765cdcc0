namespace Talvo.Player;

/// <summary>Another player, as shown in profiles and leaderboards.</summary>
public class PlayerProfilData : UserData
{
    public PlayerProfilData(long id)
        : base(id) => Inventory.Init();

    public long GroupId { get; set; }
    public long EndlessLeagueId { get; set; }
    public float Score { get; set; }

    /// <summary>Rank within the leaderboard group.</summary>
    public int Rank { get; set; }
}
