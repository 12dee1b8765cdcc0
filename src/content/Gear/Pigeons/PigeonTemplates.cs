using Talvo.Art.LaneObjects;
using Talvo.Art.Sounds;
using Talvo.Bosses;
using Talvo.Content.Building;
using Talvo.Content.Cinematics;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Sounds;
using Talvo.Definitions;
using Talvo.Rendering;
using Talvo.Sounds;
using static Talvo.Content.Building.TemplateParts;
using static Talvo.Definitions.PigeonType;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The views of the support pigeons, which fly ahead of the runner.</summary>
internal sealed class PigeonTemplates : IContentProvider
{
    /// <summary>A pigeon's distance ahead of the runner, in metres.</summary>
    public const float Distance = 2.4f;
    private const float ModelScale = 1.2f;

    private ContentBuilder _content = null!;
    private PigeonModels _models = null!;
    private EffectFactory _effects = null!;
    private GameSounds _sounds = null!;
    private Material _shadow = null!;

    public static string NameOf(PigeonType type) => $"{type}";

    /// <summary>
    /// A pigeon's offset from the road's centre: above obstacles and to the right, clear of the road and the HUD's callouts.
    /// </summary>
    public static Vector3 OffsetOf(PigeonType type) => new(1.4f, type == PigeonMurtle ? 3.1f : 2.75f, 0);

    public async Task AddTo(ContentBuilder content)
    {
        _content = content;
        _models = await content.Of<PigeonModels>();
        _effects = await content.Of<EffectFactory>();
        _sounds = await content.Of<GameSounds>();
        _shadow = (await content.Of<LaneObjectMaterials>()).Shadow;
        AddMurtle();
        AddSkellow();
        AddPipsa();
    }

    /// <summary>Murtle labours under her magnet and waddles in the air.</summary>
    private void AddMurtle()
    {
        var fly = PigeonModel.Flap("Fly", length: 3.6f, beats: 12, progress => new(0, Glance(progress, -125), 8 * Wave(progress, 3)));
        var view = Begin<MurtleView>(PigeonMurtle, voicePitch: 0.85f, fly);
        view._vaacumTarget = AddPoint("Vacuum target", view.MovableTransform, new(0.15f, -1.15f, 0.5f));
        AddAbilityEffect(view, view.MovableTransform, GameSound.Magnet, PigeonEmitters.MagneticField);
    }

    /// <summary>Skellow alternates between hard beats and gliding, and faces the fire.</summary>
    private void AddSkellow()
    {
        const float burnDistance = 6;
        const float breakerLength = 10;
        var fly = PigeonModel.Flap(
            "Fly",
            length: 2,
            beats: 6,
            progress => new(8, -14, 10 * Wave(progress, 1)),
            effort: progress => Math.Clamp(0.8f + Wave(progress, 1), 0.1f, 1)
        );
        var view = Begin<SkellowView>(PigeonSkellow, voicePitch: 0.68f, fly);
        var fire = new Vector3(0, 0, burnDistance) - OffsetOf(PigeonSkellow);
        view.BurnEndPosition = AddPoint("Burn end", view.Transform, fire * 1.5f);
        view.GroundBurner = AddPoint("Ground burner", view.Transform, fire);

        // The box is centred on the road and ends at the fire, so that obstacles break when the fire reaches them.
        view.ColliderParent = AddPoint("Breaker", view.Transform, new(fire.X, 0, burnDistance - breakerLength)).SceneObject;
        _effects.AddLoop(Ignite(view.MovableTransform, PigeonEmitters.FlameTo(fire)), GameSound.Flames);
        Ignite(view.GroundBurner, PigeonEmitters.GroundFire);

        // Returns the flames, which are inactive until the pigeon has reached its position above the road.
        SceneObject Ignite(Transform parent, Emitter emitter)
        {
            const float delay = 1.2f;
            var effect = AddAbilityEffect(view, parent, sound: null, emitter);
            var player = effect.Add<ClipPlayer>();
            player.DefaultClip = new AnimationClip { Name = "Ignite", Length = 1.5f }.Show($"{ParticleSprite.Flame}", delay, to: 2);
            player.PlaysOnEnable = true;
            return effect.Transform.GetChild($"{ParticleSprite.Flame}")!.SceneObject;
        }
    }

