/*
 * Builds the two car cinematics and adds them to the common bundle. AddTo fetches the effects
 * first; each Build method then places nodes, motions, effects and camera shots on a
 * CinematicBuilder, all timed in seconds by the constants at its top. CarClip and AddSkid serve
 * both. Motion, sound and cuts share those constants, so changing one moves everything tied to it.
 * Both cinematics finish at RunStart with the offsets of the run camera that follows.
 */
using Talvo.Art;
using Talvo.Art.Sounds;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Gear.Cars;
using Talvo.Content.Gear.Effects;
using static Talvo.Content.Cinematics.CinematicBuilder;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Cinematics;

/// <summary>The cinematics before and after a ride. The agent takes the place of the car's own driver model in both.</summary>
internal sealed class CarCinematics : IContentProvider
{
    public const string Intro = "Car intro";
    public const string Outro = "Car outro";

    private const string DriverPath = $"{CarAnimator.Chassis}/{CarAnimator.Driver}";

    /// <summary>
    /// Shared by both rear wheels; AddSkid copies it with a position and rotation for each side.
    /// </summary>
    private static readonly Emitter TyreSmoke = new(
        ParticleSprite.Dust,
        Color.White.Fade(0.8f),
        Color.White.Fade(0.5f),
        Color.White.Fade(0)
    )
    {
        Rate = 34,
        Speed = 1.5f,
        Lifetime = 0.5f,
        Size = 0.32f,
        Sizes = [0.4f, 1.9f],
        Shape = ParticleShape.Cone,
        Angle = 30,
    };

    /// <summary>
    /// Set by AddTo before it calls the Build methods, which need both fields.
    /// </summary>
    private CinematicEffects _effects = null!;
    private EffectFactory _factory = null!;

    public async Task AddTo(ContentBuilder content)
    {
        (_effects, _factory) = (await content.Of<CinematicEffects>(), await content.Of<EffectFactory>());
        content.Bundle("common").Add(BuildIntro());
        content.Bundle("common").Add(BuildOutro());
    }

