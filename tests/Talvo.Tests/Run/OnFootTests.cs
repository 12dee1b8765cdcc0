/*
 * Checks how the runner moves on foot: jumps, slides, lane changes, falls, and the contact with
 * obstacles, ramps, decks and road ends. The constructor starts a run, so each test begins with a
 * runner already moving at a speed of 10, which turns seconds into distance. Tests place things
 * ahead, run to a point, press keys and compare the names gathered in `_raised`; many clear that
 * list first to leave out the event of the move itself. Lanes lie 1.4 apart, with the middle at X
 * = 0.
 */
using System.Numerics;
using Talvo.Character;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class OnFootTests : RunnerTest
{
    public OnFootTests()
    {
        Listen(
            ("jumps", _events.Jump),
            ("slides", _events.Slide),
            ("falls", _events.Falling),
            ("lands", _events.Land),
            ("goes left", _events.SwipeLeft),
            ("goes right", _events.SwipeRight)
        );
        StartRun();
    }

    /// <summary>
    /// The cast holds while the runner is on foot, which is the case throughout these tests.
    /// </summary>
    private TalvoCharacterControl Control => (TalvoCharacterControl)_runner.CharacterControl!;

    [Theory]
    [InlineData(ObstacleType.Jump, 0, 0.9f, KeyCode.Up, "jump over, in the middle")]
    [InlineData(ObstacleType.Jump, 0, 0.9f, KeyCode.Down, "dies")]
    [InlineData(ObstacleType.Jump, 0, 0.9f, null, "dies")]
    [InlineData(ObstacleType.SlideUnder, 1.2f, 1.8f, KeyCode.Down, "in the middle, slide under")]
    [InlineData(ObstacleType.SlideUnder, 1.2f, 1.8f, KeyCode.Left, "")]
    [InlineData(ObstacleType.SlideUnder, 1.2f, 1.8f, null, "dies")]
    [InlineData(ObstacleType.JumpOrSlideUnder, 0.7f, 1.1f, KeyCode.Up, "jump over, in the middle")]
    [InlineData(ObstacleType.JumpOrSlideUnder, 0.7f, 1.1f, KeyCode.Down, "in the middle, slide under")]
    [InlineData(ObstacleType.Avoid, 0, 2.1f, KeyCode.Right, "")]
    [InlineData(ObstacleType.Avoid, 0, 2.1f, KeyCode.Up, "dies")]
    [InlineData(ObstacleType.Avoid, 0, 2.1f, KeyCode.Down, "dies")]
    public void Each_obstacle_type_is_passed_by_its_own_move(ObstacleType type, float bottom, float top, KeyCode? key, string outcome)
    {
        PutObstacle(type, Lane.Middle, 30, bottom, top);
        RunTo(26.5f);
        if (key is { } move)
            Press(move);
        // The move's own event is dropped here and the listeners for passing are added now, so the
        // outcome holds just what happens at the obstacle. An empty outcome means that the runner
        // went by without any event. From 26.5 the 0.75 s lead to about 34, well past the obstacle
        // at 30.
        _raised.Clear();
        Listen(
            ("jump over", _events.JumpOverObstacle),
            ("in the middle", _events.JumpOverObstacleMiddle),
            ("slide under", _events.SlideUnderObstacle),
            ("in the middle", _events.SlideUnderObstacleMiddle)
        );
        RunFor(0.75f);
        Assert.Equal(outcome, string.Join(", ", _raised));
    }

    /// <summary>
    /// Contact comes `behindSlide` after the end of the slide. At speed 10 a value of 0.4 is 0.04 s
    /// later, when the runner is still rising and the kick works; 1.2 is 0.12 s later and too late.
    /// A jump in that moment gives up the kick, and protection does not replace it.
    /// </summary>
    [Theory]
    [InlineData(0.4f, false, null, "kicks")]
    [InlineData(0.4f, true, null, "kicks")]
    [InlineData(0.4f, false, KeyCode.Up, "jumps, dies")]
    [InlineData(1.2f, false, null, "dies")]
    public void A_slide_kicks_a_guard_until_the_runner_rises(float behindSlide, bool isProtected, KeyCode? key, string outcome)
    {
        const float contactDistance = 0.7f;
        Listen(("kicks", _events.SlideKick));
        _runner.SetCharacterProtection(isProtected);
        Press(KeyCode.Down);
        // Press has already run the frame in which the slide began, so 0.2 is taken off to get
        // back to its start.
        var slideEnd = Distance - 0.2f + _data.CharacterData.CharacterClass.SlideDistance;
        var guard = PutObstacle(ObstacleType.Avoid, Lane.Middle, slideEnd + behindSlide + contactDistance);
        guard.IsBreakable = guard.IsSlideKickable = true;
        _raised.Clear();

        RunTo(slideEnd);
        if (key is { } move)
            Press(move);
        RunFor(0.2f);

        Assert.Equal(outcome, string.Join(", ", _raised));
    }

    /// <summary>
    /// Taking off half a unit later moves the landing half a unit on. That is the difference
    /// between coming down on the barrier at 30 and coming down just behind it.
    /// </summary>
    [Theory]
    [InlineData(24.2f, "dies")]
    [InlineData(24.7f, "jumps over")]
    public void A_runner_who_comes_down_just_behind_a_barrier_has_cleared_it(float takeOff, string outcome)
    {
        Listen(("jumps over", _events.JumpOverObstacle));
        PutObstacle(ObstacleType.JumpOrSlideUnder, Lane.Middle, 30, bottom: 0.7f, top: 1.14f, length: 0.14f);
        RunTo(takeOff);
        Press(KeyCode.Up);
        RunTo(29);
        _raised.Clear();
        RunFor(0.3f);
        Assert.Equal(outcome, string.Join(", ", _raised));
    }

    [Theory]
    [InlineData(5.9f, "jumps over")]
    [InlineData(6.1f, "jumps over")]
    [InlineData(6.5f, "dies")]
    public void At_a_low_frame_rate_a_barrier_does_not_kill_a_runner_who_has_jumped_over_it(float ahead, string outcome)
    {
        // A frame of 0.05 s moves the runner 0.5, more than the barrier's length of 0.3. The
        // frames can therefore fall before, on or behind the barrier, and the rows shift it to try
        // different positions.
        const float frame = 0.05f;
        Listen(("jumps over", _events.JumpOverObstacle));
        Run(5, frame);
        PutObstacle(ObstacleType.Jump, Lane.Middle, Distance + ahead, top: 0.68f, length: 0.3f);
        _device.Press(KeyCode.Up);
        Run(1, frame);
        // Releases the key after one frame, so that the test has a single press.
        _device.Press();
        _raised.Clear();

        Run(20, frame);

        Assert.Equal(outcome, string.Join(", ", _raised));
    }

    /// <summary>
    /// The runner takes off so late that there is hardly time to gain height. The first and last
    /// rows have the same shape and the same take-off and differ only in type, so it is the type
    /// that grants the clearance: Jump lets the runner through, Avoid kills.
    /// </summary>
    [Theory]
    [InlineData(ObstacleType.Jump, 0, 0.7f, 29.2f, "jumps, jumps over")]
    [InlineData(ObstacleType.JumpOrSlideUnder, 0.7f, 1.14f, 28.7f, "jumps, jumps over")]
    [InlineData(ObstacleType.Avoid, 0, 0.7f, 29.2f, "jumps, dies")]
    public void A_jump_that_starts_just_before_a_barrier_clears_it(
        ObstacleType type,
        float bottom,
        float top,
        float takeOff,
        string outcome
    )
    {
        Listen(("jumps over", _events.JumpOverObstacle));
        PutObstacle(type, Lane.Middle, 30, bottom, top, length: 0.3f);
        RunTo(takeOff);
        Press(KeyCode.Up);
        RunFor(0.4f);
        Assert.Equal(outcome, string.Join(", ", _raised));
    }

    [Fact]
    public void A_slow_frame_does_not_carry_the_runner_through_a_barrier()
    {
        PutObstacle(ObstacleType.Jump, Lane.Middle, 30, top: 0.7f);
        RunTo(29.2f);
        // At speed 10 a frame of 0.13 s covers 1.3 units, from 29.2 to 30.5. Checking contact at
        // the end points alone could miss the barrier at 30.
        Run(3, 0.13f);
        Assert.Equal(["dies"], _raised);
    }

    [Fact]
    public void A_command_acts_in_its_frame_and_a_change_of_lane_ends_before_the_next_begins()
    {
        Press(KeyCode.Left);
        // The lane changes at once, while the position is still on its way: X has moved 0.4 at
        // most out of 1.4.
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.InRange(Position.X, -0.4f, 0);

        Press(KeyCode.Right);
        // This Right arrives in the middle of the change and leaves the lane as it is. Right is
        // pressed twice in the test but "goes right" is expected once.
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        RunFor(0.25f);
        Assert.Equal(-1.4f, Position.X, 0.001);
        Press(KeyCode.Left);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Press(KeyCode.Right);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(["goes left", "goes right"], _raised);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void At_a_low_frame_rate_both_of_two_quick_lane_changes_count(int framesBetween)
    {
        const float slowFrame = 0.05f;
        // Starting on the right leaves room for two changes to the left. The second press comes 0,
        // 1 or 2 frames after the first, before the change is over, and must be remembered until
        // then.
        Control.SetActualLane(Lane.Right1);
        Run();
        PressLeft(KeyCode.Left);
        Run(framesBetween, slowFrame);
        PressLeft(KeyCode.A);
        Run(6, slowFrame);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Equal(-1.4f, Position.X, 0.001f);

        void PressLeft(KeyCode key)
        {
            _device.Press(key);
            Run(1, slowFrame);
            _device.Press();
        }
    }

    [Fact]
    public void A_jump_requested_before_the_track_is_rebuilt_has_no_effect_after_it()
    {
        Press(KeyCode.Up);
        RunFor(0.5f);
        // A jump requested this late in another one is normally kept and follows it, as the 0.5 s
        // rows of the test about repeated moves show. ResetPosition has to forget it.
        Press(KeyCode.Up);
        _runner.ResetPosition();
        RunFor(0.5f);
        Assert.Equal(["jumps"], _raised);
    }

    [Fact]
    public void A_jump_is_interrupted_by_a_slide_but_not_by_another_jump()
    {
        Press(KeyCode.Up);
        RunFor(0.3f);
        Assert.InRange(Position.Y, 1.5f, 1.7f);
        // This Up comes too early in the jump to be kept. Left does move the runner to X = -1.4,
        // but a lane change in the air raises no "goes left", so the list has just the jump and
        // the slide.
        Press(KeyCode.Up);
        Press(KeyCode.Left);
        Press(KeyCode.Down);
        RunFor(0.3f);
        Assert.Equal(new Vector2(-1.4f, 0), new(Position.X, MathF.Round(Position.Y, 1)));
        Assert.Equal(["jumps", "slides"], _raised);
    }

    /// <summary>
    /// The second press comes 0.1 or 0.5 s after the first, and the run ends 0.85 s after it in
    /// both cases. At 0.1 s the request is too early and is lost; at 0.5 s it is kept and carried
    /// out when the first move ends.
    /// </summary>
    [Theory]
    [InlineData(KeyCode.Down, 0.1f, "slides")]
    [InlineData(KeyCode.Down, 0.5f, "slides, slides")]
    [InlineData(KeyCode.Up, 0.1f, "jumps")]
    [InlineData(KeyCode.Up, 0.5f, "jumps, jumps")]
    public void A_move_requested_shortly_before_the_same_move_ends_follows_it_directly(KeyCode key, float pause, string expected)
    {
        Press(key);
        RunFor(pause);
        Press(key);
        RunFor(0.85f - pause);
        Assert.Equal(expected, string.Join(", ", _raised));
    }

    [Fact]
    public void A_player_who_keeps_pressing_down_does_not_slide_all_the_time()
    {
        const int presses = 300;
        var slides = 0;
        for (var press = 0; press < presses; press++)
        {
            _runner.ResetPosition();
            Press(KeyCode.Down);
            Run(3);
            slides += Control.IsSliding ? 1 : 0;
        }
        // A share is checked and not an exact number: 195 to 225 of the 300 presses may find the
        // runner sliding.
        Assert.InRange(slides, presses * 0.65f, presses * 0.75f);
    }

    [Fact]
    public void The_runner_falls_off_a_ledge_and_a_jump_from_it_ends_in_a_fall()
    {
        TestRoads.AddGround(_firstRoad, 10, 20, 3);
        TestRoads.AddGround(_firstRoad, 40, 50, 3);
        RunTo(15);
        Assert.Equal(3, Position.Y);
        RunTo(30);
        Assert.Equal(0, Position.Y);
        Assert.Equal(["falls", "lands"], _raised);

        _raised.Clear();
        // Takes off half a unit before the ledge ends at 50. The jump runs its normal course, but
        // the ground is now 3 lower, so it goes over into a fall with its own landing. A jump on
        // level ground raises neither "falls" nor "lands".
        RunTo(49.5f);
        Press(KeyCode.Up);
        RunFor(0.7f);
        Assert.True(Control.IsJumping);
        RunFor(0.5f);
        Assert.Equal(0, Position.Y);
        Assert.Equal(["jumps", "falls", "lands"], _raised);
    }

    [Fact]
    public void A_lane_change_from_the_very_end_of_a_deck_reaches_the_deck_beside_it()
    {
        PutDeck(Lane.Middle, 20, 40);
        PutDeck(Lane.Left1, 20, 60);
        // Sets the runner down in the middle of the deck, past its front end.
        _runner.PathTransform.SetPosition(_firstRoad, Lane.Middle, 30);
        // Only 0.3 units of deck are left, or 0.03 s, so the deck ends while the lane change is
        // still going on. The runner must not drop in between.
        RunTo(39.7f);
        Press(KeyCode.Left);
        RunTo(45);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Equal(1.3f, Position.Y, 0.001);

        // Lays a surface on the road layer with its top at 1.2 + 0.1 = 1.3, the height the runner
        // is expected to keep, and an obstacle with its top at 0.9 underneath.
        void PutDeck(Lane lane, float from, float to)
        {
            var surface = new SceneObject("Deck") { Layer = Layers.Number("Road") }.Add<BoxCollider>();
            surface.Center = new(1.4f * lane.ToInt(), 1.2f, (from + to) / 2);
            surface.Size = new(1.2f, 0.2f, to - from);
            PutObstacle(ObstacleType.RampLoop, lane, (from + to) / 2, top: 0.9f, length: to - from);
        }
    }

    [Fact]
    public void A_jump_that_meets_a_deck_on_its_way_up_lands_on_it()
    {
        RunTo(20);
        // The deck begins 1.5 ahead, which the runner reaches 0.15 s into the jump and still
        // rising. The jump has to end there instead of running its full time.
        TestRoads.AddGround(_firstRoad, Distance + 1.5f, 40, 1.3f);
        Press(KeyCode.Up);

        RunTo(22.6f);

        Assert.False(Control.IsJumping);
        Assert.Equal(1.3f, Position.Y, 0.001);
    }

    [Theory]
    [InlineData(CharacterStateType.Swipe, Lane.Middle)]
    [InlineData(CharacterStateType.SwipeForce, Lane.Right1)]
    public void Without_a_direction_a_swipe_goes_to_the_middle_and_a_forced_one_stays(CharacterStateType state, Lane lane)
    {
        // Opens Right2 so that Right1 has a free lane on both sides. The result then depends on
        // the kind of swipe and not on a lane that is closed.
        _firstRoad.RoadLogicInstance.EnabledLanes |= Lane.Right2;
        Control.OnRoadEnd(_firstRoad);
        Control.SetActualLane(Lane.Right1);

        Control.SwitchState(state);

        Assert.Equal(lane, _runner.PathTransform.Lane);
    }

    /// <summary>
    /// Right2 opens at 60. From 30 the opening is in sight and the second Right waits for it; from
    /// 15 it is 45 away, and that Right is lost. A Left pressed in between cancels the wait and
    /// takes the runner from Right1 back to the middle.
    /// </summary>
    [Theory]
    [InlineData(30, new[] { KeyCode.Right, KeyCode.Right }, Lane.Right2)]
    [InlineData(30, new[] { KeyCode.Right, KeyCode.Right, KeyCode.Left }, Lane.Middle)]
    [InlineData(30, new[] { KeyCode.Right }, Lane.Right1)]
    [InlineData(15, new[] { KeyCode.Right, KeyCode.Right }, Lane.Right1)]
    public void A_change_to_a_lane_that_opens_in_sight_is_made_when_it_opens(float from, KeyCode[] keys, Lane lane)
    {
        PutTrigger(RoadTrigger.TriggerType.LaneConstraint, 60).EnabledLanes = Lane.Middle | Lane.Right1 | Lane.Right2;
        RunTo(from);
        foreach (var key in keys)
        {
            Press(key);
            RunFor(0.05f);
        }

        // Runs to about 65, a little past the trigger, whatever the start: from 30 this takes 3.5
        // s.
        RunFor((65 - from) / _data.CharacterData.CharacterClass.Speed);

        Assert.Equal(lane, _runner.PathTransform.Lane);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_runner_whom_a_fork_or_a_deflector_moves_to_another_lane_stays_there(bool isFork)
    {
        if (isFork)
        {
            _firstRoad.RoadLogicInstance.UseLaneConnection = true;
            _firstRoad.RoadLogicInstance.LaneConnections = [new() { From = Lane.Right1, To = Lane.Middle }];
            _firstRoad.laneConnectchildren[Lane.Right1] = _secondRoad;
        }
        else
            PutObstacle(ObstacleType.LaneChangeLeft, Lane.Right1, 95);
        RunTo(80);
        // The first Right reaches Right1 and the second finds no lane beyond it. That leftover
        // request must not pull the runner back to the right after the fork or the deflector has
        // moved him to the middle.
        foreach (var press in Enumerable.Range(0, 2))
        {
            Press(KeyCode.Right);
            RunFor(0.2f);
        }
        Assert.Equal(Lane.Right1, _runner.PathTransform.Lane);

        RunFor(2.5f);

        Assert.Equal(_secondRoad, _runner.GetCurrentRoad());
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
    }

    [Fact]
    public void A_jump_ends_where_it_meets_a_ramp()
    {
        var ramp = new SceneObject("Ramp") { Layer = Layers.Number("Road") }.Add<BoxCollider>();
        ramp.Size = new(6, 1, 40);
        ramp.Transform.Position = new(0, 2, 40);
        // With this tilt the top of the ramp leaves the ground at about 30.6, so the runner takes
        // off at 28 from level road and comes down on the slope.
        ramp.Transform.LocalEulerAngles = new(-15, 0, 0);
        RunTo(28);
        Press(KeyCode.Up);
        RunFor(0.8f);
        Assert.False(Control.IsJumping);
        // The second jump must start at once, which it can do only if the first has really ended
        // on the ramp.
        Press(KeyCode.Up);
        Assert.Equal(["jumps", "jumps"], _raised);
    }

    [Theory]
    [InlineData(0, "lands, slides")]
    [InlineData(3, "falls, slides")]
    public void A_springboard_launches_the_runner_and_a_slide_is_buffered_on_the_way_down(float height, string expected)
    {
        // The ground ends at 21, just behind the springboard. With height 0 the runner comes back
        // to the level he left and lands; with height 3 the road is lower than that, so the launch
        // turns into a fall.
        TestRoads.AddGround(_firstRoad, 10, 21, height);
        PutObstacle(ObstacleType.SpringBoard, Lane.Middle, 20, top: height + 0.2f);
        RunTo(20.5f);
        // Down is pressed three times and yields one slide. This first press must not break off
        // the launch, as the height of 4 shows, and the slide begins when the runner is back on
        // the ground.
        Press(KeyCode.Down);
        RunFor(0.6f);
        Assert.InRange(Position.Y - height, 4, 4.3f);
        Press(KeyCode.Down);
        RunFor(0.5f);
        Press(KeyCode.Down);
        Assert.DoesNotContain("slides", _raised);
        RunFor(0.4f);
        Assert.True(Control.IsSliding);
        Assert.Equal(expected, string.Join(", ", _raised));
    }

    [Fact]
    public void A_speed_up_carries_the_runner_through_obstacles()
    {
        PutObstacle(ObstacleType.SpeedUp, Lane.Middle, 20, top: 0.2f);
        var crate = PutObstacle(ObstacleType.Avoid, Lane.Middle, 30);
        crate.IsBreakable = true;
        RunTo(21);
        Assert.Equal(35, _runner.Speed);
        // At 35 a full 0.75 s would lead to about 47 and at 10 to 28.5. The range of 42 to 47 fits
        // a boost that ends shortly before this time is up.
        RunFor(0.75f);
        Assert.Equal(LaneObjectObstacle.State.Broken, crate.ObstacleState);
        Assert.Equal(10, _runner.Speed);
        Assert.InRange(Distance, 42, 47);
        Assert.Empty(_raised);
    }

    [Fact]
    public void A_new_road_sets_the_enabled_lanes()
    {
        _secondRoad.RoadLogicInstance.EnabledLanes = Lane.Middle | Lane.Right1;
        RunTo(99);
        RunFor(0.3f);
        Assert.Equal(_secondRoad, _runner.GetCurrentRoad());
        // The second road has no lane to the left of the middle, so this press changes nothing.
        Press(KeyCode.Left);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Press(KeyCode.Right);
        Assert.Equal(Lane.Right1, _runner.PathTransform.Lane);
        Assert.Equal(["Second begins at 97"], _run.Calls);
    }

    [Fact]
    public void Frame_updates_do_not_allocate()
    {
        // The lists get their space in advance, because growing them would count as allocation by
        // the test's own listeners.
        _raised.EnsureCapacity(100);
        EffectRecorder.Played.EnsureCapacity(100);
        // The first round is not measured: it takes the one-time costs, such as compiling methods
        // and filling caches. The second does the same work and must allocate nothing.
        Move();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Move();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Move()
        {
            _runner.ResetPosition();
            Control.Up();
            Frames();
            Control.Down();
            Control.Left();
            Frames();
            Control.Right();
            Frames();
        }

        void Frames()
        {
            for (var i = 0; i < 60; i++)
                _runner.OnUpdate(Clock.FixedDelta);
        }
    }
}
