/*
 * Clips renderers below an object to a world-space rectangle. A refresh computes the rectangle
 * from the current transforms, then hands it to the cached maskables and renderers. After a move
 * or a new child, both stay outdated until a caller refreshes.
 */
namespace Korvat.GUIEngine.Components;

/// <summary>The mask of the older scrollables. Unlike <see cref="MaskComponent"/>, it refreshes only on request.</summary>
public class GUIMask : GUIComponent, IClipMask
{
    /// <summary>Offset of the centre from the object's world position, and size.</summary>
    public Rect maskArea;
    public bool initMaskOnStart;
    private Vector4 _maskParams = ClipRect.Unbounded;
    private List<GUIMaskable> _maskables = [];
    private List<Renderer> _renderers = [];

    private Vector4 OwnRect => ClipRect.Around(Transform.Position.AsVector2() + new Vector2(maskArea.X, maskArea.Y), maskArea.Size);

    public void UpdateMask(bool rescanForMaskables)
    {
        UpdateMaskPosition();
        UpdateMaskables(rescanForMaskables);
    }

    /// <summary>Computes the clip rectangle, intersected with those of the masks above.</summary>
    public void UpdateMaskPosition()
    {
        _maskParams = OwnRect;
        for (var ancestor = Transform.Parent; ancestor != null; ancestor = ancestor.Parent)
        {
            // Reads the outer mask's live rectangle, so it need not be refreshed first. Own (-40,
            // -20, 60, 20) inside outer (0, -50, 200, 50) gives (0, -20, 60, 20).
            if (ancestor.SceneObject.Get<GUIMask>() is { } outer)
                _maskParams = ClipRect.Intersect(_maskParams, outer.OwnRect);
        }
    }

    /// <summary>
    /// Without a rescan, only objects found by the last one are reached; before the first, none.
    /// </summary>
    public void UpdateMaskables(bool rescanForMaskables)
    {
        if (rescanForMaskables)
        {
            _maskables = AllInChildren<GUIMaskable>(SceneObject);
            // Leaves out renderers whose object has a maskable, which receives the rectangle
            // itself.
            _renderers = AllInChildren<Renderer>(SceneObject).FindAll(renderer => renderer.SceneObject.Get<GUIMaskable>() == null);
        }
        foreach (var maskable in _maskables)
            ApplyMaskSettingsOnMaskable(maskable);
        foreach (var renderer in _renderers)
            ClipRect.Apply(renderer, _maskParams);
    }

    /// <summary>
    /// Uses the stored rectangle and does not add the maskable to the cached list.
    /// </summary>
    public void ApplyMaskSettingsOnMaskable(GUIMaskable maskable) => maskable.UpdateMask(_maskParams);

    bool IClipMask.Contains(Vector2 worldPoint) => ClipRect.Contains(_maskParams, worldPoint);

    protected override void OnStart()
    {
        if (initMaskOnStart)
            UpdateMask(rescanForMaskables: true);
    }
}
