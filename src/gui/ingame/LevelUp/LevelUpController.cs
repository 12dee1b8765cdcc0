/*
 * Presents a newly reached level. InitializeEx looks up the balance data for the model's level and
 * writes the level number, the ability text and the rewards to the screen. The OK button runs
 * OnClose, which announces any game mode unlocked at this level and only then completes the task,
 * so whoever awaits the screen continues after the popups.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Util;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

public class LevelUpModel(int newLevel) : IGUIModel
{
    public int NewLevel { get; set; } = newLevel;
}

/// <summary>Shows a new player level with its rewards, and afterwards the game modes that it unlocks. The caller closes it.</summary>
public class LevelUpController(LevelUpModel model) : GUIBaseScreenController<LevelUpModel, GUILevelUp>(model)
{
    private XPSystemData _xpSystemDataAfter = null!;

    public override async Task OnClose(object? sender)
    {
        _guiService.LevelInfo = default;
        await AnnounceUnlock(General.UnlockLevel_FieldTraining, _balanceService.GetGameModeFieldTrainingID);
        await AnnounceUnlock(General.UnlockLevel_SpyMissions, _balanceService.GetGameModeSpyMissionID);
        _taskCompletionSource.TrySet(true);
    }

    protected override void InitializeEx()
    {
        // The level must exist in the balance data, because the lines below read the result
        // without a null check.
        _xpSystemDataAfter = _balanceService.GetXpSystemDataByLevel(_model.NewLevel)!;
        var fields = _gui.Fields.DataRow;
        fields.OnOk.SetOnClickTask(OnClose);
        fields.NewLevel.Set(FormatUtil.FormatNumber(_xpSystemDataAfter.Level, shorten: false));
        fields.ScoreMultiplier.Set(ServiceLocator.Get<XPSystemService>().GetLevelAbilityText(_xpSystemDataAfter));
        var (ids, amounts) = (_xpSystemDataAfter.RewardTypes, _xpSystemDataAfter.RewardValues);
        _guiService.SetRewardList(ids, amounts, _gui.ItemList, excludeSC: false, needTokens: true, needClear: true);
        _gui.Container.UpdateMask();
    }

    /// <summary>
    /// Tests for equality, not for "at least", so a mode is announced at its exact level only: with
    /// an unlock level of 10, level 10 shows the popup and level 11 gets a completed task.
    /// </summary>
    private Task AnnounceUnlock(General unlockLevel, uint gameMode) =>
        _model.NewLevel == (int)_balanceService.General[unlockLevel].Value
            ? _guiService.PopupText(LocalizationKeys.GAMEMODE_UNLOCK, _localizationService.GetLocalizationName(gameMode))
            : Task.CompletedTask;
}
