/*
 * Holds an array of values and raises an event on each write, so that listeners can follow it.
 * Values and visibility are stored and can be read back later, while custom values, positions and
 * rotations only reach whoever is listening at that moment. The typed readers look at the first
 * value alone.
 */
namespace Korvat.GUIEngine;

/// <summary>A field that holds values. A subclass needs a public constructor that takes only the <see cref="DataRow"/>.</summary>
public class DataField(DataRow? row, object?[]? values) : IField
{
    protected readonly DataRow? _dataRow = row;
    protected object?[]? _value = values;
    private bool? _visible;

    public DataField(DataRow row)
        : this(row, null) { }

    public DataField(object?[] values)
        : this(null, values) { }

    public Dispatch<object?[]?> OnChange { get; } = new();
    public Dispatch<object?> OnSetCustomValue { get; } = new();
    public Dispatch OnReset => field ??= new();
    public Dispatch<bool> OnVisibleChange { get; } = new();
    public Dispatch<float[]> OnLocalPositionChange { get; } = new();
    public Dispatch<float[]> OnLocalRotationChange { get; } = new();
    public SceneObject? SceneObject { get; set; }

    public void Set(params object?[]? values) => OnChange.Raise(_value = values);

    /// <summary>Like <see cref="Set"/> with one value, but reuses the array. Use it for null and for per-frame writes.</summary>
    public void SetSingleValue(object? value)
    {
        // An array given to Set earlier is overwritten in place if its length is 1, so a listener
        // that kept it sees the new value.
        if (_value is not { Length: 1 })
            _value = new object?[1];
        _value[0] = value;
        OnChange.Raise(_value);
    }

    public object?[]? Get() => _value;

    public void SetVisible(bool visible)
    {
        // Null until first set or read, so the first call raises the event even for false.
        if (_visible == visible)
            return;
        _visible = visible;
        OnVisibleChange.Raise(visible);
    }

    /// <summary>
    /// The first read caches the object's state; later changes made directly to the object go
    /// unnoticed.
    /// </summary>
    public bool IsVisible() =>
        _visible ??= SceneObject?.IsActiveInHierarchy ?? throw new InvalidOperationException("The field is not bound to an object.");

    public void SetCustomValue(object? value) => OnSetCustomValue.Raise(value);

    public void SetLocalPosition(params float[] position) => OnLocalPositionChange.Raise(position);

    public void SetLocalRotation(params float[] rotation) => OnLocalRotationChange.Raise(rotation);

    public int AsInt() => _value?[0] as int? ?? 0;

    public string AsString() => _value?[0]?.ToString() ?? "";

    /// <summary>
    /// Unboxing needs the exact type: a stored int 3 reads as 0 here.
    /// </summary>
    public float AsFloat() => _value?[0] as float? ?? 0;

    public bool AsBool() => _value?[0] is true;

    public long AsLong() => _value?[0] as long? ?? 0;
}
