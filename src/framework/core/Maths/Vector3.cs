/*
 * An immutable triple of floats with JSON conversion, addition, subtraction and a test for its
 * dominant axis. JSON components are parsed by Vector2.Component, which throws if one has no float
 * value. Record equality is exact; the Approximately methods take the tolerance from the caller.
 */
using System.Globalization;
using Korvat.Json;
using Korvat.Utils;

namespace Korvat.Maths;

/// <summary>The framework's 3D vector, convertible to and from JSON.</summary>
public readonly record struct Vector3(float x, float y, float z)
{
    public static readonly Vector3 Zero = new(0, 0, 0);
    public static readonly Vector3 Half = new(0.5f, 0.5f, 0.5f);
    public static readonly Vector3 One = new(1, 1, 1);

    public Vector3(JObject value)
        : this(Vector2.Component(value["x"]), Vector2.Component(value["y"]), Vector2.Component(value["z"])) { }

    public Vector3(JArray value)
        : this(Vector2.Component(value[0]), Vector2.Component(value[1]), Vector2.Component(value[2])) { }

    public bool Approximately(Vector3 other, float epsilon) => Approximately(other.x, other.y, other.z, epsilon);

    /// <summary>
    /// Each component is tested on its own, so the tolerance bounds a box around the vector, not a
    /// distance.
    /// </summary>
    public bool Approximately(float x, float y, float z, float epsilon) =>
        MathUtils.Approximately(this.x, x, epsilon)
        && MathUtils.Approximately(this.y, y, epsilon)
        && MathUtils.Approximately(this.z, z, epsilon);

    public JObject ToJObject() =>
        new()
        {
            ["x"] = x,
            ["y"] = y,
            ["z"] = z,
        };

    public JArray ToJArray() => [x, y, z];

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x:G7},{y:G7},{z:G7})");

    public static Vector3 operator +(Vector3 a, Vector3 b) => new(a.x + b.x, a.y + b.y, a.z + b.z);

    public static Vector3 operator -(Vector3 a, Vector3 b) => new(a.x - b.x, a.y - b.y, a.z - b.z);

    /// <summary>
    /// A unit cube leaves the components unscaled, so this compares their plain magnitudes.
    /// </summary>
    public Axis StrongestAxis() => StrongestAxis(One);

    /// <summary>Returns the axis, or tied axes, with the largest component relative to a box of the given size.</summary>
    public Axis StrongestAxis(Vector3 cubeSize)
    {
        // Guards the divisions below: a box whose volume is within Epsilon of zero has no
        // meaningful proportions and yields None.
        if (AreSame(cubeSize.x * cubeSize.y * cubeSize.z, 0))
            return Axis.None;
        // Dividing by the size measures each component against its own side, and Abs ignores
        // direction: (2, 3, 1) in a box of (1, 3, 1) becomes 2, 1, 1 and yields X.
        var ax = Math.Abs(x / cubeSize.x);
        var ay = Math.Abs(y / cubeSize.y);
        var az = Math.Abs(z / cubeSize.z);
        // Arms are tried in order, ties first. When two axes tie, either the pair wins or the
        // third axis does: (1, 2, -2) in a unit cube ties y with z, and 1 > 2 fails, so the result
        // is YZ. Three tied values give XYZ, or None when they are near zero. The last two arms
        // run only when no two values tie.
        return (AreSame(ax, ay), AreSame(ax, az), AreSame(ay, az)) switch
        {
            (true, true, true) => AreSame(ax, 0) ? Axis.None : Axis.XYZ,
            (true, _, _) => ax > az ? Axis.XY : Axis.Z,
            (_, true, _) => ax > ay ? Axis.XZ : Axis.Y,
            (_, _, true) => ax > ay ? Axis.X : Axis.YZ,
            _ when ax > ay && ax > az => Axis.X,
            _ => ay > az ? Axis.Y : Axis.Z,
        };

        static bool AreSame(float a, float b) => MathUtils.Approximately(a, b, MathUtils.Epsilon);
    }
}
