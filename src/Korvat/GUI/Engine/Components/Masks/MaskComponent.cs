namespace Korvat.GUIEngine.Components;

/// <summary>
/// Clips all renderers below it to its layout rectangle, and to that of an outer mask. It refreshes itself before a frame is drawn when it
/// has moved or objects were added below it. A mask with an empty rectangle only passes on the outer one.
/// </summary>
public sealed class MaskComponent : Script, IMaskContainer, IClipMask, ILateUpdatable
{
    private readonly List<GUIMaskable> _maskables = [];
    private readonly List<Renderer> _renderers = [];
    private readonly List<IMaskContainer> _nestedMasks = [];
    private Vector4 _maskParams = ClipRect.Unbounded;
    private Vector4 _outerParams = ClipRect.Unbounded;
    private FrameScheduler? _scheduler;

    /// <summary>The transform's <see cref="Transform.DescendantsAdded"/> at the last collection; null requests a new one.</summary>
    private int? _collectedAt;

    public Rect Maskarea =>
        (Transform as RectTransform)?.Rect is { Width: > 0, Height: > 0 } rect
            ? new(rect.Center.X, rect.Center.Y, rect.Width, rect.Height)
            : default;

    /// <summary>Refreshes now, for the renderers that are already known.</summary>
    public void UpdateMask()
    {
        UpdateMaskPosition();
        UpdateMaskables();
    }

    /// <summary>Collects the renderers again before the frame is drawn. Any number of calls in one frame cost one refresh.</summary>
    public void ForceUpdateMask() => _collectedAt = null;

    public void UpdateMaskPosition()
    {
        var area = Maskarea;
        var own = ClipRect.Around(Transform.ToWorldPoint(new(area.X, area.Y, 0)).AsVector2(), area.Size * Transform.WorldScale.AsVector2());
        _maskParams = area == default ? _outerParams : ClipRect.Intersect(own, _outerParams);
    }

    public void UpdateMaskables()
    {
        foreach (var maskable in _maskables)
            maskable.UpdateMask(_maskParams);
        foreach (var renderer in _renderers)
            ClipRect.Apply(renderer, _maskParams);
        foreach (var nested in _nestedMasks)
        {
            nested.SetMaskParams(_maskParams);
            (nested as MaskComponent)?.Refresh();
        }
    }

    public void CollectMaskables()
    {
        _collectedAt = Transform.DescendantsAdded;
        _maskables.Clear();
        _renderers.Clear();
        _nestedMasks.Clear();
        FindMaskablesInTopChildren(Transform);
    }

    /// <summary>Sets the outer mask's rectangle; it applies at the next refresh.</summary>
    public void SetMaskParams(Vector4 maskParams) => _outerParams = maskParams;

    public void UpdateMaskParams(Vector4 maskParams)
    {
        SetMaskParams(maskParams);
        ForceUpdateMask();
    }

    bool IClipMask.Contains(Vector2 worldPoint) => ClipRect.Contains(_maskParams, worldPoint);

    void ILateUpdatable.LateTick(float dt) => Refresh();

    /// <summary>The scheduler's late tick already runs in the frame in which the mask appears; a script's own would not.</summary>
    protected override void OnEnabled()
    {
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.ScheduleLate(this);
    }

    protected override void OnDisabled() => _scheduler?.UnscheduleLate(this);

    private void Refresh()
    {
        var previous = _maskParams;
        var isStale = _collectedAt != Transform.DescendantsAdded;
        if (isStale)
            CollectMaskables();
        UpdateMaskPosition();
        if (isStale || _maskParams != previous)
            UpdateMaskables();
    }

    private void FindMaskablesInTopChildren(Transform parent)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var child = parent.Children[i].SceneObject;
            if (child.Get<GUIMaskable>() is { } maskable)
                _maskables.Add(maskable);
            else if (child.Get<Renderer>() is { } renderer)
                _renderers.Add(renderer);

            if (child.Get<IMaskContainer>() is { } nested)
                _nestedMasks.Add(nested);
            else
                FindMaskablesInTopChildren(child.Transform);
        }
    }
}
