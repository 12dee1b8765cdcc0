using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Content.Effects;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>
/// The templates of everything that stands on the lanes. A runner is 1 m wide and the lanes are 1.4 m,
/// so nothing that one runs into reaches farther than 0.72 m from its middle.
/// </summary>
internal sealed class LaneObjects : IContent
{
    private const float CoinHeight = 0.62f;
    private const float LootHeight = 0.95f;
    private const float SpringboardLength = 1.1f;
    private const float RampLength = 3.6f;

    private readonly Dictionary<string, SceneObject> _templates = [];
    private readonly List<LaneObjectBuilder<LaneObjectObstacle>> _obstacles = [];

    public LaneObjectMaterials Materials { get; private set; } = null!;

    /// <summary>Of everything that a runner does not run through, by name.</summary>
    public IReadOnlyDictionary<string, LaneObjectShape> Shapes { get; private set; } = null!;

    public SceneObject this[string name] => _templates[name];

    public async Task AddTo(ContentBuilder content)
    {
        Materials = await content.Of<LaneObjectMaterials>();
        AddObstacles();
        AddBoosters();
        AddCoin();
        AddSuitcase();
        AddPigeon(await content.Make("Building the pigeon", () => Pigeon.BuildBody().ToMesh("Pigeon")));
        Shapes = _obstacles.ToDictionary(
            obstacle => obstacle.Template.Name,
            obstacle => new LaneObjectShape(obstacle.Object.ObstacleType, obstacle.Blocks, obstacle.Surface)
        );
        var effects = await content.Of<LaneObjectEffects>();
        foreach (var template in _templates.Values)
        {
            effects.AddTo(template);
            content.Bundle("common").Add(template);
        }
    }

    private LaneObjectBuilder<T> Begin<T>(string name, string layer)
        where T : LaneObjectBase, new()
    {
        var builder = new LaneObjectBuilder<T>(name, layer, Materials);
        _templates[name] = builder.Template;
        return builder;
    }

    private LaneObjectBuilder<LaneObjectObstacle> Obstacle(string name, ObstacleObjectType type)
    {
        var builder = Begin<LaneObjectObstacle>(name, "LaneObject");
        _obstacles.Add(builder);
        builder.Object.ObstacleType = type;
        builder.Object.DeathAnimationType = type switch
        {
            ObstacleObjectType.Jump or ObstacleObjectType.JumpOrSlideUnder => DeathAnimation.DeathJumpOver,
            ObstacleObjectType.SlideUnder => DeathAnimation.DeathBack,
            _ => DeathAnimation.DeathAvoid,
        };
        return builder;
    }

    private LaneObjectBuilder<LaneObjectPickup> Pickup(string name, LaneObjectPickup.PickupObjectType type)
    {
        var builder = Begin<LaneObjectPickup>(name, "Pickupable");
        builder.Object.PickupType = type;
        builder.Object.IsVacuumable = type == LaneObjectPickup.PickupObjectType.Coin;
        return builder;
    }

    private void AddObstacles()
    {
        Obstacle("LO_JumpBarrier", ObstacleObjectType.Jump)
            .Show(JumpBarrier.Build())
            .Block(new(1.24f, 0.68f, 0.3f))
            .Shade(Softness.BoxShadow(1.25f, 0.4f));
        Obstacle("LO_FruitCrates", ObstacleObjectType.Jump)
            .Show(FruitCrates.Build())
            .Block(new(1.2f, 0.66f, 0.6f))
            .Shade(Softness.BoxShadow(1.2f, 0.6f));
        Obstacle("LO_SlideGate", ObstacleObjectType.SlideUnder)
            .Show(Gate.BuildHigh())
            .Block(new(1.44f, 0.95f, 0.2f), foot: 1.15f)
            .Shade(Softness.BoxShadow(1.5f, 0.35f));
        Obstacle("LO_HalfGate", ObstacleObjectType.JumpOrSlideUnder)
            .Show(Gate.BuildHalfHigh())
            .Block(new(1.4f, 0.44f, 0.14f), foot: 0.7f)
            .Shade(Softness.BoxShadow(1.4f, 0.3f));
        Obstacle("LO_CargoStack", ObstacleObjectType.Avoid)
            .Show(CargoStack.Build())
            .Block(new(1.2f, 2.06f, 1.26f), z: 0.07f)
            .Shade(Softness.BoxShadow(1.25f, 1.3f));
    }

