using Talvo.Art;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Agents.Animators;

/// <summary>
/// The runner's animator. "State_ID" selects the movement mode and "Control_ID" the action within it. The game often leaves triggers set
/// that no transition consumes, so a state is entered only on a trigger together with its id, and left when the id changes.
/// </summary>
internal sealed class RunnerAnimator
{
    private const int Jump = 100;
    private const int Slide = 200;
    private const int SwipeLeft = 301;
    private const int SwipeRight = 302;
    private const int FirstDeath = 400;
    private const int Dash = 501;
    private const int SideHitLeft = 601;
    private const int SideHitRight = 602;
    private const int Cheer = 700;

    /// <summary>Ids up to this one mean on foot, with or without a gun.</summary>
    private const int Handgun = 100;
    private const int Pigeon = 200;
    private const int Flight = 400;

    private static readonly Condition Started = new("Start", Comparison.Set);
    private static readonly Condition Acted = new("Action", Comparison.Set);
    private static readonly Condition Alive = new("Control_ID", Comparison.Less, FirstDeath);
    private static readonly Condition OnFoot = new("State_ID", Comparison.Less, Handgun + 1);

    private readonly AnimatorLayer _body = new() { DefaultState = RunClips.Run.Name };
    private readonly List<(Condition IsSelected, AnimatorState Entry, AnimatorState[] States)> _modes = [];

    /// <param name="material">The material of the agents' bodies.</param>
    public static AnimatorController Make(Material material)
    {
        var controller = new AnimatorController { Name = "Runner" };
        controller.Parameters.AddRange([
            new("Start", ParameterKind.Trigger),
            new("End", ParameterKind.Trigger),
            new("Continue", ParameterKind.Trigger),
            new("Action", ParameterKind.Trigger),
            new("State_ID", ParameterKind.Int),
            new("Control_ID", ParameterKind.Int),
            new("RandomValue", ParameterKind.Float),
            new("GlideX", ParameterKind.Float),
            new("GlideY", ParameterKind.Float),
            new("Flying", ParameterKind.Bool),
        ]);
        controller.Layers.Add(new RunnerAnimator().Body(material));
        controller.Layers.Add(Arms());
        return controller;
    }

    private AnimatorLayer Body(Material material)
    {
        var run = AddRun();
        AddFlight(run);
        AddMode(Pigeon, _body.State(RideClips.PigeonHang));
        ConnectModes();
        AddDeaths(run, material);
        return _body;
    }

    private AnimatorState AddRun()
    {
        var run = _body.State(RunClips.Run);
        var dash = _body.State(RunClips.Dash);
        var (jump, flip, falling, land) = (
            _body.State(JumpClips.Jump),
            _body.State(JumpClips.Flip),
            _body.State(JumpClips.Falling),
            _body.State(JumpClips.Land)
        );
        var (slide, slideOn, slideEnd) = (Sliding(SlideClips.Start), Sliding(SlideClips.Loop), _body.State(SlideClips.End));
        var (swipeLeft, swipeRight) = (_body.State(LaneClips.SwipeLeft), _body.State(LaneClips.SwipeRight));
        var (hitLeft, hitRight) = (_body.State(LaneClips.SideHitLeft), _body.State(LaneClips.SideHitRight));

        AnimatorState[] onGround = [run, dash, land, slideEnd, swipeLeft, swipeRight, hitLeft, hitRight];
        AnimatorState[] sliding = [slide, slideOn];
        AnimatorState[] inAir = [jump, flip, falling];
        foreach (var state in (AnimatorState[])[.. onGround, .. sliding])
            state.To(flip, 0.05f, Started, Does(Jump), new("RandomValue", Comparison.Greater, 0.8f)).To(jump, 0.05f, Started, Does(Jump));
        foreach (var state in (AnimatorState[])[.. onGround, .. inAir])
            state
                .To(slide, 0.06f, Started, Does(Slide))
                .To(swipeLeft, 0.06f, Acted, Does(SwipeLeft))
                .To(swipeRight, 0.06f, Acted, Does(SwipeRight));
        foreach (var state in (AnimatorState[])[.. onGround, .. sliding, .. inAir])
            state.To(hitLeft, 0.04f, Started, Does(SideHitLeft)).To(hitRight, 0.04f, Started, Does(SideHitRight));

        foreach (var state in inAir)
            state.To(land, 0.08f, DoesNot(Jump));
        jump.Then(falling, 0.12f);
        flip.Then(falling, 0.12f);
        foreach (var state in sliding)
            state.To(slideEnd, 0.06f, DoesNot(Slide));
        slide.Then(slideOn, 0.04f);
        dash.To(run, 0.15f, DoesNot(Dash));
        // These clips end in the first pose of the run cycle.
        foreach (var state in onGround[2..])
            state.Then(run, 0.04f);

        _modes.Add((OnFoot, run, [.. onGround, .. sliding, .. inAir]));
        return run;

        AnimatorState Sliding(Motion motion) => _body.State(motion.Name, Attachment.InSlide.ShowIn(ClipBaker.Bake(motion)));
    }

