/*
 * Drives the HUD of a normal run by adding to the base controller the skip button, gadget marker,
 * score labels, speed bonus, booster badges and promotion check. InitializeEx subscribes to the
 * ability, GUI and score events, and their handlers write to the view's data row or trigger its
 * animators. Score gains are scaled by ScoreMultiplier, cut to whole points and shown only if
 * something is left. oldspeedbonus and _isPromotionReached remember what was already handled, so
 * that repeated events do not repeat the work.
 */
using Korvat.GUIEngine;
using Korvat.Util;
using Stage;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>The HUD of every run except the tutorial run.</summary>
public class IngameController(IngameModel model) : IngameControllerBase<GUIIngame>(model)
{
    private static readonly Color CoinLabelColor = new(1, 0.92f, 0.016f);

    private readonly GuiText _speedBonusText = new('+');
    private int oldspeedbonus;
    private bool _isPromotionReached;

    protected override Animator CalloutAnimator => _gui.PigeonCalloutAnimator;
    private float ScoreMultiplier => _gameData.AbilityData.ScoreMultiplier;

    public override async Task<bool> ShowPause(CharacterSkin skin, GmBase gameMode, UserData? userData)
    {
        var pause = new PauseController(new(skin, gameMode, userData));
        // The answer is held until the menu has closed, so the caller does not resume or quit the
        // run before that.
        var resumes = await pause.WaitForResponse();
        await pause.CloseAsync();
        return resumes;
    }

    /// <summary>
    /// bossType does not change the result: BossPigeonClip is played for every boss.
    /// </summary>
    public override Task ActivateBossPigeon(BossType bossType) => PlayCallout(_gui.BossPigeonClip, Row.BossPigeonCallout);

    public override void EnableSkipIntro(bool isEnabled) => Row.OnSkipIntro.SetVisible(isEnabled);

    public override void ShowIngameHud()
    {
        base.ShowIngameHud();
        EnableSkipIntro(false);
        _gui.ShowGui();
    }

    public override void HideIngameHud()
    {
        base.HideIngameHud();
        _gui.HideGui();
    }

    public override void HideIngameHudForCinematic()
    {
        base.HideIngameHudForCinematic();
        EnableSkipIntro(true);
        SetVisible(false, Row.VehicleComponent, Row.GadgetComponent);
    }

    protected override void InitializeEx()
    {
        base.InitializeEx();
        // SkipIntroEvent is read at the click, so the run may set it after this point; with none
        // set, the click does nothing.
        Row.OnSkipIntro.SetOnClick(_ => SkipIntroEvent?.Invoke());
        // The events report only changes, so the marker's first state comes from the ability data.
        ShowGadgetReady(_gameData.AbilityData.Gadget is { HasGadget: true });
        Listen(_abilityEvents.OnGadgetActivate, _ => ShowGadgetReady(false));
        Listen(_abilityEvents.OnGadgetCoolDownEnd, _ => ShowGadgetReady(true));
        Listen(_guiEvents.RunModeGUIVisibilityChanged, EnableRunModeDisplay);
        Listen(_guiEvents.FlyModeGUIVisibilityChanged, EnableFlyModeDisplay);
        Listen(_scoreEvents.BonusGained, OnBonuseGained);
        Listen(_scoreEvents.DistanceBoosterAvailalbe, DistanceBoosterAvailable);
        Listen(_scoreEvents.ScoreBoosterAvailalbe, ScoreBoosterAvailable);
        // Promotion is watched only in an endless event whose MissingPromoteScore is not null; the
        // target is read once, here.
        if (_gameData.GameMode is GmEndlessEvent { MissingPromoteScore: { } promoteScore })
            Listen(_scoreEvents.FullScoreChanged, score => CheckPromotion(score, promoteScore));
    }

