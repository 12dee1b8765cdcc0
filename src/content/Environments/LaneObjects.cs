using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Content.Effects;
using Talvo.Content.Gear.Pigeons;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>
/// The templates of all lane objects. The runner is 1 m wide and a lane 1.4 m, so no collider may extend more than 0.72 m from its lane's
/// centre, unless it is meant to block the other lanes too.
/// </summary>
internal sealed partial class LaneObjects : IContentProvider
{
    private readonly Dictionary<string, SceneObject> _templates = [];
    private readonly Dictionary<string, Func<LaneObjectShape>> _shapes = [];
    private LaneObjectEffects _effects = null!;

    public LaneObjectMaterials Materials { get; private set; } = null!;
    public ObstacleViews Views { get; private set; } = null!;

    /// <summary>Collision shapes of the obstacles, by template name.</summary>
    public IReadOnlyDictionary<string, LaneObjectShape> Shapes { get; private set; } = null!;

    public IEnumerable<SceneObject> Visible => _templates.Values.Where(template => template.GetInChildren<MeshRenderer>() != null);

    public SceneObject this[string name] => _templates[name];

    public async Task AddTo(ContentBuilder content)
    {
        Materials = await content.Of<LaneObjectMaterials>();
        _effects = await content.Of<LaneObjectEffects>();
        Views = new(Materials, _effects);
        AddObstacles();
        AddGuard();
        AddPatrol();
        AddDrone("LO_HighDrone", ObstacleObjectType.SlideUnder, Drone.High);
        AddDrone("LO_LowDrone", ObstacleObjectType.Jump, Drone.Low);
        foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("Left", -1), ("Right", 1)])
        {
            AddLaserFence($"LO_LowLaser{name}", LaserFence.Low, side);
            AddLaserFence($"LO_HighLaser{name}", LaserFence.High, side);
            AddDeflector($"LO_Deflector{name}", side);
        }
        AddTraffic();
        AddRampsAndBoosters();
        AddCoin();
        AddLoot();
        AddPigeons(await content.Of<PigeonModels>());
        AddBossObjects();
        AddGulls();
        AddMarkers();
        Shapes = _shapes.ToDictionary(shape => shape.Key, shape => shape.Value());
        foreach (var template in _templates.Values)
        {
            _effects.AddTo(template);
            // Pickups stay bright, so that they catch the eye in the shade too.
            if (template.Get<LaneObjectObstacle>() is { } obstacle)
                Shadowmaps.AddSetter(template, isMoving: obstacle is LaneObjectMoving);
            content.Bundle("common").Add(template);
        }
    }

    private LaneObjectBuilder<T> Begin<T>(string name, string layer = "LaneObject")
        where T : LaneObjectBase, new()
    {
        var builder = new LaneObjectBuilder<T>(name, layer, Materials);
        _templates[name] = builder.Template;
        return builder;
    }

    /// <summary>Mirrors a model that was built for the right side if the side is -1.</summary>
    private static MeshBuilder Facing(MeshBuilder shape, int side) => side > 0 ? shape : new MeshBuilder().Add(shape, Pose.Mirrored);

    /// <summary>One period of a sine-like swing around a rest value.</summary>
    private static Curve Sway(float period, float amplitude, float rest = 0) =>
        Curve.Cycle((0, rest), (period / 4, rest + amplitude), (period / 2, rest), (period * 3 / 4, rest - amplitude), (period, rest));
}
