/*
 * Prepares the cars' one-shot effects once and then attaches them to each car. The first step
 * fills a list of events and effects through the effect factory; the second gives a car its event
 * manager, hooks the listed effects to it and adds looping smoke and engine sound to the chassis.
 * The first step must be complete before any car is fitted, because the second reads the list and
 * the factory that it leaves behind.
 */
using Talvo.Art;
using Talvo.Art.Gear;
using Talvo.Art.Sounds;
using Talvo.Cameras;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Gear.Cars;

internal sealed class CarEffects : IContentProvider
{
    /// <summary>
    /// Each of these events shakes the camera in addition to playing its effect from the list.
    /// </summary>
    private static readonly FxEventType[] Crashes =
    [
        FxEventType.INGAME_CH_ObstacleHit,
        FxEventType.INGAME_CH_ObstacleHitLeft,
        FxEventType.INGAME_CH_ObstacleHitRight,
    ];

    /// <summary>
    /// Holds one effect per event. The cars share these templates, so a change to one shows on
    /// every car.
    /// </summary>
    private readonly List<(FxEventType Event, Effect Effect)> _effects = [];
    private EffectFactory _factory = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _factory = await content.Of<EffectFactory>();
        // Positions are relative to the car, with z forward: the start puff sits behind it at
        // -1.2, a frontal crash at 1.6, and side hits 0.7 to their side.
        On(FxEventType.INGAME_CH_Awake, GameSound.PowerUp, Dust.Fade(0.8f), new(0, 0.3f, -1.2f));
        On(FxEventType.INGAME_CH_ObstacleHit, GameSound.Crash, Gold, new(0, 0.6f, 1.6f));
        On(FxEventType.INGAME_CH_ObstacleHitLeft, GameSound.Crash, Gold, new(-0.7f, 0.6f, 0.6f));
        On(FxEventType.INGAME_CH_ObstacleHitRight, GameSound.Crash, Gold, new(0.7f, 0.6f, 0.6f));
        Gain(FxEventType.INGAME_CH_TimeExtension, Air);
        Gain(FxEventType.INGAME_CH_ScoreBooster, Color.Hex("FF8AE2"));
        Gain(FxEventType.INGAME_CH_CoinBundle, Gold);
        Gain(FxEventType.INGAME_CH_Suitcase, Ice);

        // Both emitters take the same position, so sparks and dust burst from one point.
        void On(FxEventType eventType, GameSound sound, Color color, Vector3 position) =>
            Add(
                eventType,
                sound,
                new Emitter(ParticleSprite.Twinkle, Color.White, color, color.Fade(0))
                {
                    Count = 14,
                    Speed = 6,
                    Lifetime = 0.45f,
                    Size = 0.45f,
                    Position = position,
                    IsLocal = true,
                },
                new Emitter(ParticleSprite.Dust, Dust, Dust.Fade(0))
                {
                    Count = 10,
                    Speed = 3,
                    Lifetime = 0.5f,
                    Size = 0.7f,
                    Sizes = [0.5f, 1.6f],
                    // Points upwards, so that the growing puffs do not intersect the ground.
                    Shape = ParticleShape.Cone,
                    Angle = 70,
                    Rotation = new(-90, 0, 0),
                    Position = position,
                    IsLocal = true,
                }
            );

        // Pickups differ in colour alone; shape, timing and sound are the same for all of them.
        void Gain(FxEventType eventType, Color color) =>
            Add(
                eventType,
                GameSound.PowerUp,
                Emitter.Single(ParticleSprite.Ring, color, color.Fade(0)) with
                {
                    Lifetime = 0.45f,
                    Size = 1.6f,
                    Sizes = [0.6f, 3],
                    Position = new(0, 0.8f, 0),
                },
                new Emitter(ParticleSprite.Twinkle, color, color.Fade(0))
                {
                    Count = 12,
                    Speed = 4,
                    Lifetime = 0.5f,
                    Size = 0.4f,
                    Position = new(0, 1, 0),
                    IsLocal = true,
                }
            );

        // The factory keeps an effect alive for its longest emitter or its stretched sound, plus
        // 0.1 s. With emitters of 0.45 and 0.5 s that is at least 0.6 s.
        void Add(FxEventType eventType, GameSound sound, params ReadOnlySpan<Emitter> emitters) =>
            _effects.Add((eventType, _factory.Make($"Car {eventType}", sound, emitters)));
    }

    /// <param name="chassis">Receives the exhaust smoke and the engine sound.</param>
    public void AddTo(SceneObject car, SceneObject chassis, CarBody body)
    {
        // This call also creates the audio source that is fetched next, so it must come first and
        // needs a sound.
        _factory.AddLoop(chassis, GameSound.Engine, Smoke(body, -1), Smoke(body, 1));
        // Distance attenuation keeps a parked car silent until the runner approaches.
        var engine = chassis.Get<AudioSource>()!;
        (engine.IsSpatial, engine.NearDistance, engine.FarDistance) = (true, 12, 60);
        // CarTemplates later looks up this manager to show the driver, so the car must have it by
        // then.
        var manager = car.Add<FxEventManager>();
        // One-shots hang on the car itself and not on the chassis, so they do not lean or bounce
        // with it.
        foreach (var (eventType, effect) in _effects)
            effect.AddTo(manager, eventType, car.Transform);
        foreach (var crash in Crashes)
            CameraTriggers.AddImpact(manager, crash, CameraEventNode.ECharacterAction.CarModeCrash);
    }

    /// <summary>
    /// The side mirrors only X: an exhaust at X 0.4 gives pipes at -0.4 and 0.4, with the same
    /// height and depth.
    /// </summary>
    private static Emitter Smoke(CarBody body, int side) =>
        new(ParticleSprite.Dust, Color.White.Fade(0.7f), Color.White.Fade(0))
        {
            Rate = 16,
            Speed = 1.5f,
            Lifetime = 0.35f,
            Size = 0.14f,
            Sizes = [0.5f, 2],
            Shape = ParticleShape.Cone,
            ShapeSize = new(0.02f),
            Position = body.Exhaust with { X = side * body.Exhaust.X },
            Rotation = new(-25, 180, 0),
            IsLocal = true,
        };
}
