/*
 * Runs the revive popup from InitializeEx, which fills balances, price and buttons, to a single
 * response. Tick lowers the remaining time and answers false at zero; a revive button first sets
 * its flag and then answers true, so the caller can tell the two choices apart. Closing answers
 * false. Changes of the time go through SetRemainingTime, which also updates the ring and the
 * text.
 */
using Korvat.Core;
using Korvat.Util;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>
/// Offers a revive during a countdown in real time. It responds with true if the player chose one; the caller closes it and carries out
/// the choice.
/// </summary>
public class ReviveController(ReviveModel model) : GUIBaseScreenController<ReviveModel, GUIRevive>(model), IUpdatable
{
    private const float CountdownSeconds = 5;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();

    /// <summary>The time that a full ring stands for. It does not change the length of the countdown.</summary>
    private float _reviveMaxTime;
    private float _remainingTime = CountdownSeconds;
    /// <summary>
    /// -1 can't be a remaining second, so the first call of SetRemainingTime writes the text.
    /// </summary>
    private int _shownSeconds = -1;

    public bool IsBuyRevive { get; private set; }
    public bool IsVideoRevive { get; private set; }

    private ReviveFields Row => _gui.Fields.DataRow;

    public void Tick(float dt)
    {
        // The countdown stands still while the application lacks focus, and stops for good once
        // there is a response.
        if (!Application.HasFocus || _taskCompletionSource.Task.IsCompleted)
            return;
        SetRemainingTime(_remainingTime - Clock.UnscaledDelta);
        if (_remainingTime <= 0)
            _taskCompletionSource.TrySet(false);
    }

    public override Task OnClose(object? sender) => Respond(false);

    public override Task Destroy()
    {
        _scheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        var inventory = _model.UserData.Inventory;
        Row.HardCurrency.Set(FormatUtil.FormatNumber(inventory.GetHardCurrency(), shorten: false));
        Row.SoftCurrency.Set(FormatUtil.FormatNumber(inventory.GetSoftCurrency(), shorten: false));
        // Only the first price is offered, so both lists need at least one entry.
        var (currency, price) = (_model.ReviveItemData.Price1Types[0], _model.ReviveItemData.Price1Values[0]);
        _guiService.SetPrice(Row.RevivePriceValue, Row.RevivePriceIcon, currency, price, inventory.GetItemAmount(currency));

        Row.OnReviveVideo.SetVisible(_model.Constraits.CanWatchVideo);
        if (!_model.Constraits.CanWatchVideo)
            _gui.AlignBuyButtonToCenter();
        Row.OnClose.SetOnClickTask(OnClose);
        Row.OnSkip.SetOnClick(OnSkip);
        Row.OnReviveVideo.SetOnClick(OnReviveVideo);
        Row.OnReviveBuy.SetOnClick(OnReviveBuy);

        // Must be set before SetRemainingTime, which divides by it.
        _reviveMaxTime = _balanceService.General[General.ReviveDurationSeconds].Value;
        SetRemainingTime(_remainingTime);
        _scheduler.Schedule(this);
    }

    private void SetRemainingTime(float seconds)
    {
        _remainingTime = MathF.Max(0, seconds);
        // The ring fills as time runs out: with a maximum of 5, 5 seconds left give 0 and 2
        // seconds left give 0.6.
        Row.RemainingProgress.SetSingleValue(1 - _remainingTime / _reviveMaxTime);
        if ((int)_remainingTime != _shownSeconds)
            Row.RemainingTime.SetSingleValue(_shownSeconds = (int)_remainingTime);
    }

    /// <summary>
    /// Takes one second off. At zero, the next Tick gives the response, not this method.
    /// </summary>
    private void OnSkip(object sender) => SetRemainingTime(_remainingTime - 1);

    private void OnReviveVideo(object sender)
    {
        IsVideoRevive = true;
        _taskCompletionSource.TrySet(true);
    }

    private void OnReviveBuy(object sender)
    {
        IsBuyRevive = true;
        _taskCompletionSource.TrySet(true);
    }
}
