/*
 * Checks how FxEventManager plays the actions listed under an event: toggling objects, spawning
 * effects and waiting. The tests fill the manager's Events, play one and look at the lamps or at
 * the children of the owner, which stands at z = 100. The Lamp and Smoke helpers build the two
 * common kinds of action. Timing is counted in frames of about 0.02 s, so frame counts and the
 * durations in the actions must be changed together.
 */
using System.Numerics;
using Talvo.Definitions;
using Talvo.Effects;

namespace Talvo.Tests.Presentation;

public class FxEventManagerTests : StageTest
{
    private readonly SceneObject _owner;
    private readonly FxEventManager _manager;

    public FxEventManagerTests()
    {
        _owner = new("Thing");
        _manager = _owner.Add<FxEventManager>();
        _owner.Transform.Position = new(0, 0, 100);
    }

    [Fact]
    public void An_action_plays_only_in_its_environment()
    {
        // One lamp per environment: with the manager set to Washington, the Common and Washington
        // lamps light up and the Venice one stays dark.
        var lamps = new[] { GameEnvironmentType.Common, GameEnvironmentType.Venice, GameEnvironmentType.Washington }.Select(Lamp).ToArray();
        _manager.Events[FxEventType.INGAME_LO_Break] = new() { Actions = [.. lamps.Select(lamp => lamp.Action)] };
        _manager.Environmnet = GameEnvironmentType.Washington;

        _manager.Play(FxEventType.INGAME_LO_Break);
        Assert.Equal([true, false, true], lamps.Select(lamp => lamp.Lamp.IsActive));

        // The reset puts the lit lamps out, and the suspended manager then ignores the play.
        // Without the reset, lamps left on from the first play would hide the result.
        _manager.Suspend(true);
        _manager.Reset(forced: true);
        _manager.Play(FxEventType.INGAME_LO_Break);
        Assert.Equal([false, false, false], lamps.Select(lamp => lamp.Lamp.IsActive));
    }

    [Fact]
    public void An_event_can_reset_the_others_before_it_plays()
    {
        var (lamp, light) = Lamp(GameEnvironmentType.Common);
        var template = SceneObject.Template("Smoke");
        _manager.Events[FxEventType.INGAME_LO_Awake] = new() { Actions = [light, Smoke(template)] };
        // StopOtherEventsWhenPlay makes this event clear the lamp and the smoke of the first one,
        // so a single child remains: the new smoke, which ends after its own second.
        _manager.Events[FxEventType.INGAME_LO_Break] = new() { StopOtherEventsWhenPlay = true, Actions = [Smoke(template, seconds: 1)] };

        _manager.Play(FxEventType.INGAME_LO_Awake);
        Run();
        Assert.True(lamp.IsActive);
        Assert.Single(_owner.Transform.Children);

        _manager.Play(FxEventType.INGAME_LO_Break);
        Run();
        Assert.False(lamp.IsActive);
        Assert.Single(_owner.Transform.Children);
        Run(60);
        Assert.Empty(_owner.Transform.Children);
    }

    [Fact]
    public void A_delayed_toggle_waits_twice_and_can_be_cancelled_in_between()
    {
        var (lamp, action) = Lamp(GameEnvironmentType.Common);
        // The delay is served twice, so the lamp lights after 2 * 0.5 = 1 s, or about 50 frames:
        // still off after 48, on after 52.
        action.delay = 0.5f;
        _manager.Events[FxEventType.INGAME_LO_Awake] = new() { Actions = [action] };

        _manager.Play(FxEventType.INGAME_LO_Awake);
        Run(48);
        Assert.False(lamp.IsActive);
        Run(4);
        Assert.True(lamp.IsActive);

        _manager.Reset(forced: true);
        _manager.Play(FxEventType.INGAME_LO_Awake);
        // 35 frames are about 0.7 s, past the first wait and inside the second, so the reset has
        // to cancel the second one too.
        Run(35);
        _manager.Reset(forced: true);
        Run(30);
        Assert.False(lamp.IsActive);
    }

    [Fact]
    public void Waiting_for_an_event_takes_game_time()
    {
        _manager.Events[FxEventType.INGAME_LO_Awake] = new() { Actions = [new FXActionAwait { _await = 1.5f }] };
        var work = _manager.PlayAsync(FxEventType.INGAME_LO_Awake);
        // 70 frames give about 1.4 s of the 1.5 s. The next 70 add nothing at time scale 0, and 7
        // more bring the total to about 1.54 s.
        Run(70);
        Clock.TimeScale = 0;
        Run(70);
        Assert.False(work.IsCompleted);
        Clock.TimeScale = 1;
        Run(7);
        Assert.True(work.IsCompleted);
        // An event without an entry in Events has nothing to wait for and completes at once.
        Assert.True(_manager.PlayAsync(FxEventType.INGAME_LO_Break).IsCompleted);
    }

