/*
 * Models the watch as a disc lying flat around the y axis, turns it upright in one step, then adds
 * the hands and the crown directly in upright coordinates.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>The time extension: a golden stopwatch with a glowing face, centred on the origin and facing the runner.</summary>
public static class Stopwatch
{
    private const float Radius = 0.42f;

    public static MeshBuilder Build()
    {
        var watch = new MeshBuilder();
        var (gold, face) = (Color.Hex("FFC93A"), Color.Hex("CFFAFF").Emissive(0.5f));
        var disc = new MeshBuilder();
        disc.AddLathe([new(Radius * 0.8f, -0.11f), new(Radius, -0.06f), new(Radius, 0.06f), new(Radius * 0.8f, 0.11f)], 18, gold);
        // The profile's direction chooses the visible side: running outwards it faces -y, and the
        // back plate below runs inwards to face +y. Both sit 0.02 inside the rim's edges at 0.11.
        disc.AddLathe([new(0, -0.09f), new(Radius * 0.82f, -0.09f)], 18, face, isFaceted: true);
        disc.AddLathe([new(Radius * 0.82f, 0.09f), new(0, 0.09f)], 18, gold.Darker(0.1f), isFaceted: true);
        watch.Add(disc, Pose.Turned(pitch: 90));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var z = side * 0.1f;
            watch.AddBox(new(-0.03f, -0.02f, z - 0.012f), new(0.03f, 0.28f, z + 0.012f), LaneObjectColors.Steel);
            // This hand is 0.002 thicker on each side than the one above, so their surfaces do not
            // coincide where they cross.
            watch.AddBox(new(-0.02f, -0.03f, z - 0.014f), new(0.2f, 0.03f, z + 0.014f), LaneObjectColors.Avoid);
        }
        watch.AddBeveledBox(new(-0.07f, Radius, -0.06f), new(0.07f, Radius + 0.14f, 0.06f), 0.03f, gold, 0.3f);
        return watch;
    }
}
