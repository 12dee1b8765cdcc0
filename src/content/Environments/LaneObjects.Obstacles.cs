using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>Obstacles, traffic, ramps and decks.</summary>
internal sealed partial class LaneObjects
{
    private const float SpringboardLength = 1.1f;
    private const float RampLength = 3.6f;

    private void AddObstacles()
    {
        Breakable<LaneObjectObstacle>("LO_JumpBarrier", ObstacleObjectType.Jump, JumpBarrier.Build())
            .AddBoxCollider(new(1.24f, 0.68f, 0.3f))
            .AddShadow(SoftQuads.BoxShadow(1.25f, 0.4f));
        Breakable<LaneObjectObstacle>("LO_FruitCrates", ObstacleObjectType.Jump, FruitCrates.Build())
            .AddBoxCollider(new(1.2f, 0.66f, 0.6f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 0.6f));
        Breakable<LaneObjectObstacle>("LO_SlideGate", ObstacleObjectType.SlideUnder, Gate.BuildHigh())
            .AddBoxCollider(new(1.44f, 0.95f, 0.2f), bottom: 1.15f)
            .AddShadow(SoftQuads.BoxShadow(1.5f, 0.35f));
        Breakable<LaneObjectObstacle>("LO_HalfGate", ObstacleObjectType.JumpOrSlideUnder, Gate.BuildHalfHigh())
            .AddBoxCollider(new(1.4f, 0.44f, 0.14f), bottom: 0.7f)
            .AddShadow(SoftQuads.BoxShadow(1.4f, 0.3f));
        Breakable<LaneObjectObstacle>("LO_CargoStack", ObstacleObjectType.Avoid, CargoStack.Build())
            .AddBoxCollider(new(1.2f, 2.06f, 1.26f), z: 0.07f)
            .AddShadow(SoftQuads.BoxShadow(1.25f, 1.3f));
        Obstacle<LaneObjectObstacle>("LO_StonePillar", ObstacleObjectType.Avoid)
            .AddModel(StonePillar.Build())
            .AddBoxCollider(new(1.2f, 2.1f, 1.26f), z: 0.07f)
            .AddShadow(SoftQuads.BoxShadow(1.25f, 1.3f));
    }

    /// <summary>Traffic faces the runner and drives towards the runner.</summary>
    private void AddTraffic()
    {
        Breakable<LaneObjectMoving>("LO_PorterCart", ObstacleObjectType.Avoid, PorterCart.Build())
            .AddBoxCollider(new(1.2f, 1.94f, 1.8f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 1.8f));
        Breakable<LaneObjectMoving>("LO_BoatTrolley", ObstacleObjectType.Avoid, BoatTrolley.Build())
            .AddBoxCollider(new(1.2f, 1.6f, 4.2f))
            .AddShadow(SoftQuads.BoxShadow(1.2f, 3.4f));
        Breakable<LaneObjectMoving>("LO_DeliveryVan", ObstacleObjectType.Avoid, DeliveryVan.Build())
            .AddBoxCollider(new(1.6f, 1.9f, 3.2f), z: 0.1f)
            .AddShadow(SoftQuads.BoxShadow(1.6f, 2.9f));
    }

    private void AddRampsAndBoosters()
    {
        Obstacle<LaneObjectObstacle>("LO_SpeedUp", ObstacleObjectType.SpeedUp)
            .AddModel(SpeedStrip.Build())
            .AddBoxCollider(new(1.1f, 0.4f, 3.1f), z: 1.55f);
        Obstacle<LaneObjectObstacle>("LO_Springboard", ObstacleObjectType.SpringBoard)
            .AddModel(new Wedge(SpringboardLength, 0.42f).Build())
            .AddBoxCollider(new(1.1f, 0.5f, SpringboardLength), z: SpringboardLength / 2)
            .AddShadow(SoftQuads.BoxShadow(1.2f, SpringboardLength), z: SpringboardLength / 2);
        Obstacle<LaneObjectObstacle>("LO_RampUp", ObstacleObjectType.RampUp)
            .AddModel(new Wedge(RampLength, CargoDeck.Height).Build())
            .AddBoxCollider(new(1.1f, CargoDeck.Height * 0.6f, RampLength * 0.6f), z: RampLength * 0.7f)
            .AddSurface(0, CargoDeck.Height, RampLength)
            .AddShadow(SoftQuads.BoxShadow(1.2f, RampLength * 0.6f), z: RampLength * 0.6f);
        Obstacle<LaneObjectObstacle>("LO_CargoDeck", ObstacleObjectType.Avoid)
            .AddModel(CargoDeck.Build())
            .AddBoxCollider(new(1.2f, CargoDeck.Height * 0.7f, CargoDeck.Length), z: CargoDeck.Length / 2)
            .AddSurface(CargoDeck.Height, CargoDeck.Height, CargoDeck.Length)
            .AddShadow(SoftQuads.BoxShadow(1.2f, CargoDeck.Length * 0.6f), z: CargoDeck.Length / 2);
    }

    private LaneObjectBuilder<T> Obstacle<T>(string name, ObstacleObjectType type)
        where T : LaneObjectObstacle, new()
    {
        var builder = Begin<T>(name);
        _shapes[name] = () => new(type, builder.Collider, builder.Surface);
        builder.Object.ObstacleType = type;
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
        builder.Object.ViewFrozen = ObstacleViews.MakeFrozen(name, shape, Materials.Obstacle);
        builder.Object.ViewBroken = ObstacleViews.MakeBroken(name, shape, Materials.Obstacle);
        builder.Object.Target = new SceneObject("Target", builder.Template.Transform).Transform;
        builder.Object.Target.LocalPosition = new(0, shape.Vertices.Max(corner => corner.Position.Y) / 2, 0);
        return builder;
    }
}
