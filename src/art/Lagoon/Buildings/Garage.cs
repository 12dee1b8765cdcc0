/*
 * Builds the shelter as a single mesh for a given length. Build collects what belongs to one long
 * side (posts, beam, roof slope) in a half, then adds it once as it is and once mirrored. The
 * gable and the back wall span both sides, so they are added only once. AddRoofHalf appends to the
 * mesh it is given, while the other helpers return a mesh around their own origin for the caller
 * to place with a Pose. The parts fit together because they share the constants for eaves, ridge
 * and beam.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A 4 m wide timber shelter with a tiled roof and a back wall. It runs along z from the origin and is open towards the runner.
/// </summary>
public static class Garage
{
    private const float Width = 4;
    private const float EavesHeight = 3.4f;
    private const float RidgeHeight = 4.9f;
    private const float Overhang = 0.45f;
    private const float PostHalfWidth = 0.13f;
    private const float BeamHalfHeight = 0.13f;
    private const int Bays = 3;

    private static readonly Color Timber = Color.Hex("C08A66");

    public static MeshBuilder Build(float length)
    {
        var garage = new MeshBuilder();
        var half = new MeshBuilder();
        // The loop includes both ends, so three bays need four posts: at a length of 12 they stand
        // at z = 0, 4, 8 and 12.
        for (var bay = 0; bay <= Bays; bay++)
            half.Add(BuildPost(), Pose.At(0, 0, length * bay / Bays));
        half.AddBox(
            new(-PostHalfWidth, EavesHeight - 2 * BeamHalfHeight, -Overhang),
            new(PostHalfWidth, EavesHeight, length + 0.2f),
            LagoonColors.PaintedWood
        );
        AddRoofHalf(half, length);
        // The mirror comes before the shift, so x becomes 4 - x: the second row of posts lands on
        // x = 4, while the ridge at x = 2 stays in place and the two slopes meet there.
        garage.Add(half).Add(half, Pose.Mirrored * Pose.At(Width, 0, 0));
        garage.Add(BuildGable(), Pose.At(Width / 2, EavesHeight, -Overhang + 0.15f));
        garage.AddFront(
            left: 0,
            right: Width,
            bottom: 0,
            top: EavesHeight,
            z: length,
            Color.White.Emissive(0.25f),
            LagoonAtlas.ArcadeShops
        );
        return garage;
    }

    /// <summary>A post on a stone base, with a brace on either side below the beam.</summary>
    private static MeshBuilder BuildPost()
    {
        const float brace = 0.75f;
        const float beamBottom = EavesHeight - 2 * BeamHalfHeight;
        var post = new MeshBuilder();
        post.AddBeveledBox(new(-0.24f, 0, -0.24f), new(0.24f, 0.5f, 0.24f), bevel: 0.05f, LagoonColors.Trim);
        post.AddBeveledBox(
            new(-PostHalfWidth, 0.5f, -PostHalfWidth),
            new(PostHalfWidth, beamBottom, PostHalfWidth),
            bevel: 0.04f,
            LagoonColors.PaintedWood
        );
        // Both braces start on the post at y = 2.39 and reach the beam's underside at y = 3.14,
        // 0.75 away along z, which makes them rise at 45 degrees.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            post.AddTube(
                [new(0, beamBottom - brace, 0), new(0, beamBottom, side * brace)],
                _ => 0.08f,
                segments: 4,
                LagoonColors.PaintedWood.Lighter(0.1f)
            );
        return post;
    }

    /// <summary>Adds the left slope: tiles above, boards and rafters below.</summary>
    private static void AddRoofHalf(MeshBuilder half, float length)
    {
        const float thickness = 0.14f;
        const int rafters = 12;
        const int sections = 6;
        var (near, far) = (-Overhang, length + 0.3f);
        // These are (x, y) pairs, and each panel adds its own z. The thickness is measured
        // vertically, so the boards run from y = 3.3 to 4.9 and the tiles from 3.44 to 5.04.
        var (eaves, ridge) = (new Vector2(-Overhang, EavesHeight - 0.1f), new Vector2(Width / 2, RidgeHeight));
        var (eavesTop, ridgeTop) = (eaves + new Vector2(0, thickness), ridge + new Vector2(0, thickness));
        for (var section = 0; section < sections; section++)
        {
            // Neighbouring sections get their common edge from the same fraction, so no crack
            // opens between them. The number of sections is fixed, so a longer garage stretches
            // the tiles along z.
            var (from, to) = (float.Lerp(near, far, section / (float)sections), float.Lerp(near, far, (section + 1f) / sections));
            half.AddPanel(
                new(eavesTop, to),
                new(eavesTop, from),
                new(ridgeTop, from),
                new(ridgeTop, to),
                Color.White,
                LagoonAtlas.RoofTiles.Part(0, 0, 0.75f, 0.75f)
            );
            half.AddPanel(new(eaves, to), new(eaves, from), new(eavesTop, from), new(eavesTop, to), LagoonColors.Clay);
            // The corners go round the other way than those of the tiles, so that the boards face
            // down into the garage.
            half.AddPanel(new(eaves, from), new(eaves, to), new(ridge, to), new(ridge, from), Timber.Emissive(0.3f));
        }
        half.AddPanel(new(eaves, near), new(ridge, near), new(ridgeTop, near), new(eavesTop, near), LagoonColors.Trim);
        for (var i = 0; i <= rafters; i++)
        {
            // Thirteen flat rafters hang 0.14 below the boards, including one at either end of the
            // length.
            var z = float.Lerp(0, length, i / (float)rafters);
            half.AddPanel(
                new(eaves.X, eaves.Y - 0.14f, z),
                new(ridge.X, ridge.Y - 0.14f, z),
                new(ridge, z),
                new(eaves, z),
                Timber.Darker(0.3f).Emissive(0.25f)
            );
        }
    }

    /// <summary>The front gable with a life belt, and a lantern below it.</summary>
    private static MeshBuilder BuildGable()
    {
        // The gable's origin is at the eaves, so its tip ends at y = 4.75, which is 0.15 below the
        // boards at the ridge. Without this margin it would touch the roof.
        const float height = RidgeHeight - EavesHeight - 0.15f;
        const float front = -0.06f;
        const float beamBottom = -2 * BeamHalfHeight;
        var gable = new MeshBuilder();
        gable.AddExtrusion(
            [new(-Width / 2, 0), new(Width / 2, 0), new(0, height)],
            front,
            far: 0.06f,
            Color.Hex("FFDDAA").Emissive(0.2f),
            LagoonColors.Trim
        );
        gable.AddBeveledBox(
            new(-Width / 2 - 0.2f, beamBottom, -0.12f),
            new(Width / 2 + 0.2f, 0, 0.12f),
            bevel: 0.04f,
            LagoonColors.PaintedWood
        );
        gable.AddLathe(
            [new(0, beamBottom - 0.36f), new(0.15f, beamBottom - 0.24f), new(0.2f, beamBottom)],
            segments: 8,
            StreetColors.Lamplight.Emissive(0.85f)
        );
        // The belt lies 0.02 in front of the gable's face, because surfaces in the same plane
        // would flicker.
        return gable.Add(BuildLifeBelt(), Pose.At(0, height * 0.42f, front - 0.02f));
    }

    private static MeshBuilder BuildLifeBelt()
    {
        const int segments = 16;
        const int segmentsPerStripe = 2;
        const float inner = 0.22f;
        const float outer = 0.42f;
        var belt = new MeshBuilder();
        for (var segment = 0; segment < segments; segment++)
        {
            var (from, to) = (DirectionAt(segment), DirectionAt(segment + 1));
            // Two segments share a colour, which gives eight stripes. Their number must be even,
            // or the last stripe would have the same colour as the first one beside it.
            var color = segment / segmentsPerStripe % 2 == 0 ? Color.Hex("F0524A") : Color.White;
            belt.AddPanel(from * inner, to * inner, to * outer, from * outer, color.Emissive(0.2f));
        }
        return belt;

        // The vertices are in clockwise order, so that the front faces of the belt point towards the runner.
        static Vector3 DirectionAt(int segment)
        {
            var (sin, cos) = MathF.SinCos(segment * MathF.Tau / segments);
            return new(sin, cos, 0);
        }
    }
}
