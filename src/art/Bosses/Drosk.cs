/*
 * Builds Drosk in separate meshes for body, head, jaw, hat and arm, so that each can turn around
 * its joint. The furry cores are solids that MeshFur turns into a mesh and reduces to a triangle
 * budget; they go through MeshBuilder.Cached, and simple shapes for skin, clothes and gear are
 * then added on top. Paired details are modelled once at +x, his right, and added again through
 * Pose.Mirrored. The public positions tell where a part's origin belongs, so a joint and the mesh
 * that hangs from it must change together.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Bosses;

/// <summary>
/// The meshes of Drosk, a gorilla with a top hat, a monocle and a rocket pack. He faces +z, the origin is in his belly, and each moving
/// part has its joint at its own origin.
/// </summary>
public static class Drosk
{
    /// <summary>The joint of the right arm; the left one is mirrored.</summary>
    public static readonly Vector3 Shoulder = new(0.7f, 0.42f, 0.02f);
    /// <summary>
    /// Relative to the body's origin, as are the shoulder and the nozzle. The head's own origin is
    /// this point.
    /// </summary>
    public static readonly Vector3 Neck = new(0, 0.6f, 0.2f);

    /// <summary>The jaw's pivot. This position and <see cref="Crown"/> are relative to the neck.</summary>
    public static readonly Vector3 JawHinge = new(0, 0.08f, 0.1f);
    /// <summary>
    /// Where the hat's brim rests. The skull's top is at about 0.67, so the hat sits some 0.05 down
    /// over it.
    /// </summary>
    public static readonly Vector3 Crown = new(0, 0.62f, 0.02f);

    /// <summary>The mouth of the right rocket's nozzle.</summary>
    public static readonly Vector3 Nozzle = new(0.72f, -0.82f, -0.62f);

    /// <summary>
    /// MeshFur mixes the two fur colours by the normal's y: the weight of Fur is 1 on top (1.3,
    /// clamped), 0.7 on a vertical wall and 0.1 on the underside.
    /// </summary>
    private static readonly Color Fur = Color.Hex("553C9A");
    private static readonly Color DarkFur = Color.Hex("34246E");
    private static readonly Color Skin = Color.Hex("E9B9A4");
    private static readonly Color Mouth = Color.Hex("6E1030");

    public static MeshBuilder BuildBody()
    {
        var body = MeshBuilder.Cached("bosses/drosk-trunk", BuildTrunk);
        // Starts with the right rocket and collects everything that exists on both sides. Shapes
        // centred on x = 0 stay out of it, or the mirrored copy would double them.
        var half = BuildRocketPackHalf();
        half.AddBall(new(0.24f, 0.26f, 0.36f), new(0.28f, 0.22f, 0.16f), Skin, 9, 6);
        half.AddBall(new(0.42f, -1.14f, 0.22f), new(0.17f, 0.1f, 0.25f), Skin, 8, 5);
        half.AddBall(new(0.25f, -1.12f, 0.3f), new(0.07f, 0.07f, 0.11f), Skin, 6, 4);
        // A strap from the pack over the shoulder to the belly. Its last point, 0.15 from the
        // middle, disappears behind the buckle, which has a radius of 0.25.
        half.AddTube(
            [new(0.5f, 0.55f, -0.45f), new(0.47f, 0.74f, 0), new(0.5f, 0.45f, 0.36f), new(0.46f, 0.05f, 0.38f), new(0.15f, -0.2f, 0.45f)],
            _ => 0.06f,
            5,
            BossColors.Red
        );
        body.Add(half).Add(half, Pose.Mirrored);
        body.AddBeveledBox(new(-0.5f, -0.3f, -0.75f), new(0.5f, 0.55f, -0.35f), 0.08f, BossColors.Steel);

        // The buckle, from which the ray cannon extends.
        body.AddBall(new(0, -0.22f, 0.42f), new(0.25f, 0.25f, 0.1f), BossColors.Gold, 10, 6);
        // Reaches z = 0.56, while the gold ball ends at 0.52, so the glowing centre shows in front
        // of it.
        body.AddBall(new(0, -0.22f, 0.49f), new(0.15f, 0.15f, 0.07f), BossColors.Ray.Emissive(0.7f), 8, 5);
        return body;
    }

    /// <summary>
    /// Positions are relative to the neck. The jaw and the hat are not included, since they have
    /// joints of their own.
    /// </summary>
    public static MeshBuilder BuildHead()
    {
        var head = MeshBuilder.Cached("bosses/drosk-skull", BuildSkull);
        head.AddBall(new(0, 0.15f, 0.29f), new(0.3f, 0.14f, 0.22f), Skin, 12, 6);
        // The dark mouth ends at z = 0.43, behind the muzzle at 0.51 and the closed jaw at about
        // 0.5, so it shows mainly when the jaw opens.
        head.AddBall(new(0, 0.03f, 0.26f), new(0.23f, 0.13f, 0.17f), Mouth, 8, 5);
        var half = new MeshBuilder();
        half.AddBall(new(0.13f, 0.33f, 0.25f), new(0.17f, 0.16f, 0.12f), Skin, 8, 6);
        half.AddBall(new(0.135f, 0.35f, 0.345f), new(0.085f, 0.07f, 0.04f), Color.Hex("FFF3B8").Emissive(0.5f), 8, 4);
        half.AddBall(new(0.115f, 0.34f, 0.378f), new(0.036f, 0.04f, 0.018f), BossColors.Ink, 6, 4);
        // The brow starts at x = 0, where it meets its mirrored twin, and rises and thickens
        // outwards, which makes the frown.
        half.AddTube(
            [new(0, 0.385f, 0.385f), new(0.14f, 0.445f, 0.36f), new(0.3f, 0.48f, 0.25f)],
            t => 0.045f + 0.015f * t,
            5,
            BossColors.Ink
        );
        half.AddBall(new(0.06f, 0.23f, 0.455f), new(0.04f, 0.028f, 0.03f), Mouth, 6, 4);
        half.AddBall(new(0.41f, 0.3f, 0), new(0.1f, 0.12f, 0.05f), Skin, 7, 5);
        half.AddBall(new(0.045f, 0.055f, 0.44f), new(0.05f, 0.045f, 0.02f), Color.White, 6, 4);
        half.AddBall(new(0.135f, 0.06f, 0.415f), new(0.05f, 0.045f, 0.02f), Color.White, 6, 4);
        head.Add(half).Add(half, Pose.Mirrored);

        // Added after the mirroring, because only the left eye has one. The ring is turned around
        // y and then pitched to face +z; its opening of 0.1 leaves the eye, 0.085 wide, visible.
        var monocle = new MeshBuilder();
        monocle.AddLathe(
            [new(0.1f, 0), new(0.13f, 0), new(0.13f, 0.03f), new(0.1f, 0.03f), new(0.1f, 0)],
            12,
            BossColors.Gold.Emissive(0.4f)
        );
        // The chain is given in the head's coordinates and starts at the monocle's outer rim, so
        // it must be moved along with the monocle's pose.
        head.AddTube([new(-0.26f, 0.32f, 0.38f), new(-0.36f, 0.1f, 0.3f), new(-0.38f, -0.05f, 0.14f)], _ => 0.012f, 3, BossColors.Gold);
        return head.Add(monocle, Pose.At(-0.14f, 0.345f, 0.385f, pitch: 90));
    }

    /// <summary>
    /// Positions are relative to JawHinge, so a rotation around the origin opens the mouth.
    /// </summary>
    public static MeshBuilder BuildJaw()
    {
        var jaw = new MeshBuilder();
        jaw.AddBall(new(0, -0.12f, 0.17f), new(0.29f, 0.11f, 0.23f), Skin, 12, 6);
        // The factor 1.12 leans both tusks outwards whatever the sign of x: 0.19 becomes 0.213 and
        // -0.19 becomes -0.213. The radius falls from 0.045 to 0.003 for a sharp tip.
        foreach (var x in (ReadOnlySpan<float>)[-0.19f, 0.19f])
            jaw.AddTube([new(x, -0.1f, 0.31f), new(x * 1.12f, 0.08f, 0.37f)], t => 0.045f - 0.042f * t, 5, Color.White);
        return jaw;
    }

    public static MeshBuilder BuildHat()
    {
        var hat = new MeshBuilder();
        // The profile starts and ends at radius 0, which closes the hat at the brim and at the
        // top.
        hat.AddLathe(
            [new(0, 0), new(0.37f, 0), new(0.39f, 0.05f), new(0.21f, 0.05f), new(0.25f, 0.42f), new(0, 0.42f)],
            14,
            BossColors.Ink
        );
        // The band has to stay outside the hat's flaring wall: at its upper edge it has a radius
        // of 0.235 against about 0.223.
        hat.AddLathe([new(0.22f, 0.05f), new(0.235f, 0.17f)], 14, BossColors.Red.Emissive(0.2f));
        return hat;
    }

    /// <summary>The right arm, hanging.</summary>
    public static MeshBuilder BuildArm()
    {
        var arm = MeshBuilder.Cached("bosses/drosk-arm", BuildSleeve);
        // The hand is modelled straight around its own origin and then tilted as a whole onto the
        // end of the sleeve.
        var hand = new MeshBuilder();
        hand.AddLathe([new(0, 0.12f), new(0.26f, 0.12f), new(0.28f, 0.26f), new(0, 0.26f)], 10, BossColors.Gold);
        hand.AddBall(Vector3.Zero, new(0.24f, 0.22f, 0.23f), Skin, 9, 6);
        // The fingers are spaced by 0.105 but are 0.124 wide, so they overlap and form a closed
        // row from z = -0.16 to 0.155.
        for (var finger = 0; finger < 4; finger++)
            hand.AddBall(new(0.03f, -0.16f, finger * 0.105f - 0.16f), new(0.15f, 0.1f, 0.062f), Skin, 6, 4);
        return arm.Add(hand, Pose.At(0.1f, -1.12f, 0.36f, pitch: -32, roll: -14));
    }

    /// <summary>
    /// Chest, belly, thigh and shin. The thigh ends at the point where the shin starts, so a moved
    /// knee must be changed in both.
    /// </summary>
    private static MeshBuilder BuildTrunk()
    {
        var half = Solids
            .Ellipsoid(new(0, 0.22f, 0), new(0.7f, 0.52f, 0.45f))
            .With(Solids.Ellipsoid(new(0, -0.32f, 0.04f), new(0.46f, 0.44f, 0.42f)), 0.15f)
            .With(Solids.Capsule(new(0.24f, -0.55f, 0), new(0.5f, -0.72f, 0.3f), 0.24f, 0.2f), 0.08f)
            .With(Solids.Capsule(new(0.5f, -0.72f, 0.3f), new(0.42f, -1.02f, 0.12f), 0.19f, 0.14f), 0.05f);
        // The absolute value folds the left side onto the right: a point at x = -0.3 is looked up
        // at 0.3, which gives the second leg. The extent must enclose the solid, whose shins reach
        // down to y = -1.16.
        return MeshFur(point => half(point with { X = MathF.Abs(point.X) }), extent: 1.3f, triangles: 900);
    }

    private static MeshBuilder BuildSkull() =>
        MeshFur(
            Solids
                .Ellipsoid(new(0, 0.3f, 0), new(0.38f, 0.37f, 0.33f))
                .With(Solids.Ellipsoid(new(0, 0.05f, 0.02f), new(0.43f, 0.24f, 0.3f)), 0.1f),
            extent: 0.8f,
            triangles: 320
        );

    /// <summary>
    /// The shoulder is at the origin and the two capsules share the elbow. The forearm widens
    /// towards the wrist, from 0.22 to 0.27.
    /// </summary>
    private static MeshBuilder BuildSleeve() =>
        MeshFur(
            Solids
                .Ball(new(0.04f, 0, 0), 0.35f)
                .With(Solids.Capsule(Vector3.Zero, new(0.26f, -0.48f, -0.02f), 0.26f, 0.21f), 0.08f)
                .With(Solids.Capsule(new(0.26f, -0.48f, -0.02f), new(0.18f, -0.8f, 0.16f), 0.22f, 0.27f), 0.06f),
            extent: 1.2f,
            triangles: 420
        );

    /// <summary>Fur is darker on the underside.</summary>
    private static MeshBuilder MeshFur(Solid solid, float extent, int triangles) =>
        MeshSimplifier.Reduce(
            SolidMesher.Build(
                solid,
                new(-extent),
                new(extent),
                0.035f,
                (_, normal) => DarkFur.Mix(Fur, Math.Clamp(0.7f + normal.Y * 0.6f, 0, 1))
            ),
            triangles,
            solid
        );

    /// <summary>
    /// The rocket stands on its nozzle at y = 0, and its three lathes meet at equal radii. The fin
    /// points to +x, away from the body.
    /// </summary>
    private static MeshBuilder BuildRocketPackHalf()
    {
        var rocket = new MeshBuilder();
        rocket.AddLathe([new(0, 0.05f), new(0.27f, 0), new(0.17f, 0.25f)], 10, BossColors.Steel);
        rocket.AddLathe([new(0.17f, 0.25f), new(0.3f, 0.36f), new(0.33f, 0.9f), new(0.3f, 1.6f)], 10, BossColors.White);
        rocket.AddLathe([new(0.3f, 1.6f), new(0.21f, 1.9f), new(0, 2.15f)], 10, BossColors.Red);
        rocket.AddExtrusion(
            [new(0.25f, 0.35f), new(1.05f, 0.05f), new(1.05f, 0.45f), new(0.25f, 1.2f)],
            -0.04f,
            0.04f,
            BossColors.Red,
            BossColors.Gold
        );
        // Moves the nozzle's mouth to the public position, so whatever is attached there follows
        // the rocket.
        return new MeshBuilder().Add(rocket, Matrix4x4.CreateTranslation(Nozzle));
    }
}
