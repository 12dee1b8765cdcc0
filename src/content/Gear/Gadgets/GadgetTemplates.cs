/*
 * Adds the gadget component, its model and its effects to a runner. AddTo first fetches the effect
 * factory and the freeze bullet; afterwards Equip picks one private method by gadget type. Those
 * methods combine Add, which creates the logic object with its own event manager, with either Hold
 * for a model in the hand or an in-flight attachment for wings and rockets. Effects are then bound
 * to events on the gadget's manager, except flight sounds, which use the runner's.
 */
using Talvo.Art.Figures.Agents;
using Talvo.Art.Gear;
using Talvo.Art.Sounds;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Gear.Effects;
using Talvo.Definitions;
using Talvo.Effects;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>
/// Equips runners with their gadgets. The gadget component sits at the runner's origin, from which its range is measured; its model is
/// attached to the hand or the body. The agent's animation shows the model with a delay, so sounds are not attached to it.
/// </summary>
internal sealed class GadgetTemplates : IContentProvider
{
    /// <summary>Position of a grip in the hand bone's space.</summary>
    private static readonly Vector3 GripPosition = new(0, -0.07f, 0.01f);

    /// <summary>Makes the gadget point along the road in the aiming pose.</summary>
    private static readonly Quaternion GripRotation = Quaternion.Conjugate(GadgetClips.AimingHand);

    /// <summary>
    /// Shared by the hand-held models and the wings, so a change to it shows on each of them.
    /// </summary>
    private readonly Material _material = new(Shaders.Figure) { Name = "Gear" };
    /// <summary>
    /// The three hand-held meshes are built once and reused for each runner. The wings are not
    /// among them, because their shape depends on the agent's look.
    /// </summary>
    private readonly Mesh _freezeGun = FreezeGun.Build().ToMesh("Freeze gun");
    private readonly Mesh _vacuum = CoinVacuum.Build().ToMesh("Coin vacuum");
    private readonly Mesh _umbrella = FlameUmbrella.Build();
    /// <summary>
    /// This field and the two below stay null until AddTo has run.
    /// </summary>
    private EffectFactory _effects = null!;
    private Effect _draw = null!;
    private FreezeBullet _bullet = null!;

    /// <summary>
    /// The factory has to come first, because the draw effect is made with it.
    /// </summary>
    public async Task AddTo(ContentBuilder content)
    {
        _effects = await content.Of<EffectFactory>();
        _draw = _effects.Make("Draw", GameSound.Unfold);
        _bullet = await content.Of<FreezeBullet>();
    }

