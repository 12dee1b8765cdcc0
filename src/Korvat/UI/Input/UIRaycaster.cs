namespace Korvat.UI;

/// <summary>Makes the graphics of this object's canvas receive pointer input. They block presses on the world-space GUI.</summary>
public sealed class UIRaycaster : Script
{
    private static readonly List<UIRaycaster> Active = [];
    private readonly List<UIGraphic> _graphics = [];

    private Canvas Canvas => field ??= SceneObject.Get<Canvas>()!;

    /// <summary>Returns the frontmost graphic of all canvases at a window position, or null.</summary>
    public static UIGraphic? FindTopmost(Vector2 pixel)
    {
        UIGraphic? topmost = null;
        var topOrder = int.MinValue;
        foreach (var raycaster in Active)
            if (raycaster.Canvas.Order >= topOrder && raycaster.Find(pixel) is { } hit)
                (topmost, topOrder) = (hit, raycaster.Canvas.Order);
        return topmost;
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);

    private UIGraphic? Find(Vector2 pixel)
    {
        var point = Canvas.ScreenToWorld(pixel).AsVector2();
        SceneObject.GetAllInChildren(_graphics);
        for (var i = _graphics.Count - 1; i >= 0; i--)
            if (_graphics[i].IsHit(point))
                return _graphics[i];
        return null;
    }
}
