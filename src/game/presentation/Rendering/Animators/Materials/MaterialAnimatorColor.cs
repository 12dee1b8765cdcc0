/*
 * Writes a colour to the material on each tick. With wiggling on, the blend replaces that colour
 * first, so a value set from elsewhere does not last.
 */
using Stage;

namespace Korvat.Util.MaterialAnimation;

public sealed class MaterialAnimatorColor : MaterialAnimatorBase
{
    public Color value;

    /// <summary>Blends from one random colour to the next. The first blend holds transparent black.</summary>
    public bool useWiggle;
    public Color wiggleMinColor;
    public Color wiggleMaxColor;

    /// <summary>Seconds per blend.</summary>
    public float wiggleLerpDuration;

    private float _wiggleCurrentLerpT;
    private Color _wiggleCurrentStartColor;
    private Color _wiggleCurrentEndColor;

    public override void Tick(float dt)
    {
        if (mat is null)
            return;
        if (useWiggle)
            Wiggle(dt);
        mat.Values.Set(propertyID, value);
    }

    private static float Between(float min, float max) => float.Lerp(min, max, CosmeticRandom.Generator.NextSingle());

    private void Wiggle(float dt)
    {
        // Reached on the tick after a blend completes. The new blend starts from the colour shown,
        // so there is no jump, and each channel, alpha included, is drawn separately.
        if (_wiggleCurrentLerpT >= 1)
        {
            var (min, max) = (wiggleMinColor, wiggleMaxColor);
            _wiggleCurrentStartColor = value;
            _wiggleCurrentEndColor = new(Between(min.R, max.R), Between(min.G, max.G), Between(min.B, max.B), Between(min.A, max.A));
            _wiggleCurrentLerpT = 0;
        }
        // Capped so that the blend ends exactly on its target: at 2 seconds per blend, a tick of
        // 0.5 adds 0.25.
        _wiggleCurrentLerpT = MathF.Min(_wiggleCurrentLerpT + dt / wiggleLerpDuration, 1);
        value = Geometry.Lerp(_wiggleCurrentStartColor, _wiggleCurrentEndColor, _wiggleCurrentLerpT);
    }
}
