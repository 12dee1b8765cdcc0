using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>A player's data. It is not persisted locally but updated from responses.</summary>
public class UserData
{
    protected readonly AnalyticsService _analyticsService = ServiceLocator.Get<AnalyticsService>();

    public UserData(long id)
    {
        ID = id;
        Settings = new(Inventory);
    }

    public long ID { get; set; }

    /// <summary>Null until a response has carried a name.</summary>
    public string? Name { get; set; }

    /// <summary>-1 until the server has sent it.</summary>
    public int Age { get; set; } = -1;

    /// <summary>Never set by the server.</summary>
    public int Genre { get; set; }
    public string AccessToken { get; set; } = "";

    /// <summary>Premium players see no ads between runs.</summary>
    public bool IsPremium { get; set; }

    /// <summary>True for the local player.</summary>
    public bool IsMe { get; protected init; }

    /// <summary>Days since registration.</summary>
    public int UserAge { get; set; }
    public UserInventory Inventory { get; } = new();
    public UserProgress Progress { get; } = new();
    public UserSettings Settings { get; }
    public UserNews News { get; } = new();

    /// <summary>The highest claimed level. The experience may already reach a higher one.</summary>
    public int UserLevel { get; private set; } = 1;
    public long SumPlayTimeInMinutes { get; private set; }

    /// <summary>The subscribed <see cref="ePushNotificationTopics"/>, as a bit mask.</summary>
    public int NotificationFilter { get; set; } = (int)ePushNotificationTopics.ALL;
    public DateTime? JoinDate { get; set; }

    public void SetUserLevel(int newLevel) => UserLevel = newLevel;

    /// <summary>Applies the player fields that the response contains and leaves the others unchanged.</summary>
    public async Task Refresh(JObject data)
    {
        if (data.ContainsKey(NAME))
            Name = data[NAME];
        if (data.ContainsKey(AGE))
            Age = data[AGE];
        if (data.ContainsKey(USER_ACCESSTOKEN))
            AccessToken = data[USER_ACCESSTOKEN];
        if (data.ContainsKey(ACCOUNT_AGE_IN_DAYS))
            UserAge = data[ACCOUNT_AGE_IN_DAYS];

        Progress.AddProgress(data[PROGRESS] as JObject);
        Inventory.UpdateInventory(data[INVENTORY]);
        var ranks = data[CHARACTER_LEVELS].AsArray();
        Inventory.UpdateCharacters(ranks);
        Inventory.UpdateAbilities(data[CHARACTER_ABILITIES].AsArray());
        if (data.ContainsKey(SETTINGS))
            Settings.Refresh(data[SETTINGS].AsArray());
        // A response that lists exactly one agent means that this agent was just bought or upgraded.
        if (ranks is [var upgrade] && Inventory.GetCharaterSkin(upgrade[CHARACTER_ID]) is { } agent)
            await UpdateSelectedCharacter(agent, upgrade[ABILITY_ID], upgrade[LEVEL]);
        Progress.Refresh(data[PROGRESS].AsArray());
        if (data.ContainsKey(NEWS))
            News.Refresh(data[NEWS].AsArray());

        if (data.ContainsKey(XP_LEVEL))
            SetUserLevel(data[XP_LEVEL].AsInt(1));
        if (data.ContainsKey(PREMIUM))
            IsPremium = data[PREMIUM].AsBool(false);
        if (data.ContainsKey(NOTIFICATION_FILTER))
            NotificationFilter = data[NOTIFICATION_FILTER].AsInt(1);
        if (data.ContainsKey(JOIN_DATE))
            JoinDate = data[JOIN_DATE].AsDate();
        var playTime = data.ContainsKey(PLAY_TIME_MINUTES) ? data[PLAY_TIME_MINUTES].AsLong(0) + TimeUtils.PlayTimeInMinutes() : 0;
        ServiceLocator.Get<IScheduler>().ExecuteOnMain(() => SyncPlayTime(playTime));
    }

    /// <summary>Takes the larger of the server's and the local play time, and updates the analytics properties.</summary>
    /// <param name="serverSumPlayTime">Minutes including this session; 0 if the server sent none.</param>
    public void SyncPlayTime(long serverSumPlayTime)
    {
        var session = TimeUtils.PlayTimeInMinutes();
        SumPlayTimeInMinutes = Math.Max(serverSumPlayTime, _analyticsService.GetMinutesPlayedFromPlayerPref() + session);
        // The analytics service adds the current session itself.
        _analyticsService.SetMinutesPlayed(serverSumPlayTime - session);
        if (JoinDate is { } joinDate)
            _analyticsService.SetProperty("JoinDate", joinDate.ToString("s"));
        _analyticsService.SetProperty("UserAgeDays", $"{UserAge}");
    }

    /// <summary>Selects an agent that was just bought or upgraded; applies to the local player only.</summary>
    /// <param name="abilityId">The upgraded skill, or 0.</param>
    public virtual Task UpdateSelectedCharacter(CharacterSkin characterSkin, uint abilityId, int itemLevel) => Task.CompletedTask;
}
