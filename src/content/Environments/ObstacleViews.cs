using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Content.Environments;

/// <summary>Frozen and broken variants of obstacle models.</summary>
internal static class ObstacleViews
{
    private const float FlightTime = 1.1f;
    private const float Gravity = 14;

    public static SceneObject MakeFrozen(string name, MeshBuilder shape, Material material)
    {
        var view = SceneObject.Template($"{name} frozen");
        AddPart(view, "Ice", Ice.Cover(shape), material);
        return view;
    }

    /// <summary>The shards fly forwards and apart, and end up below the road.</summary>
    public static SceneObject MakeBroken(string name, MeshBuilder shape, Material material)
    {
        var view = SceneObject.Template($"{name} broken");
        var random = new Random(name.Length);
        var clip = new AnimationClip { Name = "Break", Length = FlightTime };
        foreach (var (center, shard) in Shards.Break(shape))
        {
            var part = $"Piece {view.Transform.Children.Count + 1}";
            AddPart(view, part, shard, material);
            var velocity = new Vector3(center.X * 4 + random.Between(-0.6f, 0.6f), random.Between(3, 5) + center.Y, random.Between(3, 7));
            var spin = new Vector3(random.Between(-400, 400), random.Between(-200, 200), random.Between(-300, 300));
            clip.Tracks.Add(
                ClipTrack.Position(
                    part,
                    Line(center.X, velocity.X),
                    Curve.Smooth([.. Fall(center.Y, velocity.Y)]),
                    Line(center.Z, velocity.Z)
                )
            );
            clip.Tracks.Add(ClipTrack.Rotation(part, Line(0, spin.X), Line(0, spin.Y), Line(0, spin.Z)));
        }
        var player = view.Add<ClipPlayer>();
        player.DefaultClip = clip;
        player.PlaysOnEnable = true;
        return view;
    }

    private static Curve Line(float from, float speed) => Curve.Linear((0, from), (FlightTime, from + speed * FlightTime));

    private static IEnumerable<(float, float)> Fall(float from, float speed)
    {
        const int steps = 5;
        for (var step = 0; step <= steps; step++)
        {
            var time = FlightTime * step / steps;
            yield return (time, from + speed * time - Gravity * time * time / 2);
        }
    }

    private static void AddPart(SceneObject view, string part, MeshBuilder shape, Material material)
    {
        var renderer = new SceneObject(part, view.Transform).Add<MeshRenderer>();
        renderer.SharedMesh = shape.ToMesh($"{view.Name} {part}");
        renderer.SharedMaterial = material;
    }
}
