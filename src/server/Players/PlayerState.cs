using System.Text.Json.Serialization;

namespace Talvo.Server.Players;

/// <summary>All that is known of a player, as it is stored. What an older document lacks is as in a new player.</summary>
internal sealed class PlayerState
{
    [JsonIgnore]
    public long Uid { get; set; }

    /// <summary>Proves who is asking. Only the player's own program ever gets it.</summary>
    [JsonIgnore]
    public Guid Guid { get; set; }

    [JsonIgnore]
    public string? StoredState { get; set; }

    public string Name { get; set; } = "";
    public int Age { get; set; }
    public DateTime Registered { get; set; }
    public DateTime LastLogin { get; set; }

    /// <summary>Between the last two starts of the game.</summary>
    public int DaysAway { get; set; }

    /// <summary>The one that the client speaks, as it calls it.</summary>
    public string Language { get; set; } = "";

    /// <summary>One for each program that has signed in, with the time when it did.</summary>
    public Dictionary<string, DateTime> Tokens { get; set; } = [];

    /// <summary>The level whose reward the player has; the experience may reach further.</summary>
    public int Level { get; set; } = 1;
    public bool HasNoAds { get; set; }

    /// <summary>Amounts of everything that the player ever had.</summary>
    public Dictionary<uint, int> Items { get; set; } = [];

    /// <summary>When the amounts of energies were true; they have refilled since.</summary>
    public Dictionary<uint, DateTime> EnergyTimes { get; set; } = [];

    /// <summary>Those that the player owns.</summary>
    public Dictionary<uint, OwnedAgent> Agents { get; set; } = [];

    /// <summary>By what they set, and for what.</summary>
    public Dictionary<AccountSettingsType, Dictionary<uint, string>> Settings { get; set; } = [];

    /// <summary>By episode and level.</summary>
    public Dictionary<uint, Dictionary<uint, LevelProgress>> Levels { get; set; } = [];

    /// <summary>How many of an episode's rewards the player has; they come one after another.</summary>
    public Dictionary<uint, int> EpisodeRewards { get; set; } = [];

    /// <summary>The last day with tasks; <see cref="DayOf"/> begins the next one.</summary>
    public TaskDay TaskDay { get; set; } = new();
    public TaskProgress Achievements { get; set; } = new();

    /// <summary>The number of the last login reward, and when it was given.</summary>
    public int LoginRewardDay { get; set; }
    public DateTime LoginRewardDate { get; set; }

    /// <summary>By offer, from when on the player has got it.</summary>
    public Dictionary<uint, OfferState> Offers { get; set; } = [];
    public Inbox Inbox { get; set; } = new();
    public EndlessState Endless { get; set; } = new();
    public PlayerStatistics Statistics { get; set; } = new();

    /// <summary>The number of the last run.</summary>
    public long LastRun { get; set; }

    public int AmountOf(uint item) => Items.GetValueOrDefault(item);

    public LevelProgress ProgressOf(uint episode, uint level)
    {
        if (!Levels.TryGetValue(episode, out var levels))
            Levels[episode] = levels = [];
        if (!levels.TryGetValue(level, out var progress))
            levels[level] = progress = new();
        return progress;
    }

    public TaskDay DayOf(DateTime time) => TaskDay.Date == time.Date ? TaskDay : TaskDay = new() { Date = time.Date };

    /// <summary>A bit for each tutorial that is done.</summary>
    [JsonIgnore]
    public long TutorialFlags => long.Parse(Settings[AccountSettingsType.TutorialFlags][0]);

    /// <summary>For the settings that lead to something that the player owns.</summary>
    public uint Selected(AccountSettingsType type) => uint.Parse(Settings[type][0]);

    public void Set(AccountSettingsType type, uint reference, string value)
    {
        if (!Settings.TryGetValue(type, out var values))
            Settings[type] = values = [];
        values[reference] = value;
    }
}
