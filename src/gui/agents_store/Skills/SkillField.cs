/*
 * Passes skill models from a data row to a slot in the scene, and raises the visibility, position
 * and rotation dispatches of the field interface. SceneObject has to be assigned first: until then
 * Slot is null and UpdateModel does nothing. The value accessors throw, so code that treats the
 * fields of a row alike must not read or write this one.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;

namespace Talvo.GUI;

/// <summary>A field that passes models to the <see cref="SkillDisplaySlot"/> on or below its bound object. It holds no values.</summary>
public class SkillField(DataRow row) : IField
{
    protected readonly DataRow _dataRow = row;
    private bool? _visible;

    public Dispatch<object?[]?> OnChange { get; } = new();
    public Dispatch<object?> OnSetCustomValue { get; } = new();
    public Dispatch OnReset { get; } = new();
    public Dispatch<bool> OnVisibleChange { get; } = new();
    public Dispatch<float[]> OnLocalPositionChange { get; } = new();
    public Dispatch<float[]> OnLocalRotationChange { get; } = new();
    public SceneObject? SceneObject { get; set; }
    /// <summary>
    /// The search is repeated until it finds a slot, which is then kept even if SceneObject is
    /// assigned again.
    /// </summary>
    public SkillDisplaySlot? Slot => field ??= SceneObject?.GetInChildren<SkillDisplaySlot>(includeInactive: true);

    private static NotImplementedException Unsupported => new("you should not use this");

    public void UpdateModel(SkillDisplayModel model) => Slot?.UpdateModel(model);

    public void SetVisible(bool visible)
    {
        // _visible starts as null, so the first call raises even for false, unless IsVisible has
        // already cached that value.
        if (_visible == visible)
            return;
        _visible = visible;
        OnVisibleChange.Raise(visible);
    }

    public bool IsVisible() => _visible ??= SceneObject?.IsActiveInHierarchy == true;

    public void SetLocalPosition(params float[] position) => OnLocalPositionChange.Raise(position);

    public void SetLocalRotation(params float[] rotation) => OnLocalRotationChange.Raise(rotation);

    public void Set(params object?[]? values) => throw Unsupported;

    public void SetCustomValue(object? value) => throw Unsupported;

    public object?[]? Get() => throw Unsupported;

    public int AsInt() => throw Unsupported;

    public string AsString() => throw Unsupported;

    public float AsFloat() => throw Unsupported;

    public bool AsBool() => throw Unsupported;

    public long AsLong() => throw Unsupported;
}
