using Talvo.Art;
using Talvo.Art.LaneObjects;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Helper pigeons and decorative gulls.</summary>
internal sealed partial class LaneObjects
{
    private static readonly (PigeonType Pigeon, Color Plumage)[] Pigeons =
    [
        (PigeonType.PigeonMurtle, Color.Hex("B8FFB0")),
        (PigeonType.PigeonSkellow, Color.Hex("FFC890")),
        (PigeonType.PigeonPipsa, Color.Hex("FFB4DC")),
    ];

    private void AddPigeons(Mesh body)
    {
        var wing = Pigeon.BuildWing().ToMesh("Pigeon wing");
        foreach (var (type, plumage) in Pigeons)
        {
            var feathers = new Material(Shaders.Figure) { Name = $"{type}" };
            feathers.Values.Set("_Color", plumage);
            AddPigeon(type, body, wing, feathers);
        }
    }

    /// <summary>Adds the pickup template of a pigeon, such as "LO_PigeonMurtle".</summary>
    private void AddPigeon(PigeonType type, Mesh body, Mesh wing, Material feathers)
    {
        var pigeon = Begin<LaneObjectPigeon>($"LO_{type}", "Pickupable")
            .AddSphereCollider(0.6f, LootHeight)
            .AddShadow(SoftQuads.RoundShadow(0.6f, 0.4f, 0.24f));
        pigeon.Object.PigeonType = type;
        pigeon.Object.PickupType = LaneObjectPickup.PickupObjectType.Pigeon;
        pigeon.Object.IsVacuumable = false;
        var trunk = pigeon.AddModel("Model", body, feathers);
        AddWing("Right wing", 1);
        AddWing("Left wing", -1);
        pigeon.AddLoopingClip(
            0.36f,
            ClipTrack.Position("root/Model", new(), Beat(LootHeight, -0.035f), new()),
            ClipTrack.Rotation("root/Model/Right wing", new(), new(), Beat(-30, 72)),
            ClipTrack.Rotation("root/Model/Left wing", new(), new(), Beat(30, -72))
        );

        void AddWing(string name, float side)
        {
            var renderer = new SceneObject(name, trunk).Add<MeshRenderer>();
            renderer.SharedMesh = wing;
            renderer.SharedMaterial = feathers;
            renderer.Transform.LocalPosition = Pigeon.Shoulder * new Vector3(side, 1, 1);
            renderer.Transform.LocalScale = new(side, 1, 1);
        }

        static Curve Beat(float rest, float stroke) => Curve.Cycle((0, rest), (0.16f, rest + stroke), (0.36f, rest));
    }

    /// <summary>Adds four gulls that fly off as the runner approaches.</summary>
    private void AddGulls()
    {
        const float takeOff = 24;
        var gulls = Begin<LaneObjectBase>("LO_Gulls");
        var (sitting, flying) = (Gull.BuildSitting().ToMesh("Gull"), Gull.BuildFlying().ToMesh("Flying gull"));
        var clip = new AnimationClip { Name = "Fly off", Length = 1.6f };
        foreach (var (i, place) in ((Vector3[])[new(-0.4f, 0, 0), new(0.3f, 0, 0.5f), new(-0.1f, 0, 1.1f), new(0.45f, 0, -0.6f)]).Index())
        {
            var gull = gulls.AddModel($"Gull {i}", sitting, Materials.Figure);
            gull.LocalPosition = place;
            var (start, away) = (i * 0.12f, place.X < 0 ? -5f : 5);
            var name = $"root/Gull {i}";
            clip.Tracks.Add(
                ClipTrack.Position(
                    name,
                    Curve.Smooth((start, place.X), (clip.Length, place.X + away)),
                    Curve.Smooth((start, 0), (start + 0.2f, 0.5f), (clip.Length, 9)),
                    Curve.Smooth((start, place.Z), (clip.Length, place.Z + 9))
                )
            );
            clip.Tracks.Add(
                new ClipTrack
                {
                    Path = name,
                    Target = typeof(MeshRenderer),
                    Member = nameof(MeshRenderer.SharedMesh),
                    Steps = { (0, sitting), (start, flying) },
                }
            );
        }
        var player = gulls.Template.Add<ClipPlayer>();
        player.DefaultClip = clip;
        var trigger = gulls.Template.Add<DistanceTrigger>();
        (trigger.Distance, trigger.l_animation, trigger.clip) = (takeOff, player, clip);
    }
}
