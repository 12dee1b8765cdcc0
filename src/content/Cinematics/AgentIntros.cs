using Talvo.Art.Sounds;
using Talvo.Content.Agents;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Gear.Pigeons;
using Talvo.Definitions;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Cinematics;

/// <summary>
/// Each agent's intros, for all environments. The agent faces the camera with the street behind, then turns and sprints off. The
/// camera never looks back, because the world ends behind the start road, and it stays above the road, where no scenery stands.
/// </summary>
internal sealed class AgentIntros : IContentProvider
{
    private const float TurnSeconds = 0.35f;
    private const float SprintSeconds = 0.9f;

    /// <summary>The run speed of the middle class, in metres per second.</summary>
    private const float TopSpeed = 12;

    /// <summary>Where the agent stands before the sprint.</summary>
    private static readonly Vector3 Mark = CinematicBuilder.RunStart - Vector3.UnitZ * SprintDistance(1);

    private static readonly Pose Crouch = Straight
        .Hips(up: -0.5f, bend: 34, turn: -12)
        .Spine(bend: 18)
        .Chest(bend: 10, turn: -10)
        .Head(bend: 26)
        .Foot(Left, ahead: 0.24f, @out: 0.22f, turn: 14)
        .Foot(Right, ahead: -0.34f, @out: 0.16f, heel: 55)
        .Arm(Right, forward: 66, @out: 10, elbow: 8, hand: -30)
        .Arm(Left, forward: -30, @out: 58, elbow: 16);

    private static readonly Pose Ready = Straight
        .Hips(up: -0.2f, bend: 12)
        .Spine(bend: 24)
        .Foot(Left, ahead: 0.22f)
        .Foot(Right, ahead: -0.3f, heel: 45)
        .Arm(Right, forward: 48, @out: 12, elbow: 96)
        .Arm(Left, forward: -44, @out: 16, elbow: 80);

    private CinematicEffects _effects = null!;

    public static string ShortOf(CharacterSkinType agent) => $"Short intro {agent}";

    public static string LongOf(CharacterSkinType agent) => $"Long intro {agent}";

    public async Task AddTo(ContentBuilder content)
    {
        _effects = await content.Of<CinematicEffects>();
        var (pigeons, factory) = (await content.Of<PigeonModels>(), await content.Of<EffectFactory>());
        foreach (var agent in AgentRoster.All)
        {
            content.Bundle("common").Add(BuildShort(agent.Type));
            content.Bundle("common").Add(BuildLong(agent.Type, pigeons, factory));
        }
    }

    /// <summary>The agent shows one of the idle gestures from the menus.</summary>
    private SceneObject BuildShort(CharacterSkinType type)
    {
        const float turn = 0.85f;
        var intro = Begin(ShortOf(type), turn, out var motion);
        var habit = MenuCast.Of(type).Habit(1);
        motion.During(0, turn, at => habit.PoseAt(0.45f + at * 1.1f));
        Finish(intro, motion, turn, _ => Mark, cut: 0, eye: new(-0.9f, 1.05f, -2.9f), aim: new(0, 1.15f, 0));
        return intro.Build();
    }

