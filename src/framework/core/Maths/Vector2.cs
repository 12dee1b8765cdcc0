/*
 * An immutable pair of floats that reads and writes JSON as an object with x and y or as a
 * two-element array. The generated record equality compares components exactly, while
 * Approximately allows a difference below MathUtils.Epsilon in each.
 */
using System.Globalization;
using Korvat.Json;
using Korvat.Utils;

namespace Korvat.Maths;

/// <summary>The framework's 2D vector, convertible to and from JSON.</summary>
public readonly record struct Vector2(float x, float y)
{
    public static readonly Vector2 Zero = new(0, 0);
    public static readonly Vector2 Half = new(0.5f, 0.5f);
    public static readonly Vector2 One = new(1, 1);

    public Vector2(JObject value)
        : this(Component(value["x"]), Component(value["y"])) { }

    /// <summary>
    /// Elements after the second are ignored.
    /// </summary>
    public Vector2(JArray value)
        : this(Component(value[0]), Component(value[1])) { }

    public bool Approximately(Vector2 other) => Approximately(other.x, other.y);

    public bool Approximately(float x, float y) =>
        MathUtils.Approximately(this.x, x, MathUtils.Epsilon) && MathUtils.Approximately(this.y, y, MathUtils.Epsilon);

    public JObject ToJObject() => new() { ["x"] = x, ["y"] = y };

    public JArray ToJArray() => [x, y];

    /// <summary>
    /// Invariant culture keeps the decimal point a dot, and G7 rounds to seven significant digits.
    /// </summary>
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"({x:G7},{y:G7})");

    /// <summary>
    /// Vector3 uses this too, so both types reject a non-numeric component with the same exception.
    /// </summary>
    internal static float Component(JValue value) => value.AsFloat() ?? throw new ArgumentException($"Invalid vector component: {value}");
}
