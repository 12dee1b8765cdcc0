using System.Globalization;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// A handle that is dragged along a straight track, and an optional value box that can be tapped to type the value. Both need a collider
/// on the "GUI" layer. If the slider's own object has one too, a press on the track moves the handle there.
/// </summary>
public abstract class GUISliderBase : GUIComponent
{
    private const string FractionFormat = "#0.##";
    private const int MaxSearchSteps = 20;

    /// <summary>The end of the track that stands for the minimum.</summary>
    public Transform tr_minControlPoint = null!;
    public Transform tr_maxControlPoint = null!;

    /// <summary>The handle.</summary>
    public Transform tr_SliderButton = null!;

    /// <summary>The value box.</summary>
    public Transform? tr_Input;

    /// <summary>Maps the handle's position, from 0 to 1, to a fraction of the range. It must not decrease.</summary>
    public Curve valueDistributionCurve = Curve.Linear((0, 0), (1, 1));
    public bool isInteger = true;
    public string inputPrefix = "";
    public string inputPostfix = "";

    [Authored]
    private protected float _minValue;

    [Authored]
    private protected float _maxValue = 100;
    protected float value;
    private bool isDragging;
    private bool isDownOnInput;
    private TextEntry? tskb;

    public virtual float minValue
    {
        get => _minValue;
        set => _minValue = value;
    }

    public virtual float maxValue
    {
        get => _maxValue;
        set => _maxValue = value;
    }

    /// <summary>The value as text, without prefix and postfix.</summary>
    protected string Number => value.ToString(FractionFormat, CultureInfo.InvariantCulture);

    /// <summary>The text that typing starts with.</summary>
    protected abstract string InitialEntry { get; }

    public float GetValue() => value;

    /// <summary>Clamps the value to the range, shows it and moves the handle.</summary>
    public virtual void SetValue(float newValue)
    {
        Assign(MathF.Max(minValue, MathF.Min(newValue, maxValue)));
        MoveHandle(FindHandlePosition());
    }

    public void SetPrefix(string prefix) => inputPrefix = prefix;

    public void SetPostfix(string postfix) => inputPostfix = postfix;

    public void SetValueDistributionCurve(Curve curve) => valueDistributionCurve = curve;

    protected virtual void ShowValue() => ShowText(inputPrefix + Number + inputPostfix);

    protected abstract void ShowText(string text);

    protected override void OnFrame()
    {
        if (tskb != null)
            UpdateTyping(tskb);
        if (Pointer.WentDown)
        {
            var hit = FindHit();
            (isDragging, isDownOnInput) = (hit == tr_SliderButton || hit == Transform, hit != null && hit == tr_Input);
        }
        if (Pointer.WentUp && isDownOnInput && FindHit() == tr_Input)
            tskb = TextEntry.Open(InitialEntry, isInteger ? TextEntryKind.WholeNumber : TextEntryKind.Number);
        isDragging &= Pointer.IsDown;
        if (isDragging)
            Drag();
    }

    protected override void OnDisabled()
    {
        tskb?.Close();
        (tskb, isDragging, isDownOnInput) = (null, false, false);
    }

    private Transform? FindHit() => Manager.GetInputMgr().FindTopHit()?.Transform;

    private void Drag()
    {
        var start = tr_minControlPoint.Position.AsVector2();
        var track = tr_maxControlPoint.Position.AsVector2() - start;
        var axis = MathF.Abs(track.X) > MathF.Abs(track.Y) ? 0 : 1;
        var t = Math.Clamp((Manager.GetInputMgr().PointerWorldPosition - start)[axis] / track[axis], 0, 1);
        MoveHandle(t);
        Assign(ValueAt(t));
    }

    private void UpdateTyping(TextEntry entry)
    {
        if (entry.State == TextEntryState.Open)
        {
            ShowText(entry.WithCaret());
            return;
        }
        tskb = null;
        // Number entries accept only '.' as the decimal separator, whatever the culture.
        var isNumber = float.TryParse(entry.Text, CultureInfo.InvariantCulture, out var typed);
        SetValue(entry.State == TextEntryState.Done && isNumber ? typed : value);
    }

    private void Assign(float newValue)
    {
        value = isInteger ? MathF.Round(newValue) : newValue;
        ShowValue();
    }

    private float ValueAt(float t) => Geometry.Lerp(minValue, maxValue, valueDistributionCurve.Evaluate(t));

    /// <summary>Searches the curve for the value, to within 1, or to within a hundredth of a range that is smaller than 100.</summary>
    private float FindHandlePosition()
    {
        var tolerance = MathF.Min(1, (maxValue - minValue) / 100);
        var (t, step, lastDirection) = (0.5f, 0.25f, 0);
        for (var i = 0; i < MaxSearchSteps && MathF.Abs(value - ValueAt(t)) > tolerance; i++)
        {
            var direction = MathF.Sign(value - ValueAt(t));
            t += direction * step;
            if (direction == -lastDirection)
                step /= 2;
            lastDirection = direction;
        }
        return t;
    }

    private void MoveHandle(float t) =>
        tr_SliderButton.Position = Geometry.Lerp(tr_minControlPoint.Position, tr_maxControlPoint.Position, t) with
        {
            Z = tr_SliderButton.Position.Z,
        };
}
