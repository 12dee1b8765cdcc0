/*
 * Layers bevelled boxes around a steel body, each reaching slightly beyond it so that their
 * surfaces do not coincide, and adds a tube bent through the points of HandleAt.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A steel case with gold locks, centred on the origin.</summary>
public static class Suitcase
{
    public static MeshBuilder Build()
    {
        var suitcase = new MeshBuilder();
        suitcase.AddBeveledBox(new(-0.36f, -0.25f, -0.085f), new(0.36f, 0.23f, 0.085f), 0.05f, Color.Hex("8FA8CE"), 0.25f);
        // These are left edges: with a width of 0.04, -0.24 and 0.20 give mirrored straps.
        foreach (var x in (ReadOnlySpan<float>)[-0.24f, 0.20f])
            suitcase.AddBeveledBox(new(x, -0.26f, -0.096f), new(x + 0.04f, 0.24f, 0.096f), 0.012f, Color.Hex("6E87B8"), 0.3f);
        suitcase.AddBeveledBox(new(-0.37f, -0.015f, -0.09f), new(0.37f, 0.015f, 0.09f), 0.006f, Color.Hex("5A6E9E"), 0.1f);
        foreach (var x in (ReadOnlySpan<float>)[-0.13f, 0.13f])
            suitcase.AddBeveledBox(new(x - 0.045f, -0.035f, -0.115f), new(x + 0.045f, 0.05f, -0.08f), 0.012f, Color.Hex("FFC93A"), 0.3f);
        suitcase.AddTube([.. Enumerable.Range(0, 11).Select(HandleAt)], _ => 0.022f, 6, Color.Hex("44557F"));
        return suitcase;
    }

    /// <summary>
    /// Steps 0 to 10 sweep half a turn, from x = -0.12 to 0.12, starting and ending at the case's
    /// top, y = 0.23. The power 0.6 steepens the ends and flattens the middle. The Max matters
    /// because the sine at step 10 can round below zero, and a fractional power of a negative
    /// number is NaN.
    /// </summary>
    private static Vector3 HandleAt(int step)
    {
        var (sin, cos) = MathF.SinCos(step / 10f * MathF.PI);
        return new(-0.12f * cos, 0.23f + 0.10f * MathF.Pow(MathF.Max(0, sin), 0.6f), 0);
    }
}
