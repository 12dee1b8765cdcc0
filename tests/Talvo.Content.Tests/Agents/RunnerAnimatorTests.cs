/*
 * Drives the runner's animator controller with the parameters that gameplay would set, and checks
 * the resulting states, joint positions and materials. Do turns a textual command into parameters
 * and triggers, some of them through Begin, and Run then steps the stage so that the animator can
 * react. A command therefore shows no effect until the next Run.
 */
using Talvo.Content.Agents;
using Talvo.Content.Agents.Animators;

namespace Talvo.Content.Tests.Agents;

public sealed class RunnerAnimatorTests : StageTest
{
    /// <summary>
    /// Must stay above Controller, since static fields are initialised in textual order and the
    /// controller is made from this material.
    /// </summary>
    private static readonly Material Material = new(Shaders.Figure);
    private static readonly AnimatorController Controller = RunnerAnimator.Make(Material);

    private readonly Animator _animator;

    /// <summary>
    /// xUnit constructs the class anew for each case, so every case starts with its own animator,
    /// after five steps in the Run state.
    /// </summary>
    public RunnerAnimatorTests()
    {
        var runner = AgentBuilder.BuildRunner("Agent", new Mesh(), Material, Controller);
        _animator = Objects.Instantiate(runner).Get<Animator>()!;
        Run(5);
    }

    /// <summary>Each case lists the game's commands in order, and the states that the animator passes through.</summary>
    [Theory]
    [InlineData("jump, run", "Run Jump Land Run")]
    [InlineData("jump, wait, run", "Run Jump Jump_Loop Land Run")]
    [InlineData("acrobatic jump", "Run Jump_Flip Jump_Loop")]
    [InlineData("jump, slide, run", "Run Jump Slide Slide_End Run")]
    [InlineData("slide, wait, jump", "Run Slide Slide_Loop Jump Jump_Loop")]
    [InlineData("left, wait, left", "Run Swipe_Left Run Swipe_Left Run")]
    [InlineData("right, jump", "Run Swipe_Right Jump Jump_Loop")]
    [InlineData("side hit right, wait, slide", "Run SideHit_Right Run Slide Slide_Loop")]
    [InlineData("dash, run", "Run Dash Run")]
    [InlineData("die 402, wait, revive", "Run Death_Back Run")]
    [InlineData("ride 0, fall, wait, run", "Run Jump_Loop Land Run")]
    [InlineData("ride 400, wait, ride 0", "Run Flight_Start Flight Flight_End Run")]
    [InlineData("ride 200, wait, die 400", "Run Pigeon_Hang Death_Avoid")]
    public void Commands_lead_through_the_expected_states(string commands, string states)
    {
        // Starts with the initial state, because Watch adds a name only when it differs from the
        // last one.
        var seen = new List<string> { "Run" };
        foreach (var command in commands.Split(", "))
        {
            Do(command);
            // Ten steps leave a command's state unfinished, while the 50 of a wait let it run on.
            // That is why "jump, run" never reaches Jump_Loop but "jump, wait, run" does.
            for (var i = 0; i < (command == "wait" ? 50 : 10); i++)
                Watch();
        }
        for (var i = 0; i < 50; i++)
            Watch();

        Assert.Equal(states, string.Join(' ', seen));

        // Looks after every single step, so that a short state is not missed. A state that
        // restarts itself adds no second entry.
        void Watch()
        {
            Run();
            if (_animator.GetState()!.Name != seen[^1])
                seen.Add(_animator.GetState()!.Name);
        }
    }

    [Fact]
    public void A_gun_is_aimed_while_the_legs_go_on_running()
    {
        var hand = _animator.SceneObject.FindInChildren("RightHand")!.Transform;
        var foot = _animator.SceneObject.FindInChildren("RightFoot")!.Transform;

        Do("ride 100");
        // Gives the arm time to reach its aim before the lowest position is measured.
        Run(25);
        var lowestHand = float.MaxValue;
        var footDistance = 0f;
        for (var i = 0; i < 25; i++)
        {
            var before = foot.Position;
            Run();
            lowestHand = MathF.Min(lowestHand, hand.Position.Z);
            // Adds up the path from step to step, since a foot that swings back and forth may end
            // close to where it began.
            footDistance += System.Numerics.Vector3.Distance(before, foot.Position);
        }

        Assert.Equal("Run", _animator.GetState()!.Name);
        Assert.True(lowestHand > 0.45f, $"The hand is only {lowestHand} m ahead.");
        Assert.True(footDistance > 2, $"The foot moves only {footDistance} m in half a second.");
    }

    [Fact]
    public void An_electric_shock_recolours_the_body_until_a_revive()
    {
        var body = _animator.SceneObject.GetInChildren<SkinnedMeshRenderer>()!;

        Do("die 403");
        Run(5);
        // The material is kept before the revive, because the renderer is expected to have the
        // normal one again afterwards.
        var shocked = body.SharedMaterial;
        Do("revive");
        Run(2);

        Assert.NotEqual(Material, shocked);
        Assert.Equal(Material, body.SharedMaterial);
    }

    /// <summary>Sets the parameters as the runner's actor does.</summary>
    private void Do(string command)
    {
        // Takes the number from the last word: "die 402" gives 402, while "jump" does not parse
        // and gives 0.
        var number = int.TryParse(command.Split(' ')[^1], out var parsed) ? parsed : 0;
        // This value picks between variants of a move: 0.9 leads to Jump_Flip, 0.3 to the plain
        // Jump.
        _animator.SetFloat("RandomValue", command == "acrobatic jump" ? 0.9f : 0.3f);
        // The first word selects the command. "wait" has no case, so it only lets the steps of the
        // caller pass.
        switch (command.Split(' ')[0])
        {
            case "run":
                _animator.SetTrigger("End");
                _animator.SetInt("Control_ID", 0);
                break;
            case "jump" or "acrobatic":
                Begin(100, "Start");
                break;
            case "slide":
                Begin(200, "Start");
                break;
            case "left":
                Begin(301, "Action");
                break;
            case "right":
                Begin(302, "Action");
                break;
            case "fall":
                _animator.SetInt("Control_ID", 100);
                _animator.Play("Jump_Loop");
                break;
            case "dash":
                _animator.Play("Dash");
                _animator.SetInt("Control_ID", 501);
                break;
            case "side":
                _animator.SetInt("Control_ID", 602);
                _animator.SetTrigger("Start");
                // Clears an End that is still pending from an earlier command, so that it cannot
                // cut the hit short.
                _animator.ResetTrigger("End");
                break;
            case "die":
                _animator.SetInt("Control_ID", number);
                _animator.SetTrigger("Action");
                break;
            case "ride":
                _animator.SetTrigger("End");
                _animator.SetInt("State_ID", number);
                // During a slide, whose Control_ID is 200, the ride is announced by Continue
                // instead of Start.
                _animator.SetTrigger(_animator.GetInt("Control_ID") == 200 ? "Continue" : "Start");
                break;
            case "revive":
                // Leaves the ride or death state first, then the control, so State_ID and
                // Control_ID are both 0 afterwards.
                Do("ride 0");
                Do("run");
                break;
        }
    }

    /// <summary>
    /// Ends the control in progress before starting the next. In "jump, slide" the id is still 100
    /// when the slide begins, so End is set along with Start.
    /// </summary>
    private void Begin(int control, string trigger)
    {
        if (_animator.GetInt("Control_ID") != 0)
            _animator.SetTrigger("End");
        _animator.SetInt("Control_ID", control);
        _animator.SetTrigger(trigger);
    }
}