    private void AddFlight(AnimatorState run)
    {
        var start = _body.State(FlightClips.Start.Name, Attachment.InFlight.ShowIn(ClipBaker.Bake(FlightClips.Start), from: 0.1f));
        var end = _body.State(FlightClips.End);
        var glide = _body.State(FlightClips.Level.Name, null);
        glide.Blend = new() { ParameterX = "GlideX", ParameterY = "GlideY" };
        foreach (
            var (motion, x, y) in (ReadOnlySpan<(Motion, float, float)>)
                [
                    (FlightClips.Level, 0, 0),
                    (FlightClips.ToLeft, -1, 0),
                    (FlightClips.ToRight, 1, 0),
                    (FlightClips.Up, 0, 1),
                    (FlightClips.Down, 0, -1),
                ]
        )
            glide.Blend.Clips.Add((Attachment.InFlight.ShowIn(ClipBaker.Bake(motion)), x, y));
        start.To(end, 0.15f, OnFoot).Then(glide, 0.15f);
        glide.To(end, 0.15f, OnFoot);
        end.Then(run, 0.04f);
        AddMode(Flight, start, glide);
    }

    private void AddDeaths(AnimatorState run, Material material)
    {
        foreach (
            var (motion, number) in (ReadOnlySpan<(Motion, int)>)
                [(DeathClips.Avoid, 0), (DeathClips.JumpOver, 1), (DeathClips.Back, 2), (DeathClips.Electric, 3), (DeathClips.Fall, 4)]
        )
        {
            var death = _body.State(motion);
            _body.FromAnyStateTo(death, 0.04f, Acted, Does(FirstDeath + number));
            death.To(run, 0, Alive);
            if (motion.FallsDown)
                FallenShadow.ShowIn(death.Clip!, motion.Sample());
            if (motion == DeathClips.Electric)
                AddShock(death.Clip!, material);
        }
    }

    /// <summary>Animates an electric shock: the hair stands on end, and the body alternates between a bright and a dark material.</summary>
    private static void AddShock(AnimationClip clip, Material material)
    {
        const float period = 0.13f;
        var (bright, dark) = (
            Tinted("Shock bright", new(3.5f, 3.5f, 3.2f), Color.White),
            Tinted("Shock dark", new(0.2f, 0.18f, 0.4f), new(2, 12, 16))
        );
        foreach (var path in (string[])[AgentBuilder.BodyName, Attachment.StandingHair.Path])
        {
            var track = ClipTrack.Of<Renderer>(path, nameof(Renderer.SharedMaterial));
            for (var at = 0f; at < DeathClips.ShockSeconds; at += period)
                track.Steps.AddRange([(at, bright), (at + period / 2, dark)]);
            track.Steps.Add((DeathClips.ShockSeconds, material));
            clip.Tracks.Add(track);
        }
        Attachment.StandingHair.ShowIn(clip);
        Attachment.Smoke.ShowIn(clip, from: DeathClips.ShockSeconds);

        static Material Tinted(string name, Color color, Color rim)
        {
            var tinted = new Material(Shaders.Figure) { Name = name };
            tinted.Values.Set("_Color", color);
            tinted.Values.Set("_RimColor", rim);
            tinted.Values.Set("_LightPos", Vector4.Zero);
            return tinted;
        }
    }

    private void AddMode(int mode, params AnimatorState[] states) =>
        _modes.Add((new("State_ID", Comparison.Equal, mode), states[0], states));

    private void ConnectModes()
    {
        foreach (var from in _modes)
        foreach (var state in from.States)
        foreach (var to in _modes)
            if (to != from)
                state.To(to.Entry, 0.15f, to.IsSelected);
    }

    /// <summary>The upper-body layer, which plays aiming and cheering on top of any leg animation.</summary>
    private static AnimatorLayer Arms()
    {
        var layer = new AnimatorLayer();
        var without = layer.State("Pistol_Away", null);
        var (aim, shoot, putAway) = (Add(GadgetClips.Aim), Add(GadgetClips.Shoot), Add(GadgetClips.PutAway));
        var dropped = layer.State("Pistol_Dropped", null);
        foreach (var state in (AnimatorState[])[without, putAway])
            state.To(aim, 0.15f, new Condition("State_ID", Comparison.Equal, Handgun));
        putAway.Then(without, 0.15f);
        foreach (var state in (AnimatorState[])[aim, shoot])
            state
                .To(putAway, 0.1f, new Condition("State_ID", Comparison.NotEqual, Handgun))
                .To(dropped, 0.05f, new("Control_ID", Comparison.Greater, FirstDeath - 1), new("Control_ID", Comparison.Less, Dash));
        dropped.To(without, 0, Alive);
        shoot.Then(aim, 0.05f);
        var cheer = layer.State(GadgetClips.Cheer.Name, ClipBaker.Bake(GadgetClips.Cheer, GadgetClips.BothArms));
        foreach (var state in (AnimatorState[])[without, aim, shoot, putAway])
            state.To(cheer, 0.12f, Does(Cheer));
        return layer;

        AnimatorState Add(Motion motion) =>
            layer.State(motion.Name, Attachment.InHand.ShowIn(ClipBaker.Bake(motion, GadgetClips.UpperBody)));
    }

    private static Condition Does(int control) => new("Control_ID", Comparison.Equal, control);

    private static Condition DoesNot(int control) => new("Control_ID", Comparison.NotEqual, control);
}
