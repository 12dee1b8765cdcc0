/*
 * Builds the templates of barriers, traffic, deflectors, boosters, ramps and decks. They all start
 * in Obstacle, which sets the type and registers the collision shape; Breakable adds a model with
 * frozen and broken views on top of that. The callers then chain colliders, surfaces and shadows,
 * and Drive adds the motion and signal of vehicles. The obstacle type must be set before a box
 * collider is added, because the builder copies it into the shape.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using Talvo.Rendering;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <content>Obstacles, traffic, ramps and decks.</content>
internal sealed partial class LaneObjects
{
    /// <summary>
    /// Model, collider and shadow all take their length from this, and the box is centred at half
    /// of it so that it starts at the origin.
    /// </summary>
    private const float SpringboardLength = 1.1f;

    /// <summary>Height up to which a springboard catches the runner. It is higher than a jump, so that nobody jumps over it.</summary>
    private const float SpringboardReach = 1.8f;
    private const float RampLength = 3.6f;

    private void AddObstacles()
    {
        Breakable<LaneObjectObstacle>("LO_JumpBarrier", ObstacleObjectType.Jump, JumpBarrier.Build())
            .AddBoxCollider(new(1.24f, 0.68f, 0.3f))
            .AddShadow(SoftQuads.BoxShadow(1.25f, 0.4f, height: 0.7f));
        Breakable<LaneObjectObstacle>("LO_FruitCrates", ObstacleObjectType.Jump, FruitCrates.Build())
            .AddBoxCollider(new(1.2f, 0.66f, 0.6f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 0.6f, height: 0.6f));
        // The box spans heights 1.15 to 2.1, which leaves the gap below it open for a slide.
        Breakable<LaneObjectObstacle>("LO_SlideGate", ObstacleObjectType.SlideUnder, Gate.BuildHigh())
            .AddBoxCollider(new(1.44f, 0.95f, 0.2f), bottom: 1.15f)
            .AddShadow(SoftQuads.BoxShadow(1.5f, 0.35f, height: 1.8f, bottom: 1.24f));
        // The box spans heights 0.7 to 1.14, so there is room to pass both over and under it.
        Breakable<LaneObjectObstacle>("LO_HalfGate", ObstacleObjectType.JumpOrSlideUnder, Gate.BuildHalfHigh())
            .AddBoxCollider(new(1.4f, 0.44f, 0.14f), bottom: 0.7f)
            .AddShadow(SoftQuads.BoxShadow(1.4f, 0.3f, height: 1.14f, bottom: 0.7f));
        // With the offset of 0.07, the box reaches from z = -0.56 to 0.7.
        Breakable<LaneObjectObstacle>("LO_CargoStack", ObstacleObjectType.Avoid, CargoStack.Build())
            .AddBoxCollider(new(1.2f, 2.06f, 1.26f), z: 0.07f)
            .AddShadow(SoftQuads.BoxShadow(1.25f, 1.3f, height: 2));
        // Starts from Obstacle rather than Breakable, so it gets no frozen or broken view and no
        // target point.
        Obstacle<LaneObjectObstacle>("LO_StonePillar", ObstacleObjectType.Avoid)
            .AddModel(StonePillar.Build())
            .AddBoxCollider(new(1.2f, 2.1f, 1.26f), z: 0.07f)
            .AddShadow(SoftQuads.BoxShadow(1.25f, 1.3f, height: 2));
    }

    /// <summary>Traffic faces the runner and drives towards the runner.</summary>
    private void AddTraffic()
    {
        var cart = Breakable<LaneObjectMoving>("LO_PorterCart", ObstacleObjectType.Avoid, PorterCart.Build())
            .AddBoxCollider(new(1.2f, 1.94f, 1.8f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 1.8f, height: 1.8f));
        Drive(cart, _effects.Bell, rollDegrees: 2.5f);
        var trolley = Breakable<LaneObjectMoving>("LO_BoatTrolley", ObstacleObjectType.Avoid, BoatTrolley.Build())
            .AddBoxCollider(new(1.2f, 1.6f, 4.2f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 3.4f, height: 1.2f));
        Drive(trolley, _effects.Bell, rollDegrees: 2);
        AddVan();
    }

    /// <summary>Vans drive only on roads for cars, so a hit always comes from the player's car and throws the van off the road.</summary>
    private void AddVan()
    {
        var van = Breakable<LaneObjectMoving>("LO_DeliveryVan", ObstacleObjectType.Avoid, DeliveryVan.Build())
            .AddBoxCollider(new(1.6f, 1.9f, 3.2f), z: 0.1f)
            .AddShadow(SoftQuads.BoxShadow(1.6f, 2.9f, height: 1.8f));
        Drive(van, _effects.Horn, rollDegrees: 0.8f);
        van.Object._disableCollidersOnStop = true;
        // The velocity points upwards and along +z, against the van's own direction of travel.
        van.On(FxEventType.INGAME_LO_CharacterHit, ObstacleViews.ThrowWhole(van.Root, velocity: new(3, 11, 32)));

        // Breakable has already made the frozen and broken views from the unpainted shape, so this
        // swap changes only the body that is normally shown.
        var body = van.Root.Transform.GetChild("Model")!.SceneObject.Get<MeshRenderer>()!;
        (body.SharedMesh, body.SharedMaterial) = (DeliveryVan.BuildPaintable().ToMesh("Van body"), Materials.Vehicle);
        var paint = van.Template.Add<TrafficCarRandomColor>();
        paint.renderers = [body];
        paint.colors = [.. DeliveryVan.Liveries.Select(livery => new TrafficCarColor { color1 = livery.Lower, color2 = livery.Upper })];

        // One mesh serves all axles; each hub only places another model that uses it.
        var axle = DeliveryVan.BuildAxle().ToMesh("Van axle");
        foreach (var hub in DeliveryVan.Hubs)
        {
            var wheels = van.AddModel("Axle", axle, Materials.Vehicle);
            // A wheel rolls towards its own +z, and the van drives towards -z.
            (wheels.LocalPosition, wheels.LocalEulerAngles) = (hub, new(0, 180, 0));
            wheels.SceneObject.Add<CarWheelSpeed>().wheelRadius = DeliveryVan.WheelRadius;
        }
    }

    /// <summary>A moving obstacle signals when it sets off, and rocks on its wheels.</summary>
    private static void Drive(LaneObjectBuilder<LaneObjectMoving> vehicle, Effect signal, float rollDegrees)
    {
        const float period = 0.5f;
        // PlayClip puts the player on Root, so the path is "Model" without "root/". Only that part
        // rocks: the shadow and the van's axles are its siblings and stay level.
        var rocking = vehicle.PlayClip("Rock", period, ClipTrack.Rotation("Model", new(), new(), Sway(period, rollDegrees)));
        // PlayClip makes a clip that does not loop, so looping is switched on here to keep the
        // vehicle rocking.
        rocking.Clip!.Loops = true;
        vehicle.On(FxEventType.INGAME_LO_MovingIdle, rocking);
        vehicle.On(FxEventType.INGAME_LO_StartMoving, signal.At(vehicle.Template.Transform));
    }

    /// <summary>Deflectors are not mirrored, because the direction of the push would not be mirrored with them.</summary>
    /// <param name="side">-1 pushes the runner to the left, 1 to the right.</param>
    private void AddDeflector(string name, int side)
    {
        var deflector = Obstacle<LaneObjectObstacle>(
                name,
                side < 0 ? ObstacleObjectType.LaneChangeLeft : ObstacleObjectType.LaneChangeRight
            )
            .AddModel(Facing(Deflector.Build(), side))
            .AddBoxCollider(new(1.1f, Deflector.Height, Deflector.Length), z: Deflector.Length / 2)
            .AddShadow(SoftQuads.BoxShadow(1.1f, Deflector.Length * 0.8f), z: Deflector.Length / 2);
        deflector.Object.DoNotMirror = true;
        // The model first kicks against the push and then overshoots with it. For side 1, x goes
        // to -0.2 at 0.06 s, to 0.12 at 0.16 s and back to 0 at 0.3 s; side -1 swaps the signs.
        var recoil = ClipTrack.Position(
            "Model",
            Curve.Smooth((0, 0), (0.06f, -0.2f * side), (0.16f, 0.12f * side), (0.3f, 0)),
            new(),
            new()
        );
        deflector.On(
            FxEventType.INGAME_LO_CharacterHit,
            deflector.PlayClip("Recoil", length: 0.3f, recoil),
            _effects.Bounce.At(deflector.Template.Transform)
        );
    }

    private void AddRampsAndBoosters()
    {
        // The collider comes first because this AddModel overload returns the model's Transform,
        // which ends the chain.
        var strip = Obstacle<LaneObjectObstacle>("LO_SpeedUp", ObstacleObjectType.SpeedUp)
            .AddBoxCollider(new(1.1f, 0.4f, SpeedStrip.Length), z: SpeedStrip.Length / 2)
            .AddModel("Model", SpeedStrip.Build().ToMesh("Speed strip"), Materials.SpeedStrip);
        // Scrolling the offset needs a texture that repeats, which is why the strip has its own
        // material instead of the atlas.
        strip.SceneObject.Add<TextureOffsetAnimation>().ySpeed = -3;
        Obstacle<LaneObjectObstacle>("LO_Springboard", ObstacleObjectType.SpringBoard)
            .AddModel(new Wedge(SpringboardLength, 0.42f).Build())
            .AddBoxCollider(new(1.1f, SpringboardReach, SpringboardLength), z: SpringboardLength / 2)
            .AddShadow(SoftQuads.BoxShadow(1.2f, SpringboardLength), z: SpringboardLength / 2);
        // The box covers only the upper part of the ramp, from z = 1.44 to 3.6, while the walkable
        // surface covers the full 3.6. At the box's near edge the slope has reached 0.4 of the
        // deck height and the box top is at 0.6, so the box stands out above the surface there.
        Obstacle<LaneObjectObstacle>("LO_RampUp", ObstacleObjectType.RampUp)
            .AddModel(new Wedge(RampLength, CargoDeck.Height).Build())
            .AddBoxCollider(new(1.1f, CargoDeck.Height * 0.6f, RampLength * 0.6f), z: RampLength * 0.7f)
            .AddSurface(0, CargoDeck.Height, RampLength)
            .AddShadow(SoftQuads.BoxShadow(1.2f, RampLength * 0.6f), z: RampLength * 0.6f);
        // The box covers the first half of the descent. Its top is at 0.3 of the deck height and
        // the slope is still at 0.5 where the box ends, so it stays below the surface.
        Obstacle<LaneObjectObstacle>("LO_RampDown", ObstacleObjectType.RampDown)
            .AddModel(new Wedge(CargoDeck.Length, CargoDeck.Height).BuildDescending())
            .AddBoxCollider(new(1.1f, CargoDeck.Height * 0.3f, CargoDeck.Length * 0.5f), z: CargoDeck.Length * 0.25f)
            .AddSurface(CargoDeck.Height, 0, CargoDeck.Length)
            .AddShadow(SoftQuads.BoxShadow(1.2f, CargoDeck.Length * 0.4f), z: CargoDeck.Length * 0.3f);
        // The two decks differ only in obstacle type and model; collider, surface and shadow are
        // the same.
        AddDeck("LO_CargoDeck", ObstacleObjectType.RampLoop, CargoDeck.Build());
        AddDeck("LO_CargoDeckFront", ObstacleObjectType.AvoidRampLoop, CargoDeck.BuildFront());
    }

    /// <summary>
    /// The surface has equal start and end heights, so it is level. The box ends at 0.7 of that
    /// height, which keeps it below a runner on the deck, while one on the road meets it.
    /// </summary>
    private void AddDeck(string name, ObstacleObjectType type, MeshBuilder shape) =>
        Obstacle<LaneObjectObstacle>(name, type)
            .AddModel(shape)
            .AddBoxCollider(new(1.2f, CargoDeck.Height * 0.7f, CargoDeck.Length), z: CargoDeck.Length / 2)
            .AddSurface(CargoDeck.Height, CargoDeck.Height, CargoDeck.Length)
            .AddShadow(SoftQuads.BoxShadow(1.2f, CargoDeck.Length * 0.6f, CargoDeck.Height), z: CargoDeck.Length / 2);

    private LaneObjectBuilder<T> Obstacle<T>(string name, ObstacleObjectType type)
        where T : LaneObjectObstacle, new()
    {
        var builder = Begin<T>(name);
        // Stored as a function because the shape is not complete yet: callers add colliders and
        // surfaces, and may set DoNotMirror, after this method returns. Reading builder.Shape here
        // would record an empty shape.
        _shapes[name] = () => builder.Shape;
        // Has to precede AddBoxCollider, which copies the type into the block it records.
        builder.Object.ObstacleType = type;
        // Types without a case of their own, such as ramps, boosters and deflectors, fall through
        // to DeathAvoid.
        builder.Object.DeathAnimationType = type switch
        {
            ObstacleObjectType.Jump or ObstacleObjectType.JumpOrSlideUnder => DeathAnimation.DeathJumpOver,
            ObstacleObjectType.SlideUnder => DeathAnimation.DeathBack,
            _ => DeathAnimation.DeathAvoid,
        };
        return builder;
    }

    /// <summary>Adds an obstacle that can be frozen and broken.</summary>
    private LaneObjectBuilder<T> Breakable<T>(string name, ObstacleObjectType type, MeshBuilder shape)
        where T : LaneObjectObstacle, new()
    {
        var builder = Obstacle<T>(name, type).AddModel(shape);
        builder.Object.IsFreezable = builder.Object.IsBreakable = true;
        // Both views are made from the same shape as the model, so they match it in form.
        builder.Object.ViewFrozen = Views.MakeFrozen(name, shape);
        builder.Object.ViewBroken = Views.MakeBroken(name, shape);
        // Half the height of the tallest vertex: a shape 1.8 high gets its target at 0.9. The
        // shape needs at least one vertex, as Max throws on an empty sequence.
        var middle = new Vector3(0, shape.Vertices.Max(vertex => vertex.Position.Y) / 2, 0);
        builder.Object.Target = TemplateParts.AddPoint("Target", builder.Template.Transform, middle);
        return builder;
    }
}
