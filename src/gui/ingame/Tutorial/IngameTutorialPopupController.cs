using System.Globalization;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using static Talvo.Tutorials.IngameTutorialStep;

namespace Talvo.GUI;

/// <summary>
/// Types a tutorial's texts over the run, in real time. It can respond many times, and stays open until its owner closes it.
/// </summary>
public class IngameTutorialPopupController(IngameTutorialPopupModel model)
    : GUIBaseScreenController<IngameTutorialPopupModel, GUIIngameTutorialPopup>(model),
        IUpdatable
{
    public const float DEFAULT_DURATION = 2.5f;
    private const float SecondsPerCharacter = 0.01f;

    private readonly FrameScheduler _frameScheduler = ServiceLocator.Get<FrameScheduler>();
    private IReadOnlyList<(int Speaker, string Text)> _texts = [];
    private int _idx;
    private bool _autoHide;
    private Input _gesture;
    private GUIIngameBase? _hud;

    /// <summary>Null while no text is being typed or timed.</summary>
    private TypewriterText? _typewriterText;

    /// <summary>Seconds that it takes to type the current text.</summary>
    private float _maxTime;
    private float _visibleTime;
    private float _elapsedTime;

    private IngameTutorialFields Row => _gui.Fields.DataRow;
    private bool IsAutomatic => _autoHide || _model.AutoClose;

    /// <summary>
    /// Splits off a leading duration such as "[1.5]". Brackets around anything else stay in the text and give a duration of 0.
    /// </summary>
    public static (string Text, float Seconds) ParseTimeParam(string? text)
    {
        var end = text is ['[', ..] ? text.IndexOf(']') : -1;
        if (end <= 1 || end == text!.Length - 1)
            return (text ?? "", DEFAULT_DURATION);
        return float.TryParse(text[1..end].Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
            ? (text[(end + 1)..], seconds)
            : (text, 0);
    }

    /// <summary>Starts a dialog. If it has no texts, the current dialog continues.</summary>
    public void SetDialog(IReadOnlyList<(int Speaker, string Text)>? dialog, bool autoHide)
    {
        if (dialog is not { Count: > 0 })
            return;
        _texts = dialog;
        _autoHide = autoHide;
        if (!ShowDialog(0) && _model.AutoClose)
            HideContent();
    }

    /// <summary>Shows a gesture's animation. An auto-hiding text stays visible meanwhile, because it explains the gesture.</summary>
    public void SetInputAnim(Input input) => _gui.ShowActionAnimation(_gesture = input);

    /// <summary>Hides the gesture and responds.</summary>
    public Task HideInputAnim()
    {
        SetInputAnim(Input.None);
        return OnClose(null);
    }

    /// <summary>Completes the response without closing the popup.</summary>
    public override Task OnClose(object? sender) => Respond(true);

    /// <summary>While a text is shown that closes by itself, the back key pauses the run as usual.</summary>
    public override Task OnBack() => _model.AutoClose && _hud?.Controller is { } hud ? hud.OnBack() : base.OnBack();

    public void Tick(float dt)
    {
        if (_typewriterText == null)
            return;
        if (_hud is not null && !_hud.Exists())
        {
            // The player has left the run.
            _typewriterText = null;
            HideContent();
            return;
        }
        if (_model.AutoClose)
        {
            // The text waits while the run is paused, because it would cover the countdown.
            _gui.Bubble.IsActive = Clock.TimeScale > 0;
            if (!_gui.Bubble.IsActive)
                return;
        }
        _elapsedTime += Clock.UnscaledDelta;
        if (_typewriterText.SetVisibilityRate(_elapsedTime / _maxTime))
            Row.Text.SetSingleValue(_typewriterText.GetBuffer());
        if (_elapsedTime < (IsAutomatic ? _visibleTime : _maxTime) || _autoHide && _gesture != Input.None)
            return;
        _typewriterText = null;
        if (!IsAutomatic)
            Row.OnContinue.SetVisible(_model.ArrowDirection == Input.None);
        else if (!ShowNext() && _model.AutoClose)
            HideContent();
    }

    public override Task Destroy()
    {
        _frameScheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        if (_model.ShowBackground)
        {
            _manager.ShowFullScreenBg(true);
            _manager.ShowFullScreenPopupBg(true);
        }
        _frameScheduler.Schedule(this);
        _hud = _manager.Get<GUIIngameBase>();
        Row.OnContinue.SetOnClick(OnContinue);
        _gui.HideDialog();
        _gui.SetSkillComponentsPosition(_userService.Me.Settings.ControlType);
        SetInputAnim(_model.ArrowDirection);
        SetDialog(_model.Dialog, _model.AutoHide);
    }

    private void OnContinue(object sender)
    {
        if (!ShowNext())
            HideContent();
    }

    private bool ShowNext() => ShowDialog(_idx + 1);

    /// <summary>Shows the first text from that index on that is not blank. Returns false if there is none.</summary>
    private bool ShowDialog(int firstIndex)
    {
        _gui.HideDialog();
        _typewriterText = null;
        for (_idx = firstIndex; _idx < _texts.Count; _idx++)
        {
            var (speaker, source) = _texts[_idx];
            (var text, _visibleTime) = ParseTimeParam(source);
            if (string.IsNullOrWhiteSpace(text))
                continue;
            (_typewriterText, _elapsedTime, _maxTime) = (new TypewriterText(text), 0, SecondsPerCharacter * source.Length);
            Row.Text.SetSingleValue(_typewriterText.GetBuffer());
            Row.OnContinue.SetVisible(false);
            _gui.SetBubbleHeadSprite(speaker);
            _gui.SetDialogHeadSprite(speaker);
            (IsAutomatic ? _gui.Bubble : _gui.Dialog).IsActive = true;
            return true;
        }
        return false;
    }

    private void HideContent()
    {
        _gui.HideDialog();
        _gesture = Input.None;
        _gui.HideActionAnimation();
        _taskCompletionSource.TrySet(true);
    }
}
