/*
 * Builds the settings and templates of four weapons, two that launch projectiles and two that fire
 * rays. AddTo awaits the effect factory and the materials, keeps them in fields that the helpers
 * read, and then runs the four Make methods. Each of these starts an attack with BeginAttack and a
 * view with BeginView, adds what is special to the weapon, and passes both roots to Pack. Pack
 * puts a root in the "common" bundle and returns the reference by name that the setup stores.
 */
using Talvo.Art;
using Talvo.Art.Bosses;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Sounds;
using Talvo.Bosses;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Bosses;

/// <summary>The weapons of the boss and the escort: their views, their attacks and their settings.</summary>
internal sealed class BossWeapons : IContentProvider
{
    /// <summary>Seconds for which a weapon charges before its shot.</summary>
    public const float RayWarning = 0.9f;

    /// <inheritdoc cref="RayWarning"/>
    public const float BoltWarning = 0.45f;

    private static readonly Color Cyan = LaneObjectColors.Forward;

    /// <summary>
    /// Assigned together at the start of AddTo; the Make methods and their helpers depend on them,
    /// so none may run earlier.
    /// </summary>
    private ContentBuilder _content = null!;
    private EffectFactory _effects = null!;
    private LaneObjectMaterials _materials = null!;

    /// <summary>
    /// Null until AddTo has built all four. Awaiting ContentBuilder.Of for this provider guarantees
    /// that they are set.
    /// </summary>
    public WeaponSetup Rockets { get; private set; } = null!;
    public WeaponSetup DisarmRay { get; private set; } = null!;
    public WeaponSetup PigeonBolt { get; private set; } = null!;
    public WeaponSetup PigeonRay { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        (_content, _effects, _materials) = (content, await content.Of<EffectFactory>(), await content.Of<LaneObjectMaterials>());
        (Rockets, DisarmRay, PigeonBolt, PigeonRay) = (MakeRockets(), MakeDisarmRay(), MakePigeonBolt(), MakePigeonRay());
    }

    private ProjectileWeaponSetup MakeRockets()
    {
        var rocket = BeginAttack<Projectile>("Rocket", BossGear.BuildRocket(), GameSound.Explosion, BossEmitters.Explosion(size: 3));
        // Child 0 is the model from BeginAttack. Scaling it instead of the root leaves the trail,
        // a sibling, at its own size and offset.
        rocket.Transform.Children[0].LocalScale = new(1.4f);
        _effects.AddLoop(rocket.SceneObject, sound: null, BossEmitters.Trail(EffectColors.Fire) with { Position = new(0, 0, -0.7f) });
        var view = BeginView("Rocket launcher");
        On(view, WeaponFxType.Activate, GameSound.DroneAlarm);
        On(view, WeaponFxType.Shoot, GameSound.Whoosh, BossEmitters.Pulse(EffectColors.Gold, size: 2));
        // Both move curves return to 0 at key 1, so the sideways and upward deviation is gone at
        // the end of the flight.
        return new()
        {
            Projectile = Pack(rocket),
            WeaponView = Pack(view),
            XMoveCurve = Curve.Smooth((0, 0), (0.3f, 0.1f), (1, 0)),
            YMoveCurve = Curve.Smooth((0, 0), (0.5f, 0.14f), (1, 0)),
            ProjectileProgressCurve = Curve.Linear((0, 0), (1, 1)),
            ProjectileSpeed = 30,
        };
    }

