/*
 * Checks the player that runs single clips on an object without states or transitions. The
 * constructor gives it two clips of one second: rise, the default, moves x from 0 to 1, and turn
 * rotates about y from 0 to 90 degrees. With steps of 0.1 seconds, x therefore equals the playing
 * time of rise. Tests start clips by name or by default, advance time with Run or write the pose
 * at once with Sample, and then compare the figure with the expected pose.
 */
using System.Numerics;

namespace Stage.Tests.Animation;

public sealed class ClipPlayerTests : StageTest
{
    private readonly SceneObject _figure;
    private readonly ClipPlayer _player;

    public ClipPlayerTests()
    {
        _figure = new("figure");
        _player = _figure.Add<ClipPlayer>();
        // The curves for y and z are empty and evaluate to 0, so a sample of this clip also sets y
        // and z to 0.
        _player.DefaultClip = Clip("rise", ClipTrack.Position("", Curve.Linear((0, 0), (1, 1)), new(), new()));
        _player.Add(Clip("turn", ClipTrack.Rotation("", new(), Curve.Linear((0, 0), (1, 90)), new())));
    }

    private float X => _figure.Transform.LocalPosition.X;

    [Fact]
    public void A_clip_ends_in_its_last_pose_and_starts_anew()
    {
        _player.Play();
        Run(5, 0.1f);
        Assert.Equal(0.5f, X, 0.001f);
        // The steps add up to 1.1 seconds, past the end. The pose stays at the last key although
        // the clip has stopped and its time is back at 0.
        Run(6, 0.1f);
        Assert.Equal(1, X);
        Assert.False(_player.IsPlaying);
        Assert.Equal(0, _player["rise"]!.Time);

        _player.Play("rise");
        Run(1, 0.1f);
        Assert.Equal(0.1f, X, 0.001f);
        // Playing a clip that already runs starts it over; otherwise x would reach 0.2 here.
        _player.Play("rise");
        Run(1, 0.1f);
        Assert.Equal(0.1f, X, 0.001f);
    }

    [Fact]
    public void Playing_stops_the_other_clips_and_unknown_ones_do_nothing()
    {
        _player.Play("rise");
        // An unknown name must not stop the clip that is playing.
        _player.Play("unknown");
        Assert.True(_player.IsPlayingClip("rise"));

        _player.Play("turn");
        Assert.False(_player.IsPlayingClip("rise"));
        Assert.True(_player.IsPlaying);
    }

    [Fact]
    public void A_clip_set_to_its_end_and_played_rests_in_the_last_pose()
    {
        // A time set before Play is kept, so the clip starts at its end and the next step finishes
        // it there.
        _player["rise"]!.NormalizedTime = 1;
        _player.Play("rise");
        Run();
        Assert.Equal(1, X);
        Assert.False(_player.IsPlaying);
    }

    [Fact]
    public void A_sample_writes_the_clips_that_play_or_whose_time_was_set()
    {
        // A position other than zero shows that Sample really writes the first pose, without any
        // step having run.
        _figure.Transform.LocalPosition = Vector3.One;
        _player.Stop();
        _player.Play();
        _player.Sample();
        _player.Stop();
        Assert.Equal(Vector3.Zero, _figure.Transform.LocalPosition);

        // Neither clip plays now. Setting the time is enough for the next sample to include them
        // both.
        foreach (var state in _player.States)
            state.NormalizedTime = 1;
        _player.Sample();
        Assert.Equal(1, X);
        Assert.Equal(90, _figure.Transform.LocalEulerAngles.Y, 0.001f);

        // Stop also drops the times set above. If they still counted, the sample would put x back
        // to 1.
        _player.Stop();
        _figure.Transform.LocalPosition = default;
        _player.Sample();
        Assert.Equal(0, X);
    }

    [Fact]
    public void Deactivating_the_object_stops_playback_and_keeps_the_pose()
    {
        _player.Play();
        Run(5, 0.1f);
        // The pose stays at 0.5 while the clip's time returns to 0, so pose and time no longer
        // match after this.
        _figure.IsActive = false;
        Assert.Equal(0.5f, X, 0.001f);
        Assert.Equal(0, _player["rise"]!.Time);

        // Activating now starts the default clip without a call to Play, and from its beginning,
        // hence 0.1 and not 0.6.
        _player.PlaysOnEnable = true;
        _figure.IsActive = true;
        Run(1, 0.1f);
        Assert.Equal(0.1f, X, 0.001f);
    }

    [Fact]
    public void A_script_can_leave_the_end_pose_behind_when_it_is_hidden()
    {
        _figure.Add<ClipEventListener>();
        _player.Play("rise");
        // OnDisabled of the listener runs inside this assignment, so its sample is visible without
        // a step.
        _figure.IsActive = false;
        Assert.Equal(1, X);

        _figure.IsActive = true;
        // The end time that the listener set must not carry over, or the clip would start at its
        // end and x would be 1.
        _player.Play("rise");
        Run(1, 0.1f);
        Assert.Equal(0.1f, X, 0.001f);
    }