    /// <summary>The agent vaults into the car and spins its wheels.</summary>
    private SceneObject BuildIntro()
    {
        // The vault lasts 0.55 s, from 0.6 to 1.15, and the last shot takes the final second, from
        // 2.1 to 3.1.
        const float takeOff = 0.6f;
        const float seated = 1.15f;
        const float closeUp = 1.5f;
        const float launch = 2.1f;
        const float end = 3.1f;

        // The run-up covers 5.8 m along the road in 0.6 s, or about 9.7 m/s.
        var (runUp, takeOffPoint) = (RunStart + new Vector3(0.9f, 0, -9.6f), RunStart + new Vector3(0.4f, 0, -3.8f));
        var intro = new CinematicBuilder(Intro, end);

        // There is no scenery behind the ride's first road, so the shots before the launch play further ahead.
        intro.ShiftUntil(launch, metresAhead: 36);
        var agent = intro.AddNode("Agent", AgentPosition);
        // The driving pose counts back from the end and reaches time 0 there, the same pose in
        // which CarClip seats the driver model. The tie changes at the launch because that cut
        // puts the camera behind the agent.
        intro.AddAgent(
            agent,
            new Motion(Intro, end) { FollowThrough = RunClips.Run.FollowThrough }
                .During(0, takeOff - 0.06f, RunClips.Run.PoseAt)
                .During(takeOff, takeOff + 0.3f, at => JumpClips.Jump.PoseAt(at - takeOff))
                .During(seated, end, at => RideClips.CarDrive.PoseAt(at - end)),
            tieFlies: launch
        );
        // The car's node stays put; spinning wheels, smoke and a tilting chassis suggest the
        // launch.
        var car = intro.AddNode("Car", _ => RunStart);
        // The chassis rocks when the agent drops in and again at the launch; the two level keys
        // between hold it still. Moving seated beyond 1.2 would push its last key past closeUp.
        var pitch = Ease(
            (seated, default),
            (seated + 0.1f, new(-3, 0, 1.5f)),
            (seated + 0.3f, new(1, 0, 0)),
            (closeUp, default),
            (launch, default),
            (launch + 0.5f, new(-2.5f, 0, 0)),
            (end, default)
        );
        // Max keeps the wheels still until the launch. The square then makes them speed up evenly:
        // 225 degrees after 0.5 s, 900 after 1 s.
        var clip = CarClip(Intro, end, at => 900 * MathF.Pow(MathF.Max(at - launch, 0), 2)).Rotate(CarAnimator.Chassis, pitch);
        // The range begins where the clip ends, so the driver model stays hidden while the agent
        // is in its seat and takes over at the last moment.
        intro.AddVehicle(car, clip.Show(DriverPath, end, end + 1));
        intro.AddEffect(takeOff, _effects.TakeOff, agent);
        intro.AddEffect(seated, _effects.Landing, car);
        intro.AddEffect(closeUp, _factory.Make("Rev", GameSound.EngineRev), car);
        AddSkid(intro, car, launch, end);

        var tracking = Ease((0, new(2.3f, 1, -13.4f)), (closeUp, new(2.6f, 1.8f, -4.4f)));
        // Aims a quarter of the way from the agent to the car, which draws the view towards the
        // goal of the run-up.
        intro.AddShot(0, at => RunStart + tracking(at), at => Vector3.Lerp(AgentPosition(at), RunStart, 0.25f) + Vector3.UnitY * 0.8f);
        // The move begins 1 s before its shot and ends 0.3 s after the next cut, so the camera is
        // in motion at both cuts.
        var pushIn = Ease((closeUp - 1, new(-2.6f, 3.5f, 4.6f)), (launch + 0.3f, new(-1.4f, 2.8f, 3.4f)));
        intro.AddShot(closeUp, at => RunStart + pushIn(at), _ => RunStart + new Vector3(0, 0.6f, 0.3f), fieldOfView: 50);
        var eye = Ease((launch, new(0.7f, 1, -3.9f)), (end, GameCameras.InVehicle.Eye));
        var aim = Ease((launch, new(-0.2f, 0.8f, 1)), (end, GameCameras.InVehicle.Aim));
        intro.AddShot(launch, at => RunStart + eye(at), at => RunStart + aim(at));
        return intro.Build();

        // The run-up ends at the point where the arc begins, so the agent does not jump at
        // take-off.
        Vector3 AgentPosition(float at) =>
            at < takeOff
                ? Vector3.Lerp(runUp, takeOffPoint, at / takeOff)
                : Arc(takeOffPoint, RunStart, height: 1.25f, Progress(at, takeOff, seated));
    }

