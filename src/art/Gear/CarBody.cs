/*
 * Builds a car from a CarLook: a body mesh, a separate axle mesh and a portrait that combines
 * them. The body starts as a solid, a function that is negative inside and positive outside, which
 * Build turns into a coloured mesh and simplifies. The same solid then guides the stripes, seams
 * and grille that are projected onto it, while the seat, lamps, bumpers and other parts are placed
 * by fixed coordinates. Positions at the rear derive from Tail and RearAxle, so they move together
 * when the look stretches the car. Make and PaintPortrait go through the art cache, with the
 * look's text as part of the request.
 */
using Talvo.Art.Figures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Gear;

/// <summary>
/// An open car with a central seat at the driver's hips. Its origin is on the ground and it faces +z. The axles are separate meshes, so
/// that they can rotate.
/// </summary>
public sealed partial class CarBody(CarLook look)
{
    /// <summary>
    /// The target for the hull's mesh alone; everything added afterwards comes on top.
    /// </summary>
    private const int Triangles = 1950;
    /// <summary>
    /// Distance of each wheel from the centre line, so the wheels are 1.2 apart.
    /// </summary>
    private const float Track = 0.60f;
    public const float WheelRadius = 0.30f;
    /// <summary>
    /// Shared by the spare wheel and its housing, which have to stay in line.
    /// </summary>
    private const float SpareWheelHeight = 0.54f;

    /// <summary>The centre of the steering wheel, within reach of the driver.</summary>
    private static readonly Vector3 SteeringWheel = new(0, 0.68f, 0.33f);

    private static readonly Color Chrome = Color.Hex("E6EEFF");
    private static readonly Color Rubber = Color.Hex("2B2C4A");

    /// <summary>
    /// Reference z for the rear parts. A stretch of 0.2 moves it from -1.42 to -1.62 and the rear
    /// axle from -0.94 to -1.14, so the overhang stays 0.48 while the cockpit and front keep their
    /// places.
    /// </summary>
    private float Tail => -1.42f - look.Stretch;

    /// <summary>
    /// At the height of one wheel radius, the tyres just touch the ground at y = 0.
    /// </summary>
    public Vector3 FrontAxle => new(0, WheelRadius, 1.02f);
    public Vector3 RearAxle => new(0, WheelRadius, -0.94f - look.Stretch);

    /// <summary>The right exhaust; the left one is mirrored.</summary>
    public Vector3 Exhaust => new(0.30f, 0.19f, Tail - 0.14f);

    /// <summary>Returns the position of a point on the steering wheel's rim.</summary>
    /// <param name="degrees">The point's angle from the right end of the wheel, counterclockwise as seen by the driver.</param>
    public static Vector3 SteeringWheelAt(float degrees)
    {
        // The y and z parts combine to a radius of about 0.157, so the rim is almost a circle of
        // 0.16 that leans away from the driver: 0 degrees gives (0.16, 0.68, 0.33) and 90 degrees
        // gives (0, 0.82, 0.40).
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return SteeringWheel + new Vector3(0.16f * cos, 0.14f * sin, 0.07f * sin);
    }

    /// <summary>
    /// The mesh has no wheels. The caller has to place BuildAxle's mesh at FrontAxle and at
    /// RearAxle, as the portrait does.
    /// </summary>
    public Mesh Make() => Mesh.FromBytes(ArtCache.Get("gear/car", look.ToString(), () => Build().ToMesh().ToBytes()), "Car");

    /// <summary>Renders the car with its wheels as an icon.</summary>
    public byte[] PaintPortrait()
    {
        return ArtCache.Get("gear/car-portrait", look.ToString(), () => Portrait.Paint(OnWheels(), yaw: 52, pitch: 18));

        Mesh OnWheels()
        {
            var axle = BuildAxle();
            return Build().Add(axle, Matrix4x4.CreateTranslation(FrontAxle)).Add(axle, Matrix4x4.CreateTranslation(RearAxle)).ToMesh();
        }
    }