    /// <summary>
    /// The owner is at z = 100, so a runner at 90 is exactly 10 away, which does not count as near,
    /// while 90.1 leaves 9.9 and does. With DistanceAwake at 0 the distance does not hold the event
    /// back.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(10, 90, 0)]
    [InlineData(10, 90.1f, 1)]
    public void A_lane_object_awakes_once_when_the_runner_is_near(float distanceAwake, float runnerAt, int plays)
    {
        _manager.Events[FxEventType.INGAME_LO_Awake] = new() { Actions = [Smoke(SceneObject.Template("Smoke"))] };
        _manager.DistanceAwake = distanceAwake;
        _manager.Init();

        // Repeated updates within range must not spawn a second instance.
        for (var i = 0; i < 3; i++)
            _manager.UpdateCharacterPosition(new(0, 0, runnerAt));
        Assert.Equal(plays, _owner.Transform.Children.Count);

        // The reset removes the old instance and the event may play again, so the count is the
        // same as before rather than doubled. The frame run before counting gives the removal time
        // to take effect.
        _manager.Reset(forced: true);
        _manager.UpdateCharacterPosition(new(0, 0, runnerAt));
        Run();
        Assert.Equal(plays, _owner.Transform.Children.Count);
    }

    [Fact]
    public void Spawned_objects_get_the_configured_parent_and_pose()
    {
        _owner.Transform.EulerAngles = new(0, 90, 0);
        var runner = new SceneObject("Runner").Transform;
        runner.Position = new(5, 0, 0);
        runner.EulerAngles = new(0, 180, 0);
        var template = SceneObject.Template("Smoke");
        var atTarget = new FxActionInstantiateObject { Prefab = template, ParentToTarget = true };
        _manager.Events[FxEventType.INGAME_LO_Awake] = new()
        {
            Actions =
            [
                new FxActionInstantiateObject { Prefab = template, ParentToCharacter = true },
                atTarget,
                new FxActionInstantiateObject
                {
                    Prefab = template,
                    ParentToCharacter = true,
                    Parent = _owner.Transform,
                    ParentPositionOnly = true,
                },
            ],
        };
        // The offset is added in world axes, although both the runner and the owner are turned.
        // Rotated with the runner, it would give (5, 1, -2) instead of (5, 1, 2).
        _manager.SetOffset(new(0, 1, 2));
        _manager.SetTargetTransform(runner);

        _manager.Play(FxEventType.INGAME_LO_Awake);

        Assert.Equal(new Vector3(5, 1, 2), Assert.Single(runner.Children).Position, Near);
        Assert.Empty(_owner.Transform.Children);
        // With ParentPositionOnly the object takes its parent's place and turn but stays at the
        // root of the scene, so it is found as the last root and not among the owner's children.
        var free = Scenes.Active.Roots[^1];
        Assert.Equal(new Vector3(0, 1, 102), free.Transform.Position, Near);
        Assert.Equal(90, free.Transform.EulerAngles.Y, 0.01f);
    }

    [Fact]
    public void Timed_effects_reuse_pooled_instances()
    {
        var template = SceneObject.Template("Sparks");
        _manager.Events[FxEventType.INGAME_LO_CharacterHit] = new() { Actions = [Smoke(template, seconds: 0.5f)] };
        var first = Play();
        // The first instance is still in use here, so the pool has to supply another.
        var second = Play();
        Assert.NotSame(first, second);
        // About 0.6 s, longer than the 0.5 s duration, after which both instances are back in the
        // pool.
        Run(30);
        Assert.False(first.IsActive || second.IsActive);

        // Either instance will do, as the order of reuse is not part of the rule.
        Assert.Contains(Play(), (SceneObject[])[first, second]);
        // Switching the owner off in the middle of an effect must end it and free its instance for
        // the next play.
        _owner.IsActive = false;
        _owner.IsActive = true;
        Assert.DoesNotContain(_owner.Transform.Children, child => child.SceneObject.IsActive);
        Assert.Contains(Play(), (SceneObject[])[first, second]);

        SceneObject Play()
        {
            _manager.Play(FxEventType.INGAME_LO_CharacterHit);
            Run();
            return _owner.Transform.Children[^1].SceneObject;
        }
    }

    /// <summary>
    /// Passed to Assert.Equal as the comparer, because rotation and parenting leave small rounding
    /// errors.
    /// </summary>
    private static bool Near(Vector3 one, Vector3 other) => Vector3.Distance(one, other) < 0.001f;

    /// <summary>
    /// Creates a lamp that starts switched off, so that finding it active proves that the returned
    /// action ran.
    /// </summary>
    private static (SceneObject Lamp, FxActionEnableDisableGameObject Action) Lamp(GameEnvironmentType environment)
    {
        var lamp = new SceneObject("Lamp") { IsActive = false };
        return (
            lamp,
            new()
            {
                gameObject = lamp,
                stateToChange = true,
                _environmentType = environment,
            }
        );
    }

    /// <summary>
    /// Spawns the template under the owner, where tests can count it. With seconds at 0 the tests
    /// rely on a reset or a stopping event to clear the instance.
    /// </summary>
    private FxActionInstantiateObject Smoke(SceneObject template, float seconds = 0) =>
        new()
        {
            Prefab = template,
            Parent = _owner.Transform,
            Duration = seconds,
        };
}
