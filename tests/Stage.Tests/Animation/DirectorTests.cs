/*
 * Checks a director that plays a timeline of tracks, each bound to the object it controls. The
 * constructor binds two: the figure's animator walks from x = 0 to 10 in the first second, and the
 * prop is active from 0.5 to 1.5 seconds. Tests play the director, advance time with Run, and read
 * the objects and the recorded events.
 */
namespace Stage.Tests.Animation;

public sealed class DirectorTests : StageTest
{
    private readonly SceneObject _figure;
    private readonly SceneObject _prop;
    private readonly Director _director;
    private readonly List<string> _events = [];

    public DirectorTests()
    {
        _figure = new("figure");
        _prop = new("prop");
        var walk = new AnimationClip { Name = "walk", Length = 1 };
        walk.Tracks.Add(ClipTrack.Position("", Curve.Linear((0, 0), (1, 10)), new(), new()));

        _director = new SceneObject("director").Add<Director>();
        Bind(_figure.Add<Animator>(), new TimelineClip { Length = 1, Animation = walk });
        Bind(_prop, new TimelineClip { Start = 0.5f, Length = 1 });
        _director.Played += _ => _events.Add("played");
        _director.Stopped += _ => _events.Add("stopped");
    }

    [Fact]
    public void Tracks_animate_and_activate_objects_at_their_times()
    {
        _director.Play();
        Run(4, 0.1f);
        Assert.Equal(4, _figure.Transform.LocalPosition.X, 0.01f);
        // The prop was created active; its track keeps it inactive until its clip starts at 0.5.
        Assert.False(_prop.IsActive);

        // At 1.2 seconds the walk is over and holds its last pose, while the clip of the prop
        // still runs.
        Run(8, 0.1f);
        Assert.Equal(10, _figure.Transform.LocalPosition.X, 0.01f);
        Assert.True(_prop.IsActive);

        // At 1.7 seconds the last clip has ended, so the director stops without a call to Stop.
        Run(5, 0.1f);
        Assert.Equal(["played", "stopped"], _events);
    }

    [Fact]
    public void Stopping_at_the_end_leaves_everything_in_its_last_state()
    {
        _director.Play();
        Run(1, 0.1f);
        // No step runs after the jump, so the last state must be written by these calls
        // themselves. The prop is inactive there because its clip ends at that very time.
        _director.Time = _director.Duration;
        _director.Stop();
        // A second Stop must not raise the event again.
        _director.Stop();

        Assert.Equal(10, _figure.Transform.LocalPosition.X, 0.01f);
        Assert.False(_prop.IsActive);
        Assert.Equal(["played", "stopped"], _events);
    }

    [Fact]
    public void A_rig_shows_the_cameras_of_its_track_and_then_its_own_again()
    {
        var rig = new SceneObject("view").Add<CameraRig>();
        var own = new SceneObject("own").Add<VirtualCamera>();
        // This camera is the rig's own choice, and the track overrides it only while its clip
        // lasts, up to 0.5 seconds.
        own.Priority = 10;
        var close = new SceneObject("close").Add<VirtualCamera>();
        Bind(rig, new TimelineClip { Length = 0.5f, Camera = close });

        _director.Play();
        Run(1, 0.1f);
        Assert.Same(close, rig.Current);
        Run(6, 0.1f);
        Assert.Same(own, rig.Current);
    }

    /// <summary>
    /// The track must be in the timeline and also be bound to its target. The target can be an
    /// animator, an object or a camera rig.
    /// </summary>
    private void Bind(StageObject target, TimelineClip clip)
    {
        var track = new TimelineTrack { Clips = { clip } };
        _director.Timeline.Tracks.Add(track);
        _director.Bind(track, target);
    }
}
