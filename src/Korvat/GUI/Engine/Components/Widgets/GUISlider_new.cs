namespace Korvat.GUIEngine.Components;

/// <summary>
/// A slider that writes its value to the field that its label is bound to, and can take its range and start value from fields.
/// </summary>
public class GUISlider_new : GUISliderBase
{
    /// <summary>If it is not bound to a field, the text goes straight to its label.</summary>
    public DatabindingSdfText lbl_Input = null!;
    public float startValue;
    public DatabindingObject? minBinding;
    public DatabindingObject? maxBinding;
    public DatabindingObject? startBinding;

    /// <summary>Raising it above the value raises the value too.</summary>
    public override float minValue
    {
        get => _minValue;
        set
        {
            _minValue = value;
            if (value > this.value && IsLive)
                SetValue(value);
        }
    }

    /// <summary>Lowering it below the value lowers the value too.</summary>
    public override float maxValue
    {
        get => _maxValue;
        set
        {
            _maxValue = value;
            if (value < this.value && IsLive)
                SetValue(value);
        }
    }

    protected override string InitialEntry => "";

    /// <summary>False while a template is being authored.</summary>
    private bool IsLive => SceneObject.Scene != null;

    public override void SetValue(float newValue)
    {
        base.SetValue(newValue);
        OnValueUpdated();
    }

    /// <summary>Called after <see cref="SetValue"/> and at the end of every frame.</summary>
    protected virtual void OnValueUpdated() { }

    protected override void ShowValue()
    {
        if (lbl_Input.GetField() is { } field)
            field.SetSingleValue(isInteger ? (int)value : (object)value);
        else
            base.ShowValue();
    }

    protected override void ShowText(string text) => lbl_Input.SceneObject.Get<TextLabel>()?.Text = text;

    protected override void OnStart()
    {
        _minValue = Read(minBinding) ?? _minValue;
        _maxValue = Read(maxBinding) ?? _maxValue;
        SetValue(Read(startBinding) ?? startValue);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        OnValueUpdated();
    }

    private float? Read(DatabindingObject? binding) => isInteger ? binding?.GetField()?.AsInt() : binding?.GetField()?.AsFloat();
}