    /// <summary>The car skids to a halt and ejects the agent, who somersaults and lands running.</summary>
    private SceneObject BuildOutro()
    {
        // The agent leaves at 0.65 s while the car is still sliding, and lands 0.2 s after it has
        // stopped.
        const float ejection = 0.65f;
        const float halt = 1.4f;
        const float landing = 1.6f;
        const float end = 2.1f;
        // From the landing point, the agent covers the last 5.8 m in 0.5 s, or 11.6 m/s, close to
        // the top speed in AgentIntros.
        var (entry, stop, landingPoint) = (new Vector3(0, 0, -18.5f), new Vector3(-0.6f, 0, -8.5f), RunStart - Vector3.UnitZ * 5.8f);

        var outro = new CinematicBuilder(Outro, end);
        var agent = outro.AddNode("Agent", AgentPosition);
        // The flip's progress counts from 0.75 s but its poses start at 0.8 s, so it is already
        // about 6 percent through when it sets in.
        outro.AddAgent(
            agent,
            new Motion(Outro, end) { FollowThrough = RunClips.Run.FollowThrough }
                .During(0, ejection, RideClips.CarDrive.PoseAt)
                .During(
                    ejection + 0.15f,
                    landing - 0.08f,
                    at => JumpClips.Flip.PoseAt(JumpClips.Flip.Length * Progress(at, ejection + 0.1f, landing - 0.08f))
                )
                .During(landing, end, at => AfterSomersault(RunClips.Run.PoseAt(at - end))),
            tieFlies: landing
        );
        var car = outro.AddNode("Car", CarPosition, Ease((ejection - 0.1f, default), (halt, new(0, -58, 0))));
        var pitch = Ease((0, default), (ejection, new(3, 0, 0)), (halt, new(1, 0, -5)), (halt + 0.3f, default));
        // Ties the wheels to the distance travelled, 100 degrees per metre, so they slow down and
        // stop with the car.
        var clip = CarClip(Outro, end, at => 100 * CarPosition(at).Z).Rotate(CarAnimator.Chassis, pitch);
        // The range lies wholly after the end, so the driver model does not appear in the outro.
        outro.AddVehicle(car, clip.Show(DriverPath, end + 1, end + 2));
        AddSkid(outro, car, 0.2f, halt + 0.3f);
        outro.AddEffect(ejection, _factory.Make("Ejection", GameSound.Spring), agent);
        outro.AddEffect(landing, _effects.Landing, agent);

        var eye = Ease((0, new(1.2f, 1.5f, -5.2f)), (ejection, new(1.6f, 1.8f, -5.4f)), (end, GameCameras.OnFoot.Eye));
        var aim = Ease((ejection, new(0, 0.9f, -0.2f)), (ejection + 0.45f, new(-0.2f, 1.7f, 0)), (end, GameCameras.OnFoot.Aim));
        outro.AddShot(0, at => Ground(at) + eye(at), at => Ground(at) + aim(at));
        return outro.Build();

        // Squaring the remaining time gives even braking: halfway, at 0.7 s, only a quarter of the
        // 10 m along the road is left.
        Vector3 CarPosition(float at) => Vector3.Lerp(stop, entry, MathF.Pow(1 - Progress(at, 0, halt), 2));

        // The arc starts from the car's position at the ejection, not its current one, because the
        // car slides on during the flight.
        Vector3 AgentPosition(float at) =>
            at < ejection ? CarPosition(at)
            : at < landing ? Arc(CarPosition(ejection), landingPoint, height: 2, Progress(at, ejection, landing))
            : Vector3.Lerp(landingPoint, RunStart, Progress(at, landing, end));

        // Keeps only the distance along the road, so the camera does not rise and sway with the
        // somersault.
        Vector3 Ground(float at) => AgentPosition(at) with { X = 0, Y = 0 };

        // Adds a full turn, so that blending from the flip into the run carries the rotation on
        // instead of unwinding it.
        static Pose AfterSomersault(Pose pose) => pose.Hips(bend: pose[PoseChannel.HipsBend] + 360);
    }

    /// <summary>Turns the wheels, and keeps the car's driver model seated for the moment when it is shown.</summary>
    /// <param name="wheelAngle">In degrees, as a function of time.</param>
    private static AnimationClip CarClip(string name, float length, Func<float, float> wheelAngle)
    {
        // The single key at 0 holds the seated pose for the whole clip.
        var clip = CarAnimator.WithDriver(new Motion(name, length).At(0, RideClips.CarDrive.PoseAt(0)));
        foreach (var axle in (ReadOnlySpan<string>)[CarAnimator.FrontAxle, CarAnimator.RearAxle])
            clip.Rotate($"{CarAnimator.Chassis}/{axle}", at => new(wheelAngle(at), 0, 0));
        return clip;
    }

    private void AddSkid(CinematicBuilder cinematic, Transform car, float from, float to)
    {
        var smoke = new SceneObject("Tyre smoke", car);
        // The smoke loops without sound, so Show has to limit it to the skid; the sound is a
        // separate effect that plays once from the start.
        _factory.AddLoop(smoke, sound: null, AtRearWheel(-1), AtRearWheel(1));
        cinematic.Show(smoke, from, to);
        cinematic.AddEffect(from, _factory.Make("Skid", GameSound.Skid), car);

        // The side is -1 or 1 and mirrors both the position and the sideways angle.
        static Emitter AtRearWheel(int side) =>
            TyreSmoke with
            {
                Position = new(side * 0.68f, 0.2f, -1.2f),
                // Points upwards, so that the growing puffs do not intersect the ground.
                Rotation = new(-42, side * 130, 0),
            };
    }
}
