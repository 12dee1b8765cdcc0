using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>What is known of a player. It has no store of its own, but follows what the server sends.</summary>
public class UserData
{
    protected readonly AnalyticsService _analyticsService = ServiceLocator.Find<AnalyticsService>()!;

    public UserData(long id)
    {
        ID = id;
        Settings = new(Inventory);
    }

    public long ID { get; set; }
    public string Name { get; set; } = "";

    /// <summary>-1 until known.</summary>
    public int Age { get; set; } = -1;

    /// <summary>Nobody tells it.</summary>
    public int Genre { get; set; }
    public string AccessToken { get; set; } = "";

    /// <summary>Sees no ads between runs.</summary>
    public bool IsPremium { get; set; }

    /// <summary>Whether this is the player at this machine.</summary>
    public bool IsMe { get; protected init; }

    /// <summary>Days since the registration.</summary>
    public int UserAge { get; set; }
    public UserInventory Inventory { get; } = new();
    public UserProgress Progress { get; } = new();
    public UserSettings Settings { get; }
    public UserNews News { get; } = new();

    /// <summary>The level whose reward the player has taken. The experience may reach further.</summary>
    public int UserLevel { get; private set; } = 1;
    public long SumPlayTimeInMinutes { get; private set; }

    /// <summary>The <see cref="ePushNotificationTopics"/> that the player hears of.</summary>
    public int NotificationFilter { get; set; } = (int)ePushNotificationTopics.ALL;
    public DateTime? JoinDate { get; set; }

    public void SetUserLevel(int newLevel) => UserLevel = newLevel;

    /// <summary>Takes over what an answer of the server tells about the player, and leaves the rest.</summary>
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
        // The only agent of an answer is one that was just bought or upgraded.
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
        ServiceLocator.Find<IScheduler>()!.ExecuteOnMain(() => SyncPlayTime(playTime));
    }

    /// <summary>Takes the larger of the server's and the own count of minutes, and lets the analytics know the player.</summary>
    /// <param name="serverSumPlayTime">With the minutes of this session; 0 when the server did not tell.</param>
    public void SyncPlayTime(long serverSumPlayTime)
    {
        var session = TimeUtils.PlayTimeInMinutes();
        SumPlayTimeInMinutes = Math.Max(serverSumPlayTime, _analyticsService.GetMinutesPlayedFromPlayerPref() + session);
        // The analytics know themselves what was played here, and add the session to it.
        _analyticsService.SetMinutesPlayed(serverSumPlayTime - session);
        if (JoinDate is { } joinDate)
            _analyticsService.SetProperty("JoinDate", joinDate.ToString("s"));
        _analyticsService.SetProperty("UserAgeDays", $"{UserAge}");
    }

    /// <summary>Selects an agent that was just bought or upgraded, if this is the player at this machine.</summary>
    /// <param name="abilityId">The upgraded skill; 0 for none.</param>
    public virtual Task UpdateSelectedCharacter(CharacterSkin characterSkin, uint abilityId, int itemLevel) => Task.CompletedTask;
}
