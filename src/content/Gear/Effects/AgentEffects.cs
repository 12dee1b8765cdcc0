/*
 * Defines the particles and sounds that agents play on game and menu events. Base emitters are
 * kept as static records and varied per event, and the results are made once into a list of events
 * and effects. Each agent then gets an event manager that refers to those shared effects, while
 * runners also get loops that animation clips switch on. The content step must run first, because
 * it sets the factory and fills the list that the other steps use.
 */
using Talvo.Art;
using Talvo.Art.Sounds;
using Talvo.Art.Streets;
using Talvo.Cameras;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Gear.Effects;

/// <summary>The particles and sounds that all agents share: for moves in a run, and for selection and upgrades in the menus.</summary>
internal sealed class AgentEffects : IContentProvider
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so this and the heel position must stay
    /// above the emitters that use them. Further down they would still be zero when read.
    /// </summary>
    private static readonly Vector3 Middle = new(0, 0.9f, 0);

    /// <summary>Position of the heels on the road in <see cref="SlideClips"/>.</summary>
    private static readonly Vector3 HeelsInSlide = new(-0.40f, 0.03f, 0.35f);

    /// <summary>
    /// Base for most hits and rewards. Variants replace single values, so a change here reaches
    /// each variant that does not override it.
    /// </summary>
    private static readonly Emitter Stars = new(ParticleSprite.Twinkle, Gold, Gold.Fade(0))
    {
        Count = 9,
        Speed = 3,
        Size = 0.32f,
        Position = Middle,
        IsLocal = true,
    };

    /// <summary>
    /// The negative speed sends the streaks backwards past the runner. The springboard variant
    /// turns them by -90 degrees about x, which makes them run downwards as the runner shoots up.
    /// </summary>
    private static readonly Emitter Streaks = new(ParticleSprite.Puff, Air.Fade(0.9f), Air.Fade(0))
    {
        Count = 18,
        Speed = -5,
        Lifetime = 0.5f,
        Size = 0.06f,
        Stretch = 0.14f,
        Shape = ParticleShape.Box,
        ShapeSize = new(1.1f, 1.7f, 1),
        Position = Middle,
        IsLocal = true,
    };

    /// <summary>Sparks that rise from the platform in the menus.</summary>
    private static readonly Emitter Fountain = new(ParticleSprite.Twinkle, Color.Hex("FFF3B0"), Gold)
    {
        Count = 18,
        Speed = 0.6f,
        Lifetime = 0.9f,
        Size = 0.22f,
        Sizes = [0.3f, 1, 0.8f, 0],
        ShapeSize = new(0.55f),
        Acceleration = new(0, 2.4f, 0),
        Position = new(0, 0.4f, 0),
        IsLocal = true,
    };

    /// <summary>Dust at the heels during a slide. It moves forward with the runner, so that it stays visible for a moment.</summary>
    private static readonly Emitter SlideDust = new(ParticleSprite.Dust, Dust.Fade(0.7f), Dust.Fade(0.5f), Dust.Fade(0))
    {
        Rate = 48,
        Speed = 7,
        Lifetime = 0.34f,
        Size = 0.28f,
        Sizes = [0.3f, 1.5f],
        Shape = ParticleShape.Box,
        ShapeSize = new(0.3f, 0.08f, 0.1f),
        Position = HeelsInSlide + new Vector3(0, 0.08f, -0.25f),
        Acceleration = new(0, 3, 0),
    };

    /// <summary>
    /// The sparks leave in a cone tilted 18 degrees upwards, and the strong downward acceleration
    /// bends them back to the road within their short life.
    /// </summary>
    private static readonly Emitter SlideSparks = new(ParticleSprite.Puff, Fire[1], Fire[2], Fire[2].Fade(0))
    {
        Rate = 30,
        Speed = 7,
        Lifetime = 0.26f,
        Size = 0.035f,
        Sizes = [1, 0.5f],
        Shape = ParticleShape.Cone,
        ShapeSize = new(0.05f),
        Angle = 50,
        Rotation = new(-18, 0, 0),
        Position = HeelsInSlide,
        Acceleration = new(0, -14, 0),
        Stretch = 0.03f,
    };

    /// <summary>Smoke that rises from the head after an electric shock.</summary>
    private static readonly Emitter Smoke = new(ParticleSprite.Dust, Soot.Fade(0), Soot.Fade(0.45f), Soot.Fade(0.25f), Soot.Fade(0))
    {
        Rate = 12,
        Speed = 0.1f,
        Lifetime = 0.9f,
        Size = 0.2f,
        Sizes = [0.4f, 1, 1.7f],
        ShapeSize = new(0.06f),
        Position = new(0, 0.3f, 0),
        Acceleration = new(0.3f, 1.8f, 0),
    };

    /// <summary>
    /// The templates in this list are shared by all agents; only the actions that spawn them are
    /// added per agent.
    /// </summary>
    private readonly List<(FxEventType Event, Effect Effect)> _effects = [];
    private EffectFactory _factory = null!;

    /// <summary>
    /// Meant to run once: a second run would append every effect again, and agents would then play
    /// each of them twice.
    /// </summary>
    public async Task AddTo(ContentBuilder content)
    {
        _factory = await content.Of<EffectFactory>();
        // Jumps and lane changes have sound but no particles. They come up most often in a run, so
        // they get a wider pitch variation than other sounds.
        OnMove(FxEventType.INGAME_CH_Jump, GameSound.Jump);
        OnMove(FxEventType.INGAME_CH_LaneChange, GameSound.LaneChange);
        On(FxEventType.INGAME_CH_Slide, GameSound.Slide, Emitter.Dust(14));
        // Without a sound the effect gets no audio source and lasts as long as its longest emitter
        // plus 0.1 s.
        On(FxEventType.INGAME_CH_Landed, null, Emitter.Dust(10));
        // The dust comes as several emitters, so it is spread into one list with the stars.
        On(FxEventType.INGAME_CH_ObstacleHit, GameSound.Hit, [Stars with { Count = 14, Speed = 5 }, .. Emitter.Dust(8)]);
        On(FxEventType.INGAME_CH_CharacterSideHit, GameSound.Hit, Stars);
        On(FxEventType.INGAME_CH_RoadTrigger_Hit, GameSound.Hit, [Stars, .. Emitter.Dust(12)]);
        // The splash bypasses the helper because it needs a delay, which the helper does not set.
        _effects.Add((FxEventType.INGAME_CH_RoadTrigger_Fall, MakeSplash()));
        On(
            FxEventType.INGAME_CH_OBSTACLE_HIT_LASER,
            GameSound.Zap,
            Ring(Air),
            Stars with
            {
                Colors = [Color.White, Air, Air],
                Count = 28,
                Size = 0.6f,
                Lifetime = 0.9f,
                Speed = 2,
            }
        );
        // The stars move from the middle of the body to the point of the kick, low and 0.8 ahead
        // of the runner.
        On(FxEventType.INGAME_CH_SlideKick, GameSound.Kick, Stars with { Position = new(0, 0.4f, 0.8f) });
        On(FxEventType.INGAME_CH_SpeedUp, GameSound.PowerUp, Streaks, Emitter.ShockWave(size: 9) with { Position = Middle });
        On(FxEventType.INGAME_CH_Springboard, GameSound.Spring, [Streaks with { Rotation = new(-90, 0, 0) }, .. Emitter.Dust(10)]);
        On(FxEventType.INGAME_CH_AbilityEnabled, GameSound.Unfold, Ring(Air));
        On(FxEventType.INGAME_CH_AbilityDisabled, null, Emitter.Dust(8));
        On(FxEventType.INGAME_CH_MissionMilestones, GameSound.Milestone, Ring(Gold), Stars);
        On(FxEventType.GUI_Selected, null, Fountain);
        // A stronger form of the selection fountain: 70 sparks in place of 18, faster and
        // longer-lived, so they rise higher.
        On(
            FxEventType.GUI_UpgradeCharacter,
            GameSound.Spring,
            [Fountain with { Count = 70, Lifetime = 1.3f, Speed = 1.1f }, .. Emitter.Dust(12)]
        );
        On(FxEventType.INGAME_CH_BossFightEnd, GameSound.PowerUp, Ring(Gold), Stars with { Count = 20 });

        // The event's name becomes the template's name, and the effect is made here once, not per
        // agent.
        void On(FxEventType eventType, GameSound? sound, params ReadOnlySpan<Emitter> emitters) =>
            _effects.Add((eventType, _factory.Make($"{eventType}", sound, emitters)));

        void OnMove(FxEventType eventType, GameSound sound)
        {
            var effect = _factory.Make($"{eventType}", sound);
            // Replaces the factory's deviation of 0.06. The audio source is sure to exist because
            // this helper requires a sound.
            effect.Template.Get<AudioSource>()!.PitchVariation = 0.1f;
            _effects.Add((eventType, effect));
        }
    }

    /// <summary>Used for both run and menu models; each plays only the events that occur there.</summary>
    public void AddTo(SceneObject agent)
    {
        // The effects spawn as children of the agent, so emitter positions count from its origin.
        var manager = agent.Add<FxEventManager>();
        foreach (var (eventType, effect) in _effects)
            effect.AddTo(manager, eventType, agent.Transform);
        // These two events also jolt the camera, each with its own kind of impact.
        CameraTriggers.AddImpact(manager, FxEventType.INGAME_CH_CharacterSideHit, CameraEventNode.ECharacterAction.LaneObjectSideHit);
        CameraTriggers.AddImpact(manager, FxEventType.INGAME_CH_SlideKick, CameraEventNode.ECharacterAction.Collision);
    }

    /// <summary>Adds the effects that animation clips activate on the runner.</summary>
    public void AddClipEffects(SceneObject runner)
    {
        // Each loop goes on an attachment object and runs while that object is active, so a clip
        // controls it by switching the object. The sounds are left out because the slide and shock
        // events already play their own.
        _factory.AddLoop(Attachment.InSlide.AddTo(runner), sound: null, SlideDust, SlideSparks);
        _factory.AddLoop(Attachment.Smoke.AddTo(runner), sound: null, Smoke);
    }

    /// <summary>The splash of a runner who falls into a hole. Its delay and position match <see cref="DeathClips.Fall"/>.</summary>
    private Effect MakeSplash()
    {
        // Speed and acceleration fit the lifetime: a drop going straight up at 6 climbs about 1.1
        // in 0.375 s under -16 and is back at the water after 0.75 s, just as it expires. Change
        // the three together.
        var drops = new Emitter(ParticleSprite.Puff, Foam, Foam.Fade(0.8f), Foam.Fade(0))
        {
            Count = 34,
            Speed = 6,
            Lifetime = 0.75f,
            Size = 0.32f,
            Sizes = [1, 0.5f],
            Shape = ParticleShape.Cone,
            ShapeSize = new(0.3f),
            Rotation = new(-90, 0, 0),
            Angle = 28,
            Acceleration = new(0, -16, 0),
            Position = new(0, GapLayout.WaterLevel, DeathClips.FallLength),
        };
        // Takes over the position and upward cone of the drops. The angle of 85 and zero
        // acceleration make it spread almost flat over the water instead of rising and falling.
        var foam = drops with
        {
            Colors = [Foam.Fade(0.9f), Foam.Fade(0)],
            Count = 16,
            Speed = 1.4f,
            Lifetime = 0.9f,
            Size = 0.8f,
            Sizes = [0.5f, 1.4f],
            Angle = 85,
            Acceleration = default,
        };
        // The delay holds the splash back from the start of the fall until the runner reaches the
        // water. It comes from the fall clip's own constants, as does the distance, so both follow
        // when the clip is retimed.
        return _factory.Make($"{FxEventType.INGAME_CH_RoadTrigger_Fall}", GameSound.Splash, drops, foam) with
        {
            Delay = DeathClips.FallSeconds,
        };
    }

    /// <summary>A ring that expands around the agent.</summary>
    private static Emitter Ring(Color color) =>
        Emitter.Single(ParticleSprite.Ring, color, color.Fade(0)) with
        {
            Size = 1,
            Sizes = [0.6f, 3],
            Position = Middle,
        };
}
