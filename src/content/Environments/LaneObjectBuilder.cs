using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using Talvo.Rendering;
using Talvo.Track;
using static Talvo.Content.Building.TemplateParts;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Environments;

/// <summary>
/// Builds a lane object template. The origin is on the ground; the template holds the collider, and its child "root" holds the renderers.
/// </summary>
internal sealed class LaneObjectBuilder<T>
    where T : LaneObjectBase, new()
{
    /// <summary>Beyond this distance, an obstacle's shadow is less than a pixel high.</summary>
    private const float ShadowDrawDistance = 75;

    private readonly LaneObjectMaterials _materials;
    private readonly List<LaneObjectShape.Block> _blocks = [];
    private LaneObjectShape.Slope? _surface;

    public LaneObjectBuilder(string name, string layer, LaneObjectMaterials materials)
    {
        _materials = materials;
        Template = SceneObject.Template(name);
        Template.Layer = Layers.Number(layer);
        Object = Template.Add<T>();
        Root = new("root", Template.Transform);
    }

    public SceneObject Template { get; }

    /// <summary>The template's lane object component.</summary>
    public T Object { get; }
    public SceneObject Root { get; }
    public FxEventManager Effects => Template.Get<FxEventManager>() ?? Template.Add<FxEventManager>();
    public LaneObjectShape Shape => new(_blocks, _surface, Object is LaneObjectObstacle { IsSlideKickable: true }, Object.DoNotMirror);

    public Transform AddModel(string part, Mesh mesh, Material material)
    {
        var model = AddMesh(part, Root.Transform, mesh, material);
        RendererOf(model).MaxDrawDistance = StreetMaterials.DrawDistance;
        return model;
    }

    public LaneObjectBuilder<T> AddModel(MeshBuilder shape, Material? material = null)
    {
        AddModel("Model", shape.ToMesh(Template.Name), material ?? _materials.Obstacle);
        return this;
    }

    /// <summary>Adds a model and a simpler one that replaces it beyond a distance from the camera.</summary>
    public LaneObjectBuilder<T> AddModels(MeshBuilder near, MeshBuilder far, float distance, float height, Material material)
    {
        var nearModel = AddModel("Model", near.ToMesh(Template.Name), material);
        var farModel = AddModel("Far model", far.ToMesh($"{Template.Name} far"), material);
        nearModel.LocalPosition = farModel.LocalPosition = new(0, height, 0);
        RendererOf(nearModel).MaxDrawDistance = RendererOf(farModel).MinDrawDistance = distance;
        return this;
    }

    public LaneObjectBuilder<T> AddShadow(MeshBuilder shadow, float z = 0, float drawDistance = ShadowDrawDistance)
    {
        var shown = AddModel("Shadow", shadow.ToMesh($"{Template.Name} shadow"), _materials.Shadow);
        RendererOf(shown).MaxDrawDistance = drawDistance;
        shown.LocalPosition = new(0, 0, z);
        shown.SceneObject.Add<GroundShadow>();
        return this;
    }

    /// <summary>Adds a box collider whose bottom is at <paramref name="bottom"/>.</summary>
    public LaneObjectBuilder<T> AddBoxCollider(Vector3 size, float bottom = 0, float z = 0)
    {
        AddBox(Template, size, new(0, bottom + size.Y / 2, z));
        if (Object is LaneObjectObstacle obstacle)
            _blocks.Add(new(obstacle.ObstacleType, z - size.Z / 2, z + size.Z / 2, bottom, bottom + size.Y));
        return this;
    }

    /// <summary>Adds a thin collider with its own obstacle type across the next two lanes.</summary>
    /// <param name="side">1 for the lanes to the right, -1 for those to the left.</param>
    public LaneObjectObstacleCustomCollider AddCrossbar(ObstacleObjectType type, int side, float bottom, float top)
    {
        const float depth = 0.1f;
        var crossbar = new SceneObject("Crossbar", Template.Transform) { Layer = Template.Layer };
        AddBox(
            crossbar,
            new(2 * RoadLayout.LaneWidth, top - bottom, depth),
            new(side * 1.5f * RoadLayout.LaneWidth, (bottom + top) / 2, 0)
        );
        for (var lane = 1; lane <= 2; lane++)
            _blocks.Add(new(type, -depth / 2, depth / 2, bottom, top, side * lane));
        var settings = crossbar.Add<LaneObjectObstacleCustomCollider>();
        settings.ObstacleType = type;
        return settings;
    }

    public LaneObjectBuilder<T> AddSphereCollider(float radius, float height)
    {
        var sphere = Template.Add<SphereCollider>();
        sphere.Radius = radius;
        sphere.Center = new(0, height, 0);
        return this;
    }

    /// <summary>Adds a walkable surface that slopes from one height to the other.</summary>
    public LaneObjectBuilder<T> AddSurface(float fromHeight, float toHeight, float length)
    {
        const float thickness = 0.2f;
        var surface = new SceneObject("Surface", Template.Transform) { Layer = Layers.Number("Road") };
        var slope = new Vector2(length, toHeight - fromHeight);
        surface.Transform.LocalPosition = new(0, fromHeight, 0);
        surface.Transform.LocalRotation = Geometry.FromEuler(new(-float.RadiansToDegrees(MathF.Atan2(slope.Y, slope.X)), 0, 0));
        AddBox(surface, new(1.3f, thickness, slope.Length()), new(0, -thickness / 2, slope.Length() / 2));
        _surface = new(0, length, fromHeight, toHeight);
        return this;
    }

    /// <summary>Loops the tracks while the object is active.</summary>
    public void AddLoopingClip(float length, params ReadOnlySpan<ClipTrack> tracks)
    {
        var player = AddClip(Template, Template.Name, length, tracks);
        player.DefaultClip!.Loops = player.PlaysOnEnable = true;
    }

    /// <summary>Adds a clip whose paths start at <see cref="Root"/>, and returns the action that plays it.</summary>
    public FxActionPlayLegacyAnimation PlayClip(string name, float length, params ReadOnlySpan<ClipTrack> tracks)
    {
        var player = AddClip(Root, name, length, tracks);
        return new() { Animation = player, Clip = player.DefaultClip };
    }

    public void On(FxEventType eventType, params IFxAction[] actions) => Effects.Add(eventType, actions);

    private static Renderer RendererOf(Transform model) => model.SceneObject.Get<Renderer>()!;

    private static ClipPlayer AddClip(SceneObject owner, string name, float length, ReadOnlySpan<ClipTrack> tracks)
    {
        var player = owner.Add<ClipPlayer>();
        player.DefaultClip = new() { Name = name, Length = length };
        foreach (var track in tracks)
            player.DefaultClip.Tracks.Add(track);
        return player;
    }

    private static void AddBox(SceneObject owner, Vector3 size, Vector3 center)
    {
        var box = owner.Add<BoxCollider>();
        box.Size = size;
        box.Center = center;
    }
}
