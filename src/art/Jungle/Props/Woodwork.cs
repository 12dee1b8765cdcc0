/*
 * Models wooden props as meshes in local coordinates, with y upwards, which the roads then place,
 * turn and scale. The hut and the rope rail both stand on the same post, and the rail strings its
 * ropes with the same cable that a road can hang by itself. There is no shared state: a call
 * returns a new builder, so a caller may go on adding to the result.
 */
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Jungle.Props;

/// <summary>Huts, boats and bridge rails.</summary>
public static class Woodwork
{
    /// <summary>A round, thatched hut on stilts with a lit door, 2.3 m in radius.</summary>
    public static MeshBuilder BuildStiltHut(Color walls)
    {
        const float floor = 1.7f;
        const float eaves = floor + 1.9f;
        var hut = new MeshBuilder();
        foreach (var x in (ReadOnlySpan<float>)[-1.4f, 1.4f])
        foreach (var z in (ReadOnlySpan<float>)[-1.4f, 1.4f])
            hut.Add(BuildPost(floor), Pose.At(x, 0, z));
        hut.AddBox(new(-1.8f, floor - 0.2f, -1.9f), new(1.8f, floor, 1.8f), Color.White, JungleAtlas.Planks);
        // The walls run 0.2 past the eaves into the roof, so they need no top face.
        hut.AddBox(new(-1.3f, floor, -1.3f), new(1.3f, eaves + 0.2f, 1.3f), walls, JungleAtlas.Planks, hasTop: false);
        // The door is a thin box 0.06 in front of the wall at z = -1.3, so the two faces don't
        // coincide. It makes -z the front of the hut.
        hut.AddBox(new(-0.4f, floor, -1.36f), new(0.4f, floor + 1.4f, -1.3f), JungleColors.Fire.Darker(0.25f).Emissive(0.8f));
        var roof = new MeshBuilder();
        roof.AddLathe(
            [new(0, eaves), new(2.3f, eaves - 0.2f), new(1.1f, eaves + 1), new(0, eaves + 2.6f)],
            segments: 8,
            Color.White,
            isFaceted: true
        );
        return hut.Add(roof.ProjectTexture(JungleAtlas.Thatch));
    }

    /// <summary>A dugout along z with a load of fruit. The waterline is at y = 0.</summary>
    public static MeshBuilder BuildCanoe(Color paint)
    {
        var hull = new MeshBuilder();
        hull.AddLathe([new(0.6f, -0.1f), new(1, 0.4f), new(0.85f, 0.4f)], segments: 8, paint, isFaceted: true);
        hull.AddLathe([new(0.85f, 0.4f), new(0, 0.12f)], segments: 8, JungleColors.Bark);
        // The hull is turned as a round bowl of radius 1, then stretched to a boat 1.1 wide and
        // 4.6 long.
        var canoe = new MeshBuilder().Add(hull, Matrix4x4.CreateScale(0.55f, 1, 2.3f));
        // The first three balls lie at z = -0.6, 0 and 0.6, which centres a load of three.
        for (var i = 0; i < JungleColors.Blossoms.Length; i++)
            canoe.AddBall(new(0, 0.4f, (i - 1) * 0.6f), new(0.26f), JungleColors.Blossoms[i], segments: 5, rings: 3);
        return canoe.Sway(position => new(0, 0.03f, position.Z * 0.02f));
    }

    /// <summary>Posts and two sagging ropes along a course, at x = 0.</summary>
    /// <param name="foot">The height down to which the posts reach.</param>
    public static MeshBuilder BuildRopeRail(StreetCourse course, float from, float to, float foot)
    {
        const float postHeight = 1.25f;
        var rail = new MeshBuilder();
        // Rounding fits whole spans to the length: 38 m gives 10 spans and 11 posts. The length
        // must round to at least one span, because DeckAt divides by the count.
        var spans = (int)MathF.Round((to - from) / 3.8f);
        for (var post = 0; post <= spans; post++)
        {
            var deck = DeckAt(post);
            // The post starts at the foot and is as long as needed to end 1.25 above the deck,
            // however high the course is there.
            rail.Add(BuildPost(deck.Y + postHeight - foot), Pose.At(0, foot, deck.Z));
            // The last post has no successor to tie a rope to, so it gets none.
            foreach (var height in (ReadOnlySpan<float>)(post < spans ? [0.6f, 1.1f] : []))
                rail.Add(
                    BuildCable(new(deck + Vector3.UnitY * height, DeckAt(post + 1) + Vector3.UnitY * height, Sag: 0.16f), sections: 2)
                );
        }
        return rail;

        Vector3 DeckAt(int post) => course.PointAt(float.Lerp(from, to, post / (float)spans));
    }

    /// <summary>
    /// Samples the rope at sections + 1 evenly spaced points, both ends included, and runs a thin
    /// tube through them. Two sections give a single kink in the middle; a long, deep sag needs
    /// more.
    /// </summary>
    public static MeshBuilder BuildCable(Rope rope, int sections)
    {
        var cable = new MeshBuilder();
        cable.AddTube(
            [.. Enumerable.Range(0, sections + 1).Select(i => rope.PointAt(i / (float)sections))],
            _ => 0.055f,
            segments: 3,
            JungleColors.Hemp
        );
        return cable;
    }

    public static MeshBuilder BuildPost(float height)
    {
        const float radius = 0.11f;
        var post = new MeshBuilder();
        // The last point lies on the axis, so the top closes to a tip that rises 0.11 above the
        // given height.
        post.AddLathe([new(radius, 0), new(radius, height), new(0, height + radius)], segments: 4, JungleColors.Bark, isFaceted: true);
        return post;
    }
}
