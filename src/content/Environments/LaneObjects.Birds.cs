/*
 * Builds the pickup template of each pigeon and one template with four gulls. AddPigeons starts
 * from BeginLoot, which supplies the beam, collider and shadow, and then adds the bird and its
 * backing. AddGulls puts all four birds into a single clip, whose tracks find each gull by its
 * path below the template, so model names and track paths must agree.
 */
using Talvo.Art.LaneObjects;
using Talvo.Content.Gear.Pigeons;
using Talvo.Rendering;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <content>Support pigeons and decorative gulls.</content>
internal sealed partial class LaneObjects
{
    /// <summary>Adds the pickups of the pigeons, such as "LO_PigeonMurtle". Each hovers in a beam and faces the runner.</summary>
    private void AddPigeons(PigeonModels models)
    {
        // This comes to 1.15, or 0.2 above the centre of the sphere collider that BeginLoot places
        // at LootHeight.
        const float height = LootHeight + 0.2f;
        var backing = SoftQuads.Backing(1.4f).ToMesh("Pigeon backing");
        foreach (var (type, model) in models.All)
        {
            var pickup = BeginLoot<LaneObjectPigeon>($"LO_{type}", LaneObjectPickup.PickupObjectType.Pigeon);
            pickup.Object.PigeonType = type;
            // The half turn points the bird towards -z, where the runner comes from, and its z of
            // -0.7 keeps it in front of the backing at -0.2.
            var pigeon = model.AddTo(pickup.Root.Transform, models.Hovering).Transform;
            (pigeon.LocalPosition, pigeon.LocalEulerAngles) = (new(0, height, -0.7f), new(0, 180, 0));
            pickup.AddModel("Backing", backing, Materials.Glow).LocalPosition = new(0, height - 0.05f, -0.2f);
        }
    }

    /// <summary>Adds four gulls that fly off as the runner approaches.</summary>
    private void AddGulls()
    {
        const float takeOff = 24;
        var gulls = Begin<LaneObjectBase>("LO_Gulls");
        var (sitting, flying) = (Gull.BuildSitting().ToMesh("Gull"), Gull.BuildFlying().ToMesh("Flying gull"));
        var young = new Material(Shaders.Figure) { Name = "Young gull" };
        young.Values.Set("_Color", new Color(0.84f, 0.74f, 0.66f));
        var clip = new AnimationClip { Name = "Fly off", Length = 1.6f };
        foreach (var (i, place) in ((Vector3[])[new(-0.4f, 0, 0), new(0.3f, 0, 0.5f), new(-0.1f, 0, 1.1f), new(0.45f, 0, -0.6f)]).Index())
        {
            var gull = gulls.AddModel($"Gull {i}", sitting, Materials.Figure);
            gull.LocalPosition = place;
            var plumage = gull.SceneObject.Add<RandomMaterial>();
            (plumage.targetRenderer, plumage.materialList) = (gull.SceneObject.Get<Renderer>()!, [Materials.Figure, young]);
            Shadowmaps.AddSetter(gull.SceneObject, isMoving: false);
            // Take-offs are staggered: gulls 0 to 3 leave at 0, 0.12, 0.24 and 0.36 seconds. Each
            // flies to the side it sits on, so gull 0 goes from x = -0.4 to -5.4.
            var (start, away) = (i * 0.12f, place.X < 0 ? -5f : 5);
            // The clip player sits on the template, not on Root, so the path includes "root".
            var name = $"root/Gull {i}";
            // The keys are absolute local positions, so the curves must begin at the gull's own
            // place or it would jump when the clip starts.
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
        // The player does not play on enable here, so the trigger is given both the player and the
        // clip.
        var trigger = gulls.Template.Add<DistanceTrigger>();
        (trigger.Distance, trigger.l_animation, trigger.clip) = (takeOff, player, clip);
    }
}