    /// <summary>Pipsa flutters, keeps an eye on the runner, and rolls on her way to a revive.</summary>
    private void AddPipsa()
    {
        var fly = PigeonModel.Flap("Fly", length: 3, beats: 13, progress => new(0, Glance(progress, -125), 6 * Wave(progress, 2)));
        var revive = PigeonModel.Flap("Revive", length: 1.1f, beats: 7, progress => new(0, 0, 360 * Geometry.SmoothStep(progress)));
        revive.Loops = false;
        var view = Begin<PipsaView>(PigeonPipsa, voicePitch: 1.35f, fly, revive);
        view._animator = view.SceneObject.GetInChildren<Animator>()!;
        view.Render = view._animator.SceneObject;
        AddAbilityEffect(view, view.MovableTransform, sound: null, PigeonEmitters.HeartTrail);

        view.FX_ReviveAnimation = SceneObject.Template("FX_Revive");
        _effects.AddLoop(view.FX_ReviveAnimation, sound: null, PigeonEmitters.Revive);
        var sound = SceneObject.Template("SFX_Revive").Add<SoundPlayer>();
        (sound._audioSource, sound._clips, sound._playOnAwake) = (sound.SceneObject.Add<AudioSource>(), [_sounds[GameSound.Revive]], false);
        view.SFX_Revive = sound.SceneObject;
    }

    /// <summary>Begins a view with its model, its shadow and its arrival sound.</summary>
    private T Begin<T>(PigeonType type, float voicePitch, params AnimationClip[] clips)
        where T : PigeonView, new()
    {
        var view = SceneObject.Template(NameOf(type)).Add<T>();
        view._movableTransfrom = AddPoint("Movable", AddArrival(view.Transform, type));
        view._pigeonRealTransform = _models.All[type].AddTo(view.MovableTransform, PigeonModel.Controller(clips)).Transform;
        view.BodyTransform.LocalScale = new(ModelScale);

        var shadow = AddMesh("Shadow", view.MovableTransform, SoftQuads.RoundShadow(1.1f, 0.8f, 0.9f).ToMesh("Pigeon shadow"), _shadow);
        shadow.SceneObject.Add<GroundShadow>().IsMoving = true;

        var voice = view.SceneObject.Add<AudioSource>();
        (voice.Clip, voice.Pitch, voice.PlaysOnEnable) = (_sounds[GameSound.Coo], voicePitch, true);
        _content.Bundle("common").Add(view.SceneObject);
        return view;
    }

    /// <summary>
    /// Adds a parent object with the arrival animation: the pigeon descends from the upper right while its view moves in from behind the
    /// runner.
    /// </summary>
    private static Transform AddArrival(Transform view, PigeonType type)
    {
        var detour = new Vector3(2.2f, 5.5f, 0);
        var way = OffsetOf(type) + new Vector3(0, 0, Distance + PigeonManager.SpawnBehind);
        var arrival = AddPoint("Arrival", view);
        var player = arrival.SceneObject.Add<ClipPlayer>();
        player.DefaultClip = new() { Name = "Arrive", Length = way.Length() / SupportControllerBase.FollowSpeed };
        player.DefaultClip.Move("", at => RemainingWay(1 - at / player.DefaultClip.Length));
        player.PlaysOnEnable = true;
        return arrival;

        Vector3 RemainingWay(float fraction) => fraction * way + fraction * fraction * detour;
    }

    private SceneObject AddAbilityEffect(PigeonView view, Transform parent, GameSound? sound, Emitter emitter)
    {
        var effect = new SceneObject("Ability", parent);
        _effects.AddLoop(effect, sound, emitter);
        view._abilityEffects.Add(effect);
        return effect;
    }

    private static float Wave(float progress, int periods) => MathF.Sin(MathF.Tau * periods * progress);

    /// <summary>The yaw of a glance at the runner in the second half of a clip.</summary>
    private static float Glance(float progress, float degrees) =>
        degrees
        * (Geometry.SmoothStep(Keyframes.Progress(progress, 0.55f, 0.67f)) - Geometry.SmoothStep(Keyframes.Progress(progress, 0.85f, 1)));
}
