/*
 * Builds and sends the requests for a played level and for an auto run. CompleteLevel applies the
 * run's statistics locally only after the server has accepted them. Autorun changes no local state
 * itself; OnHTTPResponseArrived recognises its response and shows the reward.
 */
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Objectives;
using Talvo.Player;

namespace Talvo.GameMode;

/// <content>Submits played levels and auto runs.</content>
public partial class EpisodeService
{
    /// <summary>Submits a run. Shows an error if the server rejects it.</summary>
    /// <param name="gameMode">Provides the level that was played.</param>
    public async Task<InventoryResponse> CompleteLevel(GmBase gameMode, ObjectiveStats stats, int score)
    {
        // The mode must have both a level and an episode; neither is checked here.
        var (me, level) = (_userService.Me, gameMode.LevelData!);
        PlayerStatUpdate update = new(stats, gameMode.Runner.ID, score, league: null);
        // The first index is the objective, the second the star. ReachedOf drops the fraction and
        // stops at the target of the third star: with a target of 1000, a run of 1340 sends 1000
        // and one of 720.9 sends 720. Without a third target the limit is 0.
        var objectives = level.GetObjectives(gameMode.LevelDifficulty);
        // Sent twice, as the distance and as the basis for experience.
        var distanceOnFoot = (int)stats.GetFullValue(new(ObjectiveKeys.Distance));
        JObject body = new()
        {
            [ServerFields.PLAYER_STATS] = update.ToJObject(),
            [ServerFields.EPISODE] = gameMode.EpisodeData!.ID,
            [ServerFields.LEVEL] = level.ID,
            [ServerFields.OBJECTIVE_SCORE] = ReachedOf(stats, objectives, 0),
            [ServerFields.OBJECTIVE_SCORE_2] = ReachedOf(stats, objectives, 1),
            [ServerFields.DIFFICULTY] = (int)gameMode.LevelDifficulty,
            [ServerFields.ACTION_SCORE] = (int)stats.GetFullValue(new(ObjectiveKeys.ActionScore)),
            [ServerFields.DISTANCE] = distanceOnFoot,
            [ServerFields.COLLECTED_CURRENCY] = (int)stats.GetFullValue(new(ObjectiveKeys.CollectSoftCurrency)),
            [ServerFields.BOSS_ID] = level.BossReference,
            [ServerFields.XP_SCORE] = distanceOnFoot,
            [ServerFields.CHARACTER_ID] = update.CharacterID,
        };
        RunReport.AddTo(body, gameMode, stats);

        var response = await Send(ServerEndpoints.COMPLETE_LEVEL, body);
        if (await response.CheckSuccess(LocalizationKeys.FAILEDCOMPLETELEVEL))
        {
            // The statistics are updated before the event is raised, so its listeners see this run
            // included.
            me.PlayerStats.UpdatePlayerStats(update, _balanceService);
            _userEvents.LevelCompleted.Raise(level.ID);
        }
        // Reached after a rejection too, so the caller gets an InventoryResponse in both cases.
        return InventoryResponse.Read(response);
    }

    /// <summary>
    /// Requests an auto run of a level; the response carries the reward. Returns true on success; shows an error otherwise.
    /// </summary>
    public async Task<bool> Autorun(GmBase gameMode, CharacterSkin characterSkin)
    {
        JObject body = new()
        {
            [ServerFields.LEVEL_ID] = gameMode.LevelData!.ID,
            [ServerFields.DIFFICULTY] = (int)gameMode.LevelDifficulty,
            [ServerFields.EPISODE_ID] = gameMode.EpisodeData!.ID,
        };
        // The mode and skin are not part of the request body; they are handed to the HTTP service
        // as return parameters.
        var response = await Send(ServerEndpoints.EPISODE_AUTORUN, body, gameMode, characterSkin);
        // Too few stars has its own text, so it is tested before the general failure, and the
        // player sees one message instead of two.
        if (ErrorCodeOf(response) == TalvoServerErrorCode.NotEnoughStars)
            await _guiService.PopupText(LocalizationKeys.AUTORUNPRECONDITION);
        else if (!response.Success)
            await response.ShowFailure(LocalizationKeys.FAILEDPERFORMAR);
        return response.Success;
    }

    /// <summary>The value is clamped to the target of the last star.</summary>
    private static float ReachedOf(ObjectiveStats stats, Objective?[,] objectives, int row) =>
        MathF.Min(objectives[row, 2]?.Value ?? 0, (int)stats.GetFullValue(objectives[row, 0]));
}
