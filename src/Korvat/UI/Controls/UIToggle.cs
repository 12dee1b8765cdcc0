/*
 * Flips its state on a click and raises OnValueChanged only when the state really changes; the
 * checkmark follows in the late frame, also after code sets IsOn.
 */
namespace Korvat.UI;

/// <summary>A check box.</summary>
public sealed class UIToggle : UIControl
{
    /// <summary>Active while the toggle is on.</summary>
    public UIGraphic? Checkmark { get; set; }
    public Dispatch<bool> OnValueChanged { get; } = new();

    public bool IsOn
    {
        get;
        set
        {
            if (field != value)
                OnValueChanged.Raise(field = value);
        }
    }

    internal override void OnClicked() => IsOn = !IsOn;

    protected override void OnLateFrame() => Checkmark?.SceneObject.IsActive = IsOn;
}
