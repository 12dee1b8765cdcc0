using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo;

/// <summary>One <see cref="Achievement"/> per balance row, with the progress and claims that responses carry.</summary>
public class AchievementService : IService
{
    /// <summary>Sorted by id; empty until the first response with achievements.</summary>
    private readonly List<Achievement> _achievements = [];
    private IHttpService _httpService = null!;
    private BalanceService _balanceService = null!;
    private AnalyticsService _analyticsService = null!;
    private AchievementEvents _achievementEvents = null!;

    /// <summary>The achievement that the tutorial claims, or 0.</summary>
    public uint TutorialAchievementID => _balanceService.General[(uint)General.TutorialAchievement]?.Reference ?? 0;

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        _achievementEvents = EventLocator.Find<AchievementEvents>();
        _httpService.OnResponseArrived.AddListener(this, OnHTTPResponseArrived);
    }

    /// <summary>
    /// Returns the list for the screen: the claimed steps of each series and its next step. A claimable tutorial achievement comes first.
    /// </summary>
    public List<Achievement> GetAchievements()
    {
        var tutorial = _achievements.FindAll(entry => entry.ID == TutorialAchievementID && entry.State == Achievement.STATE_UNLOCKED);
        return
        [
            .. tutorial,
            .. _achievements
                .Except(tutorial)
                .GroupBy(entry => entry.AchievementData.Type)
                .SelectMany(SelectVisibleSteps)
                .OrderBy(entry => (entry.StateOrder, -entry.ProgressPercentage, entry.ID)),
        ];
    }

    public Achievement? GetAchievement(uint id) => _achievements.Find(entry => entry.ID == id);

    /// <summary>Returns the unfinished achievement that is closest to its target.</summary>
    public Achievement? GetRecommendedAchievement() =>
        _achievements.Where(entry => entry.State == Achievement.STATE_LOCKED).MaxBy(entry => entry.ProgressPercentage);

    public int GetAchievementCount() => _achievements.Count;

    public bool HasUnclaimedReward() => GetUnclaimedRewarCount() > 0;

    public int GetUnclaimedRewarCount() => _achievements.Count(entry => entry.State == Achievement.STATE_UNLOCKED);

    public int GetCompletedAchievementCount() => _achievements.Count(entry => entry.State != Achievement.STATE_LOCKED);

    /// <param name="json">The server's progress and claims; null for none.</param>
    public void InitAchievements(JObject? json)
    {
        _achievements.Clear();
        foreach (var row in _balanceService.Achievement.Rows.Values.OrderBy(row => row.ID))
        {
            var (progress, claimed) = TrackedTask.ReadState(json, row.ID);
            _achievements.Add(new(_balanceService, row, progress, claimed));
        }
    }

    public void UpdateAchievements(JArray jArray)
    {
        foreach (var change in jArray)
            if (GetAchievement(change[ServerFields.ID]) is { } achievement && achievement.UpdateProgress(change[ServerFields.SCORE]))
                Track("AchievementUnlocked", achievement.AchievementData);
        _achievementEvents.AchievementsUpdated.Raise();
    }

    /// <summary>Returns the request fields with a run's conditions, its contribution to the achievements and its statistics.</summary>
    public JObject GetFilteredAchievements(GmBase gameMode, ObjectiveStats stats)
    {
        var run = RunConditions.Of(gameMode);
        return new()
        {
            // The protocol has the agent in both of the last two positions.
            [ServerFields.RUN_CONDITIONS] = new JArray { run.GameMode, run.Gadget, run.Vehicle, run.Character, run.Character },
            [ServerFields.ACHIEVEMENTS] = RunReport.ScoresOf(_balanceService.GetAchievementsByConditions(run.References, run.Boss), stats),
            [ServerFields.STATISTICS] = RunReport.ScoresOf(stats),
        };
    }

    /// <summary>Returns true if the server accepted the claim; shows an error otherwise.</summary>
    public async Task<bool> ClaimRewards(uint achievementID)
    {
        if (achievementID == 0)
            return false;
        var response = await _httpService.SendBlocking(
            ServerEndpointGroups.OBJECTIVES,
            ServerEndpoints.CLAIM_ACHIEVEMENT,
            new() { [ServerFields.ID] = achievementID }
        );
        if (!await response.CheckSuccess(LocalizationKeys.FAILEDCLAIMREWARDS))
            return false;
        if (GetAchievement(achievementID) is { } achievement)
        {
            achievement.SetClaimed();
            _achievementEvents.AchievementClaimed.Raise(achievement);
            Track("AchievementRewardClaim", achievement.AchievementData);
        }
        _achievementEvents.AchievementsUpdated.Raise();
        return true;
    }

    /// <summary>Selects the claimed steps, the first unclaimed step and the first claimable one.</summary>
    private static IEnumerable<Achievement> SelectVisibleSteps(IEnumerable<Achievement> series) =>
        series
            .Where(step => step.State == Achievement.STATE_CLAIMED)
            .Union(series.Where(step => step.State != Achievement.STATE_CLAIMED).Take(1))
            .Union(series.Where(step => step.State == Achievement.STATE_UNLOCKED).Take(1));

    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        var json = response.GetJson();
        if (json?[ServerFields.ACHIEVEMENTS] is JObject state)
        {
            InitAchievements(state);
            _achievementEvents.AchievementsUpdated.Raise();
        }
        if (json?[ServerFields.CHANGED_ACHIEVEMENTS] is JArray changes)
            UpdateAchievements(changes);
        return Task.CompletedTask;
    }

    private void Track(string eventName, AchievementData row) =>
        _analyticsService.TrackEvent(
            eventName,
            new()
            {
                ["AchievementID"] = row.ID,
                ["ObjectiveID"] = row.Objective,
                ["ObjectiveName"] = row.Desc,
                ["ObjectiveValue"] = row.ObjectiveValue,
            }
        );
}