    /// <summary>
    /// Needs a completed AddTo and a runner that already has its body and its own event manager,
    /// which the flying gadgets use. Call it once per runner, since each call adds another gadget
    /// object.
    /// </summary>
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
            // A gadget type without a case fails here while the templates are built, instead of
            // leaving a runner silently unequipped.
            default:
                throw new ArgumentOutOfRangeException(nameof(gadget), gadget, "This gadget has no template.");
        }
    }

    private void AddFreezeGun(SceneObject runner)
    {
        var (gun, effects) = Add<GadgetFreezeGun>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _freezeGun);
        // The point is a child of the hand model, so shots and the muzzle flash follow the hand.
        // Muzzle is in the model's own space, as is the position of the vapour below.
        gun._shootTransform = AddPoint("Muzzle", hand.Transform, FreezeGun.Muzzle);
        gun.FreezRayBullet = _bullet.Template;
        gun.ShootFrequency = 2;
        _effects.AddLoop(hand.SceneObject, null, GadgetEmitters.Vapour);
        // The draw sound is placed at the runner, not at the hand model, which may still be hidden
        // when the ability starts.
        _draw.AddTo(effects, FxEventType.INGAME_CH_AbilityEnabled, runner.Transform);
        _effects
            .Make("FreezeShot", GameSound.FreezeShot, GadgetEmitters.Shot)
            .AddTo(effects, FxEventType.INGAME_CH_Shoot, gun._shootTransform);
    }

    private void AddVacuum(SceneObject runner)
    {
        var (vacuum, effects) = Add<GadgetVacuum>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _vacuum);
        vacuum._suckingTransform = AddPoint("Mouth", hand.Transform, CoinVacuum.Mouth);
        // Particles and sound are split into two loops: the particles belong at the nozzle and may
        // appear with the model, while the sound sits on the gadget object and starts without that
        // delay.
        _effects.AddGadgetLoop(effects, hand.Transform, sound: null, GadgetEmitters.Suction);
        _effects.AddGadgetLoop(effects, effects.Transform, GameSound.Suction);
    }

    private void AddUmbrella(SceneObject runner)
    {
        var (umbrella, effects) = Add<GadgetUmbrella>(runner, IGadget.GadgetType.Gun);
        // A skinned renderer is needed here, because the umbrella opens and closes through a blend
        // shape.
        umbrella.renderer = Hold<SkinnedMeshRenderer>(runner, _umbrella);
        // Weight 100 is the closed umbrella and 0 the open one, so the runner starts with it
        // closed.
        umbrella.renderer.SetBlendShape(0, 100);
        _draw.AddTo(effects, FxEventType.INGAME_CH_AbilityEnabled, runner.Transform);
        _effects.AddGadgetLoop(effects, umbrella.renderer.Transform, sound: null, GadgetEmitters.Flames);
        _effects.AddGadgetLoop(effects, effects.Transform, GameSound.Flames);
        _effects.Make("Blaze", GameSound.Whoosh, GadgetEmitters.Blaze).AddTo(effects, FxEventType.INGAME_CH_ObstacleHit, runner.Transform);
        // The camera reacts to the same event as the blaze, so both start with the hit on the
        // obstacle.
        CameraTriggers.AddImpact(effects, FxEventType.INGAME_CH_ObstacleHit, CameraEventNode.ECharacterAction.Collision);
    }

    /// <summary>The wings are visible only in flight.</summary>
    private void AddWings(SceneObject runner, AgentLook look)
    {
        // The returned event manager is not needed, because flight effects hang on the attachment
        // and the sound on the runner.
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        var flight = Attachment.InFlight.AddTo(runner);
        var wings = new SceneObject("Wings", flight.Transform).Add<SkinnedMeshRenderer>();
        wings.SharedMesh = GlideWings.Make(look);
        wings.SharedMaterial = _material;
        // The wings bend with the runner's skeleton. Their mesh refers to bones by index, so
        // GlideWings must use the same bone order as the body's renderer, and the body must exist
        // before the wings are added.
        wings.Bones = runner.GetInChildren<SkinnedMeshRenderer>()!.Bones;
        _effects.AddLoop(flight, sound: null, GadgetEmitters.Wind);
        AddFlightSound(runner, GameSound.Wind);
    }

    private void AddRockets(SceneObject runner)
    {
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        // One flame per nozzle, at x = -0.135 and x = 0.135. Both hang on the in-flight
        // attachment, so they need no events of their own.
        _effects.AddLoop(Attachment.InFlight.AddTo(runner), sound: null, GadgetEmitters.Rocket(-1), GadgetEmitters.Rocket(1));
        AddFlightSound(runner, GameSound.Rockets);
    }

    /// <summary>The runner raises the events of a flight, which can outlast the gadget until the road allows landing.</summary>
    private void AddFlightSound(SceneObject runner, GameSound sound) =>
        _effects.AddGadgetLoop(runner.Get<FxEventManager>()!, runner.Transform, sound);

    /// <summary>
    /// Creates the logic object at the runner's origin. GearScene finds it by the name "Gadget" to
    /// remove it, so the name must match there.
    /// </summary>
    private static (T Gadget, FxEventManager Effects) Add<T>(SceneObject runner, IGadget.GadgetType held)
        where T : IGadget, new()
    {
        var gadget = new SceneObject("Gadget", runner.Transform);
        var effects = gadget.Add<FxEventManager>();
        var component = gadget.Add<T>();
        component.Type = held;
        return (component, effects);
    }

    /// <summary>Attaches a model to the right hand; it is visible while the gadget is in use.</summary>
    private T Hold<T>(SceneObject runner, Mesh mesh)
        where T : MeshRenderer, new()
    {
        // The pose is set on the attachment itself, which also carries the renderer. Points and
        // effects added to it are therefore in the model's space, and GearScene can find the
        // renderer directly on it.
        var hand = Attachment.InHand.AddTo(runner);
        hand.Transform.LocalPosition = GripPosition;
        hand.Transform.LocalRotation = GripRotation;
        var model = hand.Add<T>();
        model.SharedMesh = mesh;
        model.SharedMaterial = _material;
        return model;
    }
}
