using Talvo.Art;
using Talvo.Art.Modelling;
using Talvo.Art.Sounds;
using Talvo.Character;
using Talvo.Content.Building;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Sounds;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>What the freeze gun shoots: a shard of ice that draws frost behind it.</summary>
internal sealed class FreezeBullet : IContent
{
    public Bullet Template { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var sparks = await content.Of<Sparks>();
        var sounds = await content.Of<GameSounds>();

        var bullet = SceneObject.Template("FreezeBullet");
        bullet.Layer = Layers.Number("Character");
        var reach = bullet.Add<SphereCollider>();
        (reach.Center, reach.Radius) = (new(0, 0.8f, 0), 0.4f);
        Template = bullet.Add<Bullet>();
        Template.ignore =
        [
            LaneObjectObstacle.ObstacleObjectType.RampUp,
            LaneObjectObstacle.ObstacleObjectType.SpringBoard,
            LaneObjectObstacle.ObstacleObjectType.SpeedUp,
        ];

        var shard = new SceneObject("Shard", bullet.Transform);
        Template._effectTransform = shard.Transform;
        var renderer = shard.Add<MeshRenderer>();
        var ice = new MeshBuilder();
        ice.AddBall(default, new(0.07f, 0.07f, 0.26f), GearEffects.Ice.Glowing(0.7f), 6, 5);
        renderer.SharedMesh = ice.ToMesh("Shard");
        renderer.SharedMaterial = new(Shaders.Figure) { Name = "Ice" };
        sparks.Add(
            shard.Transform,
            new(SparkPicture.Puff, GearEffects.Ice, GearEffects.Frost.Fade(0))
            {
                Rate = 130,
                Speed = 0.3f,
                Life = 0.25f,
                Size = 0.24f,
            }
        );

        // The bullet is gone when its hit is seen.
        var hit = SceneObject.Template("FreezeHit");
        sparks.Add(
            hit.Transform,
            new(SparkPicture.Puff, GearEffects.Ice, GearEffects.Frost.Fade(0))
            {
                Count = 14,
                Speed = 3,
                Life = 0.5f,
                Size = 0.6f,
                Sizes = [0.5f, 1.4f],
            }
        );
        sparks.Add(
            hit.Transform,
            new(SparkPicture.Twinkle, Color.White, GearEffects.Frost)
            {
                Count = 12,
                Speed = 5,
                Life = 0.45f,
                Size = 0.3f,
                Pull = new(0, -9, 0),
            }
        );
        var sound = hit.Add<AudioSource>();
        (sound.Clip, sound.PlaysWhenShown) = (sounds[GameSound.Freeze], true);
        bullet.Add<FxEventManager>().Events[FxEventType.INGAME_LO_FreezeBulletHit] = new()
        {
            Actions =
            [
                new FxActionInstantiateObject
                {
                    Prefab = hit,
                    Parent = shard.Transform,
                    ParentPositionOnly = true,
                    Duration = 1,
                },
            ],
        };
    }
}
