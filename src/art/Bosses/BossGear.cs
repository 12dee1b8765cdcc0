/*
 * Builds the meshes of the boss fight from lathes, balls, boxes and extrusions, coloured mainly
 * from BossColors. Lathes turn around the y axis, so the round weapons are modelled upright and
 * laid along z by Forward as their last step. The methods hold no changing state and can be called
 * in any order; only BuildImpact builds on another of them, BuildRocket.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Pigeons;

namespace Talvo.Art.Bosses;

/// <summary>The weapons and lane objects of the boss fight. Weapons and their attacks face +z.</summary>
public static class BossGear
{
    /// <summary>
    /// Distance from the cannon's base to the centre of its emitter. The ball there has a radius of
    /// 0.13, so the mesh itself reaches 0.75.
    /// </summary>
    public const float CannonLength = 0.62f;

    /// <summary>
    /// Turns +y to +z. It is applied after the parts are joined, because they are placed relative
    /// to the upright axis.
    /// </summary>
    private static readonly Matrix4x4 Forward = Pose.Turned(pitch: 90);

    /// <summary>A launcher with four warheads, on a post.</summary>
    public static MeshBuilder BuildLauncher()
    {
        var launcher = new MeshBuilder();
        launcher.AddBox(new(-0.07f, -0.1f, -0.07f), new(0.07f, 0.3f, 0.07f), BossColors.Gold);
        launcher.AddBeveledBox(new(-0.28f, 0.25f, -0.35f), new(0.28f, 0.8f, 0.3f), 0.07f, BossColors.Steel, 0.25f);
        // The remainder picks the column and the integer division picks the row: tube 3 lands at x
        // = 0.125, y = 0.65. The centres lie in the casing's front face, so half of each ball
        // sticks out.
        for (var tube = 0; tube < 4; tube++)
            launcher.AddBall(
                new(tube % 2 * 0.25f - 0.125f, tube / 2 * 0.25f + 0.4f, 0.3f),
                new(0.1f, 0.1f, 0.18f),
                BossColors.Red.Emissive(0.5f),
                7,
                4
            );
        return launcher;
    }

    /// <summary>A dish with a glowing emitter.</summary>
    public static MeshBuilder BuildCannon()
    {
        var cannon = new MeshBuilder();
        cannon.AddLathe([new(0.16f, 0), new(0.18f, 0.2f), new(0.46f, 0.42f), new(0.4f, 0.44f)], 14, BossColors.Gold);
        // Starts at the rim where the gold shell ends, runs back down inside the dish and then up
        // the stem to the emitter. The shared rim point keeps the two surfaces joined.
        cannon.AddLathe([new(0.4f, 0.44f), new(0.07f, 0.27f), new(0.04f, CannonLength)], 14, BossColors.Ink);
        cannon.AddBall(new(0, CannonLength, 0), new(0.13f), BossColors.Ray.Emissive(1), 8, 5);
        return new MeshBuilder().Add(cannon, Forward);
    }

    /// <summary>A rocket, 1 m long, with the origin at its centre.</summary>
    public static MeshBuilder BuildRocket()
    {
        var rocket = new MeshBuilder();
        Vector2[] profile =
        [
            new(0, -0.5f),
            new(0.12f, -0.48f),
            new(0.19f, -0.25f),
            new(0.22f, -0.05f),
            new(0.22f, 0.12f),
            new(0.18f, 0.3f),
            new(0, 0.5f),
        ];
        // A lathe takes one colour, so each stripe is a lathe of two neighbouring points. Seven
        // points give six stripes, from white at the tail to red at the nose, and shared points
        // leave no gaps.
        for (var band = 0; band < profile.Length - 1; band++)
            rocket.AddLathe(profile.AsSpan(band, 2), 10, band % 2 == 0 ? BossColors.White : BossColors.Red);
        // The fin's inner points lie inside the hull, for example at radius 0.1 where the hull has
        // about 0.13, so no gap shows at the joint.
        var fin = new MeshBuilder();
        fin.AddExtrusion(
            [new(0.1f, -0.45f), new(0.3f, -0.56f), new(0.3f, -0.36f), new(0.18f, -0.18f)],
            -0.015f,
            0.015f,
            BossColors.Red,
            BossColors.Red
        );
        for (var side = 0; side < 4; side++)
            rocket.Add(fin, Pose.Turned(yaw: 90 * side + 20));
        return new MeshBuilder().Add(rocket, Forward);
    }

    /// <summary>A rocket that sticks in the road and blocks a lane.</summary>
    public static MeshBuilder BuildImpact()
    {
        // The rocket points along +z, and a pitch of 84 tips its nose almost straight down. Scaled
        // by 2.2, the nose is 1.1 from the centre and ends about 0.29 below the road.
        var impact = new MeshBuilder().Add(BuildRocket(), Pose.At(0, 0.8f, 0, pitch: 84, scale: 2.2f));
        impact.AddLathe([new(0.68f, 0), new(0.52f, 0.16f), new(0, 0.1f)], 9, Color.Hex("6B4A6E"), isFaceted: true);
        return impact;
    }

    /// <summary>The mark on the road where a rocket will strike.</summary>
    public static MeshBuilder BuildBullseye()
    {
        var mark = new MeshBuilder();
        // A ring is 0.136 wide, a fifth of 0.68, so the last one ends at radius 0 and closes the
        // disc. Even rings are red, which puts red at the rim and in the centre.
        for (var ring = 0; ring < 5; ring++)
            mark.AddLathe(
                [new(0.68f - ring * 0.136f, 0.03f), new(0.544f - ring * 0.136f, 0.03f)],
                16,
                (ring % 2 == 0 ? BossColors.Red : Color.White).Emissive(0.5f)
            );
        return mark;
    }

    /// <summary>An upright crosshair around the origin.</summary>
    public static MeshBuilder BuildCrosshair()
    {
        var color = BossColors.Red.Emissive(0.7f);
        var crosshair = new MeshBuilder();
        // The profile repeats its first point to close the rectangle; without that the ring would
        // lack its inner wall.
        crosshair.AddLathe([new(0.33f, -0.03f), new(0.5f, -0.03f), new(0.5f, 0.03f), new(0.33f, 0.03f), new(0.33f, -0.03f)], 16, color);
        crosshair.AddBall(Vector3.Zero, new(0.1f), color, 6, 4);
        var tick = new MeshBuilder();
        tick.AddBox(new(0.22f, -0.05f, -0.05f), new(0.64f, 0.05f, 0.05f), BossColors.Ink);
        for (var side = 0; side < 4; side++)
            crosshair.Add(tick, Pose.Turned(yaw: 90 * side));
        return new MeshBuilder().Add(crosshair, Forward);
    }

    /// <summary>A power cell with a lightning bolt on both faces.</summary>
    public static MeshBuilder BuildCharger()
    {
        var cell = new MeshBuilder();
        cell.AddBeveledBox(new(-0.3f, -0.42f, -0.14f), new(0.3f, 0.42f, 0.14f), 0.08f, LaneObjectColors.ForwardDark.Emissive(0.3f), 0.3f);
        cell.AddBeveledBox(new(-0.13f, 0.4f, -0.1f), new(0.13f, 0.54f, 0.1f), 0.03f, BossColors.Gold);
        var (bolt, yellow) = (new MeshBuilder(), Color.Hex("FFE45C").Emissive(0.8f));
        // Half a bolt. The half turn sends its tip from (0.1, 0.36) to (-0.1, -0.36), and the wide
        // ends overlap in the middle. The extrusion is deeper than the cell, 0.17 against 0.14, so
        // it shows on both faces.
        bolt.AddExtrusion([new(-0.21f, -0.06f), new(0.04f, -0.06f), new(0.1f, 0.36f)], -0.17f, 0.17f, yellow, BossColors.Gold);
        return cell.Add(bolt).Add(bolt, Pose.Turned(roll: 180));
    }

    /// <summary>A glowing rod from the origin to 1 m along z.</summary>
    public static MeshBuilder BuildBeam(float radius, Color color)
    {
        // With a length of 1, a scale along z equals the beam's length in metres.
        var beam = new MeshBuilder();
        beam.AddTube([Vector3.Zero, Vector3.UnitZ], _ => radius, 8, color.Emissive(1));
        return beam;
    }

    /// <summary>A pigeon of the escort, with a helmet and a cannon on its back.</summary>
    public static (MeshBuilder Body, MeshBuilder Wing) BuildEscort(Color back, Color tips)
    {
        var pigeon = new Pigeon(new(back, Color.White, Color.Hex("2FB5A6"), tips) { IsFierce = true });
        var gun = Pigeon.BuildCell();
        foreach (var x in (ReadOnlySpan<float>)[-0.12f, 0.12f])
        {
            // The barrels are given in the cell's coordinates and join it before OnBack places the
            // whole gun.
            gun.AddTube([new(x, 0.04f, -0.12f), new(x, 0.04f, 0.24f)], t => 0.05f - 0.02f * t, 6, BossColors.Steel);
            gun.AddBall(new(x, 0.04f, -0.12f), new(0.05f), LaneObjectColors.Forward.Emissive(1), 5, 3);
        }
        var body = pigeon.BuildBody().Add(gun, pigeon.OnBack);
        body.AddBall(Pigeon.Head + new Vector3(0, 0.06f, -0.025f), new(0.145f, 0.115f, 0.145f), Color.Hex("FF5A4E"), 9, 6);
        return (body, pigeon.BuildWing());
    }
}
