using Talvo.Art;
using Talvo.Art.Sounds;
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
    /// Pickup effects spawn at the runner's chest. This offset moves them towards the camera so that the runner does not hide them.
    /// </summary>
    private static readonly Vector3 BehindRunner = new(0, 1.35f, -0.6f);

    private static readonly Emitter Flash = new(ParticleSprite.Glow, Color.Hex("FFB020").Fade(0.9f), Color.Hex("FF9010").Fade(0))
    {
        Count = 1,
        Speed = 0,
        Size = 1.1f,
        Sizes = [0.6f, 1.3f],
        Lifetime = 0.18f,
        ShapeSize = Vector3.Zero,
        Position = BehindRunner,
        IsLocal = true,
    };

    private static readonly Emitter Twinkles = new(ParticleSprite.Twinkle, Color.White, Gold, Gold)
    {
        Count = 6,
        Speed = 2.6f,
        Size = 0.42f,
        Position = BehindRunner,
        IsLocal = true,
    };

    private static readonly Emitter Stars = new(ParticleSprite.Star, Gold, Gold, Gold.Fade(0))
    {
        Count = 7,
        Speed = 3.6f,
        Lifetime = 0.7f,
        Size = 0.3f,
        Acceleration = new(0, -7, 0),
    };

    private Effect _coin = null!;
    private Effect _loot = null!;
    private Effect _hit = null!;
    private Effect _break = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var desk = await content.Of<EffectFactory>();
        _coin = desk.Make("FX_Coin", GameSound.Coin, Flash, Twinkles);
        _loot = desk.Make(
            "FX_Loot",
            GameSound.PowerUp,
            Flash with
            {
                Size = 2.4f,
                Lifetime = 0.3f,
            },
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
        _hit = desk.Make("FX_Blow", GameSound.Hit, Stars, Clouds(6));
        _break = desk.Make("FX_Break", GameSound.Crash, Stars, Clouds(12));
        foreach (var effect in (Effect[])[_coin, _loot, _hit, _break])
            content.Bundle("common").Add(effect.Template);
    }

    public void AddTo(SceneObject template)
    {
        switch (template.Get<LaneObjectBase>())
        {
            case LaneObjectPickup pickup:
                On(template, FxEventType.INGAME_LO_CharacterHit, AtRunner(pickup.IsVacuumable ? _coin : _loot));
                break;

            // Crashes into obstacles of the avoid kind are shown by the runner's death animation instead.
            case LaneObjectObstacle { DeathAnimationType: not LaneObjectObstacle.DeathAnimation.DeathAvoid }:
                On(template, FxEventType.INGAME_LO_CharacterHit, AtRunner(_hit));
                break;
        }
        if (template.Get<LaneObjectObstacle>() is not null)
            On(template, FxEventType.INGAME_LO_Break, At(template.Transform, _break));
    }

    private static void On(SceneObject owner, FxEventType eventType, FxActionInstantiateObject action)
    {
        var effects = owner.Get<FxEventManager>() ?? owner.Add<FxEventManager>();
        effects.Events[eventType] = new() { Actions = [action] };
    }

    private static FxActionInstantiateObject AtRunner(Effect effect) =>
        new()
        {
            Prefab = effect.Template,
            Duration = effect.Seconds,
            ParentToCharacter = true,
        };

    /// <summary>Spawns the effect at the transform's position, unparented, so that it outlives its owner.</summary>
    private static FxActionInstantiateObject At(Transform place, Effect effect) =>
        new()
        {
            Prefab = effect.Template,
            Duration = effect.Seconds,
            Parent = place,
            AtParentPosition = true,
        };

    private static Emitter Clouds(int count) =>
        new(ParticleSprite.Puff, Dust.Fade(0.9f), Dust.Fade(0))
        {
            Count = count,
            Speed = 2,
            Lifetime = 0.5f,
            Size = 0.45f,
            Sizes = [0.5f, 1.6f],
            ShapeSize = new(0.3f),
        };
}
