/*
 * Builds the worn accessories by walking a table that pairs each flag with the method that adds
 * its geometry. Most methods model a piece around its own origin and pose it on the head, while
 * the mask is painted as a face layer and the moustache is a solid blended with the head's shape
 * functions. Flags also act outside the table through Wears, for example on the height of the
 * mouth and eyebrows.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <content>What the agents wear on their heads. All measures are in head space.</content>
public sealed partial class AgentFigure
{
    /// <summary>
    /// The zip and the belt buckle use this color too.
    /// </summary>
    private static readonly Color Brass = Color.Hex("FFC53D");
    private static readonly Color Leather = Color.Hex("4A2A20");

    /// <summary>The transform of the bowler hat. Its brim lies in the local xz plane.</summary>
    internal static readonly Matrix4x4 HatPose = Pose.At(0, 0.090f, -0.016f, pitch: -6, roll: 5);

    /// <summary>
    /// Ask only for real flags, because HasFlag returns true for None.
    /// </summary>
    private bool Wears(Accessories accessory) => _look.Accessories.HasFlag(accessory);

    /// <summary>
    /// Flags are independent, so several entries can run for one look. A new flag needs an entry
    /// here, or it adds no geometry.
    /// </summary>
    private void AddAccessories()
    {
        (Accessories Accessory, Action Add)[] all =
        [
            (Accessories.Sunglasses, AddSunglasses),
            (Accessories.Mask, AddMask),
            (Accessories.Monocle, AddMonocle),
            (Accessories.Moustache, AddMoustache),
            (Accessories.BowlerHat, AddBowlerHat),
            (Accessories.Goggles, AddGoggles),
            (Accessories.Headset, AddHeadset),
            (Accessories.Rockets, AddRockets),
        ];
        foreach (var (_, add) in all.Where(entry => Wears(entry.Accessory)))
            add();
    }

    /// <summary>The mask has a notch for the nose and sweeps up at the temples.</summary>
    private void AddMask()
    {
        var mask = Patch.Centered(
            0,
            0.126f,
            t =>
            {
                // In the middle notch is 1 and sweep 0, so the mask spans 0 to 0.030 and leaves
                // the nose free. Halfway out both nearly vanish, giving about -0.034 to 0.046. At
                // the ends sweep is 1 and lifts the span to 0.016 to 0.056.
                var (notch, sweep) = (MathF.Exp(-t * t * 28), MathF.Pow(MathF.Abs(t), 5));
                return (-0.036f + 0.036f * notch + 0.052f * sweep, 0.046f - 0.016f * notch + 0.010f * sweep);
            }
        );
        // Makeup is the lowest layer, which keeps the eyes above the mask.
        Paint(mask, FaceLayer.Makeup, _look.Suit, detail: 3);
    }

    private void AddMonocle()
    {
        const float radius = 0.044f;
        // The lift holds the ring in front of the eye layers, and its radius of 0.044 clears the
        // outline's half width of 0.037. Ring lies flat, so the pitch of 90 below stands it
        // upright.
        var center = OnFace(EyeX, EyeY + 0.003f, lift: 0.016f);
        AddToHead(Ring(radius, thickness: 0.0052f, Brass), Pose.At(center.X, center.Y, center.Z, yaw: 22, pitch: 90));
    }

    /// <summary>The moustache's tips curl upwards.</summary>
    private void AddMoustache()
    {
        // Only the half at positive x is modelled. It starts at 0.012 with a radius of 0.015, so
        // it crosses the middle and merges with its mirror image.
        var half = FigureSolids.Strand(
            [
                OnFace(0.012f, -0.068f, lift: 0.004f),
                OnFace(0.040f, -0.074f, lift: 0.010f),
                OnFace(0.070f, -0.080f, lift: 0.014f),
                OnFace(0.096f, -0.070f, lift: 0.018f),
                OnFace(0.110f, -0.048f, lift: 0.024f),
            ],
            0.015f,
            0.021f,
            0.014f,
            0.006f
        );
        AddSolid(OnHead(half.OnBothSides()), Pick(90, 700), _look.Hair, WithHead, 0.009f, 0.005f);
    }

    private void AddBowlerHat()
    {
        const float crown = 0.134f;
        var (hat, segments, felt) = (new MeshBuilder(), Pick(14, 36), _look.Shoes.Lighter(0.06f));
        // The hard edge on top of the brim keeps the rim light off its side.
        var edge = new Vector2(0.188f, 0.018f);
        hat.AddLathe([new(0.1f, -0.004f), new(0.186f, -0.002f), new(0.198f, 0.010f), edge], segments, felt);
        hat.AddLathe([edge, new(crown, 0.010f)], segments, felt);
        var rings = Pick(3, 9);
        // Angles from 0 to 90 degrees trace a quarter ellipse. The crown rises straight to 0.058,
        // then closes at radius 0 and height 0.156.
        var dome = Enumerable.Range(0, rings + 1).Select(i => MathF.SinCos(i * MathF.PI / 2 / rings));
        hat.AddLathe([new(crown, 0), .. dome.Select(angle => new Vector2(crown * angle.Cos, 0.058f + 0.098f * angle.Sin))], segments, felt);
        // The band stands slightly outside the crown, and its last point dips inside to close the
        // upper edge.
        hat.AddLathe([new(crown + 0.004f, 0.008f), new(crown + 0.003f, 0.046f), new(crown - 0.002f, 0.048f)], segments, _look.Signal);

        // The brim curls up at the sides.
        hat.Displace(point => Vector3.UnitY * 0.026f * SmoothRamp.Between(crown, 0.2f, MathF.Abs(point.X)));
        // The stretch comes first, so it acts along the hat's own axis before the hat is tilted.
        AddToHead(hat, Matrix4x4.CreateScale(1, 1, 1.1f) * HatPose);
    }

    /// <summary>The goggles are pushed up onto the forehead.</summary>
    private void AddGoggles()
    {
        var strap = new MeshBuilder();
        strap.AddLathe([new(0.140f, -0.018f), new(0.152f, -0.016f), new(0.146f, 0.016f), new(0.130f, 0.018f)], Pick(12, 32), Leather);
        AddToHead(strap, Matrix4x4.CreateScale(1, 1, 1.08f) * Pose.At(0, 0.078f, -0.018f, pitch: -14));
        foreach (var side in Sides)
        {
            var cup = new MeshBuilder();
            cup.AddLathe([new(0.047f, -0.03f), new(0.046f, 0.016f), new(0.041f, 0.022f), new(0.035f, 0.016f)], Pick(8, 24), Brass);
            // The glass is wider than the rim's inner radius of 0.035, which leaves no gap, and
            // bulges to 0.026, just above the rim at 0.022.
            cup.AddBall(new(0, 0.014f, 0), new(0.037f, 0.012f, 0.037f), GlassTop.Lighter(0.2f).Emissive(0.3f), Pick(8, 20), Pick(2, 6));
            if (IsDetailed)
                cup.AddBall(new(0.012f, 0.023f, -0.013f), new(0.010f, 0.003f, 0.007f), Color.White.Emissive(1), 8, 4);
            AddToHead(cup, Pose.At(side * 0.051f, 0.126f, 0.132f, yaw: side * 15, pitch: 66));
        }
    }

    /// <summary>Glowing ear cups on a band over the hair, with a microphone.</summary>
    private void AddHeadset()
    {
        var (headset, glow) = (new MeshBuilder(), _look.Signal.Emissive(0.6f));
        foreach (var side in Sides)
        {
            headset.AddBall(new(side * 0.166f, -0.012f, 0), new(0.030f, 0.050f, 0.050f), _look.SuitDark, Pick(6, 18), Pick(4, 10));
            headset.AddBall(new(side * 0.184f, -0.012f, 0), new(0.018f, 0.033f, 0.033f), glow, Pick(6, 16), Pick(3, 8));
        }

        // Half a turn runs from +x through +z to -x, and the pitch stands it up as an arch. Its
        // ends at 0.166 meet the ear cups; scaling z beforehand raises the top to 0.166 * 1.19 =
        // 0.198.
        headset.Add(
            Ring(0.166f, thickness: 0.011f, _look.Signal, turns: 0.5f),
            Matrix4x4.CreateScale(1, 1.6f, 1.19f) * Pose.At(0, -0.006f, 0, pitch: -90)
        );
        if (IsDetailed)
        {
            // The boom ends at this point and the ball is centered on it, so they stay joined when
            // it moves.
            Vector3 microphone = new(-0.078f, -0.098f, 0.138f);
            headset.AddTube(
                [new(-0.176f, -0.03f, 0.02f), new(-0.166f, -0.07f, 0.08f), new(-0.128f, -0.092f, 0.122f), microphone],
                _ => 0.005f,
                6,
                _look.SuitDark
            );
            headset.AddBall(microphone, new(0.015f, 0.011f, 0.011f), glow);
        }

        AddToHead(headset);
    }

    /// <summary>A horizontal torus that starts on the x axis and runs through +z.</summary>
    private MeshBuilder Ring(float radius, float thickness, Color color, float turns = 1)
    {
        var steps = IsSeenFromFront ? 28 : 8;
        // One more point than steps includes both ends, so a full turn repeats its first point and
        // closes the ring.
        var angles = Enumerable.Range(0, steps + 1).Select(i => MathF.SinCos(i * turns * MathF.Tau / steps));
        var ring = new MeshBuilder();
        ring.AddTube([.. angles.Select(angle => new Vector3(angle.Cos, 0, angle.Sin) * radius)], _ => thickness, Pick(4, 8), color);
        return ring;
    }
}