    /// <summary>The pigeons fly the agent in; the agent drops, lands in a crouch and greets the player.</summary>
    private SceneObject BuildLong(CharacterSkinType type, PigeonModels pigeons, EffectFactory factory)
    {
        const float release = 1.8f;
        const float landing = 2.15f;
        const float closeUp = 2.75f;
        const float turn = 4.1f;
        var intro = Begin(LongOf(type), turn, out var motion);
        var greeting = MenuCast.Of(type).Selected;
        motion
            .During(0, release, RideClips.PigeonHang.PoseAt)
            .At(landing - 0.08f, JumpClips.Falling.PoseAt(0))
            .At(landing + 0.07f, Crouch.Hips(up: -0.56f))
            .At(landing + 0.3f, Crouch)
            .At(closeUp - 0.1f, Crouch.Head(bend: -6))
            .During(closeUp + 0.35f, turn, at => greeting.PoseAt(at - closeUp - 0.2f));

        var eye = Ease((0, new(-1.3f, 1.6f, -3.4f)), (release, new(-0.8f, 0.9f, -5)), (closeUp, new(-0.5f, 0.6f, -3)));
        var aim = Ease((0, new(0.7f, 3.6f, 13)), (release - 0.1f, new(0, 2.3f, 0.6f)), (landing + 0.2f, new(0, 0.85f, 0)));
        intro.AddShot(0, at => Mark + eye(at), at => Mark + aim(at));

        var (approach, releasePoint) = (Mark + new Vector3(0.7f, 2, 13), Mark + new Vector3(0, 1.2f, 0.6f));
        var agent = Finish(intro, motion, turn, Arrival, closeUp, eye: new(0.55f, 1.4f, -2.7f), aim: new(0, 1.15f, 0));
        intro.AddEffect(landing, _effects.Landing, agent);

        var carrier = AddPigeon(PigeonType.PigeonPipsa, new(0, 2.24f, -0.05f));
        AddPigeon(PigeonType.PigeonMurtle, new(-1, 1.85f, 0.6f));
        AddPigeon(PigeonType.PigeonSkellow, new(1.05f, 1.6f, 0.2f));
        intro.AddEffect(0.2f, factory.Make("Wingbeats", GameSound.Wingbeats), carrier);
        intro.AddEffect(release - 0.4f, factory.Make("Coo", GameSound.Coo), carrier);
        return intro.Build();

        Vector3 Flight(float at) => Vector3.Lerp(releasePoint, approach, (1 - at / release) * (1 - 0.7f * at / release));

        Vector3 Arrival(float at) =>
            at < release ? Flight(at) : Arc(releasePoint, Mark, releasePoint.Y / 4, Progress(at, release, landing));

        Transform AddPigeon(PigeonType pigeon, Vector3 offset)
        {
            var node = intro.AddNode(
                $"{pigeon}",
                at => Flight(MathF.Min(at, release)) + offset + Departure(at - release),
                _ => new(0, 180, 0)
            );
            pigeons.All[pigeon].AddTo(node, pigeons.Hovering);
            intro.Show(node.SceneObject, 0, closeUp);
            return node;
        }

        static Vector3 Departure(float seconds) =>
            seconds > 0 ? new(0, 1.6f * seconds * seconds, -2 * seconds - 5 * seconds * seconds) : default;
    }

    /// <summary>Metres covered at a fraction of the sprint, which accelerates to the top speed.</summary>
    private static float SprintDistance(float progress) => TopSpeed * SprintSeconds * progress * progress * (1 - progress / 3);

    private static CinematicBuilder Begin(string name, float turn, out Motion motion)
    {
        var end = turn + TurnSeconds + SprintSeconds;
        motion = new(name, end) { FollowThrough = RunClips.Run.FollowThrough };
        return new(name, end);
    }

    /// <summary>
    /// Adds the agent, who turns and sprints off, and the last shot, which ends on the run camera. Returns the agent's node.
    /// </summary>
    /// <param name="arrival">The agent's position before the turn.</param>
    /// <param name="cut">The start of the last shot, whose <paramref name="eye"/> and <paramref name="aim"/> are relative to the
    /// agent.</param>
    private Transform Finish(
        CinematicBuilder intro,
        Motion motion,
        float turn,
        Func<float, Vector3> arrival,
        float cut,
        Vector3 eye,
        Vector3 aim
    )
    {
        var (sprint, end) = (turn + TurnSeconds, motion.Length);
        motion
            .At(turn + TurnSeconds / 2, Ready.Hips(up: -0.06f, bend: 6).Foot(Right, ahead: -0.1f, up: 0.2f))
            .At(sprint, Ready)
            .During(sprint + 0.14f, end, at => Leaning(RunClips.Run.PoseAt(at - end), 18 * (1 - Progress(at, sprint, end))));
        var agent = intro.AddNode("Agent", Position, Ease((turn, new(0, 180, 0)), (sprint, Vector3.Zero)));
        intro.AddAgent(agent, motion, tieFlies: turn + 0.7f * TurnSeconds);
        intro.AddEffect(sprint, _effects.TakeOff, agent);

        var eyeOffset = Ease((cut, eye), (turn, eye * new Vector3(0.4f, 1.08f, 0.94f)), (end, GameCameras.OnFoot.Eye));
        var aimOffset = Ease((turn, aim), (sprint, aim with { Y = 1.15f }), (end, GameCameras.OnFoot.Aim));
        intro.AddShot(cut, at => Position(at) + eyeOffset(at), at => Position(at) + aimOffset(at));
        return agent;

        Vector3 Position(float at) => at < turn ? arrival(at) : Mark + Vector3.UnitZ * SprintDistance(Progress(at, sprint, end));

        static Pose Leaning(Pose pose, float degrees) => pose.Spine(bend: pose[PoseChannel.SpineBend] + degrees);
    }
}
