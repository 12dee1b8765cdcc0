/*
 * Tests the scripts that animate materials, textures, vertex colours and wheels by running frames
 * of a set length and reading the renderer afterwards. The constructor prepares one renderer and
 * switches its object off; Start then adds a script, sets its fields and switches the object on.
 * Expected values follow from speed times frame length, often with a first frame that still shows
 * the starting state.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.Util.MaterialAnimation;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class AnimatorComponentTests : StageTest
{
    private static readonly Color Black = new(0, 0, 0);
    private static readonly Color White = new(1, 1, 1);

    private readonly MeshRenderer _renderer;

    public AnimatorComponentTests()
    {
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        _renderer = CreateRenderer();
        _renderer.SceneObject.IsActive = false;
    }

    private Vector2 Offset => _renderer.Material!.GetOffset(Material.MainTextureId);

    public override void Dispose()
    {
        // ServiceLocator is static, so without the flush the bound FrameScheduler would reach into
        // later tests.
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 0)]
    public void A_driver_writes_to_the_shared_material_only_on_request_and_only_while_enabled(bool isShared, float shared)
    {
        _renderer.SceneObject.Add<MaterialAnimator>().useSharedMaterial = isShared;
        // The first run writes 3. The driver is then disabled and given 4, which must not arrive
        // in either material.
        var driver = Start<MaterialAnimatorFloat>(driver => (driver.propertyName, driver.value) = ("_Glow", 3));
        Run();
        (driver.Enabled, driver.value) = (false, 4);
        Run();

        Assert.Equal(shared, _renderer.SharedMaterial!.Values.GetFloat("_Glow"));
        Assert.Equal(3, _renderer.Material!.Values.GetFloat("_Glow"));
    }

    [Fact]
    public void A_wiggling_colour_starts_at_zero_and_then_stays_in_its_range()
    {
        _renderer.SceneObject.Add<MaterialAnimator>();
        Start<MaterialAnimatorColor>(driver =>
        {
            (driver.propertyName, driver.useWiggle, driver.wiggleLerpDuration) = ("_Color", true, 0.2f);
            (driver.wiggleMinColor, driver.wiggleMaxColor) = (new(0.4f, 0, 0), new(0.6f, 0, 0));
        });
        // After two frames red is still 0. Two more bring it into the range, once the lerp of 0.2
        // s has passed.
        Run(2, 0.1f);
        Assert.Equal(0, Red());
        Run(2, 0.1f);

        var reds = Enumerable.Range(0, 10).Select(_ => RunAndGet(Red)).ToArray();
        Assert.All(reds, red => Assert.InRange(red, 0.4f, 0.6f));
        // Staying in the range is not enough: more than five different values in ten frames show
        // that the colour keeps moving.
        Assert.True(reds.Distinct().Count() > 5);

        float Red() => _renderer.Material!.Values.GetFloat("_Color");
    }

    /// <summary>
    /// The tiles are 0.25 wide and high, and the book starts in the top row. Frame 5 is column 1 of
    /// row 1, so u is 0.25 and v is 0.75 - 0.25 = 0.5. Frame 16 is back at the start.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.75f)]
    [InlineData(5, 0.25f, 0.5f)]
    [InlineData(15, 0.75f, 0)]
    [InlineData(16, 0, 0.75f)]
    public void A_flip_book_advances_one_tile_per_slow_frame_and_wraps(int frames, float u, float v)
    {
        Start<TextureAnimation>();
        Run(frames, 0.1f);
        Assert.Equal(new(u, v), Offset);
    }

    [Fact]
    public void A_scrolling_offset_wraps_in_both_directions()
    {
        // In 0.2 s, x moves by -0.1 and wraps to 0.9, while y moves by 1.2 and wraps to 0.2.
        Start<TextureOffsetAnimation>(scroller => (scroller.xSpeed, scroller.ySpeed) = (-0.5f, 6));
        Run(2, 0.1f);
        Assert.True(Vector2.Distance(new(0.9f, 0.2f), Offset) < 1e-4f, $"{Offset}");
    }

    [Fact]
    public void A_sprite_sheet_steps_when_its_time_has_passed()
    {
        // One frame of 0.1 s is shorter than the step of 0.15 s, so a step takes two frames. The
        // second step reaches 1.5, which wraps to 0.5.
        Start<TextureSpriteSheetAnimation>(sheet => (sheet.xOffset, sheet.timeStep) = (0.75f, 0.15f));
        Assert.Equal([0, 0, 0.75f, 0.75f, 0.5f], Enumerable.Range(0, 5).Select(_ => RunAndGet(() => Offset.X)));
    }

    [Fact]
    public void Vertex_colours_blend_there_and_back()
    {
        // Speed 4 changes the blend by 0.4 per frame. The step to 1.2 is held at 1, and the way
        // back starts from there: 0.6, 0.2.
        Start<VertexColorAnimator>(ramp => (ramp.color1, ramp.color2, ramp.speed) = (Black, White, 4));
        var reds = Enumerable.Range(0, 6).Select(_ => RunAndGet(() => MathF.Round(_renderer.Mesh!.Colors[0].R, 2)));
        Assert.Equal([0, 0.4f, 0.8f, 1, 0.6f, 0.2f], reds);
        // The colours are written to the renderer's own mesh, so other users of the shared mesh
        // keep theirs.
        Assert.Equal(White, _renderer.SharedMesh!.Colors[0]);
    }

    [Fact]
    public void A_wheel_turns_by_the_distance_over_its_radius()
    {
        Start<CarWheelSpeed>();
        Run(2);
        // The move is 3 up and 10 forward, but the expected turn uses 10, so height does not
        // count. With the radius 0.36 that gives about -27.8.
        _renderer.Transform.Position = new(0, 3, 10);
        Run();
        Assert.Equal(-10 / 0.36f, _renderer.Overrides.GetFloat("_Rotation"), 0.01f);
    }

    /// <summary>
    /// A flash lasts two steps and peaks after one. Without waiting, the marks start two steps
    /// apart and the sequence restarts after four. Waiting for the flash delays mark 2 until the
    /// restart comes first, so it never lights up; waiting for the sequence adds its four steps of
    /// pause.
    /// </summary>
    [Theory]
    [InlineData(false, false, "1.2.1.2.1.2.")]
    [InlineData(true, false, "1...1...1...")]
    [InlineData(false, true, "1.2.....1.2.")]
    public void Path_marks_flash_in_turn(bool waitsForFlash, bool waitsForSequence, string expected)
    {
        // A sixteenth is exact in binary, so adding up steps gives no rounding error that could
        // shift a peak by a frame.
        const float step = 1 / 16f;
        var path = Start<PathMarkAnimator>(path =>
        {
            (path.marks, path.flashCurve) = ([_renderer, CreateRenderer()], Curve.Linear((0, 0), (0.5f, 1), (1, 0)));
            (path.flashDuration, path.nextMarkDelay, path.nextSequenceDelay) = (2 * step, 2 * step, 4 * step);
            (path.waitForFlashEndBeforeNext, path.waitForSequenceEndBeforeNext) = (waitsForFlash, waitsForSequence);
        });
        // This first frame starts the sequence, so the next one shows the peak of mark 1. If no
        // mark is at its peak, FindIndex gives -1 and the character picked is the dot.
        Run(1, step);

        // For each frame, the number of the first mark that is at its brightest.
        var lit = expected.Select(_ => RunAndGet(() => ".12"[1 + Array.FindIndex(path.marks, mark => mark.Mesh!.Colors[0].A == 1)], step));
        Assert.Equal(expected, string.Concat(lit));
    }

    [Fact]
    public void A_path_mark_that_is_still_flashing_warns_and_goes_on()
    {
        Start<PathMarkAnimator>(path =>
            (path.marks, path.flashCurve, path.nextSequenceDelay) = ([_renderer], Curve.Linear((0, 0), (1, 1)), 0.45f)
        );
        // The sequence restarts after 0.45 s, while the mark is still flashing. The alpha of 0.7
        // shows that the flash ran on; a restart would have set it back.
        Run(8, 0.1f);

        Assert.Contains("PathMarkAnimator bad setup!!!!   Prop", Assert.Single(TakeErrors()));
        Assert.Equal(0.7f, _renderer.Mesh!.Colors[0].A, 0.01f);
    }

    [Fact]
    public void A_missing_renderer_of_a_traffic_car_is_reported_and_the_others_are_painted()
    {
        // The null comes first to show that the loop continues after it. A single colour pair
        // leaves the random choice no alternative.
        Start<TrafficCarRandomColor>(car => (car.renderers, car.colors) = ([null, _renderer], [new() { color1 = Black, color2 = White }]));
        Run();

        Assert.Contains("not set up properly on the object Prop!", Assert.Single(TakeErrors()));
        Assert.Equal(Vector4.One, _renderer.Material!.Values.GetVector("_Color2"));
    }

    private static MeshRenderer CreateRenderer()
    {
        var renderer = new SceneObject("Prop").Add<MeshRenderer>();
        renderer.SharedMaterial = new(new Shader());
        renderer.SharedMesh = new() { Vertices = [default], Colors = [White] };
        return renderer;
    }

    private static T RunAndGet<T>(Func<T> read, float seconds = 0.1f)
    {
        Run(1, seconds);
        return read();
    }

    private T Start<T>(Action<T>? configure = null)
        where T : Script, new()
    {
        var script = _renderer.SceneObject.Add<T>();
        configure?.Invoke(script);
        // Switching on comes last, so the script finds its fields set when it first runs.
        _renderer.SceneObject.IsActive = true;
        return script;
    }
}