    private RayWeaponSetup MakeDisarmRay()
    {
        var ray = BeginAttack<BossDisarmRay>(
            "Disarm ray",
            BossGear.BuildBeam(0.08f, Color.White),
            GameSound.Hit,
            BossEmitters.Pulse(BossColors.Ray, size: 2)
        );
        // The beam model is child 0, because BeginAttack adds it before the particle systems below
        // are appended.
        ray.ToScale = ray.Transform.Children[0].SceneObject;
        // Speed divided by Rate gives the gap between rings, here 22 / 22 = 1 unit; changing only
        // one of them stretches or squeezes the row.
        ray.ToChangeTime = AddParticles(
            ray,
            BossEmitters.Jet with
            {
                Sprite = ParticleSprite.Ring,
                Colors = [BossColors.Ray],
                Rate = 22,
                Speed = 22,
                Angle = 0,
                Sizes = [1.3f, 0.9f],
                Rotation = default,
            }
        );

        // The halo is a throbbing mesh particle whose y axis lies along the ray.
        var halo = new MeshBuilder();
        halo.AddTube([Vector3.Zero, Vector3.UnitY], _ => 0.22f, 8, Color.White);
        // Speed 0 keeps the halo in place. At a rate of 16 and a lifetime of 0.15, about 2.4
        // fading copies overlap on average, which makes the throb. The empty Sizes drops the size
        // steps of the jet, so Size alone counts.
        ray.ToChangeOffset = AddParticles(
            ray,
            BossEmitters.Jet with
            {
                Colors = [BossColors.Ray.Fade(0.7f), BossColors.Ray.Fade(0)],
                Rate = 16,
                Speed = 0,
                Lifetime = 0.15f,
                Size = 1,
                Sizes = [],
            }
        );
        ray.ToChangeOffset.Settings.Mesh = halo.ProjectTexture(new(0.5f, 0.5f, 0.5f, 0.5f)).ToMesh("Ray halo");

        var view = BeginView("Ray cannon");
        // Starts inactive, so the slow charging loop stays hidden until the Activate step below
        // enables it.
        var charging = new SceneObject("Charging", view.Transform) { IsActive = false };
        _effects.AddLoop(charging, sound: null, BossEmitters.Charging(BossColors.Ray, size: 2.2f, rate: 2.5f));
        On(view, WeaponFxType.Activate, GameSound.DroneAlarm);
        view.Add(WeaponFxType.Activate, new FxActionEnableDisableGameObject { gameObject = charging, stateToChange = true });
        // This entry has no effects of its own and exists to carry the stop flag. It replaces the
        // whole event, so effects for Deactivate must be added after it.
        view.Events[WeaponFxType.Deactivate] = new() { StopOtherEventsWhenPlay = true };
        On(view, WeaponFxType.PreEffect, GameSound.ChargeUp, BossEmitters.Charging(BossColors.Ray, size: 2.6f, rate: 9));
        On(view, WeaponFxType.Shoot, GameSound.Zap, BossEmitters.Pulse(BossColors.Ray, size: 4));
        return new()
        {
            Ray = Pack(ray),
            WeaponView = Pack(view),
            ForcePreShootTime = RayWarning,
            HitDuration = 0.55f,
            PoolSize = 1,
        };
    }

    private ProjectileWeaponSetup MakePigeonBolt()
    {
        var core = new MeshBuilder();
        core.AddBall(Vector3.Zero, new(0.17f, 0.17f, 0.3f), Color.White.Emissive(1), 8, 5);
        // The hit emitters are a params array, so the explosion's emitters have to be spread into
        // one collection to add a pulse to them.
        var bolt = BeginAttack<Projectile>(
            "Pigeon bolt",
            core,
            GameSound.Explosion,
            [.. BossEmitters.Explosion(size: 2), BossEmitters.Pulse(Cyan, size: 4.5f)]
        );
        _effects.AddLoop(bolt.SceneObject, sound: null, BossEmitters.Trail(Color.White, Cyan, LaneObjectColors.ForwardDark.Fade(0)));
        var view = BeginView("Pigeon cannon");
        On(view, WeaponFxType.PreEffect, GameSound.GadgetCharged, BossEmitters.Charging(Cyan, size: 1.8f, rate: 8));
        On(view, WeaponFxType.Shoot, GameSound.FreezeShot, BossEmitters.Pulse(Cyan, size: 1.8f));
        // The bolt swings 0.1 to one side, then 0.08 to the other, and ends at 0. Its progress
        // lags at first: 35% of the way in the first half of the time and 65% in the second, so it
        // speeds up towards the target.
        return new()
        {
            Projectile = Pack(bolt),
            WeaponView = Pack(view),
            XMoveCurve = Curve.Smooth((0, 0), (0.3f, 0.1f), (0.7f, -0.08f), (1, 0)),
            ProjectileProgressCurve = Curve.Linear((0, 0), (0.5f, 0.35f), (1, 1)),
            ProjectileSpeed = 14,
            ForcePreShootTime = BoltWarning,
        };
    }

