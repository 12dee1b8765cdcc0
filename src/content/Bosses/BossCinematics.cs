/*
 * Builds the five boss cinematics as scene templates and adds them to the "common" bundle. A build
 * method first calls Begin, which replaces the shared builder and length, then adds nodes, effects
 * and shots, and ends with Finish, which adds the last shot and returns the template. Times are in
 * seconds from the cinematic's start. Positions go through AddNode and AddShot, which add the
 * agent's place on the road, so the build methods work with offsets from a runner who moves at
 * constant speed.
 */
using Talvo.Art;
using Talvo.Art.Bosses;
using Talvo.Art.Sounds;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Agents.Posing;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Cinematics;
using Talvo.Content.Gear.Effects;
using static Talvo.Content.Bosses.BossParts;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Bosses;

/// <summary>
/// The five cinematics of the boss fight. The agent keeps running in all of them, and positions are relative to the agent. Each ends with a
/// shot that eases into the camera that takes over.
/// </summary>
internal sealed class BossCinematics : IContentProvider
{
    public const string Intro = "Boss intro";
    public const string ShortIntro = "Boss short intro";
    public const string Retreat = "Boss retreat";
    public const string Crash = "Boss crash";
    public const string Triumph = "Boss triumph";

    private const float RunSpeed = 12;

    /// <summary>The road behind the run's start is just long enough for a last shot of this length.</summary>
    private const float LastShotSeconds = 1.3f;

    /// <summary>
    /// The models face +z, the direction of the run, so half a turn points the boss at the runner.
    /// </summary>
    private static readonly Vector3 FacingRunner = new(0, 180, 0);
    /// <summary>
    /// The intro's dive starts here, and Fleeing heads for the same x and z at a greater height.
    /// </summary>
    private static readonly Vector3 Sky = new(2, 13, 30);

    private BossModels _models = null!;
    private EffectFactory _effects = null!;

    // The cinematic that is being built.
    private CinematicBuilder _cinematic = null!;
    /// <summary>
    /// The length of the current cinematic. AgentAt, Fleeing, Arriving and Departing read it when
    /// they are called, not when they are passed on, so their curves must be sampled before the
    /// next Begin changes it.
    /// </summary>
    private float _end;

    /// <summary>
    /// The time of the cut to the last shot. The intro is 4.4 s long, so it cuts at 3.1 s.
    /// </summary>
    private float LastCut => _end - LastShotSeconds;

    public async Task AddTo(ContentBuilder content)
    {
        (_models, _effects) = (await content.Of<BossModels>(), await content.Of<EffectFactory>());
        // The elements are evaluated one after another, which the shared builder fields depend on.
        foreach (var template in (SceneObject[])[BuildIntro(), BuildShortIntro(), BuildRetreat(), BuildCrash(), BuildTriumph()])
            content.Bundle("common").Add(template);
    }

    /// <summary>The boss dives out of the sky, beats his chest and roars; the escort closes up.</summary>
    private SceneObject BuildIntro()
    {
        const float arrival = 1.1f;
        const float roar = 2.1f;
        Begin(Intro, length: 4.4f);
        // The first key lies before the start, so the boss is already diving in the first frame.
        // He dips half a metre below his place at 0.85 s and settles at 1.3 s.
        var path = Ease((-0.6f, Sky), (arrival - 0.25f, BossHome - new Vector3(0, 0.5f, 0.5f)), (arrival + 0.2f, BossHome));
        var boss = AddBoss(
            path,
            BossPose.Sequence((0, BossPose.Hover), (arrival, BossPose.BeatChest), (roar, BossPose.Roar), (LastCut + 0.2f, BossPose.Hover))
        );
        AddEffect(0.1f, boss, GameSound.Whoosh);
        // One landing sound per cycle of BeatChest, which also runs at 3.5 Hz, so the two must
        // change together. This gives three sounds, at about 1.3, 1.59 and 1.87 s; a fourth at
        // 2.16 s would come after the roar has begun.
        for (var beat = arrival + 0.2f; beat < roar; beat += 1 / 3.5f)
            AddEffect(beat, boss, GameSound.Land);
        AddEffect(
            roar,
            boss,
            GameSound.Roar,
            BossEmitters.Pulse(Color.White, size: 6) with
            {
                Position = new(0, 0.7f, 0.6f),
                Lifetime = 0.45f,
            }
        );
        // The camera keeps its place behind the runner while its aim moves from 12% to 42% of the
        // way towards the diving boss.
        AddShot(0, _ => new(-0.9f, 0.9f, -3.9f), at => Vector3.Lerp(new(0, 1.5f, 0), path(at), 0.12f + 0.3f * Progress(at, 0, arrival)));
        var eye = Ease(
            (arrival, new(-1.5f, -0.9f, -6)),
            (roar, new(-0.6f, -0.3f, -5.8f)),
            (roar + 0.2f, new(0, 0.3f, -5.3f)),
            (LastCut, new(0.2f, 0.3f, -5.7f))
        );
        AddShot(arrival, at => BossHome + eye(at), _ => BossHome + new Vector3(0, 0.25f, 0));
        // The pigeons start 9 m behind their places and slow down as they close up. They are in
        // formation 0.1 s before the end, when the fight's camera takes over.
        AddEscort(Arriving);
        return Finish(GameCameras.InBossFight);
    }

