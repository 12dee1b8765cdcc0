/*
 * Fills the achievements page from AchievementService and sends claims back to it. Opening the
 * page subscribes to AchievementsUpdated and builds the list once; each later event clears the
 * list and builds the rows again. A row holds its achievement, so the claim handler gets from the
 * tapped button to the row and from there to the id to claim. Rows are appended in the order of
 * GetAchievements, which the tutorial lookup depends on.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.GUI;

public sealed record AchievementsModel : IGUIModel;

/// <summary>The page that lists the achievements and claims their rewards.</summary>
public class AchievementsController(AchievementsModel model) : GUIBaseTabController<AchievementsModel, GUIAchievements>(model)
{
    private readonly AchievementService _achievementService = ServiceLocator.Get<AchievementService>();
    private readonly AchievementEvents _achievementEvents = EventLocator.Find<AchievementEvents>();

    /// <summary>The name "TutorialAchievement" finds the list entry of the achievement that the tutorial claims.</summary>
    public override SceneObject? GetSceneObjectByName(string targetName)
    {
        // FindIndex gives -1 when no achievement has the tutorial's id; the name then goes to the
        // base lookup, like any other name.
        var index = _achievementService.GetAchievements().FindIndex(entry => entry.ID == _achievementService.TutorialAchievementID);
        var isTutorialEntry = targetName == nameof(General.TutorialAchievement) && index >= 0;
        return isTutorialEntry ? _gui.Container.Entries[index] : base.GetSceneObjectByName(targetName);
    }

    public void RefreshAchievementScrollList()
    {
        _gui.Fields.DataRow.OverallProgress.Set(
            _localizationService.Format(
                LocalizationKeys.ACHIEVEMENTSPROGRESS,
                _achievementService.GetCompletedAchievementCount(),
                _achievementService.GetAchievementCount()
            )
        );
        _gui.AchievementList.Clear();
        foreach (var achievement in _achievementService.GetAchievements())
        {
            // The entry template is picked by state when the row is appended, so a changed state
            // is shown by building a new row.
            var row = _gui.AchievementList.Append(TaskRowData.TemplateOf(achievement, _gui.Container));
            row.InitAchievement(achievement, _balanceService, _localizationService, _guiService);
            row.InitButtons(achievement, OnClaim, OnGoThere);
            // An unlocked achievement shows neither component, only the claim button from
            // InitButtons.
            row.ClaimedComponent.SetVisible(achievement.State == TrackedTask.STATE_CLAIMED);
            row.ProgressComponent.SetVisible(achievement.State == TrackedTask.STATE_LOCKED);
        }
        _gui.Container.UpdateMask();
    }

    protected override void InitializeEx()
    {
        Listen(_achievementEvents.AchievementsUpdated, RefreshAchievementScrollList);
        RefreshAchievementScrollList();
        _gui.Fields.DataRow.OnStore.SetOnClickTask(OnStore);
        _gui.Fields.DataRow.OnClose.SetOnClickTask(OnClose);
    }

    private static Task OnStore(object sender) => Task.CompletedTask;

    /// <summary>A successful claim rebuilds the list through the service's event, before the reward animation starts.</summary>
    private async Task OnClaim(object sender)
    {
        var row = ((GUIButtonBase)sender).GetRow<AchievementsData>();
        var achievement = row.achievement!;
        // Read before the claim, because the claim's event clears the list and this row with it.
        var start = row.Reward.SceneObject!.Transform.Position;
        // No animation plays if the claim fails or the achievement has no reward card with balance
        // data.
        if (!await _achievementService.ClaimRewards(achievement.ID) || achievement.Reward is not { BalanceData: { } item } card)
            return;

        Dictionary<uint, int> items = new() { [item.ID] = card.Amount };
        await _guiService.ShowRewardAsync(
            item.ID,
            items,
            forceShowPopup: false,
            start,
            _guiService.GetCurrencyGUIPosition(item),
            message: null
        );
    }

    private Task OnGoThere(object sender) => _guiService.OnMissionsButton(forceHome: false);
}
