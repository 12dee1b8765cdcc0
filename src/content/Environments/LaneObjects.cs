using Talvo.Art.LaneObjects;
using Talvo.Content.Building;
using Talvo.Content.Effects;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>
/// The templates of all lane objects. The runner is 1 m wide and a lane 1.4 m, so no collider may extend more than 0.72 m from its lane's
/// centre.
/// </summary>
internal sealed partial class LaneObjects : IContentProvider
{
    private readonly Dictionary<string, SceneObject> _templates = [];
    private readonly Dictionary<string, Func<LaneObjectShape>> _shapes = [];

    public LaneObjectMaterials Materials { get; private set; } = null!;

    /// <summary>Collision shapes of the obstacles, by template name.</summary>
    public IReadOnlyDictionary<string, LaneObjectShape> Shapes { get; private set; } = null!;

    public IEnumerable<SceneObject> Visible => _templates.Values.Where(template => template.GetInChildren<MeshRenderer>() != null);

    public SceneObject this[string name] => _templates[name];

    public async Task AddTo(ContentBuilder content)
    {
        Materials = await content.Of<LaneObjectMaterials>();
        AddObstacles();
        AddTraffic();
        AddRampsAndBoosters();
        AddCoin();
        AddLoot();
        AddPigeons(await content.Make("Building the pigeon", () => Pigeon.BuildBody().ToMesh("Pigeon")));
        AddGulls();
        AddMarkers();
        Shapes = _shapes.ToDictionary(shape => shape.Key, shape => shape.Value());
        var effects = await content.Of<LaneObjectEffects>();
        foreach (var template in _templates.Values)
        {
            effects.AddTo(template);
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
}