    protected override void OnActionScoreGained(float value, float extraValue)
    {
        // The cast drops the fraction, so a sum of 0.9 shows nothing. Gains are then multiplied,
        // 10 at a multiplier of 1.5 giving 15, while losses are shown unmultiplied in their own
        // colour.
        var points = (int)(value + extraValue);
        if (points < 0)
            PlayScoreAnimation(NextLabelText.Clear().AppendFormat(points, shorten: false), _gui.NegativeActionPointColor);
        else if (points > 0)
            ShowPoints(points * ScoreMultiplier);
    }

    protected override void SetSoftCurrency(ObjectiveValues? previous, ObjectiveValues values, bool showLabel)
    {
        base.SetSoftCurrency(previous, values, showLabel);
        // The label shows the difference: from 12 to 15 coins it reads +3, and without previous
        // values the whole amount counts.
        if (showLabel)
            PlayScoreAnimation(NextLabelText.Set("+").Append(values.Value - (previous?.Value ?? 0)), CoinLabelColor);
    }

    protected override void OnVehicelModeUpdate(float performance, float bonus)
    {
        base.OnVehicelModeUpdate(performance, bonus);
        var points = (int)(ScoreMultiplier * bonus);
        // Skips updates that leave the whole number unchanged: at a multiplier of 2, bonuses of
        // 7.6 and 7.9 both give 15. The field starts at 0, so a bonus that is cut to 0 writes
        // nothing at first.
        if (points == oldspeedbonus)
            return;
        Row.SpeedBonus.SetSingleValue(_speedBonusText.AppendFormat(oldspeedbonus = points, startIdx: 1, shorten: false));
        Row.SpeedBonus.SetVisible(points > 0);
    }

    protected override void EnableVehicleModeDisplay(bool isEnabled)
    {
        base.EnableVehicleModeDisplay(isEnabled);
        _gui.PlayCarModeTransition(isEnabled);
    }

    private static void ShowBooster(DataField badge, DataField countField, DataField valueField, float value, int count)
    {
        if (count == 1)
            badge.SetVisible(true);
        var countText = $"x{count}";
        // This is called every frame, and each write to the count restarts its animation.
        if (countField.AsString() != countText)
            countField.Set(countText);
        valueField.Set($"+{FormatUtil.FormatNumber((int)value, shorten: false)}");
    }

    private void DistanceBoosterAvailable(float value, int count) =>
        ShowBooster(Row.DistanceBooster, Row.DistanceBoosterCoutner, Row.DistanceBoosterValue, value, count);

    private void ScoreBoosterAvailable(float value, int count) =>
        ShowBooster(Row.ScoreBooster, Row.ScoreBoosterCoutner, Row.ScoreBoosterValue, value, count);

    /// <summary>
    /// Only the score part is multiplied: at a multiplier of 2, bonuses of 10 and 5 give 25.
    /// </summary>
    private void OnBonuseGained(float scoreBonus, float distanceBonus) => ShowPoints(ScoreMultiplier * scoreBonus + distanceBonus);

    private void ShowPoints(float points)
    {
        if ((int)points > 0)
            ShowGain((int)points, _gui.ActionPointColor);
    }

    /// <summary>Plays the effect of a completed objective when the score first suffices for a promotion.</summary>
    private void CheckPromotion(float score, int promoteScore)
    {
        // Reaching the exact score counts. The flag is not cleared again in this class, so the
        // event is raised here once at most.
        if (_isPromotionReached || score < promoteScore)
            return;
        _isPromotionReached = true;
        Row.Objective1ValueNext.SetCustomValue(_gui.ActionPointColor);
        _characterEvents.MileStoneCompleted.Raise();
    }

    private void EnableRunModeDisplay(bool isEnabled) => EnableGadgetDisplay(isEnabled);

    private void EnableFlyModeDisplay(bool isEnabled) => EnableGadgetDisplay(isEnabled);

    private void ShowGadgetReady(bool isReady) => _gui.GadgetOffCooldown?.IsActive = isReady;
}