    /// <summary>The shorter intro of a boss who returns in the same run.</summary>
    private SceneObject BuildShortIntro()
    {
        Begin(ShortIntro, length: 2.4f);
        var boss = AddBoss(
            Ease((-0.3f, BossHome + new Vector3(0, 5, 2)), (0.4f, BossHome)),
            BossPose.Sequence((0, BossPose.ShakeFists), (LastCut + 0.3f, BossPose.Hover))
        );
        AddEffect(0.25f, boss, GameSound.Roar);
        AddCloseUp(from: new(1.4f, -1.2f, -6.2f), to: new(0.5f, -0.2f, -5.8f));
        AddEscort(Arriving);
        return Finish(GameCameras.InBossFight);
    }

    /// <summary>The boss reels, shakes his fists and flees in a cloud of smoke.</summary>
    private SceneObject BuildRetreat()
    {
        Begin(Retreat, length: 3.4f);
        var boss = AddBoss(Fleeing, BossPose.Sequence((0, BossPose.Flail), (0.7f, BossPose.ShakeFists)));
        AddEffect(0.05f, boss, GameSound.Explosion, BossEmitters.Explosion(size: 2));
        AddEffect(0.8f, boss, GameSound.Roar);
        AddEffect(LastCut + 0.1f, boss, GameSound.Whoosh);
        AddFire(boss);
        AddCloseUp(from: new(-1.3f, -0.6f, -6.4f), to: new(-0.3f, 0, -5.8f));
        AddEscort(Departing);
        return Finish(GameCameras.OnFoot);
    }

