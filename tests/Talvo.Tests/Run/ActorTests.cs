/*
 * Tests Actor without a runner, through the animator parameters and renderer overrides that it
 * writes. Make builds a small model with the parameters the actor sets, and each test drives the
 * actor directly and reads the values back. Moves depend on the state left by earlier moves, so
 * the order of calls within a test matters.
 */
using Talvo.Character;
using Talvo.Events;

namespace Talvo.Tests.Run;

public class ActorTests : StageTest
{
    private static readonly string[] Triggers = ["Start", "End", "Continue", "Action"];

    /// <summary>
    /// EventLocator is static, so it is emptied to keep events of an earlier test out of this one.
    /// </summary>
    public ActorTests() => EventLocator.Destroy();

    [Fact]
    public void Each_move_sets_its_animator_triggers_and_control_id()
    {
        var (actor, animator) = Make();
        Check(actor.Jump, "Start", 100);
        // A move that interrupts another also sets End, which is why the second jump differs from
        // the first.
        Check(actor.Jump, "Start End", 100);
        Check(actor.Slide, "Start End", 200);
        // A change of state keeps the current control id, here the 200 of the slide.
        Check(() => actor.SetStateID(StateID.Handgun), "End Continue", 200);
        Check(actor.Run, "End", 0);
        Check(actor.SwipeLeft, "Action", 301);
        Check(actor.SideHitRight, "Start", 602);
        Check(() => actor.SetStateID(StateID.Normal), "Start End", 602);

        void Check(Action move, string triggers, int control)
        {
            // Triggers stay set until they are reset, so without this the check would also see
            // those of earlier moves.
            foreach (var trigger in Triggers)
                animator.ResetTrigger(trigger);
            move();
            Assert.Equal(triggers, string.Join(' ', Triggers.Where(animator.GetBool)));
            Assert.Equal(control, animator.GetInt("Control_ID"));
        }
    }

    [Fact]
    public void A_rider_and_its_mount_animate_together_until_the_rider_dies()
    {
        var (rider, _) = Make();
        var (mount, mountAnimator) = Make();
        rider.BindSlave(mount);
        rider.SetStateID(StateID.Vespa);
        // Death freezes the pair: the later change to Normal is ignored, and the mount keeps state
        // 300 and control 401 until SetAlive(true).
        rider.Die(401);
        rider.SetStateID(StateID.Normal);
        Assert.Equal((300, 401), (mountAnimator.GetInt("State_ID"), mountAnimator.GetInt("Control_ID")));
        rider.SetAlive(true);
        rider.SetStateID(StateID.Normal);
        Assert.Equal(0, mountAnimator.GetInt("State_ID"));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0.75f)]
    [InlineData(0, 1)]
    public void Animations_gain_half_of_the_game_speed_increase(float gameSpeed, float speed)
    {
        // At game speed 2 the increase is 1, half of it gives 1.5, and 1.5 / 2 = 0.75 is the
        // animator speed that yields this once multiplied by the game speed. Zero cannot be
        // divided by and gives 1.
        var (actor, animator) = Make();
        actor.SetAnimationSpeed(gameSpeed);
        Assert.Equal(speed, animator.Speed);
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 15)]
    public void A_protected_model_is_always_outlined_and_flashes_in_unscaled_time(bool isEnding, int changes)
    {
        var (actor, _) = Make();
        var renderer = actor.SceneObject.GetInChildren<Renderer>()!;
        // With this scale the loop covers only about 0.1 seconds of scaled time, so the expected
        // number of changes is reached only if flashing follows unscaled time.
        Clock.TimeScale = 0.1f;
        actor.StartReviveFlashing(isEnding);
        var last = Value("_Flash");
        // Runs for slightly more than one second.
        for (var i = 0; i < 61; i++)
        {
            Run(1, 0.017f);
            Assert.True(renderer.IsVisible);
            Assert.Equal(1, Value("_Outline"));
            // Counts down from the expected number, so both too few and too many changes leave a
            // value other than zero.
            if (Value("_Flash") != last)
                changes--;
            last = Value("_Flash");
        }
        Assert.Equal(0, changes);
        actor.StopReviveFlashing();
        Run(20, 0.017f);
        Assert.Equal((0, 0), (Value("_Outline"), Value("_Flash")));

        float Value(string name) => renderer.Overrides.GetFloat(name);
    }

    private static (Actor Actor, Animator Animator) Make()
    {
        var controller = new AnimatorController();
        controller.Parameters.AddRange(Triggers.Select(trigger => new AnimatorParameter(trigger, ParameterKind.Trigger)));
        controller.Parameters.AddRange([new("Control_ID", ParameterKind.Int), new("State_ID", ParameterKind.Int)]);
        controller.Layers.Add(new() { States = { new AnimatorState { Name = "Run" } }, DefaultState = "Run" });
        var model = SceneObject.Template("Model");
        model.Add<Animator>().Controller = controller;
        new SceneObject("Body", model.Transform).Add<MeshRenderer>();
        var actor = Actor.GetActor(model);
        // The animator comes from the actor's own object, not from the template that was passed
        // in.
        return (actor, actor.SceneObject.Get<Animator>()!);
    }
}
