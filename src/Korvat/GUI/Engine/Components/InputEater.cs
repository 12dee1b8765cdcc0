namespace Korvat.GUIEngine.Components;

/// <summary>An invisible area that swallows taps, and optionally drags, so that they do not reach the views behind it.</summary>
public sealed class InputEater : GUILayoutComponent, IInputComponent, IInputSwipeComponent
{
    public bool eatSwipes = true;

    /// <summary>Keeps the collider as large as the window.</summary>
    public bool fullscreen;

    public Dispatch OnTapped { get; } = new();

    public bool UseOnTap() => true;

    public void OnTap(Camera camera) => OnTapped.Raise();

    public void OnPush(Camera camera) { }

    public bool UseOnSwipe() => !eatSwipes;

    public bool SwallowSwipe() => eatSwipes;

    public void OnSwipeStart(bool multipleScrollables) { }

    public void OnSwipeEnd() { }

    public void SetActive(bool visible) => SceneObject.IsActive = visible;

    public void ResizeColliderToFullscreen(RectTransform? screen)
    {
        if (screen == null || SceneObject.Get<BoxCollider2D>() is not { } collider)
            return;
        collider.Offset = Transform.ToLocalPoint(screen.Position).AsVector2();
        collider.Size = screen.SizeDelta / Transform.WorldScale.AsVector2();
    }

    public override void OnGUILayoutChanged()
    {
        if (fullscreen)
            ResizeColliderToFullscreen(Manager.GetRootTransform(safeArea: false));
    }
}
