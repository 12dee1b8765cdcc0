/*
 * Builds two gates from the same pair of footed posts, which AddPosts adds first, and then hangs a
 * beam and a sign between them. The front is towards negative z, so each sign lies slightly before
 * its beam.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A beam between two posts. The runner slides under the high gate, and slides under or jumps over the half-high one.</summary>
public static class Gate
{
    public static MeshBuilder BuildHigh()
    {
        var gate = new MeshBuilder();
        AddPosts(gate, height: 2.02f, half: 0.055f);
        var lamp = WarningLamp.Build(0.075f, LaneObjectAtlas.SlideLamp);
        foreach (var x in (ReadOnlySpan<float>)[-0.66f, 0.66f])
            gate.Add(lamp, Pose.At(x, 2, 0));
        gate.AddBeveledBox(new(-0.72f, 1.24f, -0.10f), new(0.72f, 1.80f, 0.10f), 0.05f, LaneObjectColors.SlideDark, 0.2f);
        gate.AddSign(new(-0.68f, 1.27f), new(0.68f, 1.77f), -0.115f, LaneObjectAtlas.SlideSign);
        // The glowing strip hangs 0.04 below the beam and is the lowest part between the posts, so
        // it marks the edge to slide under, at 1.15.
        gate.AddBeveledBox(new(-0.60f, 1.15f, -0.035f), new(0.60f, 1.20f, 0.035f), 0.015f, Color.Hex("E3CCFF").Emissive(0.95f), 0);
        return gate;
    }

    public static MeshBuilder BuildHalfHigh()
    {
        var gate = new MeshBuilder();
        AddPosts(gate, height: 1.22f, half: 0.05f);
        gate.AddBeveledBox(new(-0.70f, 0.70f, -0.07f), new(0.70f, 1.14f, 0.07f), 0.03f, LaneObjectColors.Steel, 0.2f);
        gate.AddSign(new(-0.68f, 0.715f), new(0.68f, 1.125f), -0.085f, LaneObjectAtlas.EitherSign);
        return gate;
    }

    /// <summary>
    /// The posts are square, and half is half their width. It must stay below the beam's half
    /// depth, here 0.055 against 0.10 and 0.05 against 0.07, or the posts would break through the
    /// beam's face.
    /// </summary>
    private static void AddPosts(MeshBuilder gate, float height, float half)
    {
        var steel = LaneObjectColors.Steel;
        foreach (var x in (ReadOnlySpan<float>)[-0.66f, 0.66f])
        {
            gate.AddBeveledBox(new(x - half, 0, -half), new(x + half, height, half), 0.02f, steel, 0.2f);
            gate.AddBeveledBox(new(x - 0.12f, 0, -0.14f), new(x + 0.12f, 0.10f, 0.14f), 0.03f, steel, 0.2f);
        }
    }
}
