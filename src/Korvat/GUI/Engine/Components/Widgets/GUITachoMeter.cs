namespace Korvat.GUIEngine.Components;

/// <summary>
/// Moves a needle along x towards the field's value, a float from 0 to 1, on every write. At full scale the needle kicks back.
/// </summary>
public class GUITachoMeter : DataBinding
{
    private const float MinBounce = 5;
    private const float MaxBounce = 20;
    private const float BounceRecoverySpeed = 55;
    private const float FollowSpeed = 30;

    public RectTransform? Indicator;

    /// <summary>The needle's x at full scale; at zero it is the negative of this.</summary>
    public float maxOffset;
    private float _bounce;

    public void SetTachoMeter(float normalizedValue)
    {
        if (Indicator == null)
            return;
        var target = maxOffset * 2 * normalizedValue - maxOffset;
        _bounce =
            _bounce == 0 && target == maxOffset
                ? Geometry.Lerp(MinBounce, MaxBounce, CosmeticRandom.Generator.NextSingle())
                : MathF.Max(0, _bounce - Clock.Delta * BounceRecoverySpeed);
        MoveNeedle(Geometry.Lerp(Indicator.LocalPosition.X, target - _bounce, Clock.Delta * FollowSpeed));
    }

    protected override void OnEnabled()
    {
        _bounce = 0;
        MoveNeedle(0);
    }

    protected override void OnDataChange(object?[]? values)
    {
        if (values != null)
            SetTachoMeter((float)values[0]!);
    }

    private void MoveNeedle(float x) => Indicator?.LocalPosition = Indicator.LocalPosition with { X = x };
}
