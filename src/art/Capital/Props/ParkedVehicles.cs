/*
 * Builds a parked saloon and a metro train. The car's body is carved from solids, simplified and
 * cached without a colour; Car then paints it and adds windows, lights and wheels, whose places
 * come from the same constants as the carving. The train needs no carving: one carriage is
 * assembled from flat shapes and repeated, and its front gets a windscreen, a band and lamps.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Props;

/// <summary>Vehicles that stand beside the road, along z and centred on x = 0.</summary>
public static class ParkedVehicles
{
    private static readonly Color Chrome = Color.Hex("DCE4FA");

    /// <summary>
    /// These sizes shape the body in CarBody and also place the wheels and windows, so changing one
    /// moves both together.
    /// </summary>
    private const float WheelRadius = 0.32f;
    private const float CabinHalfWidth = 0.66f;
    private const float CabinRear = -1.2f;
    private const float CabinFront = 0.9f;
    private const float Roof = 1.38f;

    /// <summary>The z positions of a car's axles.</summary>
    private static readonly float[] Axles = [-1.2f, 1.2f];

    /// <summary>A saloon that faces away from the runner, centred on the origin.</summary>
    public static MeshBuilder Car(Color paint)
    {
        // Has to match the half length of the lower box in CarBody, 1.95, or the rear parts float
        // or sink in.
        const float tail = -1.95f;
        const float lampHeight = 0.62f;
        var car = MeshBuilder.Cached("capital/saloon", CarBody);
        // Overwrites the colour of every vertex present, so it has to run before glass, chrome and
        // wheels are added.
        for (var i = 0; i < car.Vertices.Count; i++)
            car.Vertices[i] = car.Vertices[i] with { Color = paint };
        AddWindows(car);
        car.AddBlock(width: 1.5f, depth: 0.14f, bottom: 0.3f, top: 0.42f, Chrome, z: tail);
        // The plate sits 0.02 behind the tail, and above the bumper, which ends at 0.42.
        car.AddFront(left: -0.22f, right: 0.22f, bottom: 0.5f, top: 0.64f, z: tail - 0.02f, Color.White, UvArea.Plain);
        var wheel = Wheel();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            car.AddBall(
                new(side * 0.56f, lampHeight, tail),
                new(0.15f, 0.09f, 0.08f),
                Color.Hex("FF3B4A").Emissive(0.6f),
                segments: 6,
                rings: 3
            );
            foreach (var axle in Axles)
                car.Add(wheel, Pose.At(side * 0.7f, WheelRadius, axle, roll: side * -90));
        }
        return car;
    }

    private static MeshBuilder CarBody()
    {
        // Leaves a gap of 0.05 between tyre and body.
        const float arch = WheelRadius + 0.05f;
        // Joins the lower body, y = 0.25 to 0.87, with a cabin that passes through it up to Roof.
        // The small blend rounds the seam between them.
        var solid = Solids
            .Box(new(0, 0.56f, 0), new(0.8f, 0.31f, 1.95f), rounding: 0.2f)
            .With(
                Solids.Box(
                    new(0, Roof / 2, (CabinRear + CabinFront) / 2),
                    new(CabinHalfWidth, Roof / 2, (CabinFront - CabinRear) / 2),
                    rounding: 0.14f
                ),
                blend: 0.1f
            );
        foreach (var axle in Axles)
            solid = solid.Without(Solids.Capsule(new(-1.2f, WheelRadius, axle), new(1.2f, WheelRadius, axle), arch, arch), blend: 0.02f);
        // The bounds leave at least 0.1 around the body's sides, ends and roof, so the surface is
        // not cut off there.
        var surface = SolidMesher.Build(solid, new(-0.9f, 0.1f, -2.1f), new(0.9f, 1.5f, 2.1f), cell: 0.03f, (_, _) => Color.White);
        return MeshSimplifier.Reduce(surface, triangles: 320, solid);
    }

    /// <summary>Adds the rear window and two windows on each side.</summary>
    private static void AddWindows(MeshBuilder car)
    {
        const float bottom = 0.98f;
        const float top = Roof - 0.13f;
        // Equals the cabin's rounding, so the glass keeps to the flat part of the walls, between x
        // = -0.52 and 0.52 at the rear.
        const float pillar = 0.14f;
        // Lifts the glass off the cabin, since surfaces in one plane would flicker.
        const float relief = 0.012f;
        var glass = StreetColors.VehicleGlass.Darker(0.25f);
        car.AddFront(pillar - CabinHalfWidth, CabinHalfWidth - pillar, bottom, top, CabinRear - relief, glass, UvArea.Plain);
        var side = new MeshBuilder();
        var middle = (CabinRear + CabinFront) / 2;
        // With the middle at z = -0.15, the windows run from -1.06 to -0.18 and from -0.12 to
        // 0.76, which leaves a pillar of 0.06 between them.
        foreach (var (from, to) in ((float, float)[])[(CabinRear + pillar, middle - 0.03f), (middle + 0.03f, CabinFront - pillar)])
            side.AddSide(from, to, bottom, top, x: CabinHalfWidth + relief, glass, UvArea.Plain);
        car.Add(side).Add(side, Pose.Mirrored);
    }

    /// <summary>A wheel that faces +y.</summary>
    private static MeshBuilder Wheel()
    {
        const int segments = 8;
        const float rim = 0.6f * WheelRadius;
        var wheel = new MeshBuilder();
        wheel.AddLathe([new(WheelRadius, -0.1f), new(WheelRadius, 0.07f), new(rim, 0.1f)], segments, StreetColors.Tyre);
        // The hub cap is lower at its centre than at the rim, which makes it slightly dished.
        wheel.AddLathe([new(rim, 0.1f), new(0, 0.08f)], segments, Chrome);
        return wheel;
    }

    /// <summary>A metro train to the right of the road, from the origin along z.</summary>
    public static MeshBuilder Train(int carriages)
    {
        const float halfWidth = 1.15f;
        const float floor = 0.3f;
        const float eaves = 2.8f;
        const float roof = 3.15f;
        const float length = 11;
        const float coupling = 0.5f;
        const float glow = 0.25f;
        var body = Color.Hex("E6EAF6").Emissive(glow);
        var carriage = new MeshBuilder();
        carriage.AddExtrusion(
            [
                new(-halfWidth, floor),
                new(halfWidth, floor),
                new(halfWidth, eaves),
                new(halfWidth * 0.6f, roof),
                new(-halfWidth * 0.6f, roof),
                new(-halfWidth, eaves),
            ],
            near: 0,
            far: length,
            body,
            body
        );
        var side = new MeshBuilder();
        // Divides the side into three sections that each show the whole train texture. The extra
        // 0.01 leaves room for rounding when the length is split.
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, length, length / 3 + 0.01f))
            side.AddSide(from, to, floor, eaves, x: halfWidth + 0.04f, Color.White.Emissive(glow), CapitalAtlas.Train);
        // Adds only the mirrored copy: the train stands to the right of the road, so its left side
        // is the one that faces it.
        carriage.Add(side, Pose.Mirrored);
        var train = new MeshBuilder();
        // Carriages start 11.5 apart, so three of them end at z = 34. The coupling is an empty
        // gap.
        for (var i = 0; i < carriages; i++)
            train.Add(carriage, Pose.At(0, 0, i * (length + coupling)));
        // The front parts are added once, to the train and not to the carriage, so they do not
        // repeat in the gaps. They lie 0.03 ahead of the first carriage's end.
        train.AddFront(
            -halfWidth * 0.8f,
            halfWidth * 0.8f,
            bottom: 1.6f,
            top: eaves - 0.15f,
            z: -0.03f,
            StreetColors.VehicleGlass,
            UvArea.Plain
        );
        train.AddFront(-halfWidth, halfWidth, bottom: 0.85f, top: 1.35f, z: -0.03f, CapitalColors.Banner.Emissive(glow), UvArea.Plain);
        foreach (var x in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            train.AddBall(new(x, 1.1f, 0), new(0.17f), CapitalColors.Lamplight.Emissive(1), segments: 6, rings: 4);
        return train;
    }
}
