using Talvo.Art;
using Talvo.Art.Sounds;
using Talvo.Content.Bosses;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using Talvo.Track;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Effects;

/// <summary>Particle effects and sounds for collecting, hitting and breaking lane objects.</summary>
internal sealed class LaneObjectEffects : IContentProvider
{
    /// <summary>
    /// Offset that raises a pickup effect and moves it towards the camera, so that the runner does not hide it. Without it, the effect is
    /// below the point of contact.
    /// </summary>
    private static readonly Vector3 BehindRunner = new(0, 1.1f, -0.6f);

    /// <summary>
    /// Offset of the coin effect. Coins are collected several times a second, so the particles start ahead of the runner, who hides them
    /// from the camera until they have spread. At a greater height, the particles of coins collected by the vacuum would cover the road
    /// ahead.
    /// </summary>
    private static readonly Vector3 AheadOfRunner = new(0, 1.25f, 0.35f);

    private static readonly Vector3 ObstacleCenter = new(0, 0.6f, 1);

    private static readonly Emitter Flash = Emitter.Single(
        ParticleSprite.Glow,
        Color.Hex("FFB020").Fade(0.9f),
        Color.Hex("FF9010").Fade(0)
    ) with
    {
        Size = 2.4f,
        Sizes = [0.6f, 1.3f],
        Lifetime = 0.3f,
        Position = BehindRunner,
    };

    private static readonly Emitter Twinkles = new(ParticleSprite.Twinkle, Color.White, Gold, Gold)
    {
        Count = 6,
        Speed = 2.6f,
        Size = 0.42f,
        Position = BehindRunner,
        IsLocal = true,
    };

    private static readonly Emitter CoinTwinkles = Twinkles with
    {
        Colors = [Color.Hex("FFC21E")],
        Count = 3,
        Speed = 1.6f,
        Size = 0.34f,
        Sizes = [0.5f, 1, 0.9f, 0],
        Shape = ParticleShape.Cone,
        ShapeSize = new(0.6f),
        Angle = 85,
        Position = AheadOfRunner,
    };

    private static readonly Emitter Stars = new(ParticleSprite.Star, Gold, Gold, Gold.Fade(0))
    {
        Count = 7,
        Speed = 3.6f,
        Lifetime = 0.7f,
        Size = 0.3f,
        Acceleration = new(0, -7, 0),
    };

    private static readonly Emitter Splinters = new(ParticleSprite.Twinkle, Color.White, Ice, Frost)
    {
        Count = 20,
        Speed = 5,
        Lifetime = 0.6f,
        Size = 0.4f,
        Acceleration = new(0, -7, 0),
        Position = ObstacleCenter,
    };

    private EffectFactory _factory = null!;
    private Effect _coin = null!;
    private Effect _loot = null!;
    private Effect _hit = null!;

    public Effect Break { get; private set; } = null!;
    public Effect Shatter { get; private set; } = null!;
    public Effect Knockout { get; private set; } = null!;

    /// <summary>A knockout by the runner's kick, which has a sound of its own.</summary>
    public Effect KickedAway { get; private set; } = null!;
    public Effect Bounce { get; private set; } = null!;
    public Effect Whistle { get; private set; } = null!;
    public Effect DroneAlarm { get; private set; } = null!;
    public Effect LaserHum { get; private set; } = null!;
    public Effect Horn { get; private set; } = null!;
    public Effect Bell { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _factory = await content.Of<EffectFactory>();
        _coin = _factory.MakeCoin("FX_Coin", CoinTwinkles);
        _loot = _factory.Make(
            "FX_Loot",
            GameSound.PowerUp,
            Flash,
            Twinkles with
            {
                Count = 12,
                Speed = 3.5f,
                Lifetime = 0.6f,
            },
            Twinkles with
            {
                Colors = [Color.White, Air, Air.Fade(0)],
                Count = 10,
                Lifetime = 0.5f,
            }
        );
        _hit = _factory.Make("FX_Blow", GameSound.Hit, [Stars, .. Emitter.Dust(6)]);
        Break = _factory.Make("FX_Break", GameSound.Crash, [Stars with { Position = ObstacleCenter }, .. DustBesideObstacle(12)]);
        // Quieter than the crash of a car, because a pigeon can break an obstacle every second.
        Break.Template.Get<AudioSource>()!.Volume = 0.6f;
        Shatter = _factory.Make(
            "FX_Shatter",
            GameSound.Shatter,
            [Splinters, .. DustBesideObstacle(4).Select(side => side with { Colors = [Ice, Frost.Fade(0)] })]
        );
        var stars = Stars with { Count = 12, Speed = 5, Position = ObstacleCenter };
        Knockout = _factory.Make("FX_Knockout", GameSound.Spring, stars);
        KickedAway = _factory.Make("FX_KickedAway", sound: null, stars);
        Bounce = _factory.Make("FX_Bounce", GameSound.Spring, Splinters with { Colors = [Color.White, Air, Air.Fade(0)], Count = 8 });
        Whistle = _factory.Make("FX_Whistle", GameSound.Whistle);
        DroneAlarm = _factory.Make("FX_DroneAlarm", GameSound.DroneAlarm);
        LaserHum = _factory.Make("FX_LaserHum", GameSound.LaserHum);
        Horn = _factory.MakeHorn("FX_Horn");
        Bell = _factory.Make("FX_Bell", GameSound.Bell);
        foreach (
            var effect in (Effect[])
                [_coin, _loot, _hit, Break, Shatter, Knockout, KickedAway, Bounce, Whistle, DroneAlarm, LaserHum, Horn, Bell]
        )
            content.Bundle("common").Add(effect.Template);
    }

    public void AddTo(SceneObject template)
    {
        switch (template.Get<LaneObjectBase>())
        {
            case LaneObjectPickup pickup:
                PlayOnHit(template, pickup.IsVacuumable ? _coin : _loot);
                break;

            // Crashes into obstacles of the avoid kind are shown by the runner's death animation instead.
            case LaneObjectObstacle { DeathAnimationType: not LaneObjectObstacle.DeathAnimation.DeathAvoid }:
                PlayOnHit(template, _hit);
                break;
        }
    }

    /// <summary>Adds flames around the foot of an obstacle.</summary>
    public void AddFire(SceneObject owner) =>
        _factory.AddLoop(owner, sound: null, BossEmitters.Flames with { ShapeSize = new(0.5f), Position = new(0, 0.3f, -0.2f) });

    /// <summary>Adds sparks that crackle along a laser fence.</summary>
    public void AddSparks(SceneObject owner, Vector3 center) =>
        _factory.AddLoop(
            owner,
            sound: null,
            new Emitter(ParticleSprite.Twinkle, Color.White)
            {
                Rate = 24,
                Speed = 0,
                Lifetime = 0.22f,
                Size = 0.45f,
                Shape = ParticleShape.Box,
                ShapeSize = new(3, 0.6f, 0.05f),
                Position = center,
                IsLocal = true,
            }
        );

    /// <summary>Plays the effect at the runner when the runner touches the object.</summary>
    private static void PlayOnHit(SceneObject template, Effect effect) =>
        (template.Get<FxEventManager>() ?? template.Add<FxEventManager>()).Add(
            FxEventType.INGAME_LO_CharacterHit,
            new FxActionInstantiateObject
            {
                Prefab = effect.Template,
                Duration = effect.Seconds,
                ParentToCharacter = true,
            }
        );

    private static IEnumerable<Emitter> DustBesideObstacle(int count) =>
        Emitter.Dust(count).Select(side => side with { Position = side.Position + ObstacleCenter });
}
