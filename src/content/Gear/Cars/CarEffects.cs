using System.Numerics;
using Talvo.Art;
using Talvo.Art.Gear;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Gear.Cars;

internal sealed class CarEffects : IContent
{
    private readonly List<(FxEventType Happens, Effect Effect)> _effects = [];
    private EffectDesk _desk = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _desk = await content.Of<EffectDesk>();
        On(FxEventType.INGAME_CH_Awake, GameSound.PowerUp, Dust.Fade(0.8f), new(0, 0.3f, -1.2f));
        On(FxEventType.INGAME_CH_ObstacleHit, GameSound.Crash, Gold, new(0, 0.6f, 1.6f));
        On(FxEventType.INGAME_CH_ObstacleHitLeft, GameSound.Crash, Gold, new(-0.7f, 0.6f, 0.6f));
        On(FxEventType.INGAME_CH_ObstacleHitRight, GameSound.Crash, Gold, new(0.7f, 0.6f, 0.6f));
        Gain(FxEventType.INGAME_CH_TimeExtension, Air);
        Gain(FxEventType.INGAME_CH_DistanceBooster, Color.Hex("8CFF7A"));
        Gain(FxEventType.INGAME_CH_ScoreBooster, Color.Hex("FF8AE2"));
        Gain(FxEventType.INGAME_CH_CoinBundle, Gold);
        Gain(FxEventType.INGAME_CH_Suitcase, Ice);

        void On(FxEventType happens, GameSound sound, Color color, Vector3 place) =>
            Add(
                happens,
                sound,
                new Spray(SparkPicture.Twinkle, Color.White, color, color.Fade(0))
                {
                    Count = 14,
                    Speed = 6,
                    Life = 0.45f,
                    Size = 0.45f,
                    Place = place,
                    IsLocal = true,
                },
                new Spray(SparkPicture.Puff, Dust.Fade(0.8f), Dust.Fade(0))
                {
                    Count = 10,
                    Speed = 3,
                    Life = 0.5f,
                    Size = 0.7f,
                    Sizes = [0.5f, 1.6f],
                    Place = place,
                    IsLocal = true,
                }
            );

        void Gain(FxEventType happens, Color color) =>
            Add(
                happens,
                GameSound.PowerUp,
                new Spray(SparkPicture.Ring, color, color.Fade(0))
                {
                    Count = 1,
                    Speed = 0,
                    Life = 0.45f,
                    Size = 1.6f,
                    Sizes = [0.6f, 3],
                    Room = Vector3.Zero,
                    Place = new(0, 0.8f, 0),
                    IsLocal = true,
                },
                new Spray(SparkPicture.Twinkle, color, color.Fade(0))
                {
                    Count = 12,
                    Speed = 4,
                    Life = 0.5f,
                    Size = 0.4f,
                    Place = new(0, 1, 0),
                    IsLocal = true,
                }
            );

        void Add(FxEventType happens, GameSound sound, params ReadOnlySpan<Spray> sprays) =>
            _effects.Add((happens, _desk.Make($"Car {happens}", sound, sprays)));
    }

    /// <param name="chassis">Receives the exhaust smoke and the engine sound.</param>
    public void AddTo(SceneObject car, SceneObject chassis, CarBody body)
    {
        _desk.While(chassis, GameSound.Engine, Smoke(body, -1), Smoke(body, 1));
        var manager = car.Add<FxEventManager>();
        foreach (var (happens, effect) in _effects)
            effect.AddTo(manager, happens, car.Transform);
    }

    private static Spray Smoke(CarBody body, int side) =>
        new(SparkPicture.Puff, Color.White.Fade(0.55f), Color.White.Fade(0))
        {
            Rate = 16,
            Speed = 1.5f,
            Life = 0.35f,
            Size = 0.14f,
            Sizes = [0.5f, 2],
            Shape = ParticleShape.Cone,
            Room = new(0.02f),
            Place = body.Exhaust with { X = side * body.Exhaust.X },
            Turn = new(0, 180, 0),
            IsLocal = true,
        };
}
