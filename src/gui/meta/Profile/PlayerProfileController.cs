/*
 * Fills the profile page from the UserData in its model and keeps the icon and name tag current
 * while the page is open. InitializeEx subscribes to the two selection events, then fills the
 * account, statistics and social parts. ShowIcon and ShowNameTag serve both the first fill and the
 * later events, so both paths set the same fields in the same way. Favourites come from scanning
 * usage dictionaries, and id 0 stands for "none" from that scan through to the displayed text.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

public class PlayerProfileModel(UserData userData) : IGUIModel
{
    public UserData UserData { get; set; } = userData;
}

/// <summary>The first page of the profile tab: the player's name, level and lifetime statistics.</summary>
public partial class PlayerProfileController(PlayerProfileModel model) : GUITabController<PlayerProfileModel, GUIPlayerProfile>(model)
{
    private readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    private PlayerProfileFields Fields => _gui.Fields.DataRow;

    protected override void InitializeEx()
    {
        // A collection saves its choice when it closes, which is after this page has opened.
        Listen(_userEvents.SelectedIconChanged, ShowIcon);
        Listen(_userEvents.SelectedNameTagChanged, ShowNameTag);
        Fields.AchievementsClicked.SetOnClickTask(OnAchievementsClicked);
        InitAccountFields();
        InitStatisticFields();
        InitSocialFields();
    }

    /// <summary>Returns the id of the best entry, or 0 if there are none. An entry replaces the best so far unless that beats it.</summary>
    private static uint FindFavourite<T>(Dictionary<uint, T> uses, Func<T, T, bool> beats)
    {
        uint leader = 0;
        // While leader is 0 nothing has been chosen, and the short circuit then keeps uses[leader]
        // from looking up a key that may not exist. Later entries are compared with the value of
        // the current leader.
        foreach (var (id, use) in uses)
            if (leader == 0 || !beats(uses[leader], use))
                leader = id;
        return leader;
    }

    private void InitAccountFields()
    {
        var user = Model.UserData;
        var xpSystem = ServiceLocator.Get<XPSystemService>();
        Fields.Name.Set(user.Name);
        Fields.ScoreMultiplier.Set(xpSystem.GetLevelScoreMultiplierText(user.UserLevel));
        // There is no earlier selection on the first fill, so 0 is passed for previous, which the
        // handler ignores.
        ShowIcon(previous: 0, user.Settings.SelectedIcon);
        ShowNameTag(previous: 0, user.Settings.SelectedNameTag);

        // The level must exist in the balance data, because the result is used below without a
        // null check.
        var level = _balanceService.GetXpSystemDataByLevel(user.UserLevel)!;
        // The highest level has no successor. The progress field is then hidden and the maxed
        // marker shown instead, so exactly one of the two is visible.
        var isMaxed = _balanceService.XPSystem.GetNext(level) == null;
        Fields.Level.Set(level.Level);
        Fields.LevelRate.Set(xpSystem.GetProgressOnLevel(level, user.Inventory.GetXP()));
        Fields.LevelRate.SetVisible(!isMaxed);
        _gui.SetLevelMaxedVisible(isMaxed);
    }

    private void InitStatisticFields()
    {
        // The statistics come from UserService.Me while the account fields come from the model.
        // The two agree as long as the page is opened with a model built from Me.
        var stats = ServiceLocator.Get<UserService>().Me.PlayerStats;
        // On a tie the later entry wins, since an equal value does not beat it: with {4: 9, 7: 9}
        // the result is 7, with {4: 9, 7: 3} it stays 4.
        var agent = FindFavourite(stats.CharacterSkinUseCount, (leader, next) => leader > next);
        var vehicle = FindFavourite(stats.VehicleTimes, (leader, next) => leader > next && next >= 1);
        var pigeon = FindFavourite(stats.PigeonTimes, (leader, next) => leader > next);
        // The order here is the order on screen, because the lines are joined into a single text
        // field. The casts drop any fraction, so a run of 59.9 seconds is shown as 59.
        string[] lines =
        [
            Line(LocalizationKeys.PLAYERPROFILE_TOPDISTANCE, FormatUtil.FormatDistance((int)stats.MaxDistance)),
            Line(LocalizationKeys.PLAYERPROFILE_LONGESTRUN, FormatUtil.FormatTimeSpan(TimeSpan.FromSeconds((long)stats.MaxRunLength))),
            Line(LocalizationKeys.PLAYERPROFILE_HIGHESTSCORE, FormatUtil.FormatNumber((long)stats.MaxScore, shorten: false)),
            Line(LocalizationKeys.PLAYERPROFILE_HIGHESTFIELDTRAININGLEAGUE, NameOf(stats.MaxLeagueID)),
            Line(LocalizationKeys.PLAYERPROFILE_FAVOURITEAGENT, NameOf(agent)),
            Line(LocalizationKeys.PLAYERPROFILE_FAVOURITEVEHICLE, NameOf(IfUsed(vehicle, stats.VehicleTimes))),
            Line(LocalizationKeys.PLAYERPROFILE_FAVOURITEPIGEON, NameOf(IfUsed(pigeon, stats.PigeonTimes))),
        ];
        Fields.StatisticsBlob.Set(string.Join('\n', lines));

        string Line(string key, string value) => _localizationService.Format(key, value);

        // Every run adds an entry for each pigeon, also for those that it has not met.
        static uint IfUsed(uint id, Dictionary<uint, float> uses) => uses.GetValueOrDefault(id) > 0 ? id : 0;

        // Id 0 has no name to look up, so a placeholder text is shown for a league never reached
        // or a favourite that does not exist.
        string NameOf(uint id) =>
            id == 0 ? _localizationService.Localize(LocalizationKeys.MISSION_CLASSIFIED) : _localizationService.GetLocalizationName(id);
    }

    /// <summary>
    /// The unused previous parameter is there to match the event, which reports the old and the new
    /// id.
    /// </summary>
    private void ShowIcon(uint previous, uint current) => Fields.Icon.Set(_guiService.LoadSpriteAsset(current));

    private void ShowNameTag(uint previous, uint current) => Fields.NameTag.Set(_guiService.LoadSpriteAsset(current));

    private Task OnAchievementsClicked(object sender) =>
        _guiService.MainNavigator.ChangeNavigatorTab<TasksController>(new TasksModel(this));
}
