/*
 * Describes a drone by the height of its sign and builds its mesh from that. The heights of the
 * body, the rotor hubs and the top follow from SignBottom, so one number moves the whole model.
 * BuildBody leaves the rotors out; BuildRotor makes one around the origin, to be placed at
 * RotorHub and at its mirror image.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A twin-rotor surveillance drone that carries a sign at jump or slide height. The origin is on the ground below it.</summary>
/// <param name="SignBottom">Height of the sign's lower edge.</param>
public sealed record Drone(float SignBottom, UvArea Sign, Color Color)
{
    /// <summary>
    /// With SignBottom 1.2 the body centre is at 1.2 + 0.4 + 0.2 = 1.8 and Top at 1.97; for Low
    /// they are 0.72 and 0.89.
    /// </summary>
    public static readonly Drone High = new(SignBottom: 1.2f, LaneObjectAtlas.SlideSign, LaneObjectColors.Slide);
    public static readonly Drone Low = new(SignBottom: 0.12f, LaneObjectAtlas.JumpSign, LaneObjectColors.Jump);

    private const float SignHeight = 0.4f;
    private const float DuctRadius = 0.24f;

    public float Top => BodyHeight + 0.17f;

    /// <summary>Hub of the right rotor; the left one is its mirror image.</summary>
    public Vector3 RotorHub => new(0.44f, BodyHeight + 0.08f, 0);

    private float BodyHeight => SignBottom + SignHeight + 0.2f;

    public MeshBuilder BuildBody()
    {
        var drone = new MeshBuilder();
        var top = SignBottom + SignHeight;
        drone.AddBall(new(0, BodyHeight, 0), new(0.27f, 0.2f, 0.3f), Color.Hex("EDF1FF"), 10, 6);
        drone.AddBall(new(0, BodyHeight, -0.21f), new(0.18f, 0.13f, 0.12f), Color.Hex("1C1F48"), 8, 4);
        drone.AddBall(new(0, BodyHeight, -0.3f), new(0.08f, 0.08f, 0.05f), Color.Hex("FF5468").Emissive(1), 7, 4);

        // The profile ends on its first point, which closes it into a ring with an open middle of
        // radius 0.19 for the rotor.
        var duct = new MeshBuilder();
        duct.AddLathe(
            [
                new(DuctRadius - 0.05f, -0.06f),
                new(DuctRadius, -0.06f),
                new(DuctRadius, 0.06f),
                new(DuctRadius - 0.05f, 0.06f),
                new(DuctRadius - 0.05f, -0.06f),
            ],
            10,
            Color.Emissive(0.25f),
            isFaceted: true
        );
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            drone.Add(duct, Pose.At(side * RotorHub.X, RotorHub.Y, 0));
            var x = side * RotorHub.X;
            // This strut runs from the sign's upper edge to the hub, 0.28 in all, and so joins
            // sign and duct.
            drone.AddBox(new(x - 0.03f, top, -0.03f), new(x + 0.03f, RotorHub.Y, 0.03f), LaneObjectColors.Steel);
        }
        drone.AddBeveledBox(new(-0.6f, SignBottom, -0.04f), new(0.6f, top, 0.04f), 0.025f, LaneObjectColors.Steel, 0.2f);
        drone.AddSign(new(-0.585f, SignBottom + 0.015f), new(0.585f, top - 0.015f), -0.055f, Sign);
        return drone;
    }

    /// <summary>Two crossed blades around the origin.</summary>
    public static MeshBuilder BuildRotor()
    {
        // The reach is 0.18, just under the duct's inner radius of 0.19, and follows DuctRadius
        // when that changes.
        const float reach = DuctRadius - 0.06f;
        var rotor = new MeshBuilder();
        rotor.AddBox(new(-reach, 0.03f, -0.035f), new(reach, 0.05f, 0.035f), Color.White);
        // This blade is 0.005 taller than the other, so their top faces don't coincide where they
        // cross.
        rotor.AddBox(new(-0.035f, 0.03f, -reach), new(0.035f, 0.055f, reach), Color.White);
        return rotor;
    }
}
