/*
 * Collects the parts of a cinematic through chained setters, then creates it in Build. The setters
 * only store references, so their order is free, but Build reads the template and the camera and
 * therefore needs both; the vehicle may stay null.
 */
using System.Numerics;
using Stage;
using Talvo.Cameras;

namespace Talvo.Cinematics;

/// <summary>Instantiates a cinematic, inactive, and binds it to the run's character, vehicle and camera.</summary>
public class DirectorBuilder
{
    private Animator _characterAnimator = null!;
    private Animator? _vehicleAnimator;
    private Transform _characterTransform = null!;
    private Camera _camera = null!;
    private Director _directorAsset = null!;

    public static DirectorBuilder GetBuilder() => new();

    public DirectorBuilder Camera(Camera camera)
    {
        _camera = camera;
        return this;
    }

    public DirectorBuilder DirectorAsset(Director template)
    {
        _directorAsset = template;
        return this;
    }

    public DirectorBuilder CharacterAnimator(Animator animator)
    {
        _characterAnimator = animator;
        return this;
    }

    public DirectorBuilder VehicleAnimator(Animator? animator)
    {
        _vehicleAnimator = animator;
        return this;
    }

    public DirectorBuilder CharacterTransform(Transform transform)
    {
        _characterTransform = transform;
        return this;
    }

    public Director Build()
    {
        var director = Objects.Instantiate(_directorAsset);
        var root = director.SceneObject;
        // Deactivated before the binding below, because TimelineBinder.Bind expects an inactive
        // cinematic.
        root.IsActive = false;
        root.Transform.Position = Vector3.Zero;
        // CinematicManagerBase shows and hides the cinematic through this component, and skips
        // that step when it is absent.
        if (root.Get<DirectorActivator>() is null)
            root.Add<DirectorActivator>();

        List<VirtualCamera> cameras = [];
        // Inactive objects must be included, since the root has just been deactivated.
        root.GetAllInChildren(cameras, includeInactive: true);
        foreach (var camera in cameras)
            camera.SceneObject.Get<VirtualCameraBinder>()?.Bind(_characterTransform, null);
        // The far clip distance depends on the quality level and the mood.
        director.Played += _ => cameras.ForEach(camera => camera.Far = _camera.Far);
        // The root must carry a TimelineBinder, which playback also uses to place the cinematic.
        root.Get<TimelineBinder>()!.Bind(_characterAnimator, _camera.SceneObject, _vehicleAnimator);
        director.IgnoresTimeScale = true;
        return director;
    }
}
