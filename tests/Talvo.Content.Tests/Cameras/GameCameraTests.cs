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
        EventLocator.Destroy();
        _events = EventLocator.Find<CharacterEvents>();
        var making = new ContentBuilder().Of<GameCameras>();
        while (!making.IsCompleted)
            Run();
        _target = new SceneObject("Target").Transform;
        _camera = Objects.Copy(making.Result.Camera).Get<Camera>()!;
        _node = Objects.Copy(making.Result.ForRuns).Get<CameraEventNode>()!;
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
    public void The_picture_moves_softly_whatever_the_runner_does(string deed)
    {
        var seen = new List<Vector3>();
        for (var frame = 0; frame < 150; frame++)
        {
            if (frame == 5)
                Begin(deed);
            var time = MathF.Max(0, (frame - 5) * Frame);
            var air = MathF.Min(1, time / JumpTime);
            Move(deed == "change lanes" ? MathF.Min(HalfLane, 4 * time) : 0, deed == "jump" ? HalfJump * 4 * air * (1 - air) : 0);
            seen.Add(_camera.WorldToScreen(_target.Position with { X = 0, Y = 0 } + new Vector3(0, 0, 10)) / Stage.Screen.Height * 100);
        }

        var steps = seen.Zip(seen.Skip(1), (from, to) => to - from).ToArray();
        Assert.InRange(steps.Max(step => step.Length()), 0.02f, 0.6f);
        Assert.InRange(steps.Zip(steps.Skip(1), Vector3.Distance).Max(), 0, 0.12f);
        Assert.Equal(60, _camera.FieldOfView, 0.5f);
    }

    [Fact]
    public void The_last_look_waits_for_a_long_move_goes_on_in_a_pause_and_ends()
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

        Clock.TimeScale = 0;
        for (var i = 0; i < 200; i++)
            Move();
        Assert.True(look.IsCompletedSuccessfully);
        Assert.Equal([true, false], follows);
        Assert.InRange(Vector3.Distance(_camera.Transform.Position, _target.Position), 2, 5);
    }

    private void Begin(string deed)
    {
        var raised = deed switch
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