    /// <summary>The rocket pack blows up and spins the boss into the distance. His hat hangs in the air for a moment, then drops.</summary>
    private SceneObject BuildCrash()
    {
        const float blast = 1.3f;
        const float impact = 2.5f;
        Begin(Crash, length: 4.3f);
        var far = new Vector3(1.5f, 9, 26);
        // Between blast and impact he flies to the far point in a widening corkscrew: at 2 Hz,
        // 0.125 s is a quarter of a period, so the sideways and vertical waves trace an ellipse
        // that grows with Flight. Meanwhile he rolls 900 degrees, two and a half turns. The head
        // shake starts from the middle at 0.7 s and fits in about one cycle before the blast.
        var boss = AddBoss(
            at => Vector3.Lerp(BossHome, far, Flight(at)) + Flight(at) * new Vector3(2.5f * Wave(at, 2), 2 * Wave(at + 0.125f, 2), 0),
            BossPose.Sequence(
                (0, BossPose.Flail),
                (0.7f, at => BossPose.Hover(at) with { Head = new(6, 42 * Wave(at - 0.7f, 1.7f), 0), Jaw = 20 }),
                (blast, BossPose.Flail)
            ),
            at => FacingRunner + Flight(at) * new Vector3(0, 0, 900)
        );
        AddFire(boss);
        AddEffect(0.05f, boss, GameSound.Explosion, BossEmitters.Explosion(size: 2));
        // The blast has its own node at the boss's back, so the fireball keeps its place relative
        // to the runner instead of flying off with him.
        AddEffect(
            blast,
            AddNode("Blast", _ => BossHome + new Vector3(0, 0, 0.8f)),
            GameSound.Explosion,
            BossEmitters.Explosion(size: 3.6f)
        );
        AddEffect(blast + 0.15f, boss, GameSound.Roar);
        _cinematic.Show(boss.SceneObject, 0, impact);
        // Starts 0.05 s before the boss is hidden, so the fireball is already there when he
        // vanishes.
        AddEffect(
            impact - 0.05f,
            AddNode("Impact", _ => far),
            GameSound.Explosion,
            [.. BossEmitters.Explosion(size: 9), BossEmitters.Stars with { Count = 26, Speed = 8, Size = 1.2f, Lifetime = 1.2f }]
        );

        // The boss is turned to face the runner, which reverses the neck's z offset.
        var crown = BossHome + Drosk.Neck * new Vector3(1, 1, -1) + Drosk.Crown;
        // The hat waits at the crown until 1.8 s and then falls along an arc until 4.15 s. The
        // squared progress makes it start slowly: after half that time it is a quarter of the way
        // along.
        var hat = AddNode(
            "Hat",
            at => Arc(crown, new(1.3f, 0.1f, -4), height: 1.5f, MathF.Pow(Progress(at, blast + 0.5f, _end - 0.15f), 2)),
            at => new(0, 0, 300 * MathF.Max(at - blast - 0.5f, 0))
        );
        _models.AddHat(hat);
        _cinematic.Show(hat.SceneObject, blast, _end - 0.15f);
        // The boss's own hat disappears at the moment the loose one appears, so the swap shows
        // neither two hats nor none.
        _cinematic.Clip.Show($"{_cinematic.PathOf(boss)}/{BossModels.HatPath}", 0, blast);

        var eye = Ease((0, new(1, -0.5f, -6)), (blast, new(0.3f, 0.1f, -4.8f)), (blast + 0.4f, new(0, -0.6f, -7)));
        AddShot(
            0,
            at => BossHome + eye(at),
            Ease((blast, BossHome + new Vector3(0, 0.3f, 0)), (impact, BossHome + new Vector3(0.2f, 1, 0)))
        );
        AddEscort(Departing);
        return Finish(GameCameras.OnFoot);

        static float Flight(float at) => Progress(at, blast, impact);
    }

    /// <summary>The boss laughs amid falling feathers and flies off.</summary>
    private SceneObject BuildTriumph()
    {
        Begin(Triumph, length: 3.4f);
        var boss = AddBoss(Fleeing, BossPose.Sequence((0, BossPose.Laugh), (1.4f, BossPose.BeatChest), (LastCut + 0.1f, BossPose.Roar)));
        // The stock burst becomes a slow fall. The position is in the boss's space, where +z
        // points at the runner, so the feathers drift between him and the camera.
        AddEffect(
            0.1f,
            boss,
            GameSound.Laugh,
            BossEmitters.Feathers with
            {
                Count = 30,
                Speed = 0.5f,
                Lifetime = 2,
                ShapeSize = new(1.6f),
                Position = new(0, 1.4f, 1.6f),
                Acceleration = new(0, -1.2f, 0),
            }
        );
        AddEffect(LastCut + 0.1f, boss, GameSound.Whoosh);
        AddCloseUp(from: new(0.3f, 0.4f, -5), to: new(1.1f, -1.1f, -6.2f));
        return Finish(GameCameras.OnFoot);
    }

    /// <summary>
    /// The cube makes him linger and then shoot away: halfway through the last shot he has covered
    /// only an eighth of the distance.
    /// </summary>
    private Vector3 Fleeing(float at) => Vector3.Lerp(BossHome, Sky with { Y = 36 }, MathF.Pow(Progress(at, LastCut, _end), 3));

    /// <summary>An arriving pigeon's offset from its formation position; <see cref="Departing"/> is an offset too.</summary>
    private Vector3 Arriving(float at, Vector3 place) =>
        new Vector3(place.X * 0.2f, 1.5f, -9) * MathF.Pow(1 - Progress(at, LastCut, _end - 0.1f), 2);

