using System.Numerics;
using Stage;
using Talvo.Rendering;

namespace Talvo.Cinematics;

/// <summary>Sits on the root of a cinematic, defines where it plays, and binds its tracks to the objects of the run.</summary>
public class TimelineBinder : Script
{
    public enum BindObject
    {
        /// <summary>A copy of the character; the character itself is hidden during a cinematic.</summary>
        CharacterAnimator = 0,
        CharacterObject = 1,
        CharacterParent = 2,
        Camera = 3,
        VehicleAnimator = 4,
    }

    /// <summary>The point that is aligned with the target when the cinematic plays.</summary>
    public Transform? ConnectionPoint;

    /// <summary>The root's position if there is no connection point or no target.</summary>
    public Vector3 RelativePosition;

    /// <summary>Without a vehicle, binding stops at the first vehicle override, so those must come last.</summary>
    public List<TimelineBindOverride> overrides = [];

    private Director Director => SceneObject.Get<Director>()!;

    /// <summary>Call it while the cinematic is inactive.</summary>
    public void Bind(Animator character, SceneObject camera, Animator? vehicle)
    {
        foreach (var binding in overrides)
        foreach (var track in Director.Timeline.Tracks.Where(track => track.Stream == binding.Key))
        {
            if (binding.Object == BindObject.VehicleAnimator && vehicle is null)
                return;
            Director.Bind(
                track,
                binding.Object switch
                {
                    BindObject.CharacterAnimator => CopyCharacter(character, binding),
                    BindObject.CharacterObject => character.SceneObject,
                    BindObject.CharacterParent => AnimateUntilStopped(character.Transform.Parent!.SceneObject),
                    BindObject.Camera => camera.Get<CameraRig>(),
                    _ => ShowWhenPlayed(vehicle!, binding.NewTransform),
                }
            );
        }
    }

    private Animator CopyCharacter(Animator character, TimelineBindOverride binding)
    {
        var copy = Objects.Instantiate(character, Transform);
        copy.Transform.AttachTo(binding.NewTransform ?? Transform);

        // The copy is only a model. The character's colliders and scripts depend on controls that it does not have.
        List<Component> components = [];
        copy.SceneObject.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components.Where(component => component is Collider or RigidBody or (Script and not GroundShadow)))
            Objects.DestroyNow(component);

        foreach (var replacement in binding.ClipReplacement)
            if (copy.Controller?.Clips.FirstOrDefault(clip => clip.Name.Contains(replacement.NewClipNamePart)) is { } animation)
                foreach (var clip in Director.Timeline.Tracks.SelectMany(track => track.Clips))
                    if (clip.DisplayName == replacement.OriginalClipName && clip.Animation is not null)
                        clip.Animation = animation;

        // Without a state machine, the copy holds its last pose when the timeline ends.
        copy.Controller = null;
        return copy;
    }

    private Animator AnimateUntilStopped(SceneObject owner)
    {
        var animator = owner.Get<Animator>() ?? owner.Add<Animator>();
        Director.Stopped += _ => Objects.Destroy(animator);
        return animator;
    }

    /// <summary>Shows the vehicle when the cinematic plays. The vehicle control reattaches it on activation.</summary>
    private Animator ShowWhenPlayed(Animator vehicle, Transform? parent)
    {
        Director.Played += _ =>
        {
            vehicle.SceneObject.IsActive = true;
            if (parent is not null)
                vehicle.Transform.AttachTo(parent);
        };
        return vehicle;
    }
}
