using Talvo.Art.Figures.Agents;
using Talvo.Character;
using Talvo.Cinematics;
using Talvo.Content.Agents;
using Talvo.Content.Agents.Posing;
using Talvo.Content.Gear.Effects;
using static Talvo.Cinematics.TimelineBinder;

namespace Talvo.Content.Cinematics;

/// <summary>
/// Builds the template of a cinematic. Positions are functions of time (see <see cref="Keyframes"/>) in the space of the track's first
/// road. To end without a jump, end with the agent at <see cref="RunStart"/> and the camera at the offsets of the run camera that takes
/// over.
/// </summary>
internal sealed class CinematicBuilder
{
    /// <summary>Where the run places the runner after a cinematic.</summary>
    public static readonly Vector3 RunStart = new(0, 0, CharacterManager.StartDistance);

    /// <summary>Higher than the run cameras' priorities, so that the last shot stays live until the cinematic is hidden.</summary>
    private const int FirstShotPriority = 10;
    private const float RunFieldOfView = 60;

    private readonly SceneObject _template;
    private readonly Timeline _timeline;
    private readonly TimelineBinder _binder;
    private readonly Transform _set;
    private readonly TimelineTrack _shots;

    public CinematicBuilder(string name, float length)
    {
        _template = SceneObject.Template(name);
        _timeline = _template.Add<Director>().Timeline;
        _binder = _template.Add<TimelineBinder>();
        _binder.ConnectionPoint = new SceneObject("Connection point", _template.Transform).Transform;
        _set = new SceneObject("Set", _template.Transform).Transform;
        Clip = new() { Name = name, Length = length };
        AddTrack("Set", Clip).DefaultTarget = _set.SceneObject.Add<Animator>();
        _shots = AddBoundTrack(BindObject.Camera, null, null);
    }

    /// <summary>Animates the nodes and everything below them; <see cref="PathOf"/> gives the paths for further tracks.</summary>
    public AnimationClip Clip { get; }

    /// <summary>Adds an animated, empty node as a parent for models and effects.</summary>
    /// <param name="angles">Euler angles in degrees.</param>
    public Transform AddNode(string name, Func<float, Vector3> position, Func<float, Vector3>? angles = null)
    {
        var node = new SceneObject($"{name} {_set.Children.Count}", _set).Transform;
        Clip.Move(node.Name, position);
        if (angles is not null)
            Clip.Rotate(node.Name, angles);
        return node;
    }

    /// <summary>Puts the player's agent on a node.</summary>
    /// <param name="tieFlies">
    /// When the tie flies up over the shoulder, as it does in a run. Until then the agent is dressed as in the menus; at that time the
    /// camera must be behind the agent. Null if the agent runs from the start.
    /// </param>
    public void AddAgent(Transform node, Motion motion, float? tieFlies = null)
    {
        var clip = ClipBaker.Bake(motion);
        if (tieFlies is { } change)
        {
            clip.Show(AgentBuilder.CinematicBodyName, 0, change).Show(AgentBuilder.BodyName, change, motion.Length + 1);
            var size = Curve.Linear((change, 0.1f), (change + 0.2f, 1));
            var tie = AgentSkeleton.Skeleton.PathOf((int)AgentJoint.Tie1);
            clip.Tracks.Add(ClipTrack.Of<Transform>(tie, nameof(Transform.LocalScale), size, size, size));
        }
        AddBoundTrack(BindObject.CharacterAnimator, node, clip);
    }

    /// <summary>Puts the player's vehicle on a node. Call it after <see cref="AddAgent"/>.</summary>
    public void AddVehicle(Transform node, AnimationClip clip) => AddBoundTrack(BindObject.VehicleAnimator, node, clip);

    /// <summary>Cuts to a new camera, which stays live until the next shot. Add the shots in their order.</summary>
    /// <param name="aim">The point that the camera looks at.</param>
    /// <param name="fieldOfView">Vertical, in degrees; the run camera's by default.</param>
    public void AddShot(float from, Func<float, Vector3> eye, Func<float, Vector3> aim, float fieldOfView = RunFieldOfView)
    {
        var camera = AddNode("Camera", eye).SceneObject.Add<VirtualCamera>();
        (camera.LookAt, camera.FieldOfView, camera.Priority) = (AddNode("Aim", aim), fieldOfView, FirstShotPriority + _shots.Clips.Count);
        if (_shots.Clips is [.., var previous])
            previous.Length = from - previous.Start;
        _shots.Clips.Add(
            new()
            {
                Start = from,
                Length = Clip.Length - from,
                Camera = camera,
            }
        );
    }

    /// <summary>Plays everything before a cut further along the road, for shots that need scenery behind the action.</summary>
    public void ShiftUntil(float cut, float metresAhead) =>
        Clip.Tracks.Add(ClipTrack.Position("", new(), new(), Curve.Steps((0, metresAhead), (cut, 0))));

    /// <summary>Plays an effect once, on a node or below one. It is cut off at the end of the cinematic.</summary>
    public void AddEffect(float at, Effect effect, Transform parent)
    {
        var instance = Objects.Instantiate(effect.Template, parent);
        instance.Name = $"{effect.Template.Name} {parent.Children.Count}";
        Show(instance, at, at + effect.Seconds);
    }

    /// <summary>Keeps a node, or an object below one, active during a time range only. A skip leaves it inactive.</summary>
    public void Show(SceneObject shown, float from, float to)
    {
        shown.IsActive = false;
        Clip.Show(PathOf(shown.Transform), from, MathF.Min(to, Clip.Length));
    }

    public string PathOf(Transform node) => node.Parent == _set ? node.Name : $"{PathOf(node.Parent!)}/{node.Name}";

    /// <summary>The world is paused during a cinematic, so all animators and particle systems are switched to unscaled time.</summary>
    public SceneObject Build()
    {
        List<Component> components = [];
        _template.GetAllInChildren(components, includeInactive: true);
        foreach (var component in components)
        {
            (component as Animator)?.IgnoresTimeScale = true;
            (component as ParticleSystem)?.IgnoresTimeScale = true;
        }
        return _template;
    }

    private TimelineTrack AddBoundTrack(BindObject target, Transform? node, AnimationClip? clip)
    {
        _binder.overrides.Add(
            new()
            {
                Key = $"{target}",
                Object = target,
                NewTransform = node,
            }
        );
        return AddTrack($"{target}", clip);
    }

    private TimelineTrack AddTrack(string stream, AnimationClip? clip)
    {
        var track = new TimelineTrack { Stream = stream };
        if (clip is not null)
            track.Clips.Add(
                new()
                {
                    DisplayName = clip.Name,
                    Length = Clip.Length,
                    Animation = clip,
                }
            );
        _timeline.Tracks.Add(track);
        return track;
    }
}
