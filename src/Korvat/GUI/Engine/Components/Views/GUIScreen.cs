using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// A screen or popup. It lives in a holder of its own under the GUI root, at a depth in front of the screens opened before it.
/// </summary>
public class GUIScreen : GUIBase
{
    private const float DepthStep = 30;

    /// <summary>The object that carries the screen's animation.</summary>
    public SceneObject? goAnim;

    /// <summary>Taken from <see cref="goAnim"/> at the start if it is not set.</summary>
    public ClipPlayer? MainAnimation;
    private RectTransform? _holder;
    private bool isHided;

    /// <summary>True from <see cref="Show"/> to the end of <see cref="Hide"/>.</summary>
    public bool IsShown { get; private set; }
    public override bool NeedCheckComponents => true;

    /// <summary>Whether several screens of this class can be open at once, as message popups can.</summary>
    public virtual bool AllowsMultiple => false;

    /// <summary>Whether screens that open later appear behind this one.</summary>
    public virtual bool StaysInFront => false;

    /// <summary>Turns on the backgrounds that this screen needs. The manager's layer check turns off the others.</summary>
    public override void Init()
    {
        if (NeedFullscreenBg || NeedFullscreenPopupBg)
            Manager.ShowFullScreenBg(true);
        if (!NeedFullscreenPopupBg)
            return;
        // The popup must not appear in its own background.
        SceneObject.SetCulled(true);
        Manager.ShowFullScreenPopupBg(true);
        SceneObject.SetCulled(false);
    }

    public override async Task<bool> Show()
    {
        CreateHolder(ShowInSafeArea());
        if (IsShown || _holder == null)
            return false;
        SceneObject.IsActive = true;
        PrepareShowAnim();
        IsShown = true;
        SetDepth(Manager.GetFrontDepth(this) - (AlignZPos ? DepthStep : 0));
        await PlayShowAnim();
        IsInputEnabled = true;
        OnReactivate();
        return true;
    }

    public override async Task Hide()
    {
        Log.Debug("HIDE - {0}", Name);
        if (!IsShown || isHided)
        {
            SceneObject.IsActive = false;
            return;
        }
        IsInputEnabled = false;
        isHided = true;
        // Activating a hidden view would show it for a moment and play its entrance sounds again.
        if (SceneObject.IsActive)
            await PlayHideAnim();
        IsShown = false;
    }

    /// <summary>Called at the end of <see cref="Show"/>, and when the screen is on top again.</summary>
    public virtual void OnReactivate() { }

    /// <summary>Moves the screen in front of all others, unless it is there already.</summary>
    internal void MoveToFront()
    {
        var front = Manager.GetFrontDepth(this);
        if (Transform.Position.Z >= front)
            SetDepth(front - DepthStep);
    }

    protected virtual void PrepareShowAnim() { }

    /// <summary>The controller is initialized only after this task has completed.</summary>
    protected virtual Task PlayShowAnim() => Task.CompletedTask;

    /// <summary>The screen is destroyed only after this task has completed. It takes no input meanwhile.</summary>
    protected virtual Task PlayHideAnim() => SceneObject.Get<GUIFadeOut>()?.Play() ?? Task.CompletedTask;

    protected override void OnStart()
    {
        base.OnStart();
        MainAnimation ??= goAnim?.Get<ClipPlayer>();
        CreateHolder(ShowInSafeArea());
    }

    protected override void OnDestroyed()
    {
        MainAnimation?.Stop();
        Objects.Destroy(_holder?.SceneObject);
    }

    private void SetDepth(float z) => _holder?.Position = _holder.Position with { Z = z };

    private void CreateHolder(bool safeArea)
    {
        if (_holder != null || !this.Exists())
            return;
        _holder = Objects.Instantiate(Manager.GUIContainerTemplate, Manager.GetRootTransform(safeArea));
        _holder.Name = $"{Name}_container";
        _holder.Stretch();
        _holder.LocalPosition = Vector3.Zero;
        Transform.SetParent(_holder, keepWorldPose: false);
        Transform.LocalPosition = Vector3.Zero;
    }
}
