/*
 * Assembles three pigeons from the shared Pigeon meshes, each with its own look and gear. Each
 * method builds the body, adds gear to that builder in place, and returns it with a separate right
 * wing whose shoulder is at the origin. Gear for the back is modelled around its own origin and
 * placed with OnBack, which follows the trunk's girth and pitch; other gear is placed in the
 * body's coordinates. Glasses, magnet and halo all start from Arc.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Pigeons;

/// <summary>The three support pigeons. Each carries gear that shows its ability, from the front and from behind.</summary>
public static class SupportPigeons
{
    private static readonly Color Red = Color.Hex("F0303E");
    private static readonly Color Gold = Color.Hex("FFD24A");
    private static readonly Color Steel = Color.Hex("A9C4F4");

    /// <summary>Plump and green, with round glasses and a horseshoe magnet on a cord.</summary>
    public static (MeshBuilder Body, MeshBuilder Wing) Murtle()
    {
        var pigeon = new Pigeon(new(Color.Hex("4CC46E"), Color.Hex("E4FFD2"), Color.Hex("14907C"), Color.Hex("12705A")) { Girth = 1.22f });
        var body = pigeon.BuildBody().Add(Pigeon.BuildCell(), pigeon.OnBack);
        var lens = Arc(radius: 0.06f, thickness: 0.01f, Gold, degrees: 360, segments: 3);
        var lensPose = Pose.At(0.07f, Pigeon.Head.Y + 0.03f, Pigeon.Head.Z + 0.125f, yaw: 24);
        // The product applies the lens's pose first and mirrors the result, which puts the second
        // lens over the other eye.
        body.Add(lens, lensPose).Add(lens, lensPose * Pose.Mirrored);

        var magnet = Arc(radius: 0.15f, thickness: 0.052f, Red.Emissive(0.3f), degrees: 180, segments: 6);
        foreach (var x in (ReadOnlySpan<float>)[-0.15f, 0.15f])
        {
            // The legs continue the arch, whose ends lie at x = -0.15 and 0.15 and y = 0; they
            // reach up to 0.01 to overlap it. The steel tips start where the red ends, at -0.09.
            magnet.AddBox(new(x - 0.05f, -0.09f, -0.05f), new(x + 0.05f, 0.01f, 0.05f), Red.Emissive(0.3f));
            magnet.AddBox(new(x - 0.05f, -0.18f, -0.05f), new(x + 0.05f, -0.09f, 0.05f), Steel.Emissive(0.3f));
        }
        body.AddTube([new(0, -0.15f, 0), new(0, -0.44f, 0.01f)], _ => 0.02f, 3, Gold);
        // After the roll, the arch's top is about 0.12 above the magnet's origin, at y = -0.46, so
        // it meets the cord's end at -0.44.
        return (body.Add(magnet, Pose.At(0.08f, -0.58f, 0, roll: 38)), pigeon.BuildWing());
    }

    /// <summary>Lean and orange, with a crest of flames and two fuel tanks.</summary>
    public static (MeshBuilder Body, MeshBuilder Wing) Skellow()
    {
        var pigeon = new Pigeon(
            new(Color.Hex("FF8A2A"), Color.Hex("FFE6A8"), Color.Hex("D8322A"), Color.Hex("B01E32"))
            {
                Girth = 0.92f,
                TailLength = 0.36f,
                IsFierce = true,
            }
        );
        var pack = Pigeon.BuildCell();
        // Tanks and flames are added to the cell's builder, so that one pose moves the whole pack.
        // z points to the head here, which puts the flames at -0.14 at the rear ends of the tanks.
        foreach (var x in (ReadOnlySpan<float>)[-0.105f, 0.105f])
        {
            pack.AddBall(new(x, 0.02f, -0.01f), new(0.058f, 0.058f, 0.135f), Color.Hex("39457C"), 7, 5);
            pack.AddBall(new(x, 0.02f, -0.14f), new(0.032f), Gold.Emissive(0.8f), 5, 3);
        }
        var body = pigeon.BuildBody().Add(pack, pigeon.OnBack);
        foreach (
            var (x, z, height) in (ReadOnlySpan<(float, float, float)>)[(0, 0.03f, 0.22f), (-0.06f, -0.03f, 0.15f), (0.06f, -0.03f, 0.15f)]
        )
        {
            // The root lies 0.085 above the head's centre, inside its radius of 0.135, so no gap
            // shows under the flames.
            var root = Pigeon.Head + new Vector3(x, Pigeon.HeadRadius - 0.05f, z);
            // The thickness goes from 0.045 at the root through about 0.049 halfway to 0.002 at
            // the tip, which gives a bulging flame that leans back.
            body.AddTube(
                [root, root + new Vector3(x * 0.6f, height * 0.5f, -0.03f), root + new Vector3(x * 0.9f, height, -0.12f)],
                t => 0.045f + 0.06f * t - 0.103f * t * t,
                5,
                (x == 0 ? Gold : Red).Emissive(0.5f)
            );
        }
        return (body, pigeon.BuildWing());
    }

    /// <summary>Pink and wide-eyed, with a halo and a heart on her back and chest.</summary>
    public static (MeshBuilder Body, MeshBuilder Wing) Pipsa()
    {
        var pigeon = new Pigeon(
            new(Color.Hex("FF8FC4"), Color.Hex("FFF2F8"), Color.Hex("B8409E"), Color.Hex("E03C8C")) { EyeSize = 1.2f, TailLength = 0.2f }
        );
        var badge = new MeshBuilder();
        badge.AddBall(Vector3.Zero, new(0.125f, 0.125f, 0.04f), Color.White, 8, 4);
        // The heart reaches z = -0.055, beyond the disc's -0.04, so it stands out on the -z side
        // only. Each pose must turn that side outwards; the yaw of 180 makes it face forwards on
        // the chest.
        badge.AddExtrusion([.. HeartShape.Outline(points: 14).Select(point => point * 0.085f)], -0.055f, 0, Red.Emissive(0.4f), Red);
        var body = pigeon
            .BuildBody()
            .Add(badge, Pose.At(0, 0.015f, 0, pitch: 70) * pigeon.OnBack)
            .Add(badge, Pose.At(0, 0.02f, 0.2f, yaw: 180, scale: 0.75f))
            .Add(
                Arc(radius: 0.115f, thickness: 0.018f, Gold.Emissive(1), 360, segments: 3, steps: 16),
                Pose.At(0, Pigeon.Head.Y + 0.22f, Pigeon.Head.Z - 0.03f, pitch: 62)
            );
        return (body, pigeon.BuildWing());
    }

    /// <summary>A tube along an arc in the x-y plane, from +x over +y.</summary>
    private static MeshBuilder Arc(float radius, float thickness, Color color, float degrees, int segments, int steps = 8)
    {
        // One more angle than steps covers both ends: 180 degrees in 8 steps gives pieces of 22.5
        // degrees. At 360 degrees the last point meets the first and closes the ring.
        var angles = Enumerable.Range(0, steps + 1).Select(step => MathF.SinCos(float.DegreesToRadians(degrees * step / steps)));

        // A tube twists where it runs vertically, so the arc is built level and then stood up.
        var level = new MeshBuilder();
        level.AddTube([.. angles.Select(angle => new Vector3(angle.Cos, 0, angle.Sin) * radius)], _ => thickness, segments, color);
        // The level arc runs from +x over +z, and this pitch turns +z up to +y.
        return new MeshBuilder().Add(level, Pose.Turned(pitch: -90));
    }
}
