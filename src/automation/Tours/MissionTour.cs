/*
 * Opens the missions menu, the level list, a series of level briefings and the agency wars tab,
 * and shows each in states a developed account would not reach by itself. Run calls the parts in a
 * fixed order, because ShowLevels starts by tapping a lock that ShowEpisodes has made visible.
 * Most screens are entered through Open, which takes a model built here for the wanted state.
 * Where the state depends on the player, as with energy and the selected character, the shared
 * player data is changed for the shot and then set back.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The missions tab, the level list, the briefing and the agency wars tab.</summary>
internal sealed class MissionTour : ScreenTour
{
    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();
    private static LocalizationService Texts => ServiceLocator.Get<LocalizationService>();
    private static GameModeService Modes => ServiceLocator.Get<GameModeService>();
    private static EpisodeData Campaign => Balance.Episodes.Get(Balance.GetEpisodeCampaignID);

    protected override async Task Run()
    {
        await ShowEpisodes();
        await ShowLevels();
        await ShowBriefings();
        await Open<AgencyWarsController>(new AgencyWarsModel());
        await Show<GUIAgencyWars>("truce", ShortSettleSeconds);
        await Tap("BackButton");
        await Until(() => GameState.IsAtHub);
    }

    private async Task ShowEpisodes()
    {
        await Gui.OnMissionsButton(forceHome: true);
        await Show<GUIMainMenu>("open", ShortSettleSeconds);

        // The veteran has unlocked everything and no mission is about to end, so the tour edits the rows itself.
        var (spyMission, campaign) = (Find<GUIMainMenu>()!.GameModeList[0], Find<GUIMainMenu>()!.GameModeList[1]);
        // Row 0 of the menu is used for spy missions and row 1 for the campaign. The edits go
        // straight into the open view's fields, so they last as long as nothing fills that view
        // again.
        spyMission.EndingSoonComponent.SetVisible(true);
        spyMission.Time.Set(FormatUtil.FormatTimeSpan(TimeSpan.FromMinutes(95)));
        // The same row is refilled for each spy mission, and SubID in the state name keeps the
        // results apart.
        foreach (var episode in Balance.Episodes.SortedData.Where(episode => episode.IsSpyMission()))
        {
            spyMission.Icon.Set(Gui.LoadCover(episode));
            spyMission.Title.Set(Texts.GetLocalizationName(episode.ID));
            spyMission.Description.Set(Texts.GetLocalizationDescription(episode.ID));
            await Show<GUIMainMenu>($"ending-soon-{episode.SubID}", settleSeconds: 0.1f);
        }

        var agent = GameState.Me.Settings.SelectedCharacter;
        spyMission.EndingSoonComponent.SetVisible(false);
        spyMission.LockComponent.SetVisible(true);
        campaign.LockComponent.SetVisible(true);
        // Both rows get a lock, but the campaign also gives its reason: the level reason is hidden
        // and the character reason shown, so that the two do not appear together.
        campaign.LockByLevel.SetVisible(false);
        campaign.LockByCharacter.SetVisible(true);
        campaign.LockByCharacterDesc.Set(LocalizationKeys.MAINMENU_UNLOCKCHARACTER, Texts.GetLocalizationName(agent.ID));
        campaign.CampaignCharacter.SetVisible(true);
        campaign.CampaignCharacter.Set(new CharacterDisplayModel(agent, GameState.Me, false, false, false));
        await Show<GUIMainMenu>("locked", ShortSettleSeconds);
    }

    private async Task ShowLevels()
    {
        // Taps the lock left visible at the end of ShowEpisodes, so the menu must still be open
        // with those edits. OnOk then answers what the tap brings up.
        await Tap("LockComponent");
        await Tap("OnOk");
        await OpenLevels(Modes.CreateCampaign(Campaign));
        await Until(() => GameState.IsAtLevelList);
        await Show<GUISelectLevel>("campaign");
        await Tap("OnHardMode");
        await Show<GUISelectLevel>("hard-locked", ShortSettleSeconds);

        var mode = Modes.CreateCampaign(Campaign);
        // Marks the level before the current one as just won, going from 0 to 3 stars: with the
        // current level at index 5, that is index 4. The current level must therefore not be the
        // first, or the index would be -1.
        mode.SetJustCompletedLevelData(new(mode.LevelDatas[mode.GetLevelIndex(mode.LevelData!.ID) - 1], LastStars: 0, NewStars: 3));
        await OpenLevels(mode);
        // Two moments of one running animation: the stars after 0.7 seconds and the unlocking
        // after 1.3 more. Reopening the list or changing these times would miss them.
        await Show<GUISelectLevel>("stars-playing", settleSeconds: 0.7f);
        await Show<GUISelectLevel>("unlock-playing", settleSeconds: 1.3f);
        await Until(() => GameState.IsAtLevelList);

        await OpenLevels(SpyMission(isOpen: true));
        await Show<GUISelectLevel>("fresh", ShortSettleSeconds);
        ShowAsBossRow(Find<GUISelectLevel>()!.LevelFields);
        await Show<GUISelectLevel>("boss", ShortSettleSeconds);
    }

    /// <summary>No level has a boss, so the first row is copied into the boss template.</summary>
    private static void ShowAsBossRow(DataModel<LevelFields> rows)
    {
        // The row is fetched before Clear, because rows[0] is gone afterwards while this reference
        // still gives its values.
        var level = rows[0];
        rows.Clear();
        // Type 1 selects the boss template. The loop copies by field name, so that template needs
        // a field for every name in the level row; a missing one would fail on the null.
        var boss = rows.Append(type: 1);
        foreach (var name in level.Fields)
            ((DataField)boss[name]!).Set(((DataField)level[name]!).Get());
        // Set after the copy, so that a copied value cannot replace it.
        boss.BossIcon.Set(Gui.LoadSpriteAsset((uint)BossType.Drosk));
    }

    private async Task ShowBriefings()
    {
        // The indexes count from 0 within the campaign's level references, so 0, 11 and 19 are its
        // first, twelfth and twentieth level.
        await ShowBriefing("lagoon", new GmCampaign(Campaign, Level(0), LevelDifficulty.Normal));
        await ShowBriefing("capital-hard", new GmCampaign(Campaign, Level(11), LevelDifficulty.Hard));
        await ShowBriefing("jungle-auto-run-off", new GmCampaign(Campaign, Level(19), LevelDifficulty.Normal));
        await ShowWithoutEnergy(Modes.CreateCampaign(Campaign));
        await ShowWithoutCar();
        await ShowBriefing("spy-mission", SpyMission(isOpen: true));
        await ShowBriefing("ended", SpyMission(isOpen: false));
        // Needs a running endless event, as the result is used without a null check. The state
        // after it builds its mode from the first balance row instead.
        await ShowBriefing("endless", Modes.GetActualEndlessEvent()!);
        await ShowBriefing("no-event", new GmEndlessEvent(Balance.LiveOpsEndless.SortedData[0]));

        static LevelData Level(int index) => Balance.Levels.Get(Campaign.LevelReferences[index]);
    }

    private async Task ShowBriefing(string state, GmBase mode)
    {
        await Open<StartLevelController>(new StartLevelModel(GameState.Me, mode));
        await Show<GUIStartLevel>(state);
    }

    private async Task ShowWithoutCar()
    {
        // Picks the first level that needs a vehicle and pairs it with another character for the
        // shot. The player's own character is selected again before the next briefing, which reads
        // the same settings.
        var level = Balance.Levels.SortedData.First(level => level.NeedsVehicle);
        var (settings, agent) = (GameState.Me.Settings, GameState.Me.Settings.SelectedCharacter);
        await settings.SetSelectedCharacter(GameState.Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Rennik2)!);
        await ShowBriefing("no-car", new GmCampaign(Campaign, level, LevelDifficulty.Normal));
        await settings.SetSelectedCharacter(agent);
    }

    private async Task ShowWithoutEnergy(GmBase mode)
    {
        // The item is the player's own, so setting its amount to 0 is what the briefing sees when
        // it opens. The amount goes back only after the second shot, because the countdown belongs
        // to the state without energy.
        var energy = GameState.Me.Inventory.GetItem(mode.GetEnergyId())!;
        var amount = energy.Amount;
        energy.Amount = 0;
        await ShowBriefing("no-energy", mode);
        // The countdown is not there at once, so its visibility is awaited before the shot.
        await Until(Find<GUIStartLevel>()!.Fields.DataRow.EnergyRefreshTime.IsVisible);
        await Show<GUIStartLevel>("refill-countdown", settleSeconds: 0.1f);
        energy.Amount = amount;
    }

    private static Task OpenLevels(GmEpisode mode) => Open<SelectLevelController>(new SelectLevelModel(GameState.Me, mode));

    /// <summary>
    /// Leaves the hub before changing the tab, so callers can go from one screen to the next
    /// without closing the last one.
    /// </summary>
    private static async Task Open<T>(IGUIModel model)
        where T : IGUIController
    {
        await GameActions.LeaveHub();
        await Gui.MainNavigator.ChangeNavigatorTab<T>(model);
    }

    /// <summary>
    /// Starts from an episode available at the current server time even for the ended case, where
    /// the subclass alone makes it look over. First throws if no spy mission is available.
    /// </summary>
    private static GmSpyMission SpyMission(bool isOpen)
    {
        var now = ServiceLocator.Get<TimeService>().GetServerTime();
        var episode = Balance.Episodes.SortedData.First(episode => episode.IsSpyMission() && episode.IsAvailableInTime(now));
        var level = Balance.Levels.Get(episode.LevelReferences[0]);
        return isOpen ? new GmSpyMission(episode, level, LevelDifficulty.Normal) : new EndedSpyMission(episode, level);
    }

    /// <summary>
    /// Ends at its own start date and reports itself unavailable, so a mission that is really
    /// running is presented as over without touching the balance.
    /// </summary>
    private sealed class EndedSpyMission(EpisodeData episode, LevelData level) : GmSpyMission(episode, level, LevelDifficulty.Normal)
    {
        public override DateTime GetEndDate() => GetStartDate();

        public override bool IsAvailableInTime() => false;
    }
}
