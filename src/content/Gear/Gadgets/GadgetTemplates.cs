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
/// Equips runners with their gadgets. The gadget component sits at the runner's origin, from which its range is measured; its model is
/// attached to the hand or the body.
/// </summary>
internal sealed class GadgetTemplates : IContent
{
    /// <summary>Position of a grip in the hand bone's space.</summary>
    private static readonly Vector3 GripPlace = new(0, -0.07f, 0.01f);

    /// <summary>Makes the gadget point along the road in the aiming pose.</summary>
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
                throw new ArgumentOutOfRangeException(nameof(gadget), gadget, "This gadget has no template.");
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

    /// <summary>The wings are visible only in flight.</summary>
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

    /// <summary>Attaches a model to the right hand; it is visible while the gadget is in use.</summary>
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
