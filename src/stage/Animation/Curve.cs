namespace Stage;

/// <summary>A cubic Hermite keyframe curve. Outside its keys it clamps to the end values.</summary>
[Authored]
public sealed class Curve
{
    [Authored]
    private CurveKey[] _keys;

    public Curve()
        : this([]) { }

    /// <summary>Two keys at the same time make a step.</summary>
    public Curve(params CurveKey[] keys) => _keys = [.. keys.OrderBy(key => key.At)];

    /// <summary>Interpolates linearly between the points.</summary>
    public static Curve Linear(params ReadOnlySpan<(float At, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
            keys[i] = new(points[i].At, points[i].Value, Slope(points, i - 1, i), Slope(points, i, i + 1));
        return new(keys);
    }

    /// <summary>Interpolates through the points with continuous tangents.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float At, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var slope = Slope(points, i - 1, i + 1);
            keys[i] = new(points[i].At, points[i].Value, slope, slope);
        }
        return new(keys);
    }

    /// <summary>
    /// Like <see cref="Smooth"/>, with a continuous tangent at the loop point too. The last point must repeat the first value.
    /// </summary>
    public static Curve Cycle(params ReadOnlySpan<(float At, float Value)> points)
    {
        var curve = Smooth(points);
        if (points.Length < 3)
            return curve;
        var (first, last) = (curve._keys[0], curve._keys[^1]);
        var slope = (points[1].Value - points[^2].Value) / (points[1].At - first.At + last.At - points[^2].At);
        curve._keys[0] = first with { SlopeOut = slope };
        curve._keys[^1] = last with { SlopeIn = slope };
        return curve;
    }

    /// <summary>Each value holds until the next one.</summary>
    public static Curve Steps(params ReadOnlySpan<(float At, float Value)> points)
    {
        var keys = new List<CurveKey>();
        foreach (var (at, value) in points)
        {
            if (keys.Count > 0)
                keys.Add(new(at, keys[^1].Value));
            keys.Add(new(at, value));
        }
        return new([.. keys]);
    }

    public float Evaluate(float at)
    {
        var keys = _keys;
        if (keys.Length == 0)
            return 0;
        if (at < keys[0].At)
            return keys[0].Value;
        if (at >= keys[^1].At)
            return keys[^1].Value;

        int low = 0,
            high = keys.Length - 1;
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (keys[middle].At <= at)
                low = middle;
            else
                high = middle;
        }
        return Between(keys[low], keys[high], at);
    }

    private static float Between(in CurveKey from, in CurveKey to, float at)
    {
        var length = to.At - from.At;
        var t = (at - from.At) / length;
        var rise = to.Value - from.Value;
        var a = from.SlopeOut * length - rise;
        var b = rise - to.SlopeIn * length;
        return from.Value + t * (rise + (1 - t) * (a * (1 - t) + b * t));
    }

    private static float Slope(ReadOnlySpan<(float At, float Value)> points, int from, int to)
    {
        var (a, b) = (points[Math.Max(from, 0)], points[Math.Min(to, points.Length - 1)]);
        return b.At > a.At ? (b.Value - a.Value) / (b.At - a.At) : 0;
    }
}
