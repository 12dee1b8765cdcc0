namespace Korvat.GUIEngine;

/// <content>Fits the GUI to the window. The safe area is always <see cref="referenceScreenHeight"/> units high.</content>
public sealed partial class GUIManager
{
    public const float referenceScreenWidth = 1125;
    public const float referenceScreenHeight = 2436;
    private const float UltraWideRatio = 1.8f;
    private const float TooltipGap = 20;

    private int lastScreenWidth;
    private int lastScreenHeight;

    /// <summary>Raised after the window's size has changed and the roots have been resized.</summary>
    public Dispatch LayoutChanged { get; } = new();

    /// <summary>Returns the safe-area root, or the root that covers the whole window.</summary>
    public RectTransform GetRootTransform(bool safeArea) => safeArea ? SafeArea : (RectTransform)Transform;

    /// <summary>In GUI units.</summary>
    public int GetScreenWidth(bool safeArea) => (int)GetRootTransform(safeArea).Rect.Width;

    /// <summary>In GUI units.</summary>
    public float GetScreenHeight(bool safeArea) => safeArea ? referenceScreenHeight : (int)GetRootTransform(false).Rect.Height;

    /// <summary>The window's width relative to the reference width.</summary>
    public float GetWidthAspectScale() => GetScreenWidth(false) / referenceScreenWidth;

    /// <summary>The aspect ratio relative to the reference; as the height is fixed, it equals <see cref="GetWidthAspectScale"/>.</summary>
    public float GetScreenAspectScale() => GetWidthAspectScale();

    /// <summary>Like <see cref="GetScreenAspectScale"/>, without truncating the width.</summary>
    public float GetRelativeRatio() => GetRootTransform(false).Rect.Width / referenceScreenWidth;

    public bool IsUltraWideScreen() => Math.Max(Screen.Width, Screen.Height) >= Math.Min(Screen.Width, Screen.Height) * UltraWideRatio;

    /// <summary>
    /// In pixels. A tall window loses a tenth of its width from the height, or more if the GUI would otherwise be narrower than the
    /// reference width: 30 % at the bottom, 70 % at the top.
    /// </summary>
    public Rect GetSafeScreenArea()
    {
        if (!IsUltraWideScreen() || Screen.Width > Screen.Height)
            return Screen.SafeArea;
        var height = (int)MathF.Min(Screen.Height - Screen.Width / 10f, Screen.Width * referenceScreenHeight / referenceScreenWidth);
        return new(0, (int)((Screen.Height - height) * 0.3f), Screen.Width, height);
    }

    /// <summary>
    /// Returns the world position for a tooltip: above the tapped object if it fits, else below, and within the reference width.
    /// </summary>
    public Vector3 GetTooltipFittedWorldPosition(RectTransform tapped, RectTransform tooltip)
    {
        var target = tapped.Position;
        var half = tooltip.SizeDelta / 2;
        var maxX = referenceScreenWidth / 2 - half.X;
        var x = target.X >= maxX ? maxX : MathF.Max(target.X, -maxX);
        var distance = tapped.SizeDelta.Y * tapped.WorldScale.Y / 2 + TooltipGap + half.Y;
        var fitsAbove = target.Y + distance + half.Y < referenceScreenHeight / 2;
        return new(x, fitsAbove ? target.Y + distance : target.Y - distance, tooltip.Position.Z);
    }

    private void UpdateLayout()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        if ((width == lastScreenWidth && height == lastScreenHeight) || width <= 0 || height <= 0)
            return;
        (lastScreenWidth, lastScreenHeight) = (width, height);

        var safe = GetSafeScreenArea();
        var size = new Vector2(width, height) * referenceScreenHeight / safe.Height;
        var bottomInset = safe.Y * referenceScreenHeight / safe.Height;
        GetRootTransform(false).SetSize(size);
        SafeArea.Stretch();
        SafeArea.OffsetMin = new(0, bottomInset);
        SafeArea.OffsetMax = new(0, bottomInset + referenceScreenHeight - size.Y);
        GUICamera.OrthographicSize = size.Y / 2;
        SetBackgroundSize(size);
        LayoutChanged.Raise();
        RecapturePopupBg();
    }

    /// <summary>The full-screen background is a square that covers the window.</summary>
    private void SetBackgroundSize(Vector2 size)
    {
        FullscreenPopupBg?.SetSize(size.Y);
        FullscreenBg?.Get<SpriteRenderer>()?.Size = new(MathF.Max(size.X, size.Y));
    }
}