    private RayWeaponSetup MakePigeonRay()
    {
        var ray = BeginAttack<BaseRay>("Pigeon ray", BossGear.BuildBeam(0.04f, Cyan), GameSound.Zap, BossEmitters.Pulse(Cyan, size: 2));
        // The disarm ray hands its beam to ToScale, but this one gets its length here: 12 times
        // that of the built mesh, with the thickness unchanged.
        ray.Transform.Children[0].LocalScale = new(1, 1, 12);
        return new()
        {
            Ray = Pack(ray),
            WeaponView = Pack(BeginView("Pigeon laser")),
            HitDuration = 0.3f,
            PoolSize = 1,
        };
    }

    /// <summary>Begins an attack whose first child is its model, with the effect that it plays on its target.</summary>
    private T BeginAttack<T>(string name, MeshBuilder model, GameSound hitSound, params Emitter[] hit)
        where T : PoolableWeaponAttack, new()
    {
        // The model must remain the first child added, since callers reach it as Children[0].
        var attack = SceneObject.Template(name).Add<T>();
        AddMesh("Model", attack.Transform, model.ToMesh(name), _materials.Figure);
        var effect = _effects.Make($"FX_{name} hit", hitSound, hit);
        // The hit effect is a template of its own that the attack instantiates, and Duration comes
        // from that effect, so changing its emitters needs no change here.
        attack
            .SceneObject.Add<WeaponAttackFxManager>()
            .Add(
                WeaponAttackFxType.Hit,
                new FxActionInstantiateObject
                {
                    Prefab = effect.Template,
                    Duration = effect.Seconds,
                    ParentToTarget = true,
                }
            );
        return attack;
    }

    /// <summary>A weapon's view has only effects; the models belong to the characters that carry the weapon.</summary>
    private static WeaponFxEventManager BeginView(string name)
    {
        var template = SceneObject.Template(name);
        // The view has no model with a muzzle, so its own root serves as the point of the shot.
        template.Add<TalvoWeaponView>()._shootTransform = template.Transform;
        return template.Add<WeaponFxEventManager>();
    }

    /// <summary>
    /// Names the effect after view and step, such as "FX_Ray cannon Shoot". Without emitters, the
    /// step gets only its sound.
    /// </summary>
    private void On(WeaponFxEventManager view, WeaponFxType step, GameSound sound, params ReadOnlySpan<Emitter> emitters) =>
        _effects.Make($"FX_{view.Name} {step}", sound, emitters).AddTo(view, step, view.Transform);

    private ParticleSystem AddParticles(Component owner, Emitter emitter)
    {
        // Relies on AddLoop appending its object as the last child, so the system must be fetched
        // before anything else is added to the owner.
        _effects.AddLoop(owner.SceneObject, sound: null, emitter);
        return owner.Transform.Children[^1].SceneObject.Get<ParticleSystem>()!;
    }

    private Data.AssetData Pack(Component root)
    {
        // The reference has no path until ContentBuilder.Pack resolves it by name alone. The
        // root's name must therefore be unique across all bundles but the resources one, or the
        // build fails.
        _content.Bundle("common").Add(root.SceneObject);
        return _content.Reference(root.Name);
    }
}
