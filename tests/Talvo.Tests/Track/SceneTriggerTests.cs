/*
 * Checks two scene components on a small stage built in code: one plays a clip once the camera is
 * near, the other plays an effect when a body enters its collider. Each test places its objects,
 * moves one of them and calls Run, so that the components can react before the result is read.
 */
using Talvo.Effects;
using Talvo.Tests.Run;
using Talvo.Track;

namespace Talvo.Tests.Track;

public class SceneTriggerTests : StageTest
{
    [Fact]
    public void Scenery_moves_once_when_the_camera_comes_near_and_again_on_its_next_use()
    {
        var camera = new SceneObject("Camera").Add<Camera>().Transform;
        camera.Position = new(0, 0, -150);
        var gate = new SceneObject("Gate").Add<DistanceTrigger>();
        gate.l_animation = gate.SceneObject.Add<ClipPlayer>();
        // Closed holds X at 0 and Open moves it from 0 to 5, so X alone tells which clip has
        // acted.
        gate.l_animation.DefaultClip = Clip("Closed", 0);
        gate.l_animation.Add(gate.clip = Clip("Open", 5));
        Run(5);
        Assert.Equal(0, gate.Transform.LocalPosition.X);

        camera.Position = new(0, 0, -99);
        Run(60);
        Assert.Equal((5, false), (gate.Transform.LocalPosition.X, gate.l_animation.IsPlaying));

        // Switching the object off and on puts X back to 0 before any Run. The camera is still at
        // -99, so the clip plays again without a new approach.
        gate.SceneObject.IsActive = false;
        gate.SceneObject.IsActive = true;
        Assert.Equal(0, gate.Transform.LocalPosition.X);
        Run(60);
        Assert.Equal(5, gate.Transform.LocalPosition.X);

        static AnimationClip Clip(string name, float end)
        {
            var clip = new AnimationClip { Name = name, Length = 1 };
            clip.Tracks.Add(ClipTrack.Position("", Curve.Linear((0, 0), (1, end)), new(), new()));
            return clip;
        }
    }

    [Fact]
    public void An_effect_is_played_on_every_trigger_entry()
    {
        // The list is static and would otherwise keep entries from an earlier test.
        EffectRecorder.Played.Clear();
        var puddle = new SceneObject("Puddle");
        EffectRecorder.AddTo(puddle);
        var binder = puddle.Add<FxEventBinder>();
        (binder.collider, binder.manager) = (puddle.Add<BoxCollider>(), puddle.Get<FxEventManager>());
        binder.EventToBind = FxEventType.INGAME_LO_CharacterTresspass;
        var body = new SceneObject("Body");
        body.Add<SphereCollider>();
        body.Add<RigidBody>();
        body.Transform.Position = new(9, 0, 0);
        // The body goes from 9 to 0, back to 9 and to 0 again: two entries and one exit, hence two
        // effects.
        for (var i = 0; i < 3; i++)
        {
            Run(3);
            body.Transform.Position = new(i % 2 == 0 ? 0 : 9, 0, 0);
        }
        Run(3);
        Assert.Equal([FxEventType.INGAME_LO_CharacterTresspass, FxEventType.INGAME_LO_CharacterTresspass], EffectRecorder.Played);
    }
}
