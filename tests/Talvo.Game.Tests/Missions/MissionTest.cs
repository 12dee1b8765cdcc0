using Korvat.Localization;
using Talvo.Game.Tests.Meta;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;

namespace Talvo.Game.Tests.Missions;

/// <summary>
/// Base class for tests of the mission screens. The veteran has not played this week's spy mission, which has four levels.
/// </summary>
public abstract class MissionTest(PreparedPlayer player = PreparedPlayer.Veteran) : MetaScreenTest(player)
{
    protected static GUIService GuiService => ServiceLocator.Get<GUIService>();
    protected static GmCampaign Campaign => ServiceLocator.Get<GameModeService>().CreateCampaign(Balance.GetEpisodeCampaignID);

    protected static GmSpyMission SpyMission =>
        Balance
            .Episodes.SortedData.Where(episode => episode.IsSpyMission())
            .Select(episode => ServiceLocator.Get<GameModeService>().GetActualSpyMission(episode.ID))
            .OfType<GmSpyMission>()
            .Single();

    protected static GUISelectLevel LevelList => Gui.Get<GUISelectLevel>()!;
    protected static StartLevelFields Briefing => Gui.Get<GUIStartLevel>()!.Fields.DataRow;

    protected static string Text(string id, params object[] values) => ServiceLocator.Get<LocalizationService>().Format(id, values);

    /// <summary>Submits a run of the mode's level that reaches the targets of that star.</summary>
    protected static void Complete(GmEpisode mode, int stars)
    {
        var (level, stats) = (mode.LevelData!, ObjectiveStats.CreateZeroed());
        var objectives = level.GetObjectives(mode.LevelDifficulty);
        foreach (var objective in new[] { objectives[0, stars - 1], objectives[1, stars - 1] }.OfType<Objective>())
            stats[objective] = new() { Value = objective.Value };
        var lastStars = GameState.Me.Progress.GetLevelStars(mode.LevelDifficulty, mode.EpisodeData!.ID, level.ID);
        Finish(mode.CompleteLevel(stats, score: 0, lastStars, stars));
    }

    /// <summary>Opens the level list and returns while its opening sequence is still playing.</summary>
    protected static void OpenLevelList(GmEpisode mode)
    {
        Finish(GameActions.LeaveHub());
        Finish(GuiService.MainNavigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(GameState.Me, mode)));
    }

    protected static void VisitLevelList(GmEpisode mode)
    {
        OpenLevelList(mode);
        WaitFor(() => GameState.IsAtLevelList);
    }

    protected static void OpenBriefing(GmBase mode)
    {
        Finish(GuiService.MainNavigator.ChangeNavigatorTab<StartLevelController>(new StartLevelModel(GameState.Me, mode)));
        Run();
    }

    /// <summary>Waits for a message, confirms it and returns its text.</summary>
    protected string TakeMessage()
    {
        var message = WaitForMessage();
        Run(20);
        ConfirmMessage();
        return message;
    }
}
