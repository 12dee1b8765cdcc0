/*
 * Shows received items and answers true when the player confirms or, for a flight alone, when it
 * ends. Present chooses the path: a popup with a transaction plays the flight and then the popup,
 * a popup without one shows only the list, and other types only fly. InitView sets the visible
 * parts for each stage. The stages run on after InitializeEx returns, so they check IsDismissed
 * before they touch the view again.
 */
using System.Numerics;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Presents received items in a popup or as a flight. A reward that a video can double gets both. The caller closes it.</summary>
public class RewardAnimController(RewardAnimModel model) : GUIBaseScreenController<RewardAnimModel, GUIRewardAnim>(model)
{
    private const float CardInterval = 0.1f;
    private const float FlightSeconds = 1;

    private RewardAnimFields Fields => _gui.Fields.DataRow;
    private bool HasTransaction => _model.LastTransactionLogId != 0;

    /// <summary>True once the screen is destroyed or has responded, which can happen during the presentation.</summary>
    private bool IsDismissed => !_gui.Exists() || _taskCompletionSource.Task.IsCompleted;

    public override Task OnClose(object? sender) => Respond(true);

    protected override void InitializeEx()
    {
        // The flag also decides AllowsMultiple in the view, so flights can overlap and popups
        // can't.
        _gui.NeedInputEater = _model.OpenType == RewardPopupType.Popup;
        // The player can start a run during a flight, and its intro would pause the card in front of the camera.
        if (!_gui.NeedInputEater)
            Listen(_guiEvents.GameModeStarted, EndFlight);
        Fields.OnOk.SetOnClickTask(OnClose);
        Fields.OnCancelVideo.SetOnClickTask(OnClose);
        Fields.OnVideo.SetOnClickTask(OnVideo);
        TaskRunner.Run(Present());
    }

    private void EndFlight() => _taskCompletionSource.TrySet(true);

    private Task Present()
    {
        if (CanDoubleReward())
            return PlayFullAnim();

        InitView(_model.OpenType);
        return _model.OpenType == RewardPopupType.Popup ? PlayPopupAnim() : PlayFloatToPlaceAnim(setResult: true);
    }

    private bool CanDoubleReward() => HasTransaction && _model.OpenType == RewardPopupType.Popup;

    /// <summary>
    /// Only raises the event with this controller; the response stays open for the handler.
    /// </summary>
    private Task OnVideo(object? sender) => _guiEvents.RewardAnimVideoClicked.RaiseAsync(this);

    private void InitView(RewardPopupType openType)
    {
        var isPopup = openType == RewardPopupType.Popup;
        _gui.NeedFullscreenPopupBg = isPopup;
        Fields.SingleComponent.SetVisible(openType == RewardPopupType.Anim);

        // The blurred background is captured here, and must not contain the card or the popup.
        _manager.CheckComponents();
        Fields.MultiComponent.SetVisible(isPopup);
        Fields.ButtonsSingleComponent.SetVisible(!HasTransaction);
        Fields.ButtonsMultiComponent.SetVisible(HasTransaction);
        InitTitle(asksToDouble: isPopup && HasTransaction);
    }

    private void InitTitle(bool asksToDouble)
    {
        // A custom message comes first, even for the ad removal bundle, whose own layout is then
        // skipped.
        if (!string.IsNullOrEmpty(_model.CustomMessage))
            Fields.Title.Set(_model.CustomMessage);
        else if (_model.Items.Keys.FirstOrDefault() == (uint)BundleType.RemoveAdsBundle)
        {
            Fields.Title.Set(_localizationService.Localize(LocalizationKeys.ADS_WERE_REMOVED));
            Fields.Title.SetLocalPosition(0, 43, -2);
            Fields.ItemSlot.SetVisible(false);
        }
        else
            Fields.Title.Set(_localizationService.Localize(asksToDouble ? LocalizationKeys.DOUBLEREWARD : LocalizationKeys.STORE_YOUGOT));
    }

    private async Task PlayFullAnim()
    {
        InitView(RewardPopupType.Anim);
        // The response must stay open here, or IsDismissed would end the method before the popup.
        await PlayFloatToPlaceAnim(setResult: false);
        if (IsDismissed)
            return;

        InitView(RewardPopupType.Popup);
        await PlayPopupAnim();
    }

    private async Task PlayPopupAnim()
    {
        var (items, list) = (_model.Items, _gui.ItemList);
        _guiService.SetRewardList(items, list);
        _gui.FitList();
        _gui.Container.UpdateMask();
        // The slots are hidden first and then shown one by one, 0.1 seconds apart, so five cards
        // take about half a second.
        foreach (var row in list)
            row.Slot.SetVisible(false);

        foreach (var row in list)
        {
            // Set before the model goes to the slot, so that the slot finds it when it takes the
            // model.
            row.ItemModel!.NeedClaimVFX = true;
            row.Slot.SetVisible(true);
            row.Slot.Set(row.ItemModel);
            await Wait.Seconds(CardInterval);
            if (IsDismissed)
                return;
        }

        await _guiService.PlayAnimationAsync(_gui.VFX_ShowAnim, GUIAnimationStrings.REWARD_ANIM_MULTI_SHOW);
    }

    private async Task PlayFloatToPlaceAnim(bool setResult)
    {
        // Comes before the flight because it may replace AnimEndPosition.
        ShowFirstItem();
        _gui.PlaceCard(_model.AnimStartPosition);
        await _guiService.PlayAnimationAsync(_gui.VFX_ShowAnim, GUIAnimationStrings.REWARD_ANIM_SINGLE_SHOW);
        if (IsDismissed)
            return;

        _gui.PlayFlight(_model.AnimStartPosition, _model.AnimEndPosition);
        // PlayFlight returns no task, so the end of the flight is taken from this fixed time; keep
        // it in step with the animation.
        await Wait.Seconds(FlightSeconds);
        if (setResult)
            _taskCompletionSource.TrySet(true);
    }

    private void ShowFirstItem()
    {
        // Picks the first item with a positive amount and known balance data: of the amounts 0 and
        // 5, the second is shown. If none fits, the slot and the end position stay unchanged.
        foreach (var (id, amount) in _model.Items)
        {
            if (amount <= 0 || _balanceService.GetBalanceData(id) is not { } item)
                continue;

            var target = _guiService.GetCurrencyGUIPosition(item);
            // A zero vector is read as no place on the screen, so the model's end position
            // remains.
            if (target != Vector3.Zero)
                _model.AnimEndPosition = target with { Z = _model.AnimEndPosition.Z };
            Fields.ItemSlot.Set(new ItemDisplayModel(item, amount) { NeedClaimBigVFX = true });
            return;
        }
    }
}
