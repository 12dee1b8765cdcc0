/*
 * Builds the template of the freeze gun's bullet once, for GadgetTemplates to hand to each freeze
 * gun. The root object carries the collider, the Bullet component and the event manager, while the
 * visible shard is a child with the trail attached. When the hit event is raised on the root, its
 * event manager instantiates the separate hit effect at the shard's position.
 */
using Talvo.Art;
using Talvo.Art.Modelling;
using Talvo.Art.Sounds;
using Talvo.Character;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using Talvo.Track;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>The freeze gun's projectile: an ice shard with a frost trail.</summary>
internal sealed class FreezeBullet : IContentProvider
{
    /// <summary>
    /// Null until AddTo has run, so users must await this provider before they read it.
    /// </summary>
    public Bullet Template { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var effects = await content.Of<EffectFactory>();

        var bullet = SceneObject.Template("FreezeBullet");
        bullet.Layer = Layers.Number("Character");
        // The sphere spans heights from 0.4 to 1.4 above the bullet's origin, much more than the
        // thin shard drawn below.
        var reach = bullet.Add<SphereCollider>();
        (reach.Center, reach.Radius) = (new(0, 0.9f, 0), 0.5f);
        Template = bullet.Add<Bullet>();
        Template.ignore =
        [
            LaneObjectObstacle.ObstacleObjectType.RampUp,
            LaneObjectObstacle.ObstacleObjectType.RampLoop,
            LaneObjectObstacle.ObstacleObjectType.RampDown,
            LaneObjectObstacle.ObstacleObjectType.LaneChangeLeft,
            LaneObjectObstacle.ObstacleObjectType.LaneChangeRight,
            LaneObjectObstacle.ObstacleObjectType.SpringBoard,
            LaneObjectObstacle.ObstacleObjectType.SpeedUp,
        ];

        var ice = new MeshBuilder();
        // The ball is stretched along z, the axis of the shard's length.
        ice.AddBall(default, new(0.09f, 0.09f, 0.34f), EffectColors.Ice.Emissive(0.7f), 6, 5);
        var shard = AddMesh("Shard", bullet.Transform, ice.ToMesh("Shard"), new(Shaders.Figure) { Name = "Ice" });
        effects.AddLoop(shard.SceneObject, null, GadgetEmitters.Trail);
        // The trail hangs on this same transform, so it follows the shard.
        Template._effectTransform = shard;

        // The hit effect is detached, because the bullet is removed on impact.
        var hit = effects.Make("FreezeHit", GameSound.Freeze, GadgetEmitters.FrozenHit);
        // ParentPositionOnly takes the place from the shard but not its rotation. The duration
        // comes from the effect itself, so it needs no second number here.
        bullet
            .Add<FxEventManager>()
            .Add(
                FxEventType.INGAME_LO_FreezeBulletHit,
                new FxActionInstantiateObject
                {
                    Prefab = hit.Template,
                    Parent = shard,
                    ParentPositionOnly = true,
                    Duration = hit.Seconds,
                }
            );
    }
}
