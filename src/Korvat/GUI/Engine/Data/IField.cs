namespace Korvat.GUIEngine;

/// <summary>
/// One bindable slot of a <see cref="DataRow"/>. Controllers write to it; binding components listen and update their widgets. Only the
/// values are applied to a widget that binds later; visibility, position, rotation and custom values are not.
/// </summary>
public interface IField
{
    Dispatch<object?[]?> OnChange { get; }
    Dispatch<object?> OnSetCustomValue { get; }
    Dispatch<bool> OnVisibleChange { get; }
    Dispatch<float[]> OnLocalPositionChange { get; }
    Dispatch<float[]> OnLocalRotationChange { get; }

    /// <summary>The object of the binding component that bound last; null if there is none.</summary>
    SceneObject? SceneObject { get; set; }

    /// <summary>Activates or deactivates the bound objects. Setting the same value again does nothing.</summary>
    void SetVisible(bool visible);

    /// <summary>Returns the value last set or, before that, whether the bound object is active in the hierarchy.</summary>
    bool IsVisible();

    /// <summary>Stores the array itself and always raises <see cref="OnChange"/>.</summary>
    /// <param name="values">The main value, then extra arguments such as those of a localized text.</param>
    void Set(params object?[]? values);

    /// <summary>Sends a widget-specific value, such as a label's colour. It is not stored.</summary>
    void SetCustomValue(object? value);

    /// <param name="position">x, y, z.</param>
    void SetLocalPosition(params float[] position);

    /// <param name="rotation">Three Euler angles in degrees, or the four components of a quaternion.</param>
    void SetLocalRotation(params float[] rotation);

    /// <summary>Returns the stored array; null before the first write.</summary>
    object?[]? Get();

    /// <summary>Returns the main value if it has exactly this type, else 0. The other conversions work alike.</summary>
    int AsInt();

    /// <summary>Returns the main value's text form; empty if there is none.</summary>
    string AsString();
    float AsFloat();
    bool AsBool();
    long AsLong();
}
