/*
 * Checks the two halves of ShaderCurve: how far a point is bent for given offsets, and how the
 * offsets swing as the camera travels. The constructor initialises the curve before giving it a
 * camera transform, whose movement drives the animation. Tick advances that animation, and
 * GetOffsets shows the result.
 */
using System.Numerics;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class ShaderCurveTests : StageTest
{
    private readonly ShaderCurve _curve = new();
    private readonly Transform _camera;

    public ShaderCurveTests()
    {
        _curve.Initialize();
        _camera = new SceneObject("Camera").Transform;
        _curve.SetCameraTransform(_camera);
    }

    /// <summary>
    /// The share is ((ahead - 50) / 100) squared, and 0 up to 50: 150 gives 1 and 250 gives 2 * 2 =
    /// 4. Differences in X and Y do not count.
    /// </summary>
    [Theory]
    [InlineData(10, 0)]
    [InlineData(50, 0)]
    [InlineData(150, 1)]
    [InlineData(250, 4)]
    public void The_offset_grows_with_the_square_of_the_distance(float ahead, float share)
    {
        _curve.SetOffsets(3, -2, 0);

        var position = new Vector3(1, 1, 1000 + ahead);

        Assert.Equal(position + new Vector3(3, -2, 0) * share, _curve.GetCurvedPosition(position, new(0, 5, 1000)));
    }

    [Fact]
    public void The_curvature_swings_only_while_the_camera_travels()
    {
        _curve.StartOffsetAnimation(-9, -5, 5, 9, -8, -6, -12, -9);
        // Time passes but the camera stands still, so the offsets stay at zero.
        for (var second = 0; second < 100; second++)
            _curve.Tick(1);
        Assert.Equal(Vector3.Zero, _curve.GetOffsets());

        var bends = new List<Vector3>();
        for (var metre = 0; metre < 2000; metre++)
        {
            _camera.Position += Vector3.UnitZ;
            // A time step of 0 leaves distance as the sole cause of movement.
            _curve.Tick(0);
            bends.Add(_curve.GetOffsets());
        }

        Assert.InRange(bends.Max(bend => MathF.Abs(bend.X)), 5, 9);
        Assert.InRange(bends.Min(bend => bend.Y), -12, -6);
        Assert.All(bends, bend => Assert.Equal(0, bend.Z));
        Assert.All(bends.Zip(bends.Skip(1)), pair => Assert.InRange(Vector3.Distance(pair.First, pair.Second), 0, 0.1f));
        // Past the first 800 metres the bend must come close to zero again, which shows that it
        // swings rather than stays at one side.
        Assert.InRange(bends.Skip(800).Min(bend => bend.Length()), 0, 0.1f);

        _curve.StopOffsetAnimation();
        _camera.Position += Vector3.UnitZ * 100;
        _curve.Tick(0);
        // Stopping freezes the last offsets; it does not reset them.
        Assert.Equal(bends[^1], _curve.GetOffsets());
    }
}
