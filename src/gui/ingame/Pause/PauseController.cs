/*
 * Lets the player resume or leave a paused run and shows the score to beat and the active
 * abilities. InitializeEx binds the buttons, hides the test tools and fills both areas from the
 * model. The answer travels through the screen's task: resuming responds at once, while leaving
 * first asks for confirmation.
 */
using Korvat.Util;
using Talvo.Definitions;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <summary>The pause screen. It responds with true to resume and with false to leave the run; the caller closes it.</summary>
public class PauseController(PauseModel model) : GUIBaseScreenController<PauseModel, GUIPause>(model)
{
    private PauseFields Row => _gui.Fields.DataRow;

    /// <summary>
    /// Back means resume, so a run cannot be abandoned without the question in OnMainMenu.
    /// </summary>
    public override Task OnBack() => OnResume(null);

    protected override void InitializeEx()
    {
        Row.OnMainMenu.SetOnClickTask(OnMainMenu);
        Row.OnResume.SetOnClickTask(OnResume);
        _gui.TestToolButton.SceneObject.IsActive = false;
        SetGameMode();
        RefreshAbilityList();
    }

    private Task OnResume(object? sender) => Respond(true);

    private async Task OnMainMenu(object sender)
    {
        // If the player declines, the task stays open and the pause screen remains.
        if (await _guiService.ShowWarning(_localizationService.Localize(LocalizationKeys.PAUSE_LEAVEQUESTION)))
            _taskCompletionSource.TrySet(false);
    }

    private void SetGameMode()
    {
        var mode = _model.GameMode;
        Row.LastHighScoreTitle.Set(mode.IsEndless() ? LocalizationKeys.PAUSE_WEEKSBEST : LocalizationKeys.PAUSE_BESTSCORE);
        // Only a positive score counts as a result; otherwise a dash is shown.
        Row.LastHighScore.Set(mode.GetLastScore() is > 0 and var best ? FormatUtil.FormatNumber(best, shorten: false) : "-");
        // Other modes, and an event without a league, get an empty text.
        Row.PromotionInfoText.Set((mode as GmEndlessEvent)?.GetLeague()?.FormatLimits() ?? "");
    }

    private void RefreshAbilityList()
    {
        _gui.CharacterSkills.Clear();
        foreach (var skill in _model.CharacterSkin.Abilities)
        {
            // Skips an ability with a negative level index, without a reference, or missing from
            // the player's inventory. Level index 0 is already valid. Past this check, both
            // ability and item are known to be non-null.
            if (
                skill is not { CurrentLevelIndex: >= 0, AbilityReference: { } ability }
                || _userService.Me.Inventory.GetItem(ability.ID) is not { } item
            )
                continue;
            var row = _gui.CharacterSkills.Append(0);
            row.Icon.Set(_guiService.LoadSpriteAsset(ability));
            // The three known kinds show a category label; any other kind falls back to the item's
            // own name.
            row.AbilityType.Set(
                item.Kind switch
                {
                    GameDataKind.GadgetSkin => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_GADGET),
                    GameDataKind.VehicleSkin => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_VEHICLE),
                    GameDataKind.PassiveAbility => _localizationService.Localize(LocalizationKeys.ABILITYUPGRADE_PASSIVE),
                    _ => item.GetName(),
                }
            );
            row.Description.Set(item.GetDescription());
        }
    }
}
