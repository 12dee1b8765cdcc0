using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Content.Effects;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Environments;

/// <summary>Builds the frozen, broken and knocked-away variants of obstacle models.</summary>
internal sealed class ObstacleViews(LaneObjectMaterials materials, LaneObjectEffects effects)
{
    /// <summary>The child of a frozen view that holds the intact ice.</summary>
    public const string IceName = "Ice";

    private const float FlightTime = 1.1f;

    /// <summary>Seconds until the shards disappear. They block the view of the road, so the time is short.</summary>
    private const float ShardFlightTime = 0.5f;
    private const float Gravity = 14;

    private static readonly Vector3 TumbleSpin = new(420, 90, -160);

    /// <summary>The obstacle in ice. On the break event the ice is replaced by flying shards.</summary>
    public SceneObject MakeFrozen(string name, MeshBuilder shape)
    {
        var view = SceneObject.Template($"{name} frozen");
        var ice = AddPart(view, IceName, new MeshBuilder().Add(shape).Add(Ice.Snow(shape)));
        AddPart(ice, "Block", Ice.Block(shape)).Get<MeshRenderer>()!.SharedMaterial = materials.Marking;
        var shards = new SceneObject("Shards", view.Transform);
        AddShards(shards, Ice.Break(shape));
        view.Add<FxEventManager>().Add(FxEventType.INGAME_LO_Break, [.. Swap(ice, shards), effects.Shatter.At(view.Transform)]);
        return view;
    }

    public SceneObject MakeBroken(string name, MeshBuilder shape)
    {
        var view = WithAwakeEffect($"{name} broken", effects.Break);
        AddShards(view, Shards.Break(shape));
        return view;
    }

    /// <summary>For hovering obstacles, which drop and shatter as soon as they freeze.</summary>
    public SceneObject MakeShattered(string name, MeshBuilder shape)
    {
        var view = WithAwakeEffect($"{name} frozen", effects.Shatter);
        AddShards(view, Ice.Break(shape));
        return view;
    }

    /// <summary>The broken view of a character, who is thrown away in one piece.</summary>
    public SceneObject MakeKnockedAway(string name, MeshBuilder shape, Vector3 velocity)
    {
        var view = WithAwakeEffect($"{name} knocked away", effects.Knockout);
        AddTumble(view, shape, velocity);
        return view;
    }

    /// <summary>Adds a tumbling copy of the model to a template, and returns the actions that show it in place of the model.</summary>
    public IFxAction[] KnockAway(SceneObject root, MeshBuilder shape, Vector3 velocity)
    {
        var tumbling = new SceneObject("Knocked away", root.Transform.Parent);
        AddTumble(tumbling, shape, velocity);
        return Swap(root, tumbling);
    }

    /// <summary>Returns the action that throws the model itself, for models whose colours a copy would lose.</summary>
    public static IFxAction ThrowWhole(SceneObject root, Vector3 velocity)
    {
        var player = root.Add<ClipPlayer>();
        var clip = new AnimationClip { Name = "Flight", Length = FlightTime };
        Throw(player.DefaultClip = clip, path: "", Vector3.Zero, velocity, TumbleSpin);
        return new FxActionPlayLegacyAnimation { Animation = player, Clip = clip };
    }

    public SceneObject AddPart(SceneObject parent, string part, MeshBuilder shape) =>
        AddMesh(part, parent.Transform, shape.ToMesh($"{parent.Name} {part}"), materials.Obstacle).SceneObject;

    /// <summary>An obstacle switches to the effect manager of its view, whose awake event then plays at once.</summary>
    private static SceneObject WithAwakeEffect(string name, Effect effect)
    {
        var view = SceneObject.Template(name);
        view.Add<FxEventManager>().Add(FxEventType.INGAME_LO_Awake, effect.At(view.Transform));
        return view;
    }

    private static IFxAction[] Swap(SceneObject shown, SceneObject replacement)
    {
        replacement.IsActive = false;
        return
        [
            new FxActionEnableDisableGameObject { gameObject = shown },
            new FxActionEnableDisableGameObject { gameObject = replacement, stateToChange = true },
        ];
    }

    private void AddShards(SceneObject parent, IEnumerable<(Vector3 Center, MeshBuilder Shape)> shards)
    {
        var random = new Random(parent.Name.Length);
        var clip = AddFlightClip(parent, ShardFlightTime);
        foreach (var (center, shard) in shards)
        {
            var part = AddPart(parent, $"Shard {parent.Transform.Children.Count + 1}", shard);
            var velocity = new Vector3(center.X * 6 + random.Between(-1, 1), random.Between(2, 4) + center.Y, random.Between(8, 13));
            var spin = new Vector3(random.Between(-400, 400), random.Between(-200, 200), random.Between(-300, 300));
            Throw(clip, part.Name, center, velocity, spin);
        }
    }

    /// <summary>The model somersaults around its centre.</summary>
    private void AddTumble(SceneObject parent, MeshBuilder shape, Vector3 velocity)
    {
        var center = new Vector3(0, shape.Vertices.Max(vertex => vertex.Position.Y) / 2, 0);
        var part = AddPart(parent, "Model", new MeshBuilder().Add(shape, Matrix4x4.CreateTranslation(-center)));
        Throw(AddFlightClip(parent, FlightTime), part.Name, center, velocity, TumbleSpin);
    }

    private static AnimationClip AddFlightClip(SceneObject owner, float length)
    {
        var player = owner.Add<ClipPlayer>();
        player.PlaysOnEnable = true;
        return player.DefaultClip = new() { Name = "Flight", Length = length };
    }

    /// <summary>Animates a ballistic flight, at the end of which the part shrinks to nothing.</summary>
    private static void Throw(AnimationClip clip, string path, Vector3 start, Vector3 velocity, Vector3 spin)
    {
        const int steps = 5;
        var length = clip.Length;
        var times = Enumerable.Range(0, steps + 1).Select(step => length * step / steps);
        var height = Curve.Smooth([.. times.Select(time => (time, start.Y + velocity.Y * time - Gravity * time * time / 2))]);
        var scale = Curve.Linear((length * 0.75f, 1), (length, 0.001f));
        clip.Tracks.Add(ClipTrack.Position(path, Line(start.X, velocity.X), height, Line(start.Z, velocity.Z)));
        clip.Tracks.Add(ClipTrack.Rotation(path, Line(0, spin.X), Line(0, spin.Y), Line(0, spin.Z)));
        clip.Tracks.Add(ClipTrack.Of<Transform>(path, nameof(Transform.LocalScale), scale, scale, scale));

        Curve Line(float from, float speed) => Curve.Linear((0, from), (length, from + speed * length));
    }
}