    /// <summary>
    /// Begins 0.2 s after the cut, so the formation is seen before it breaks up. The share of
    /// place.X spreads the pigeons outwards as they climb.
    /// </summary>
    private Vector3 Departing(float at, Vector3 place) =>
        new Vector3(place.X * 0.4f, 7, 2) * MathF.Pow(Progress(at, LastCut + 0.2f, _end), 2);

    private void Begin(string name, float length)
    {
        (_cinematic, _end) = (new(name, length), length);
        // The intro's agent starts 4.4 s * 12 m/s = 52.8 m behind the run's start. The shift makes
        // up 37.2 m of that and leaves 15.6 m, the stretch that the last shot needs. It ends at
        // the cut, which hides the jump.
        _cinematic.ShiftUntil(LastCut, metresAhead: RunSpeed * LastCut);
        // The pose time runs from -length to 0, so the run cycle is at its beginning when the
        // cinematic ends.
        var run = new Motion(name, length) { FollowThrough = RunClips.Run.FollowThrough }.During(
            0,
            length,
            at => RunClips.Run.PoseAt(at - length)
        );
        _cinematic.AddAgent(AddNode("Agent", _ => default), run);
    }

    private SceneObject Finish((Vector3 Eye, Vector3 Aim) camera)
    {
        // Eye and aim arrive at the next camera's values exactly at the end, so the handover has
        // no jump.
        AddShot(LastCut, Ease((LastCut, new(0.5f, 1.5f, -4.4f)), (_end, camera.Eye)), Ease((LastCut, new(0, 2.9f, 6)), (_end, camera.Aim)));
        return _cinematic.Build();
    }

    /// <summary>
    /// The agent reaches RunStart exactly at the end; at earlier times he is behind it.
    /// </summary>
    private Vector3 AgentAt(float at) => CinematicBuilder.RunStart + Vector3.UnitZ * RunSpeed * (at - _end);

    private Transform AddNode(string name, Func<float, Vector3> position, Func<float, Vector3>? angles = null) =>
        _cinematic.AddNode(name, at => AgentAt(at) + position(at), angles);

    private void AddShot(float from, Func<float, Vector3> eye, Func<float, Vector3> aim) =>
        _cinematic.AddShot(from, at => AgentAt(at) + eye(at), at => AgentAt(at) + aim(at));

    /// <summary>Adds an opening shot that travels between two offsets from the boss.</summary>
    private void AddCloseUp(Vector3 from, Vector3 to) =>
        AddShot(0, Ease((0, BossHome + from), (LastCut, BossHome + to)), _ => BossHome + new Vector3(0, 0.25f, 0));

    private Transform AddBoss(Func<float, Vector3> position, Func<float, BossPose> pose, Func<float, Vector3>? angles = null)
    {
        var node = AddNode("Boss", position, angles ?? (_ => FacingRunner));
        _models.AddBoss(node);
        BossModels.Animate(_cinematic.Clip, $"{_cinematic.PathOf(node)}/", pose);
        return node;
    }

    /// <summary>The escort appears in the last shot only.</summary>
    private void AddEscort(Func<float, Vector3, Vector3> offset)
    {
        foreach (var (slot, place) in Formation.Index())
        {
            var node = AddNode("Pigeon", at => Escort + place + offset(at, place));
            _models.AddPigeon(node, slot);
            _cinematic.Show(node.SceneObject, LastCut, _end);
            // One pigeon carries the wingbeats for the whole escort, so the sound is not stacked.
            if (slot == 0)
                AddEffect(LastCut, node, GameSound.Wingbeats);
        }
    }

    /// <summary>
    /// AddDamage returns an inactive effect, so it is switched on here. It needs the "Body" child
    /// that AddBoss creates.
    /// </summary>
    private void AddFire(Transform boss) => _models.AddDamage(boss.GetChild("Body")!, BossModels.WorstDamage).IsActive = true;

    private void AddEffect(float at, Transform parent, GameSound sound, params ReadOnlySpan<Emitter> emitters) =>
        _cinematic.AddEffect(at, _effects.Make($"{sound}", sound, emitters), parent);
}
