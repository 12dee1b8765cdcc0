using System.Text.Json.Serialization;
using Talvo.Balance.Data;
using Talvo.Tutorials;

namespace Talvo.Server.Players;

/// <summary>A player's saved state. Properties missing from older JSON documents keep their defaults.</summary>
internal sealed class PlayerState
{
    [JsonIgnore]
    public long Uid { get; set; }

    /// <summary>The player's secret credential, sent only to that player's client.</summary>
    [JsonIgnore]
    public Guid Guid { get; set; }

    [JsonIgnore]
    public string? StoredState { get; set; }

    public string Name { get; set; } = "";
    public int Age { get; set; }
    public DateTime Registered { get; set; }
    public DateTime LastLogin { get; set; }

    /// <summary>The time of the copy that has replaced the player's damaged record, or null if that never happened.</summary>
    public DateTime? RestoredFrom { get; set; }

    /// <summary>Days between the last two logins.</summary>
    public int DaysAway { get; set; }

    /// <summary>The client's language name.</summary>
    public string Language { get; set; } = "";

    /// <summary>Access tokens and the times at which they were issued.</summary>
    public Dictionary<string, DateTime> Tokens { get; set; } = [];

    /// <summary>The last level whose reward was claimed; the experience may already be enough for more.</summary>
    public int Level { get; set; } = 1;
    public bool HasNoAds { get; set; }

    /// <summary>Amounts by item id, including items that are back at zero.</summary>
    public Dictionary<uint, int> Items { get; set; } = [];

    /// <summary>The refill time at which each energy's stored amount was current.</summary>
    public Dictionary<uint, DateTime> EnergyTimes { get; set; } = [];

    /// <summary>The agents that the player owns, by id.</summary>
    public Dictionary<uint, OwnedAgent> Agents { get; set; } = [];

    /// <summary>Values by setting type and reference id.</summary>
    public Dictionary<AccountSettingsType, Dictionary<uint, string>> Settings { get; set; } = [];

    /// <summary>By episode id and level id.</summary>
    public Dictionary<uint, Dictionary<uint, LevelProgress>> Levels { get; set; } = [];

    /// <summary>The number of claimed star rewards, by episode id.</summary>
    public Dictionary<uint, int> EpisodeRewards { get; set; } = [];

    /// <summary>The start of the last spy mission that was open for this player. Older saves do not have it.</summary>
    public DateTime SpyMissionStart { get; set; }

    /// <summary>Today's tasks while a request is handled; the last day with a request otherwise.</summary>
    public TaskDay TaskDay { get; set; } = new();
    public TaskProgress Achievements { get; set; } = new();

    /// <summary>The day number of the last login reward; <see cref="LoginRewardDate"/> is when it was granted.</summary>
    public int LoginRewardDay { get; set; }
    public DateTime LoginRewardDate { get; set; }

    public HashSet<string> RedeemedCodes { get; set; } = [];
    public bool WasInvited { get; set; }

    /// <summary>The number of players who have redeemed this player's invite code.</summary>
    public int AcceptedInvites { get; set; }

    /// <summary>The offers that have started, by offer id.</summary>
    public Dictionary<uint, OfferState> Offers { get; set; } = [];

    /// <summary>The start of the last window in which each deal slot was bought, by slot.</summary>
    public Dictionary<int, DateTime> BoughtDeals { get; set; } = [];

    /// <summary>All accepted store payments, oldest first.</summary>
    public List<Payment> Payments { get; set; } = [];

    /// <summary>The bonuses of the most recent runs and free deals, oldest first.</summary>
    public List<VideoBonus> VideoBonuses { get; set; } = [];
    public Inbox Inbox { get; set; } = new();
    public EndlessState Endless { get; set; } = new();
    public PlayerStatistics Statistics { get; set; } = new();

    /// <summary>The last transaction log id; runs and deals share the sequence.</summary>
    public long LastRun { get; set; }

    /// <summary>The responses to the most recent requests with an idempotency key, oldest first.</summary>
    public List<SentResponse> Responses { get; set; } = [];

    public int AmountOf(uint item) => Items.GetValueOrDefault(item);

    public LevelProgress ProgressOf(uint episode, uint level)
    {
        if (!Levels.TryGetValue(episode, out var levels))
            Levels[episode] = levels = [];
        if (!levels.TryGetValue(level, out var progress))
            levels[level] = progress = new();
        return progress;
    }

    /// <summary>Sums the stars of both difficulties.</summary>
    public int StarsIn(EpisodeData episode)
    {
        var levels = Levels.GetValueOrDefault(episode.ID) ?? [];
        return episode.LevelReferences.Sum(id => levels.TryGetValue(id, out var level) ? level.Normal.Stars + level.Hard.Stars : 0);
    }

    [JsonIgnore]
    public TutorialType CompletedTutorials => (TutorialType)long.Parse(Settings[AccountSettingsType.TutorialFlags][0]);

    /// <summary>Reads a setting whose value is an item id.</summary>
    public uint Selected(AccountSettingsType type) => uint.Parse(Settings[type][0]);

    public void Set(AccountSettingsType type, uint reference, string value)
    {
        if (!Settings.TryGetValue(type, out var values))
            Settings[type] = values = [];
        values[reference] = value;
    }
}
