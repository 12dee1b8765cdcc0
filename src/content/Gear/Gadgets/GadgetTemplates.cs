using System.Numerics;
using Talvo.Art;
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
        var gun = Add<GadgetFreezeGun>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _freezeGun).Transform;
        gun._shootTransform = new SceneObject("Muzzle", hand).Transform;
        gun._shootTransform.LocalPosition = FreezeGun.Muzzle;
        gun.FreezRayBullet = _bullet.Template;
        gun.ShootFrequency = 2;
        _effects.On(
            gun.SceneObject.Get<FxEventManager>()!,
            FxEventType.INGAME_CH_Shoot,
            gun._shootTransform,
            GameSound.FreezeShot,
            new(SparkPicture.Puff, GearEffects.Ice, GearEffects.Frost.Fade(0))
            {
                Count = 7,
                Speed = 3.5f,
                Size = 0.22f,
                Sizes = [0.5f, 1.6f],
                Life = 0.3f,
                Shape = ParticleShape.Cone,
                Room = new(0.03f),
                IsLocal = true,
            },
            new(SparkPicture.Twinkle, Color.White, GearEffects.Ice.Fade(0))
            {
                Count = 1,
                Speed = 0,
                Size = 0.7f,
                Life = 0.12f,
                IsLocal = true,
            }
        );
        _effects.While(
            hand.SceneObject,
            null,
            new Spray(SparkPicture.Puff, GearEffects.Ice.Fade(0.5f), GearEffects.Frost.Fade(0))
            {
                Rate = 14,
                Speed = 0.2f,
                Size = 0.16f,
                Sizes = [0.6f, 1.8f],
                Place = FreezeGun.Muzzle,
            }
        );
    }

    private void AddVacuum(SceneObject runner)
    {
        var vacuum = Add<GadgetVacuum>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<MeshRenderer>(runner, _vacuum);
        vacuum._suckingTransform = new SceneObject("Mouth", hand.Transform).Transform;
        vacuum._suckingTransform.LocalPosition = CoinVacuum.Mouth;
        _effects.While(
            hand.SceneObject,
            GameSound.Suction,
            new Spray(SparkPicture.Puff, GearEffects.Air.Fade(0), GearEffects.Air.Fade(0.9f))
            {
                Rate = 46,
                Speed = -4.2f,
                Life = 0.26f,
                Size = 0.13f,
                Sizes = [1, 0.5f],
                Stretch = 0.08f,
                Shape = ParticleShape.Cone,
                Room = new(0.55f),
                Angle = 26,
                Place = CoinVacuum.Mouth + new Vector3(0, 0, 1.05f),
                IsLocal = true,
            }
        );
    }

    private void AddUmbrella(SceneObject runner)
    {
        var umbrella = Add<GadgetUmbrella>(runner, IGadget.GadgetType.Gun);
        var hand = Hold<SkinnedMeshRenderer>(runner, _umbrella);
        umbrella.renderer = hand.SceneObject.Get<SkinnedMeshRenderer>();
        umbrella.renderer!.SetBlendShape(0, 100);
        _effects.While(
            hand.SceneObject,
            GameSound.Flames,
            new Spray(SparkPicture.Puff, GearEffects.Fire)
            {
                Rate = 70,
                Speed = 6,
                Life = 0.36f,
                Size = 0.5f,
                Sizes = [0.3f, 1.4f, 0.6f],
                Shape = ParticleShape.Cone,
                Room = new(0.05f),
                Angle = 24,
                Place = FlameUmbrella.Tip,
                IsLocal = true,
            }
        );
        var manager = umbrella.SceneObject.Get<FxEventManager>()!;
        _effects.On(manager, FxEventType.INGAME_CH_AbilityEnabled, runner.Transform, GameSound.Unfold);
        _effects.On(
            manager,
            FxEventType.INGAME_CH_ObstacleHit,
            umbrella.Transform,
            GameSound.Hit,
            new Spray(SparkPicture.Puff, GearEffects.Fire)
            {
                Count = 16,
                Speed = 5,
                Life = 0.4f,
                Size = 0.5f,
                Place = new(0, 1, 0.8f),
                IsLocal = true,
            }
        );
    }

    /// <summary>She wears them under the jacket.</summary>
    private void AddWings(SceneObject runner, AgentLook look)
    {
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        var flight = Worn.InFlight.AddTo(runner);
        var body = runner.GetBelow<SkinnedMeshRenderer>()!;
        var wings = new SceneObject("Wings", flight.Transform).Add<SkinnedMeshRenderer>();
        wings.SharedMesh = GlideWings.Make(look);
        wings.SharedMaterial = _material;
        wings.Bones = body.Bones;
        _effects.While(
            flight,
            GameSound.Wind,
            new Spray(SparkPicture.Puff, Color.White.Fade(0), Color.White.Fade(0.7f), Color.White.Fade(0))
            {
                Rate = 12,
                Speed = 0,
                Life = 0.5f,
                Size = 0.035f,
                Sizes = [1],
                Stretch = 0.08f,
                Shape = ParticleShape.Box,
                Room = new(2.4f, 1.2f, 0.4f),
                Pull = new(0, 0, -30),
            }
        );
    }

    private void AddRockets(SceneObject runner)
    {
        Add<GadgetGlideSuit>(runner, IGadget.GadgetType.Fly);
        var flight = Worn.InFlight.AddTo(runner);
        _effects.While(flight, GameSound.Rockets, Flame(-1), Flame(1));

        static Spray Flame(int side) =>
            new(SparkPicture.Puff, GearEffects.Fire)
            {
                Rate = 70,
                Speed = 5,
                Life = 0.24f,
                Size = 0.3f,
                Sizes = [0.6f, 1, 0.2f],
                Shape = ParticleShape.Cone,
                Room = new(0.02f),
                Angle = 7,
                Place = new(side * 0.135f, -0.15f, -0.2f),
                Turn = new(90, 0, 0),
                IsLocal = true,
            };
    }

    private static T Add<T>(SceneObject runner, IGadget.GadgetType held)
        where T : IGadget, new()
    {
        var gadget = new SceneObject("Gadget", runner.Transform);
        gadget.Add<FxEventManager>();
        var made = gadget.Add<T>();
        made.Type = held;
        return made;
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
