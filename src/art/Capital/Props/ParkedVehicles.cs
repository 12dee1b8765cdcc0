using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Props;

/// <summary>Vehicles that stand beside the road, along z and centred on x = 0.</summary>
public static class ParkedVehicles
{
    /// <summary>A saloon seen from behind, centred on the origin.</summary>
    public static MeshBuilder Car(Color paint)
    {
        const float halfWidth = 0.8f;
        const float halfLength = 1.9f;
        const float waist = 0.85f;
        const float roof = 1.35f;
        var car = new MeshBuilder();
        car.AddBeveledBox(new(-halfWidth, 0.25f, -halfLength), new(halfWidth, waist, halfLength), bevel: 0.14f, paint, edgeLight: 0.25f);
        car.AddBeveledBox(
            new(-0.68f, waist - 0.2f, -1.15f),
            new(0.68f, roof, 0.8f),
            bevel: 0.18f,
            StreetColors.VehicleGlass,
            edgeLight: 0.2f
        );
        car.AddBlock(width: 1.15f, depth: 1.6f, bottom: roof - 0.04f, top: roof + 0.04f, paint, z: -0.18f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            car.AddFront(
                side * 0.5f - 0.15f,
                side * 0.5f + 0.15f,
                bottom: 0.54f,
                top: 0.68f,
                z: -halfLength - 0.02f,
                Color.Hex("FF5468").Emissive(0.7f),
                UvArea.Plain
            );
            foreach (var axle in (ReadOnlySpan<float>)[-1.2f, 1.2f])
                car.AddBall(
                    new(side * (halfWidth - 0.06f), 0.3f, axle),
                    new(0.14f, 0.33f, 0.33f),
                    StreetColors.Tyre,
                    segments: 4,
                    rings: 4
                );
        }
        return car;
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
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, length, length / 3 + 0.01f))
            side.AddSide(from, to, floor, eaves, x: halfWidth + 0.04f, Color.White.Emissive(glow), CapitalAtlas.Train);
        carriage.Add(side, Pose.Mirrored);
        var train = new MeshBuilder();
        for (var i = 0; i < carriages; i++)
            train.Add(carriage, Pose.At(0, 0, i * (length + coupling)));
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