    private void AddBoosters()
    {
        Obstacle("LO_SpeedUp", ObstacleObjectType.SpeedUp).Show(SpeedStrip.Build()).Block(new(1.1f, 0.4f, 3.1f), z: 1.55f);
        Obstacle("LO_Springboard", ObstacleObjectType.SpringBoard)
            .Show(new Wedge(SpringboardLength, 0.42f).Build())
            .Block(new(1.1f, 0.5f, SpringboardLength), z: SpringboardLength / 2)
            .Shade(Softness.BoxShadow(1.2f, SpringboardLength), z: SpringboardLength / 2);
        Obstacle("LO_RampUp", ObstacleObjectType.RampUp)
            .Show(new Wedge(RampLength, CargoDeck.Height).Build())
            .Block(new(1.1f, CargoDeck.Height * 0.6f, RampLength * 0.6f), z: RampLength * 0.7f)
            .Carry(0, CargoDeck.Height, RampLength)
            .Shade(Softness.BoxShadow(1.2f, RampLength * 0.6f), z: RampLength * 0.6f);
        Obstacle("LO_CargoDeck", ObstacleObjectType.Avoid)
            .Show(CargoDeck.Build())
            .Block(new(1.2f, CargoDeck.Height * 0.7f, CargoDeck.Length), z: CargoDeck.Length / 2)
            .Carry(CargoDeck.Height, CargoDeck.Height, CargoDeck.Length)
            .Shade(Softness.BoxShadow(1.2f, CargoDeck.Length * 0.6f), z: CargoDeck.Length / 2);
    }

    /// <summary>Its material turns it.</summary>
    private void AddCoin() =>
        Pickup("LO_Coin", LaneObjectPickup.PickupObjectType.Coin)
            .Show(new MeshBuilder().Add(Coin.Build(), Pose.At(0, CoinHeight, 0)), Materials.Coin)
            .Catch(0.45f, CoinHeight)
            .Shade(Softness.RoundShadow(0.62f, 0.30f, 0.34f));

    /// <summary>It bobs in its beam and shows itself from both sides.</summary>
    private void AddSuitcase()
    {
        var suitcase = Pickup("LO_Suitcase", LaneObjectPickup.PickupObjectType.Suitcase)
            .Show(Suitcase.Build(), Materials.Figure)
            .Catch(0.6f, LootHeight)
            .Shade(Softness.RoundShadow(0.9f, 0.5f, 0.4f));
        suitcase.Show("Beam", Softness.LootBeam().ToMesh("Loot beam"), Materials.Glow);
        suitcase.Loop(
            3,
            ClipTrack.Position("root/Model", new(), Around(LootHeight, 0.07f), new()),
            ClipTrack.Rotation("root/Model", Curve.Linear((0, -6)), Around(0, 32), new())
        );

        static Curve Around(float middle, float swing) =>
            Curve.Cycle((0, middle), (0.75f, middle + swing), (1.5f, middle), (2.25f, middle - swing), (3, middle));
    }

    private void AddPigeon(Mesh body)
    {
        var pigeon = Begin<LaneObjectPigeon>("LO_Pigeon", "Pickupable")
            .Catch(0.6f, LootHeight)
            .Shade(Softness.RoundShadow(0.6f, 0.4f, 0.24f));
        pigeon.Object.PickupType = LaneObjectPickup.PickupObjectType.Pigeon;
        pigeon.Object.IsVacuumable = false;
        var trunk = pigeon.Show("Model", body, Materials.Figure);
        var wing = Pigeon.BuildWing().ToMesh("Pigeon wing");
        AddWing("Right wing", 1);
        AddWing("Left wing", -1);
        pigeon.Loop(
            0.36f,
            ClipTrack.Position("root/Model", new(), Beat(LootHeight, -0.035f), new()),
            ClipTrack.Rotation("root/Model/Right wing", new(), new(), Beat(-30, 72)),
            ClipTrack.Rotation("root/Model/Left wing", new(), new(), Beat(30, -72))
        );

        void AddWing(string name, float side)
        {
            var renderer = new SceneObject(name, trunk).Add<MeshRenderer>();
            renderer.SharedMesh = wing;
            renderer.SharedMaterial = Materials.Figure;
            renderer.Transform.LocalPosition = Pigeon.Shoulder * new Vector3(side, 1, 1);
            renderer.Transform.LocalScale = new(side, 1, 1);
        }

        static Curve Beat(float rest, float stroke) => Curve.Cycle((0, rest), (0.16f, rest + stroke), (0.36f, rest));
    }
}