    /// <summary>
    /// Builds two wheels around the x axis, centred on the origin, so that a rotation about x rolls
    /// them. One mesh fits both axles.
    /// </summary>
    public static MeshBuilder BuildAxle()
    {
        var axle = new MeshBuilder();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var wheel = new MeshBuilder();
            // Each profile point is a radius and a height along the wheel's own y axis, with the
            // outer side at +y.
            wheel.AddLathe([new(0.19f, -0.10f), new(WheelRadius, -0.08f), new(WheelRadius, 0.06f), new(0.20f, 0.105f)], 12, Rubber);
            wheel.AddLathe([new(0.20f, 0.10f), new(0.16f, 0.075f), new(0, 0.115f)], 9, Chrome);
            for (var spoke = 0; spoke < 5; spoke++)
            {
                var part = new MeshBuilder();
                part.AddBox(new(0.05f, 0.08f, -0.022f), new(0.19f, 0.105f, 0.022f), Rubber);
                wheel.Add(part, Pose.Turned(yaw: spoke * 72));
            }
            // The opposite rolls turn +y to the outside on each side, so both hubcaps can be seen.
            axle.Add(wheel, Pose.At(side * Track, 0, 0, roll: -side * 90));
        }
        return axle;
    }

    private MeshBuilder Build()
    {
        // One solid serves the mesher, the simplifier and the projected strips. If they used
        // different ones, the strips would sink in or float.
        var hull = Hull();
        // The box has to enclose the whole hull, whose rear fenders and spare wheel housing reach
        // behind Tail; hence the margin of 0.3.
        var (low, high) = (new Vector3(-0.95f, 0.05f, Tail - 0.3f), new Vector3(0.95f, 1.1f, 1.9f));
        var surface = SolidMesher.Build(hull, low, high, cell: 0.014f, (point, _) => PaintAt(point));
        var car = new MeshBuilder().Add(MeshSimplifier.Reduce(surface, Triangles, hull));
        AddStripes(car, hull);
        AddSeams(car, hull);
        AddGrille(car, hull);
        AddSeat(car);
        AddFloorPan(car);
        AddLights(car);
        AddChrome(car);
        if (look.HasWing)
            AddWing(car);
        // The pitch turns the hub side of the wheel, +y, towards the rear.
        if (look.HasSpareWheel)
            car.Add(SpareWheel(), Pose.At(0, SpareWheelHeight, Tail - 0.07f, pitch: -90));
        return car;
    }

    private Solid Hull()
    {
        var (front, rear) = (FrontAxle.Z, RearAxle.Z);
        // Centre and half length of a box from Tail to z = 1.5; without stretch, 0.04 and 1.46.
        var middle = (1.5f + Tail) / 2;
        var hull = Solids
            .Box(new(0, 0.40f, middle), new(0.56f, 0.21f, 1.5f - middle), 0.20f)
            .With(Solids.Ellipsoid(new(0, 0.50f, 0.95f), new(0.42f, 0.19f, 0.66f)), 0.20f)
            .With(Solids.Capsule(new(-0.42f, 0.41f, 1.40f), new(0.42f, 0.41f, 1.40f), 0.17f, 0.17f), 0.16f)
            .With(Solids.Ellipsoid(new(0.55f, 0.43f, front), new(0.19f, 0.29f, 0.58f)).OnBothSides(), 0.24f)
            .With(Solids.Ellipsoid(new(0.55f, 0.47f, rear), new(0.22f, 0.33f, 0.64f)).OnBothSides(), 0.10f)
            .With(Solids.Capsule(new(0, 0.66f, -0.46f), new(0, 0.50f, Tail + 0.15f), 0.22f, 0.10f), 0.12f);
        // Joined before the cuts below, since a shape added after them could fill the cockpit or
        // the arches again.
        if (look.HasSpareWheel)
            hull = hull.With(SpareWheelHousing(), 0.10f);
        return hull.Without(Cockpit, 0.03f).Without(Arch(front).With(Arch(rear), 0), 0.02f).Within(FigureSolids.Above(0.15f), 0.03f);
    }

    /// <summary>A round end of the deck, into which the spare wheel is sunk.</summary>
    private Solid SpareWheelHousing()
    {
        // The same plane as the spare wheel's centre in Build, so change both together. The
        // function is negative in front of it, so the intersection cuts the capsule off flat
        // there.
        var end = Tail - 0.07f;
        return Solids
            .Capsule(new(0, 0.50f, Tail + 0.9f), new(0, SpareWheelHeight, Tail - 0.4f), 0.10f, 0.30f)
            .Within(point => end - point.Z, 0.04f);
    }

    /// <summary>
    /// Spans y from 0.26 to 1.38, far above the hull, so the cut leaves the top open. PaintAt tests
    /// the same solid to colour the interior.
    /// </summary>
    private static readonly Solid Cockpit = Solids.Box(new(0, 0.82f, 0.14f), new(0.37f, 0.56f, 0.56f), 0.16f);

    /// <summary>
    /// The radius exceeds the wheel's by 0.05 to leave room for it, and the capsule runs out to x =
    /// 1.2 to cut right through the side.
    /// </summary>
    private static Solid Arch(float z) => Solids.Capsule(new(0.68f, WheelRadius, z), new(1.2f, WheelRadius, z), 0.35f, 0.35f).OnBothSides();

    /// <summary>
    /// Points on a cut surface are at a distance of about 0 from the solid that made it, and the
    /// small tolerances include part of the rounded edge. The order matters: a point at y = 0.2
    /// inside an arch is Rubber, not Trim.
    /// </summary>
    private Color PaintAt(Vector3 point) =>
        Cockpit(point) < 0.015f ? look.Leather.Darker(0.35f)
        : Arch(FrontAxle.Z)(point) < 0.012f || Arch(RearAxle.Z)(point) < 0.012f ? Rubber
        : point.Y < 0.22f ? look.Trim
        : look.Paint;

    private void AddSeat(MeshBuilder car)
    {
        car.AddBeveledBox(new(-0.27f, 0.16f, -0.36f), new(0.27f, 0.30f, 0.24f), 0.06f, look.Leather, 0.2f);
        car.AddBeveledBox(new(-0.27f, 0.28f, -0.42f), new(0.27f, 0.74f, -0.27f), 0.07f, look.Leather, 0.2f);
        // 13 points at 30 degree steps end at 360, where they began, which closes the rim.
        car.AddTube([.. Enumerable.Range(0, 13).Select(step => SteeringWheelAt(step * 30))], _ => 0.02f, 5, Rubber);
        car.AddTube([SteeringWheel, new(0, 0.52f, 0.66f)], _ => 0.022f, 5, Chrome);
        AddWindscreen(car);
    }

    /// <summary>
    /// Adds opaque glass in a chrome frame. It is lower than the driver's hands, which would otherwise be hidden or seem to hold the frame.
    /// </summary>
    private static void AddWindscreen(MeshBuilder car)
    {
        const int columns = 8;
        var (low, high) = (Color.Hex("4FA6E6").Emissive(0.6f), Color.Hex("D6F1FF").Emissive(0.6f));
        foreach (var edge in (ReadOnlySpan<float>)[0, 1])
            car.AddTube(
                [.. Enumerable.Range(0, columns + 1).Select(step => PlaceAt(step / (float)columns, edge))],
                _ => 0.016f,
                segments: 5,
                Chrome
            );
        // Posts at both ends join the lower and upper tubes into a frame.
        foreach (var end in (ReadOnlySpan<float>)[0, 1])
            car.AddTube([PlaceAt(end, 0), PlaceAt(end, 1)], _ => 0.016f, 5, Chrome);
        // A sheet faces only the side of its normals, so the glass is added twice with opposite
        // ones to be seen from both sides.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            car.Add(
                ThinSurface.Of(columns, 1, (across, along) => (PlaceAt(across, along), OutwardAt(across) * side, low.Mix(high, along)))
            );

        // Runs from -1.1 to 1.1 radians, about 63 degrees to each side.
        static float AngleAt(float across) => (across - 0.5f) * 2.2f;

        static Vector3 OutwardAt(float across) => new(MathF.Sin(AngleAt(across)), 0.4f, MathF.Cos(AngleAt(across)));

        static Vector3 PlaceAt(float across, float along)
        {
            // An arc around the driver that leans back: its middle goes from (0, 0.64, 0.78) at
            // the bottom to (0, 0.77, 0.72) at the top, below the steering wheel's top at 0.82.
            var (sin, cos) = MathF.SinCos(AngleAt(across));
            return new(0.46f * sin, 0.64f + 0.13f * along, 0.36f + 0.42f * cos - 0.06f * along);
        }
    }

    private void AddLights(MeshBuilder car)
    {
        var tailLamp = Lamp(Color.Hex("FF3B4A"));
        var headlamp = Lamp(Color.Hex("FFF3C4"));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // Pitches short of 90 degrees leave the lamps facing slightly upwards, by 8 degrees at
            // the rear and 4 at the front.
            car.Add(tailLamp, Pose.At(side * 0.54f, 0.52f, RearAxle.Z - 0.52f, pitch: -82));
            car.Add(headlamp, Pose.At(side * 0.53f, 0.47f, 1.50f, pitch: 86));
        }
    }

    /// <summary>A lamp that faces +y, with a housing deep enough to be sunk into a curved fender.</summary>
    private MeshBuilder Lamp(Color glass)
    {
        const int segments = 16;
        const float depth = 0.12f;
        var lamp = new MeshBuilder();
        lamp.AddLathe([new(0.12f, 0), new(0.115f, depth)], segments, look.Paint);
        lamp.AddLathe([new(0.115f, depth), new(0.09f, depth + 0.015f)], segments, Chrome);
        // The glass starts 0.015 below the inner edge of the chrome ring, so no gap shows between
        // them, and it bulges out to 0.165. The housing has no back, as that end is sunk in the
        // fender.
        lamp.AddLathe([new(0.09f, depth), new(0.065f, depth + 0.03f), new(0, depth + 0.045f)], segments, glass.Emissive(0.85f));
        return lamp;
    }

    /// <summary>Adds the dark underside, which blocks the view through the car between the wheels.</summary>
    private void AddFloorPan(MeshBuilder car) =>
        car.AddBeveledBox(new(-0.50f, 0.07f, Tail + 0.08f), new(0.50f, 0.24f, 1.40f), 0.04f, Rubber, edgeLight: 0);

    private void AddChrome(MeshBuilder car)
    {
        // The rear bumper follows Tail; the front one below has fixed positions.
        car.AddTube(
            [
                new(-0.62f, 0.29f, Tail + 0.10f),
                new(-0.50f, 0.29f, Tail - 0.05f),
                new(0, 0.29f, Tail - 0.10f),
                new(0.50f, 0.29f, Tail - 0.05f),
                new(0.62f, 0.29f, Tail + 0.10f),
            ],
            _ => 0.035f,
            6,
            Chrome
        );
        car.AddTube(
            [new(-0.62f, 0.27f, 1.44f), new(-0.40f, 0.27f, 1.60f), new(0.40f, 0.27f, 1.60f), new(0.62f, 0.27f, 1.44f)],
            _ => 0.035f,
            6,
            Chrome
        );
        // Exhaust gives the right pipe's opening, and the sign of x mirrors it. The pitch points
        // the opening to the rear and the pipe forwards under the car.
        var pipe = ExhaustPipe();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            car.Add(pipe, Pose.At(side * Exhaust.X, Exhaust.Y, Exhaust.Z, pitch: -90));
        car.AddBeveledBox(new(-0.15f, 0.37f, Tail - 0.03f), new(0.15f, 0.47f, Tail + 0.02f), 0.012f, Color.White, 0);
    }

    /// <summary>A pipe below the origin with its dark opening at the top.</summary>
    private static MeshBuilder ExhaustPipe()
    {
        const float radius = 0.045f;
        const int segments = 10;
        var pipe = new MeshBuilder();
        // Wall, lip and dark cone share their end points, so the surface is closed from the
        // outside to the bottom of the opening, 0.03 deep.
        pipe.AddLathe([new(radius, -0.24f), new(radius, 0)], segments, Chrome);
        pipe.AddLathe([new(radius, 0), new(0.8f * radius, -0.005f)], segments, Chrome);
        pipe.AddLathe([new(0.8f * radius, -0.005f), new(0, -0.03f)], segments, Rubber);
        return pipe;
    }

    private void AddWing(MeshBuilder car)
    {
        // The board's underside is at 0.94 and the posts reach 0.95, so they overlap without a
        // gap.
        car.AddBeveledBox(new(-0.66f, 0.94f, Tail - 0.06f), new(0.66f, 0.985f, Tail + 0.22f), 0.02f, look.Trim, 0.25f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            car.AddBeveledBox(
                new(side * 0.42f - 0.02f, 0.55f, Tail + 0.04f),
                new(side * 0.42f + 0.02f, 0.95f, Tail + 0.16f),
                0.01f,
                look.Paint
            );
    }

    private static MeshBuilder SpareWheel()
    {
        var wheel = new MeshBuilder();
        // The part below y = 0 disappears into the housing once Build has mounted the wheel, so
        // the profile needs no back.
        wheel.AddLathe([new(0.23f, -0.06f), new(0.25f, 0), new(0.22f, 0.06f), new(0.15f, 0.065f)], 14, Rubber);
        wheel.AddLathe([new(0.155f, 0.06f), new(0.08f, 0.085f), new(0, 0.09f)], 12, Chrome);
        return wheel;
    }
}
