using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Art.Gear;
using Talvo.Art.Modelling;
using Talvo.Art.Sounds;
using Talvo.Character;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Definitions;
using Talvo.Effects;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>
/// Gives each runner his gadget. The gadget itself stands where he stands, since its reach counts from there; what is seen of it
/// is in his hand or on his body.
/// </summary>
internal sealed class GadgetTemplates : IContent
{
    /// <summary>Where a hand closes round a grip.</summary>
    private static readonly Vector3 GripPlace = new(0, -0.07f, 0.01f);

    /// <summary>Who aims points along the road.</summary>
    private static readonly Quaternion GripTurn = Quaternion.Conjugate(GadgetClips.AimingHand);

    private readonly Material _material = new(Shaders.Figure) { Name = "Gear" };
    private readonly Mesh _freezeGun = FreezeGun.Build().ToMesh("Freeze gun");
    private readonly Mesh _vacuum = CoinVacuum.Build().ToMesh("Coin vacuum");
    private readonly Mesh _umbrella = FlameUmbrella.Build();
    private EffectDesk _effects = null!;
    private FreezeBullet _bullet = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _effects = await content.Of<EffectDesk>();
        _bullet = await content.Of<FreezeBullet>();
    }

    public void Equip(SceneObject runner, GadgetType gadget, AgentLook look)
    {
        switch (gadget)
        {
            case GadgetType.FreezeGun_01:
                AddFreezeGun(runner);
                break;
            case GadgetType.Vacuum_01:
                AddVacuum(runner);
                break;
            case GadgetType.FlameThrowerUmbrella_01:
                AddUmbrella(runner);
                break;
            case GadgetType.Glide_01:
                AddWings(runner, look);
                break;
            case GadgetType.Jetpack_01:
                AddRockets(runner);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(gadget), gadget, "Nobody has built it.");
        }
    }

    private void AddFreezeGun(SceneObject runner)
    {
        var (gun, effects) = Add<GadgetFreezeGun>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _freezeGun);
        gun._shootTransform = PlaceIn(hand, "Muzzle", FreezeGun.Muzzle);
        gun.FreezRayBullet = _bullet.Template;
        gun.ShootFrequency = 2;
        _effects.While(hand.SceneObject, null, GadgetSprays.Vapour);
        _effects
            .Make("FreezeShot", GameSound.FreezeShot, GadgetSprays.Shot)
            .AddTo(effects, FxEventType.INGAME_CH_Shoot, gun._shootTransform);
    }

    private void AddVacuum(SceneObject runner)
    {
        var (vacuum, effects) = Add<GadgetVacuum>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _vacuum);
        vacuum._suckingTransform = PlaceIn(hand, "Mouth", CoinVacuum.Mouth);
        _effects.WhileWorking(effects, hand.Transform, GameSound.Suction, GadgetSprays.Suction);
    }

    private void AddUmbrella(SceneObject runner)
    {
        var (umbrella, effects) = Add<GadgetUmbrella>(runner, IGadget.GadgetType.Gun);
        umbrella.renderer = Hold<SkinnedMeshRenderer>(runner, _umbrella);
        umbrella.renderer.SetBlendShape(0, 100);
        _effects.Make("Unfold", GameSound.Unfold).AddTo(effects, FxEventType.INGAME_CH_AbilityEnabled, runner.Transform);
        _effects.WhileWorking(effects, umbrella.renderer.Transform, GameSound.Flames, GadgetSprays.Flames);
        _effects.Make("Blaze", GameSound.Hit, GadgetSprays.Blaze).AddTo(effects, FxEventType.INGAME_CH_ObstacleHit, runner.Transform);
    }

    /// <summary>She wears them under the jacket.</summary>
    private void AddWings(SceneObject runner, AgentLook look)
    {
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        var flight = Worn.InFlight.AddTo(runner);
        var wings = new SceneObject("Wings", flight.Transform).Add<SkinnedMeshRenderer>();
        wings.SharedMesh = GlideWings.Make(look);
        wings.SharedMaterial = _material;
        wings.Bones = runner.GetBelow<SkinnedMeshRenderer>()!.Bones;
        _effects.While(flight, GameSound.Wind, GadgetSprays.Wind);
    }

    private void AddRockets(SceneObject runner)
    {
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        _effects.While(Worn.InFlight.AddTo(runner), GameSound.Rockets, GadgetSprays.Rocket(-1), GadgetSprays.Rocket(1));
    }

    private static (T Gadget, FxEventManager Effects) Add<T>(SceneObject runner, IGadget.GadgetType held)
        where T : IGadget, new()
    {
        var gadget = new SceneObject("Gadget", runner.Transform);
        var effects = gadget.Add<FxEventManager>();
        var made = gadget.Add<T>();
        made.Type = held;
        return (made, effects);
    }

    private static Transform PlaceIn(Component hand, string name, Vector3 place)
    {
        var transform = new SceneObject(name, hand.Transform).Transform;
        transform.LocalPosition = place;
        return transform;
    }

    /// <summary>Puts something into the right hand, where it is seen while he uses it.</summary>
    private T Hold<T>(SceneObject runner, Mesh mesh)
        where T : MeshRenderer, new()
    {
        var hand = Worn.InHand.AddTo(runner);
        hand.Transform.LocalPosition = GripPlace;
        hand.Transform.LocalRotation = GripTurn;
        var model = hand.Add<T>();
        model.SharedMesh = mesh;
        model.SharedMaterial = _material;
        return model;
    }
}
