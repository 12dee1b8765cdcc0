using System.Collections;
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Tutorials;

namespace Talvo.GUI;

/// <summary>
/// The popup with which the menu tutorials guide the player: a speech bubble, a blackout and a pointer to the control to tap.
/// </summary>
public class TutorialPopupController(TutorialPopupModel model)
    : GUIBaseScreenController<TutorialPopupModel, GUITutorialPopup>(model),
        IUpdatable
{
    private const float SecondsPerCharacter = 0.02f;

    /// <summary>The blackout's strength over a reward, which must stay visible.</summary>
    private const float BlackoutOverReward = 0.25f;

    /// <summary>For a highlight below this Y position, the pointing glove comes from above to stay inside the window.</summary>
    private const float LowestUprightHighlight = -1000;

    /// <summary>
    /// Z distance by which the waiting popup and the tooltip of a highlighted card are in front of this popup, so that the card does not
    /// cover them.
    /// </summary>
    private const float LeadOfTopmost = 60;

    private FrameScheduler? _scheduler;
    private TypewriterText _text = "";
    private DataField _description = null!;
    private float _maxTime;
    private float _elapsedTime;
    private Vector2? _highlightPosition;
    private bool _needAspectScale;
    private Coroutine? _fade;

    /// <summary>The popup that this one replaces, or null.</summary>
    private TutorialPopupController? _replaced;

    static TutorialPopupController() => GameService.OnWillRestartApp.AddListener(() => Instance = null);

    /// <summary>The current popup, or null.</summary>
    public static TutorialPopupController? Instance { get; private set; }

    /// <summary>The current popup until it begins to close, or null.</summary>
    public static TutorialPopupController? Current => Instance?._gui is { IsInputEnabled: true } view && view.Exists() ? Instance : null;

    public GUITutorialPopup GUI => _gui;

    /// <summary>Receives the taps that no highlighted control takes.</summary>
    public InputEater? InputEater => _gui.SceneObject.GetInChildren<InputEater>();

    /// <summary>The centre of the highlight. A step without one highlights a whole button. Null until the highlight has appeared.</summary>
    public Vector3? HighlightedPoint =>
        _highlightPosition == null ? TargetHighlighter.FindButtonCenter()
        : _gui.highlight is { IsActive: true } highlight ? highlight.Transform.Position
        : null;

    private TutorialPopupFields Row => _gui.Fields.DataRow;

    /// <summary>Opens a popup and then closes the current one. The blackout continues without a gap.</summary>
    public static async Task ShowPopup(TutorialPopupModel model)
    {
        var replaced = Instance;
        Instance = new(model) { AlignZpos = false, _replaced = replaced };
        await Instance.ShowAsync(alignZpos: false);
        if (replaced != null)
            await replaced.CloseAsync();
    }

    public static async Task HidePopup()
    {
        if (Instance != null)
            await Instance.CloseAsync();
        Instance = null;
    }

    public Task WaitForClose() => (_taskCompletionSource = new()).Task;

    public override Task CloseAsync()
    {
        _scheduler?.Unschedule(this);
        // The popup fades out, and the highlighted control may be gone already.
        EnableHighlight(false);
        _taskCompletionSource.TrySet(true);
        return base.CloseAsync();
    }

    public bool IsChildOfTutorialPopup(IInputComponent inputComponent) => inputComponent.IsInside(_gui?.goAnim);

    /// <summary>Darkens the screen, then shows the highlight.</summary>
    /// <param name="blackoutDelay">Seconds of game time before the blackout fades in; null shows it at once.</param>
    /// <param name="highlightVfxPosition">Null shows no highlight.</param>
    /// <param name="needAspectScale">Keeps the highlight's distance from the nearer side of the window, rather than from its
    /// centre.</param>
    public void InitHighlightVfx(float? blackoutDelay, Vector2? highlightVfxPosition, bool needAspectScale)
    {
        EnableHighlight(false);
        (_highlightPosition, _needAspectScale) = (highlightVfxPosition, needAspectScale);
        PlaceHighlight();

        _gui.StopCoroutine(_fade);
        if (blackoutDelay is { } delay)
            _fade = _gui.StartCoroutine(FadeBlackout(delay));
        else
            CompleteBlackout();
    }

    /// <summary>Updates the position of the highlight for the current width of the window.</summary>
    public void PlaceHighlight()
    {
        if (_highlightPosition is not { } position || _gui.highlight?.Transform is not { } highlight)
            return;
        var margin = _needAspectScale ? (_manager.GetScreenWidth(safeArea: false) - GUIManager.referenceScreenWidth) / 2 : 0;
        var parent = highlight.Parent!;
        var point = parent.ToWorldPoint(new(position.X + MathF.Sign(position.X) * margin, position.Y, 0)).AsVector2();
        var localPosition = parent.ToLocalPoint(new(TargetHighlighter.ToCurrentLayout(point), 0));
        highlight.LocalPosition = localPosition with { Z = highlight.LocalPosition.Z };
        highlight.LocalEulerAngles = new(0, 0, position.Y < LowestUprightHighlight ? 180 : 0);
    }

    public void EnableHighlight(bool enable)
    {
        if (_gui.Exists())
            _gui.highlight?.IsActive = enable;
    }

    /// <summary>Moves the popup to the depth of the frontmost screen, which may have opened after the popup.</summary>
    public void StayInFront()
    {
        var (views, depth) = (_manager.OpenAllGUIs, 0f);
        for (var i = 0; i < views.Count; i++)
        {
            if (views[i] is GUIScreen { IsTooltip: false } screen and not (GUITutorialPopup or GUIWaitingPopup) && screen.Exists())
                depth = MathF.Min(depth, screen.Transform.Position.Z);
        }
        _gui.Transform.Position = _gui.Transform.Position with { Z = depth };
        if (views[^1] is var topmost and ({ IsTooltip: true } or GUIWaitingPopup) && topmost.Exists())
            topmost.Transform.Position = topmost.Transform.Position with { Z = depth - LeadOfTopmost };
    }

    /// <summary>A suspended popup is invisible and takes no taps.</summary>
    public void Suspend(bool isSuspended) => _gui.goAnim?.IsActive = !isSuspended;

    /// <summary>Advances the typewriter effect of the text. The speech bubble appears with the first characters.</summary>
    public void Tick(float dt)
    {
        _elapsedTime += dt;
        var wasBlank = _text.GetVisibleCharacterCount() == 0;
        if (_text.SetVisibilityRate(_elapsedTime / _maxTime))
        {
            _description.SetSingleValue(_text.GetBuffer());
            if (wasBlank)
                ShowBubble();
        }
        if (_elapsedTime >= _maxTime)
            _scheduler?.Unschedule(this);
    }

    protected override void InitializeEx()
    {
        _description = Row.Description;
        if (_model.PositionY is { } y)
            MoveTo(_gui.textBubble, y);
        if (_model.IsOverReward)
            _gui.blackoutColor.A *= BlackoutOverReward;
        if (string.IsNullOrEmpty(_model.Description))
            _gui.textBubble.IsActive = false;
        else
            StartTyping(_localizationService.Localize(_model.Description));

        Row.OnOK.SetOnClick(_ => EndWait());
        Row.OnOK.SetVisible(_model.NeedOkButton);
        if (_model.NeedOkButton && _description.SceneObject is { } label)
            MoveTo(label, _gui.textOffsetY);
        if (_model.NeedBlackout is { } isDark)
            _gui.SetBlackout(isDark ? 1 : 0);
        if (_replaced?._gui is { } previous && previous.Exists())
        {
            _gui.blackoutRenderer.Color = previous.blackoutRenderer.Color;
            previous.SceneObject.IsActive = false;
        }
        _replaced = null;
    }

    /// <summary>
    /// Hides the text and the highlight, and completes the wait for the player. The blackout stays until the next step replaces or hides
    /// the popup.
    /// </summary>
    private void EndWait()
    {
        _gui.textBubble.IsActive = false;
        EnableHighlight(false);
        _taskCompletionSource.TrySet(true);
    }

    private static void MoveTo(SceneObject target, float y) =>
        target.Transform.LocalPosition = target.Transform.LocalPosition with { Y = y };

    private void StartTyping(string text)
    {
        (_text, _maxTime) = (text, text.Length * SecondsPerCharacter);
        _gui.textBubble.IsActive = false;
        if (_maxTime > 0)
            (_scheduler = ServiceLocator.Get<FrameScheduler>()).Schedule(this);
        _description.SetSingleValue(_text.GetBuffer());
    }

    private void ShowBubble()
    {
        _gui.textBubble.IsActive = true;
        if (_model.NeedAnimation)
            _gui.goAnim?.Get<ClipPlayer>()?.Play(GUITutorialPopup.ShowClip);
    }

    private IEnumerator FadeBlackout(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        var duration = MathF.Min(_gui.blackoutTime, 5);
        var start = _gui.blackoutRenderer.Color.A / _gui.blackoutColor.A;
        for (var time = 0f; time < duration; time += Clock.UnscaledDelta)
        {
            _gui.SetBlackout(float.Lerp(start, 1, Math.Clamp(_gui.blackoutCurve.Evaluate(time / duration), 0, 1)));
            yield return Wait.NextFrame;
        }
        CompleteBlackout();
    }

    private void CompleteBlackout()
    {
        _gui.SetBlackout(1);
        EnableHighlight(_highlightPosition != null);
    }
}
