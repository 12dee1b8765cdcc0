/*
 * Drives the run camera with a moving target and checks what the picture does. The constructor
 * builds the camera content and lets the virtual camera follow the target; the tests then raise
 * character events and call Move, which shifts the target and runs one frame. One test bounds the
 * movement on screen, the other traces the victory move through the follow notifications and the
 * returned task.
 */
using System.Numerics;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Events;

namespace Talvo.Content.Tests.Cameras;

/// <summary>Tests the run camera with a target that follows half of a runner's movement.</summary>
public sealed class GameCameraTests : StageTest
{
    private const float Frame = 1 / 60f;
    private const float Speed = 12;
    private const float HalfLane = 0.7f;
    private const float HalfJump = 0.85f;
    private const float JumpTime = 0.72f;

    private readonly Transform _target;
    private readonly Camera _camera;
    private readonly CameraEventNode _node;
    private readonly CharacterEvents _events;

    public GameCameraTests()
    {
        // The locator is static, so it is cleared before the node is instantiated; events of an
        // earlier test would otherwise remain in it.
        EventLocator.Destroy();
        _events = EventLocator.Find<CharacterEvents>();
        var build = new ContentBuilder().Of<GameCameras>();
        while (!build.IsCompleted)
            Run();
        _target = new SceneObject("Target").Transform;
        _camera = Objects.Instantiate(build.Result.Camera).Get<Camera>()!;
        _node = Objects.Instantiate(build.Result.RunCamera).Get<CameraEventNode>()!;
        var camera = _node.SceneObject.Get<VirtualCamera>()!;
        camera.Follow = camera.LookAt = _target;
        for (var i = 0; i < 10; i++)
            Move();
    }

    /// <summary>Measures the screen position of a point on the road 10 m ahead, in percent of the screen height.</summary>
    [Theory]
    [InlineData("change lanes")]
    [InlineData("jump")]
    [InlineData("slide")]
    [InlineData("speed up")]
    public void The_view_moves_smoothly_for_every_action(string action)
    {
        var screenPositions = new List<Vector3>();
        for (var frame = 0; frame < 150; frame++)
        {
            if (frame == 5)
                Raise(action);
            var time = MathF.Max(0, (frame - 5) * Frame);
            // air goes from 0 to 1 during the jump, so 4 * air * (1 - air) peaks at HalfJump after
            // 0.36 s and is 0 again from 0.72 s on.
            var air = MathF.Min(1, time / JumpTime);
            Move(action == "change lanes" ? MathF.Min(HalfLane, 4 * time) : 0, action == "jump" ? HalfJump * 4 * air * (1 - air) : 0);
            screenPositions.Add(
                _camera.WorldToScreen(_target.Position with { X = 0, Y = 0 } + new Vector3(0, 0, 10)) / Stage.Screen.Height * 100
            );
        }

        var steps = screenPositions.Zip(screenPositions.Skip(1), (from, to) => to - from).ToArray();
        // The lower bound fails a camera that does not react at all, the upper one a camera that
        // jumps by more than 0.6 % of the screen height in one frame.
        Assert.InRange(steps.Max(step => step.Length()), 0.02f, 0.6f);
        // Compares neighbouring steps to catch a sudden start or stop: steps of 0.05 and 0.3 in
        // one direction are both allowed above, but their difference of 0.25 fails here.
        Assert.InRange(steps.Zip(steps.Skip(1), Vector3.Distance).Max(), 0, 0.12f);
        Assert.Equal(60, _camera.FieldOfView, 0.5f);
    }

    [Fact]
    public void The_victory_move_waits_for_a_slope_move_and_completes_while_paused()
    {
        var follows = new List<bool>();
        _node.NeedCharacterFollow.AddListener(follows.Add);
        _events.CameraTriggerEntered.Raise(CameraEventNode.ECharacterAction.MoveUpwardEnd);
        Move();
        _events.Die.Raise();
        Assert.False(_node.CanPlay());

        var look = _node.OnLastObjectiveCompleted();
        Move();
        Assert.Empty(follows);
        for (var i = 0; i < 60; i++)
            Move();
        Assert.Equal([true], follows);

        _events.Jump.Raise();
        // At a time scale of 0 Move leaves the target in place, so the task completes only if the
        // victory move does not depend on scaled time.
        Clock.TimeScale = 0;
        for (var i = 0; i < 200; i++)
            Move();
        Assert.True(look.IsCompletedSuccessfully);
        Assert.Equal([true, false], follows);
        Assert.InRange(Vector3.Distance(_camera.Transform.Position, _target.Position), 2, 5);
    }

    private void Raise(string action)
    {
        var raised = action switch
        {
            "change lanes" => _events.SwipeRight,
            "jump" => _events.Jump,
            "slide" => _events.Slide,
            _ => _events.SpeedUp,
        };
        raised.Raise();
    }

    private void Move(float aside = 0, float height = 0)
    {
        _target.Position = new(aside, height, _target.Position.Z + Speed * Clock.TimeScale * Frame);
        Run(1, Frame);
    }
}
