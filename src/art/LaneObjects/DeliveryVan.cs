using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.LaneObjects;

/// <summary>Traffic for wide roads: a small van with a red and white front. Only the front and top have detail.</summary>
public static class DeliveryVan
{
    public const float WheelRadius = 0.3f;

    private const float HalfWheelbase = 1;

    public static readonly (Color Lower, Color Upper)[] Liveries =
    [
        (Color.Hex("2F9E97"), Color.Hex("FFF3DE")),
        (Color.Hex("3C78BC"), Color.Hex("E4EEFF")),
        (Color.Hex("5DAA4A"), Color.Hex("FFF0B8")),
        (Color.Hex("2A3A68"), Color.Hex("9CD2F0")),
    ];

    public static readonly Vector3[] Hubs = [new(0, WheelRadius, -HalfWheelbase), new(0, WheelRadius, HalfWheelbase)];

    /// <summary>The whole van in its first livery.</summary>
    public static MeshBuilder Build()
    {
        var van = BuildLower(Liveries[0].Lower).Add(BuildUpper(Liveries[0].Upper)).Add(BuildFittings());
        foreach (var hub in Hubs)
            van.Add(BuildAxle(), Matrix4x4.CreateTranslation(hub));
        return van;
    }

    /// <summary>The van without wheels, for the vehicle shader, which reads the weights of its two paints from the second UV.</summary>
    public static MeshBuilder BuildPaintable() =>
        WithPaint(BuildLower(Color.White), Vector2.UnitX)
            .Add(WithPaint(BuildUpper(Color.White), Vector2.UnitY))
            .Add(WithPaint(BuildFittings(), Vector2.Zero));

    /// <summary>Two tyres, each with a bar across its hub that shows it turning.</summary>
    public static MeshBuilder BuildAxle()
    {
        var wheel = new MeshBuilder();
        wheel.AddLathe([new(0, -0.1f), new(WheelRadius, -0.1f), new(WheelRadius, 0.08f), new(0, 0.1f)], 10, StreetColors.Tyre);
        wheel.AddBox(new(-0.2f, 0.08f, -0.05f), new(0.2f, 0.12f, 0.05f), Color.Hex("DCE4FA"));
        return new MeshBuilder().Add(wheel, Pose.At(-0.75f, 0, 0, roll: 90)).Add(wheel, Pose.At(0.75f, 0, 0, roll: -90));
    }

    private static MeshBuilder BuildLower(Color color)
    {
        var body = new MeshBuilder();
        body.AddBeveledBox(new(-0.78f, 0.28f, -1.5f), new(0.78f, 1.02f, 1.7f), 0.1f, color, 0.15f);
        return body;
    }

    private static MeshBuilder BuildUpper(Color color)
    {
        var cabin = new MeshBuilder();
        cabin.AddBeveledBox(new(-0.74f, 0.98f, -1.1f), new(0.74f, 1.86f, 1.66f), 0.12f, color, 0.1f);
        return cabin;
    }

    /// <summary>Windscreen, roof rack, sign and headlights.</summary>
    private static MeshBuilder BuildFittings()
    {
        var van = new MeshBuilder();
        van.AddBeveledBox(new(-0.66f, 1.08f, -1.16f), new(0.66f, 1.62f, -1.05f), 0.04f, StreetColors.VehicleGlass, 0.25f);
        van.AddBox(new(-0.7f, 1.86f, -0.6f), new(0.7f, 1.95f, 1.4f), Color.White, LaneObjectAtlas.Planks);
        van.AddSign(new(-0.3f, 0.34f), new(0.3f, 0.98f), -1.52f, LaneObjectAtlas.AvoidSign);
        foreach (var x in (ReadOnlySpan<float>)[-0.56f, 0.56f])
            van.AddBall(new(x, 0.74f, -1.5f), new(0.13f, 0.13f, 0.06f), Color.Hex("FFF0B0").Emissive(0.8f), 8, 5);
        return van;
    }

    private static MeshBuilder WithPaint(MeshBuilder part, Vector2 weights)
    {
        for (var i = 0; i < part.Vertices.Count; i++)
            part.Vertices[i] = part.Vertices[i] with { Light = weights };
        return part;
    }
}