    [Fact]
    public void Only_unscaled_clips_advance_at_time_scale_zero()
    {
        Clock.TimeScale = 0;
        _player.Play();
        Run(1, 0.1f);
        Assert.Equal(0, X);
        // The flag takes effect on a clip that already plays. It has not moved so far, so one step
        // brings it to 0.1.
        _player["rise"]!.IgnoresTimeScale = true;
        Run(1, 0.1f);
        Assert.Equal(0.1f, X, 0.001f);
    }

    [Fact]
    public void One_clip_fades_into_another()
    {
        _player.Add(Clip("fall", ClipTrack.Position("", Curve.Linear((0, -1), (1, -1)), new(), new())));
        // With speed 0 and its time at the end, rise holds x at 1, and fall is a constant -1. Only
        // the weights change x.
        _player["rise"]!.Speed = 0;
        _player["rise"]!.NormalizedTime = 1;
        _player.Play("rise");
        _player.CrossFade("fall", 0.4f);
        Run(1, 0.1f);
        // A quarter of the fade has passed: 0.75 * 1 + 0.25 * -1 = 0.5.
        Assert.Equal(0.5f, X, 0.001f);
        Run(4, 0.1f);
        Assert.Equal(-1, X);
        Assert.False(_player.IsPlayingClip("rise"));
    }

    [Fact]
    public void Public_members_of_all_supported_types_are_animated_and_missing_targets_are_skipped()
    {
        // Track paths start below the object that has the player, so this eye is found at
        // "head/eye".
        var eye = new SceneObject("eye", new SceneObject("head", _figure.Transform).Transform);
        var drawn = eye.Add<Animated>();
        var mesh = new Mesh();
        // Numbers follow their curves, booleans are true at 1 and false at 0, and a colour takes
        // four curves. The last three tracks lack their object, their component and their member
        // in turn, and must not keep the others from working.
        var clip = Clip(
            "all",
            ClipTrack.Of<Animated>("head/eye", nameof(Animated.Number), Curve.Linear((0, 0), (1, 10))),
            ClipTrack.Of<Animated>("head/eye", nameof(Animated.Count), Curve.Linear((0, 0), (1, 10))),
            ClipTrack.Of<Animated>("head/eye", nameof(Animated.Tint), new(), Curve.Linear((0, 1), (1, 0)), new(), Curve.Steps((0, 1))),
            ClipTrack.Of<Script>("head/eye", nameof(Script.Enabled), Curve.Steps((0, 1), (0.3f, 0))),
            ClipTrack.Of<SceneObject>("head", nameof(SceneObject.IsActive), Curve.Steps((0, 1), (0.3f, 0))),
            ClipTrack.Of<Animated>("head/ear", nameof(Animated.Number), new Curve()),
            ClipTrack.Of<Camera>("head/eye", nameof(Camera.Far), new Curve()),
            ClipTrack.Of<Animated>("head/eye", "Unknown", new Curve())
        );
        // References cannot be interpolated, so this track switches between whole objects at its
        // keys, from null to the mesh at 0.3.
        clip.Tracks.Add(
            new()
            {
                Path = "head/eye",
                Target = typeof(Animated),
                Member = nameof(Animated.Mesh),
                Steps = { (0, null), (0.3f, mesh) },
            }
        );
        _player.Add(clip);

        _player.Play("all");
        Run(1, 0.1f);
        Assert.Equal((1, 1, true, true), (drawn.Number, drawn.Count, drawn.Enabled, drawn.SceneObject.IsActiveInHierarchy));
        Assert.Null(drawn.Mesh);
        Run(3, 0.1f);
        // The object was disabled and hidden at 0.3, yet its values at 0.4 are still written,
        // because the player sits on the figure, which stays active.
        Assert.Equal(4, drawn.Number, 0.001f);
        Assert.Equal((4, mesh, false, false), (drawn.Count, drawn.Mesh, drawn.Enabled, drawn.SceneObject.IsActiveInHierarchy));
        Assert.Equal(0.6f, drawn.Tint.G, 0.001f);
    }

    private static AnimationClip Clip(string name, params ClipTrack[] tracks)
    {
        var clip = new AnimationClip { Name = name, Length = 1 };
        clip.Tracks.AddRange(tracks);
        return clip;
    }

    private sealed class ClipEventListener : Script
    {
        private ClipPlayer _player = null!;

        protected override void OnAwake() => _player = SceneObject.Get<ClipPlayer>()!;

        /// <summary>
        /// Moves all clips to their end and writes that pose while the object is being deactivated.
        /// </summary>
        protected override void OnDisabled()
        {
            foreach (var state in _player.States)
                state.NormalizedTime = 1;
            _player.Sample();
        }
    }

    /// <summary>
    /// Has fields as well as properties, since tracks must reach both by name.
    /// </summary>
    private sealed class Animated : Script
    {
        public float Number = 0;
        public Color Tint = default;
        public int Count { get; set; }
        public Mesh? Mesh { get; set; }
    }
}
