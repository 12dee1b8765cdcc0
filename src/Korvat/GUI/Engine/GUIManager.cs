using Korvat.GUIEngine.Components;
using Korvat.Utils;

namespace Korvat.GUIEngine;

/// <summary>
/// The root of the world-space GUI. It owns the GUI camera, the screen stack, the backgrounds and input eaters that all views share, and
/// the pointer input. Coordinates are world units of the camera; a smaller z is nearer to it.
/// </summary>
public sealed partial class GUIManager : Script, IService, IUpdatable
{
    public Camera GUICamera = null!;
    public SceneObject? FullscreenBg;
    public BlurredBackground? FullscreenPopupBg;

    /// <summary>Placed behind the topmost view that needs it. It must precede <see cref="SafeArea"/> in the hierarchy.</summary>
    public Components.InputEater? InputEater;

    /// <summary>Blocks all GUI input while it is active.</summary>
    public Components.InputEater? AllInputEater;

    /// <summary>The parent of all views.</summary>
    public RectTransform SafeArea = null!;

    /// <summary>Template of the holder that every screen is placed in.</summary>
    public RectTransform GUIContainerTemplate = null!;

    private GUIInputManager _inputMgr = null!;
    private FrameScheduler? _frameScheduler;

    /// <summary>Raised with the tapped object just before each tap is delivered.</summary>
    public Dispatch<SceneObject> OnComponentTapped { get; } = new();

    /// <summary>Raised just before a screen handles the back key.</summary>
    public Dispatch OnBackKeyPressed { get; } = new();

    /// <summary>Raised by <see cref="ComponentInput"/>.</summary>
    public Dispatch<SceneObject> OnInput { get; } = new();

    /// <summary>Whether the back key reaches the topmost screen.</summary>
    public bool BackButtonEnabled { get; set; } = true;

    /// <summary>Number of tab changers that block the input at the moment.</summary>
    internal int RunningTabChanges { get; set; }

    public void Initialize()
    {
        _inputMgr = new(GUICamera);
        _inputMgr.OnComponentTapped.AddListener(OnComponentTapped.Raise);
        _inputMgr.OnEscapeTapped.AddListener(OnBackKey);
        _inputMgr.OnEnterTapped.AddListener(OnEnterKey);
        _frameScheduler = ServiceLocator.Get<FrameScheduler>();
        _frameScheduler.Schedule(this);
        _assetManager = ServiceLocator.Get<IGUITemplates>();
    }

    public void Tick(float dt)
    {
        _inputMgr.Update();
        UpdateLayout();
    }

    public GUIInputManager GetInputMgr() => _inputMgr;

    public Camera GetCam() => GUICamera;

    public void SetAllInputEnabled(bool enabled) => AllInputEater?.SetActive(!enabled);

    public void ComponentInput(SceneObject target) => OnInput.Raise(target);

    /// <summary>Returns the number after the first '-' of the operating system's description, or 0.</summary>
    public static int GetAndroidAPIVersion() =>
        Device.OperatingSystem.Split('-', 2) is [not "", var rest] && int.TryParse(rest, out var version) ? version : 0;

    protected override void OnAwake()
    {
        FullScreenBgStartPosition = FullscreenBg?.Transform.Position ?? default;
        UpdateLayout();
    }

    protected override void OnDestroyed() => _frameScheduler?.Unschedule(this);

    private void OnBackKey()
    {
        if (!BackButtonEnabled || ActualGuiScreen?.Controller is not { } controller)
            return;
        OnBackKeyPressed.Raise();
        TaskRunner.Run(controller.OnBack(), MainThread.Scheduler);
    }

    /// <summary>
    /// Taps what a tutorial highlights, or else the main button of the page in front. Of several, such as those of claimable rows, it takes
    /// the uppermost.
    /// </summary>
    private void OnEnterKey()
    {
        if (_inputMgr.Validator?.HighlightedPoint is { } point && _inputMgr.TryTap(point))
            return;
        List<GUIButton> buttons = [];
        SceneObject.GetAllInChildren(buttons);
        foreach (var button in buttons.Where(button => button.IsMain).OrderByDescending(button => button.Transform.Position.Y))
        {
            if (button.SceneObject.Get<BoxCollider2D>() is { } area && _inputMgr.TryTap(area.Center, button.SceneObject))
                return;
        }
    }
}
