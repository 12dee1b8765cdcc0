using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Security;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.Player;

/// <summary>The local player. Some values are stored only on this device, separately for each server environment.</summary>
public class MyUserData : UserData
{
    private readonly SecuredPlayerPrefsInt _playCount = new(PlayerPrefKeys.USER_PLAY_COUNT);
    private readonly SecuredPlayerPrefsDateTime _dailyLoginRewardLastClaimed = new(PlayerPrefKeys.DAILY_LOGIN_REWARD_LAST_CLAIMED);
    private readonly List<int> _sessionStars = [];
    private int _purchaseCount;

    public MyUserData(long id)
        : base(id)
    {
        IsMe = true;
        // The callback must not capture this instance, which the next login replaces.
        var playCount = _playCount;
        ServiceLocator.Get<GameService>().OnGameStarted.AddListener(this, () => playCount.Add(1));
    }

    public PlayerStats PlayerStats { get; set; } = new();

    /// <summary>Number of runs started on this device, including restarts.</summary>
    public int PlayCount => _playCount;

    public DateTime DailyLoginRewardLastClaimed
    {
        get => _dailyLoginRewardLastClaimed;
        set => _dailyLoginRewardLastClaimed.SetValue(value);
    }

    public int DailyLoginRewardLastDay
    {
        get => SecuredPlayerPrefs.GetInt(PlayerPrefKeys.DAILY_LOGIN_REWARD_LAST_DAY, 0);
        set => SecuredPlayerPrefs.SetInt(PlayerPrefKeys.DAILY_LOGIN_REWARD_LAST_DAY, value);
    }

    /// <summary>The time of the copy that has replaced the player's damaged saved game, or null if that never happened.</summary>
    public DateTime? RestoredFrom { get; set; }

    /// <summary>The value of <see cref="RestoredFrom"/> that the player has been told.</summary>
    public DateTime ReportedRestoredFrom
    {
        get => SecuredPlayerPrefs.GetDateTime(PlayerPrefKeys.REPORTED_RESTORED_FROM, DateTime.MinValue);
        set => SecuredPlayerPrefs.SetDateTime(PlayerPrefKeys.REPORTED_RESTORED_FROM, value);
    }

    /// <summary>Number of real-money purchases.</summary>
    public int PurchaseCount
    {
        get => _purchaseCount;
        set
        {
            _purchaseCount = value;
            _analyticsService.SetProperty(AnalyticsKeys.SPENDING_USER, $"{value > 0}");
        }
    }

    /// <summary>Number of run results shown since the application started.</summary>
    public int CurrentSessionPlayCount => _sessionStars.Count;

    public void IncrementPlayCount() => _playCount.Add(1);

    public void ResetPlayCount() => _playCount.SetValue(0);

    /// <summary>Reads the statistics from a login response.</summary>
    public void SetPlayerStats(JObject data) => PlayerStats = new(data[ServerFields.PLAYER_STATS].AsObject());

    public void AddStarsToCurrentSession(int stars) => _sessionStars.Add(stars);

    /// <summary>Throws if the session has no results yet.</summary>
    public float GetSessionStarsAverage() => (float)_sessionStars.Average();

    public bool WasEnvironmentIntroduced(GameEnvironmentType env) =>
        SecuredPlayerPrefs.GetInt(PlayerPrefKeys.GetEnvironmentIntroducedKey(env), 0) == 1;

    public void SetEvironmentAsIntroduced(GameEnvironmentType env) =>
        SecuredPlayerPrefs.SetInt(PlayerPrefKeys.GetEnvironmentIntroducedKey(env), 1);

    public override async Task UpdateSelectedCharacter(CharacterSkin characterSkin, uint abilityId, int itemLevel)
    {
        if (Settings.SelectedCharacter?.ID != characterSkin.ID)
            await Settings.SetSelectedCharacter(characterSkin);
        EventLocator.Find<UserEvents>().ItemUpgraded.Raise(characterSkin, abilityId, itemLevel);
    }

    public static class PlayerPrefKeys
    {
        public static string USER_PLAY_COUNT => EnvironmentPrefixGenerator.AddEnvironmentPrefix("user_playcount");
        public static string DAILY_LOGIN_REWARD_LAST_CLAIMED => EnvironmentPrefixGenerator.AddEnvironmentPrefix("dlrc");
        public static string DAILY_LOGIN_REWARD_LAST_DAY => EnvironmentPrefixGenerator.AddEnvironmentPrefix("dlrd");
        public static string REPORTED_RESTORED_FROM => EnvironmentPrefixGenerator.AddEnvironmentPrefix("reported_restored_from");

        public static string GetEnvironmentIntroducedKey(GameEnvironmentType env) =>
            EnvironmentPrefixGenerator.AddEnvironmentPrefix($"EnvIntro_{(uint)env}");
    }
}
