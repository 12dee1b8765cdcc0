/*
 * Reports the launch of a run and, from its result, how it ended. The closing event is built up in
 * one JObject: EndgameAnalytics writes the shared values, then the Describe overloads add keys to
 * the same object for the kind of result, the level and the episode, where these exist. Mode and
 * agent come from _gameData, so the closing event must be built before the next StartGame replaces
 * that field.
 */
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Talvo.Balance.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo;

/// <content>Analytics events of runs.</content>
public partial class GameService
{
    /// <summary>
    /// StartGameLogic calls this after Init but before the HUD is created and the runner starts, so
    /// a run that fails in those later steps has already been reported as launched.
    /// </summary>
    private void TrackStart(InGameData data)
    {
        // Test modes have no balance row.
        var mode = data.GameMode.GameModeData;
        _analyticsService.TrackEvent(
            "GameModeLaunch",
            new()
            {
                ["GameModeName"] = mode?.Desc ?? "",
                ["CharacterSkinName"] = data.CharacterSkin.SkinData.Desc,
                ["GameModeID"] = $"{mode?.ID}",
                ["CharacterSkinID"] = $"{data.CharacterSkin.ID}",
            }
        );
    }

    private void EndgameAnalytics(IGameResult? result)
    {
        // Without a result nothing is sent.
        if (result is null)
            return;
        var (mode, agent) = (_gameData!.GameMode, _gameData.CharacterSkin);
        JObject data = new() { ["GameModeName"] = mode.GameModeData!.Desc, ["GameEndCause"] = $"{result.GameEnd}" };
        // The pattern's type picks the Describe overload at compile time, so a new kind of result
        // needs its own branch and overload.
        if (result is GameResultEndless endless)
            Describe(endless, data);
        else if (result is GameResult level)
            Describe(level, data);
        data["Time"] = result.Stats.GetFullValue(new(ObjectiveKeys.IngameTime));
        data["Distance"] = result.Stats.GetFullValue(new(ObjectiveKeys.Distance));
        data["CharacterSkinName"] = agent.SkinData.Desc;
        data["GameModeID"] = $"{mode.GameModeData.ID}";
        data["CharacterSkinID"] = $"{agent.ID}";
        data["IsReviveAlwaysEnabled"] = $"{mode.IsReviveAlwaysEnabled}";
        if (mode.ItemDrop is { } suitcases)
        {
            data["DroppedItemPickedUp"] = $"{suitcases.IsPickedUp}";
            data["PickedUpItemAmount"] = suitcases.CollectedItems;
        }
        if (mode.LevelData is { } played)
            Describe(played, mode, data);
        if (mode.EpisodeData is { } episode)
            Describe(episode, data);
        _analyticsService.TrackEvent("GameModeEnded", data);
    }

    private static void Describe(GameResultEndless result, JObject data)
    {
        data["Score"] = ScoreController.GetScore(result.Stats, result.ScoreMultiplierPercent);
        data["ScoreMultiplier"] = result.ScoreMultiplierPercent;
        // GetLeague can return null; the key is then left out.
        if (result.GmEndlessEvent.GetLeague() is { } league)
            data["League"] = league.Desc;
        data["CollectedCurrency"] = result.Stats.GetFullValue(new(ObjectiveKeys.CollectSoftCurrency));
    }

    /// <summary>
    /// Formats its values as text, whereas the endless overload assigns what it reads directly.
    /// </summary>
    private static void Describe(GameResult result, JObject data)
    {
        data["Score"] = $"{result.Score}";
        data["Win"] = $"{result.Win}";
        data["CollectedCurrency"] = $"{result.CollectedCurrency}";
        data["Stars"] = $"{result.Stars}";
        data["Progress"] = $"{result.GmEpisode.GetProgress()}";
        // Overtime is reported as zero: -1.5 seconds left gives 0, while 12.5 keeps its fraction.
        data["RemainingTime"] = $"{Math.Max(0, result.GmEpisode.GetRemainingTime().TotalSeconds)}";
    }

    private static void Describe(LevelData level, GmBase mode, JObject data)
    {
        if (level.Desc != "")
            data["LevelName"] = level.Desc;
        // ID 0 counts as no ID and leaves the key out.
        if (level.ID != 0)
            data["LevelID"] = $"{level.ID}";
        if (!mode.IsEndless())
            data["Difficulty"] = $"{mode.LevelDifficulty}";
    }

    private void Describe(EpisodeData episode, JObject data)
    {
        data["EpisodeName"] = episode.Desc;
        data["EpisodeID"] = $"{episode.ID}";
        // Read from the inventory when the event is built, so it is the player's balance at that
        // moment, not at launch.
        data["ActualEnergy"] = $"{_userService.Me.Inventory.GetItemAmount(episode.EnergyReference)}";
        data["EnergyName"] = ServiceLocator.Get<LocalizationService>().GetLocalizationName(episode.EnergyReference);
        data["EnergyID"] = $"{episode.EnergyReference}";
    }
}
