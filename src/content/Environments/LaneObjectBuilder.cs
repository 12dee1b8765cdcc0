using Talvo.Art.Modelling;
using Talvo.Rendering;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>
/// Builds a lane object template. The origin is on the ground; the template holds the collider, and its child "root" holds the renderers.
/// </summary>
internal sealed class LaneObjectBuilder<T>
    where T : LaneObjectBase, new()
{
    private readonly LaneObjectMaterials _materials;
    private readonly SceneObject _root;

    public LaneObjectBuilder(string name, string layer, LaneObjectMaterials materials)
    {
        _materials = materials;
        Template = SceneObject.Template(name);
        Template.Layer = Layers.Number(layer);
        Object = Template.Add<T>();
        _root = new("root", Template.Transform);
    }

    public SceneObject Template { get; }

    /// <summary>The template's lane object component.</summary>
    public T Object { get; }
    public LaneObjectShape.Block? Collider { get; private set; }
    public LaneObjectShape.Slope? Surface { get; private set; }

    public Transform AddModel(string part, Mesh mesh, Material material)
    {
        var renderer = new SceneObject(part, _root.Transform).Add<MeshRenderer>();
        renderer.SharedMesh = mesh;
        renderer.SharedMaterial = material;
        return renderer.Transform;
    }

    public LaneObjectBuilder<T> AddModel(MeshBuilder shape, Material? material = null)
    {
        AddModel("Model", shape.ToMesh(Template.Name), material ?? _materials.Obstacle);
        return this;
    }

    public LaneObjectBuilder<T> AddShadow(MeshBuilder shadow, float z = 0)
    {
        var shown = AddModel("Shadow", shadow.ToMesh($"{Template.Name} shadow"), _materials.Shadow);
        shown.LocalPosition = new(0, 0, z);
        shown.SceneObject.Add<GroundShadow>();
        return this;
    }

    /// <summary>Adds a box collider whose bottom is at <paramref name="bottom"/>.</summary>
    public LaneObjectBuilder<T> AddBoxCollider(Vector3 size, float bottom = 0, float z = 0)
    {
        AddBox(Template, size, new(0, bottom + size.Y / 2, z));
        Collider = new(z - size.Z / 2, z + size.Z / 2, bottom, bottom + size.Y);
        return this;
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
        Surface = new(0, length, fromHeight, toHeight);
        return this;
    }

    /// <summary>Loops the tracks while the object is active.</summary>
    public void AddLoopingClip(float length, params ReadOnlySpan<ClipTrack> tracks)
    {
        var clip = new AnimationClip
        {
            Name = Template.Name,
            Length = length,
            Loops = true,
        };
        foreach (var track in tracks)
            clip.Tracks.Add(track);
        var player = Template.Add<ClipPlayer>();
        player.DefaultClip = clip;
        player.PlaysOnEnable = true;
    }

    private static void AddBox(SceneObject owner, Vector3 size, Vector3 center)
    {
        var box = owner.Add<BoxCollider>();
        box.Size = size;
        box.Center = center;
    }
}
