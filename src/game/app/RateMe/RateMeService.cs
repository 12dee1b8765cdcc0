/*
 * Combines balance settings, stored player preferences and server time into one answer: may the
 * rating prompt appear for a given trigger. Initialize reads the switches, restarts the play count
 * after a version change and subscribes to game starts, which raise the count. IsRateMeEnabled
 * only reads this state, so the caller must record a shown prompt with SetLastRateDate and a
 * rating with SetRatedAsync.
 */
using Korvat.Core;
using Korvat.Security;
using Stage;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Decides whether the rating prompt may appear. Create it after login; it counts runs from then on.</summary>
public class RateMeService : IService
{
    private BalanceService _balanceService = null!;
    private UserService _userService = null!;
    private TimeService _timeService = null!;
    private bool _canShowPopup;
    private HashSet<int>? _settings;
    private int _minimumPlayCount = 5;

    /// <summary>Runs started since the last prompt or application update.</summary>
    public SecuredPlayerPrefsInt PlayCount { get; } = new(PlayerPrefKeys.PLAY_COUNT);

    /// <summary>True if the player has rated this application version.</summary>
    public SecuredPlayerPrefsBool Rated { get; } = new(PlayerPrefKeys.GetRatedVersionKey(Application.Version));

    /// <summary>Server time of the last prompt.</summary>
    public SecuredPlayerPrefsDateTime LastRated { get; } = new(PlayerPrefKeys.LAST_RATED);

    /// <summary>False while the tutorials run.</summary>
    public bool Enabled { get; set; } = true;

    public void Initialize()
    {
        _balanceService = ServiceLocator.Get<BalanceService>();
        _userService = ServiceLocator.Get<UserService>();
        _timeService = ServiceLocator.Get<TimeService>();
        // Evaluated once, so a later change of the main switch has no effect until Initialize runs
        // again.
        _canShowPopup = _balanceService.General[General.RateMeMainSwitch].IntValue == 1 && !_userService.Me.Settings.Rated;
        if (_balanceService.General.ContainsKey(General.RateMeNeededPlays))
            _minimumPlayCount = _balanceService.General[General.RateMeNeededPlays].IntValue;
        if (SecuredPlayerPrefs.GetString(PlayerPrefKeys.LAST_VERSION, "") != Application.Version)
        {
            // Storing the version keeps the next launch of the same version from resetting the
            // count again.
            SecuredPlayerPrefs.SetString(PlayerPrefKeys.LAST_VERSION, Application.Version);
            ResetPlayCount();
        }
        ServiceLocator.Get<GameService>().OnGameStarted.AddListener(this, IncreasePlayCount);
    }

    /// <summary>True if the prompt may appear now for this trigger. It appears at most once a day.</summary>
    public bool IsRateMeEnabled(RateMeSwitch sw) =>
        Enabled
        && IsRateMeSwitchEnabled(sw)
        && _canShowPopup
        && CheckFirstAppear()
        && LastRated.Get.AddDays(1) < _timeService.GetServerTime();

    public bool IsRateMeSwitchEnabled(RateMeSwitch sw)
    {
        // Parsed on first use and then kept, so later changes of the balance text go unnoticed.
        // For example, "1,3" enables AfterBossWin and WinningSpree.
        _settings ??= [.. Utils.ToIntArray(_balanceService.General[General.RateMeSettings].StringValue, ',')];
        return _settings.Contains((int)sw);
    }

    /// <summary>
    /// With a minimum of 5, four started runs give false and the fifth gives true, unless this
    /// version is already rated.
    /// </summary>
    public bool CheckFirstAppear() => !Rated.Get && PlayCount.Get >= _minimumPlayCount;

    public void IncreasePlayCount() => PlayCount.Add(1);

    public void ResetPlayCount() => PlayCount.SetValue(0);

    public void ResetRatingMetrics() => ResetPlayCount();

    /// <summary>
    /// Restarts only the one-day wait; the play count stays until it is reset separately.
    /// </summary>
    public void SetLastRateDate() => LastRated.SetValue(_timeService.GetServerTime());

    public async Task SetRatedAsync()
    {
        // Awaited first, so if it throws, the prompt stays available and the version is not marked
        // as rated.
        await _userService.Me.Settings.SetRatedAsync(true);
        _canShowPopup = false;
        Rated.SetValue(true);
    }

    public static class PlayerPrefKeys
    {
        public static string PLAY_COUNT => EnvironmentPrefixGenerator.AddEnvironmentPrefix("rateme_playcount");
        public static string LAST_RATED => EnvironmentPrefixGenerator.AddEnvironmentPrefix("last_rated");
        public static string LAST_VERSION => EnvironmentPrefixGenerator.AddEnvironmentPrefix("lastVersion");

        public static string GetRatedVersionKey(string version) => EnvironmentPrefixGenerator.AddEnvironmentPrefix($"rated_{version}");
    }
}
