/*
 * Builds a statue on a plinth and a fountain from blocks and lathed profiles. The fountain comes
 * as two meshes, so its rigid basin stays apart from the swaying jets, and the caller has to place
 * both at the same spot. One stream is shaped in the x-y plane and then repeated around the y
 * axis.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Props;

/// <summary>Statues and fountains, centred on the origin.</summary>
public static class Monuments
{
    private static readonly Color Water = Color.Hex("6FC4E8").Emissive(0.35f);
    private static readonly Color Spray = Color.Hex("C8EEFF").Emissive(0.6f);
    private static readonly Color Foam = Color.White.Emissive(0.5f);

    /// <summary>
    /// The slab value is both the thickness unit and the extra width. The base ends at 0.5 and the
    /// top slab starts at plinthHeight - 0.25, so a plinth below 0.75 makes them overlap.
    /// </summary>
    public static MeshBuilder Statue(float plinthHeight)
    {
        const float width = 1.1f;
        const float slab = 0.25f;
        var statue = new MeshBuilder();
        statue.AddBlock(width + slab, width + slab, bottom: 0, top: 2 * slab, CapitalColors.Stone);
        // The shaft has no top face, since it would coincide with the top of the upper slab.
        statue.AddBox(
            new(-width / 2, 0, -width / 2),
            new(width / 2, plinthHeight, width / 2),
            Color.White,
            CapitalAtlas.Masonry.Part(0, 0, 0.4f, 0.75f),
            hasTop: false
        );
        statue.AddBlock(width + slab, width + slab, bottom: plinthHeight - slab, top: plinthHeight, CapitalColors.Stone);
        return statue.Add(WingedStatue.Build(), Pose.At(0, plinthHeight, 0));
    }

    /// <summary>A round basin with a bowl on a stem, from which jets of water spread like an umbrella.</summary>
    public static (MeshBuilder Basin, MeshBuilder Jets) Fountain(float radius)
    {
        const int segments = 18;
        const int bowlSegments = 14;
        const float rimHeight = 0.5f;
        const float rimWidth = 0.25f;
        const int streams = 7;
        // The bowl scales with the radius while the rim stays at 0.5. The stem's profile only
        // rises if 0.75 * bowlHeight exceeds the rim, which needs a radius above about 0.78.
        var (bowlRadius, bowlHeight) = (radius * 0.5f, radius * 0.85f);
        var basin = new MeshBuilder();
        basin.AddLathe(
            [new(radius, 0), new(radius, rimHeight), new(radius - rimWidth, rimHeight)],
            segments,
            CapitalColors.Stone,
            isFaceted: true
        );
        basin.AddLathe([new(radius - rimWidth, rimHeight), new(0, rimHeight)], segments, Water);
        basin.AddLathe(
            [
                new(bowlRadius * 0.4f, rimHeight),
                new(bowlRadius * 0.2f, bowlHeight * 0.75f),
                new(bowlRadius * 0.8f, bowlHeight * 0.88f),
                new(bowlRadius, bowlHeight),
            ],
            bowlSegments,
            CapitalColors.Stone
        );
        basin.AddLathe([new(bowlRadius, bowlHeight), new(0, bowlHeight)], bowlSegments, Water);
        var jets = new MeshBuilder();
        // The jet lands at 76% of the radius. For radius 2 that is 1.52, inside the water's edge
        // at 1.75.
        var stream = Stream(new(0.05f, bowlHeight), new(radius * 0.76f, rimHeight));
        for (var i = 0; i < streams; i++)
            jets.Add(stream, Pose.Turned(yaw: i * 360f / streams));
        return (basin, jets);
    }

    /// <summary>A jet of water between two (x, y) points that rises, falls and gets thinner.</summary>
    private static MeshBuilder Stream(Vector2 from, Vector2 to)
    {
        const int steps = 12;
        const float steepness = 4.4f;
        var rise = steepness * to.X;
        // Chosen so that t = 1 ends exactly at to.Y. For radius 2, rise is 6.688 and fall 7.888:
        // the jet starts at 1.7, peaks at about 3.1 near t = 0.42 and lands at 0.5.
        var fall = rise + from.Y - to.Y;
        var stream = new MeshBuilder();
        stream.AddTube(
            [.. Enumerable.Range(0, steps + 1).Select(step => PlaceAt(step / (float)steps))],
            t => 0.043f - 0.031f * t,
            segments: 3,
            Spray
        );
        // A flat cone of foam where the jet lands, 0.01 above the water. As part of the stream it
        // turns and sways with it.
        var foam = new MeshBuilder();
        foam.AddLathe([new(0.2f, 0.01f), new(0, 0.08f)], segments: 8, Foam);
        stream.Add(foam, Pose.At(to.X, to.Y, 0));
        return stream.Sway(_ => new(0.03f, 0.05f, 0));

        Vector3 PlaceAt(float t) => new(float.Lerp(from.X, to.X, t), from.Y + rise * t - fall * t * t, 0);
    }
}
