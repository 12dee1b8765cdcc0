/*
 * Builds a guard from simple solids, on foot or riding a two-wheeler. BuildBody joins legs, torso,
 * head, shield and the arm behind the shield, but leaves out the baton arm. BuildArm makes that
 * arm around its own pivot, so it can be turned freely before it is placed at Shoulder. Build
 * joins the two in a fixed pose, and BuildPatrol lifts that result onto a platform with wheels.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A burly henchman behind a violet riot shield, to be kicked away in a slide. The model faces the runner.</summary>
public static class Guard
{
    /// <summary>Pivot of the separate baton arm.</summary>
    public static readonly Vector3 Shoulder = new(-0.41f, 1.34f, 0);

    private const float PlatformHeight = 0.24f;

    private static readonly Color Coat = Color.Hex("6A35D8");
    private static readonly Color Dark = Color.Hex("2A1C5A");
    private static readonly Color Skin = Color.Hex("F4B88C");
    private static readonly Color Brass = Color.Hex("FFC93F");

    public static MeshBuilder BuildBody()
    {
        var guard = new MeshBuilder();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The radius grows with t from 0.09 to 0.14, and the path starts at the foot, so the
            // leg widens towards the hip.
            guard.AddTube([new(side * 0.24f, 0.1f, 0), new(side * 0.16f, 0.8f, 0)], t => 0.09f + 0.05f * t, 6, Dark);
            guard.AddBall(new(side * 0.26f, 0.07f, -0.08f), new(0.12f, 0.09f, 0.21f), Color.Hex("1C1730"), 6, 4);
            guard.AddBall(new(side * 0.34f, 1.47f, 0), new(0.16f, 0.06f, 0.14f), Brass, 6, 4);
        }
        guard.AddBall(new(0, 1.12f, 0), new(0.43f, 0.44f, 0.3f), Coat, 10, 6);
        // Only the arm on the positive x side is built here. It bends forward at the elbow and
        // ends behind the shield.
        guard.AddTube([new(0.38f, 1.38f, 0), new(0.52f, 1.08f, -0.06f), new(0.34f, 0.92f, -0.24f)], _ => 0.11f, 6, Coat);
        guard.Add(BuildHead(), Pose.At(0, 1.66f, -0.04f));
        return guard.Add(BuildShield(), Pose.At(0.04f, 0.24f, -0.42f, pitch: 6));
    }

    /// <summary>The arm hangs down from the origin and holds a glowing baton.</summary>
    public static MeshBuilder BuildArm()
    {
        var arm = new MeshBuilder();
        arm.AddLathe([new(0.09f, -0.46f), new(0.12f, -0.26f), new(0.15f, -0.04f), new(0.12f, 0.09f), new(0, 0.14f)], segments: 7, Coat);
        arm.AddBall(new(0, -0.5f, -0.05f), new(0.11f), Color.White, 6, 4);
        // The baton is 0.56 long and its upper end lies in the middle of the hand, so its tip
        // hangs 1.06 below the pivot. Raised by Build, it reaches a height of about 1.34 + 1.06 *
        // cos 20° = 2.34.
        arm.AddBall(new(0, -0.78f, -0.06f), new(0.055f, 0.28f, 0.055f), Color.Hex("D9BEFF").Emissive(0.9f), 6, 4);
        return arm;
    }

    /// <summary>The whole guard as one mesh, with the baton raised.</summary>
    public static MeshBuilder Build() => BuildBody().Add(BuildArm(), Pose.At(Shoulder.X, Shoulder.Y, Shoulder.Z, roll: -160));

    /// <summary>The guard on a self-balancing two-wheeler.</summary>
    public static MeshBuilder BuildPatrol()
    {
        // The guard's feet are at the origin, so lifting him by PlatformHeight stands him on the
        // platform's top face.
        var patrol = new MeshBuilder().Add(Build(), Pose.At(0, PlatformHeight, 0, pitch: -5));
        patrol.AddBeveledBox(new(-0.44f, 0.1f, -0.36f), new(0.44f, PlatformHeight, 0.26f), 0.05f, LaneObjectColors.PaleSteel, 0.2f);
        var wheel = new MeshBuilder();
        wheel.AddLathe([new(0.2f, -0.08f), new(0.32f, -0.06f), new(0.32f, 0.06f), new(0.2f, 0.08f)], 10, Dark);
        // The tyre's profile is open at radius 0.2; this flattened ball of radius 0.21 fills the
        // hole as a hub.
        wheel.AddBall(default, new(0.21f, 0.09f, 0.21f), LaneObjectColors.Slide, 8, 3);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The roll turns the lathe's upright axis sideways into an axle. The height equals the
            // tyre's radius of 0.32, so the wheel just touches the ground. The wheel is
            // symmetrical, so one roll serves both sides.
            patrol.Add(wheel, Pose.At(side * 0.54f, 0.32f, 0, roll: 90));
            patrol.AddBall(new(side * 0.26f, 0.2f, -0.38f), new(0.09f, 0.07f, 0.05f), Color.Hex("FFF0B0").Emissive(0.9f), 6, 3);
        }
        return patrol;
    }

    /// <summary>Centred on the origin, with a peaked cap, sunglasses and a moustache.</summary>
    private static MeshBuilder BuildHead()
    {
        var head = new MeshBuilder();
        head.AddBall(default, new(0.21f, 0.22f, 0.2f), Skin, 10, 6);
        head.AddBall(new(0, -0.02f, -0.2f), new(0.045f), Color.Hex("F09A78"), 5, 3);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            head.AddBall(new(side * 0.09f, 0.04f, -0.17f), new(0.085f, 0.055f, 0.045f), Color.Hex("0E1530"), 6, 4);
            head.AddBall(new(side * 0.075f, -0.09f, -0.17f), new(0.09f, 0.035f, 0.04f), Color.Hex("4A2618"), 6, 3);
        }
        head.AddLathe([new(0.19f, 0.11f), new(0.2f, 0.19f)], 10, Dark);
        // The crown starts on the band's last point, which leaves no gap, and closes at 0.32,
        // above the top of the head at 0.22.
        head.AddLathe([new(0.2f, 0.19f), new(0.29f, 0.27f), new(0, 0.32f)], 10, Coat, isFaceted: true);
        head.AddBall(new(0, 0.125f, -0.17f), new(0.18f, 0.022f, 0.13f), Dark, 7, 3);
        head.AddBall(new(0, 0.21f, -0.23f), new(0.05f, 0.05f, 0.025f), Brass.Emissive(0.4f), 5, 3);
        return head;
    }

    private static MeshBuilder BuildShield()
    {
        var shield = new MeshBuilder();
        shield.AddBeveledBox(new(-0.44f, 0, 0), new(0.44f, 1, 0.07f), 0.03f, LaneObjectColors.SlideDark, 0.25f);
        // The board's front face is at z = 0, so the sign lies just before it and tilts with the
        // shield.
        shield.AddSign(new(-0.42f, 0.02f), new(0.42f, 0.98f), -0.012f, LaneObjectAtlas.KickSign);
        return shield;
    }
}
