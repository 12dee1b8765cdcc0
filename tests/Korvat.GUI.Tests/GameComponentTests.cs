/*
 * Tests scene components that fit themselves to the window, run over time or react to swipes. The
 * constructor places one 200 by 100 box at (10, 20) in the safe area, and each test adds what it
 * needs to that box. Base class helpers then resize the window, run frames or move the pointer,
 * and the test compares the resulting state. Sizes are in GUI units, in which a window of 800 by
 * 800 pixels measures 2436 by 2436.
 */
using Korvat.Util;
using Talvo.Character;
using Talvo.Rendering;

namespace Korvat.GUIEngine.Tests;

/// <summary>The game's own components that depend on the GUI manager or its input.</summary>
public sealed class GameComponentTests : GuiTest
{
    private readonly SceneObject _box;

    public GameComponentTests() => _box = Box(Manager.SafeArea.SceneObject, "Box", x: 10, y: 20);

    /// <summary>
    /// An overSize of 2 doubles 2436 to 4872. Keeping the 200 by 100 aspect turns a fitted width of
    /// 4872 into a height of 2436, and a fitted height of 4872 into a width of 9744. A fitted axis
    /// is centred at 0, the other keeps its 10 or 20.
    /// </summary>
    [Theory]
    [InlineData("fullscreen", 4872, 4872, 0, 0)]
    [InlineData("horizontal", 4872, 100, 0, 20)]
    [InlineData("horizontal, aspect", 4872, 2436, 0, 20)]
    [InlineData("vertical, aspect", 9744, 4872, 10, 0)]
    [InlineData("aspect", 200, 100, 10, 20)]
    public void A_quad_is_fitted_to_the_current_window(string options, float width, float height, float x, float y)
    {
        _box.Transform.LocalScale = new(200, 100, 1);
        var scaler = _box.Add<QuadScaler>();
        (scaler.fullscreen, scaler.fitHorizontal) = (options.Contains("fullscreen"), options.Contains("horizontal"));
        (scaler.fitVertical, scaler.keepAspect, scaler.overSize) = (options.Contains("vertical"), options.Contains("aspect"), 2);

        // The first size must leave no trace, since the expected values belong to the second one.
        Resize(1280, 720);
        Resize(800, 800);

        Assert.InRange(Vector3.Distance(new(width, height, 1), _box.Transform.LocalScale), 0, 0.01f);
        Assert.Equal(new(x, y, 0), _box.Transform.Position);
    }

    /// <summary>
    /// A padding of 30 leaves 70 percent of the window side. At 540 by 960 the window is 1370.25
    /// units wide, so a square sprite gets 959.18. The 390 by 400 sprite would be 1662.57 wide at
    /// 70 percent of the height, so the window width caps it.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 400, 300, 3031.47f)]
    [InlineData(540, 960, 300, 300, 959.18f)]
    [InlineData(540, 960, 300, 400, 1278.9f)]
    [InlineData(540, 960, 390, 400, 1370.25f)]
    public void A_sprite_is_fitted_by_its_longer_side_and_never_leaves_the_window(
        int width,
        int height,
        int spriteWidth,
        int spriteHeight,
        float expectedWidth
    )
    {
        Resize(width, height);
        var renderer = _box.Add<SpriteRenderer>();
        renderer.Sprite = new(new(1, 1), new(0, 0, spriteWidth, spriteHeight));

        ScreenUtility.FitSpriteIntoScreen(renderer, padding: 30);

        Assert.Equal(expectedWidth, renderer.Size.X, 0.1f);
        Assert.Equal(expectedWidth * spriteHeight / spriteWidth, renderer.Size.Y, 0.1f);
    }

    [Theory]
    [InlineData(false, 100)]
    [InlineData(true, 25)]
    public void A_section_animation_stops_at_its_end_or_starts_again(bool repeat, float x)
    {
        var animation = _box.Add<SectionAnimation>();
        (animation.targetTransform, animation.duration, animation.repeat) = (_box.Transform, 2, repeat);
        animation.Play(Vector3.Zero, new(100, 0, 0));

        // 151 frames are about 2.5 seconds, so the repeating run is a quarter into its second
        // pass.
        Frames(151);

        Assert.Equal(x, _box.Transform.Position.X, 1f);
    }

    [Fact]
    public void A_typewriter_reveals_its_whole_text_also_after_it_was_enabled_again()
    {
        // The box is inactive while the fields are set, so that the typewriter finds its text and
        // cursor when it is enabled.
        _box.IsActive = false;
        var typewriter = _box.Add<TypewriterComponent>();
        (typewriter.textMesh, typewriter.cursor, typewriter.localSpaceCursor) = (
            _box.Add<TextLabel>(),
            Box(_box, "Cursor").Transform,
            true
        );
        typewriter.textMesh.Text = "Hello";
        _box.IsActive = true;
        Assert.Equal(typewriter.textMesh.GetCharacter(0).BottomLeft, typewriter.cursor.LocalPosition.AsVector2());
        Frames(2);

        _box.IsActive = false;
        _box.IsActive = true;
        typewriter.visibility = 1;
        Frames();

        // A tag pair appearing twice here would mean that the second enabling took the marked-up
        // text as its source.
        Assert.Equal("Hello<color=#0000></color>", typewriter.textMesh.Text);
        Assert.Equal(typewriter.textMesh.GetCharacter(4).BottomRight, typewriter.cursor.LocalPosition.AsVector2());
    }

    [Fact]
    public void The_frame_rate_counter_averages_its_last_frames()
    {
        var counter = _box.Add<GUIFPSCounter>();
        (counter.textMesh, counter.sampleFrames) = (_box.Add<TextLabel>(), 10);

        Frames(20);
        // Ten frames of 0.05 seconds fill the whole sample, which pushes out the faster frames
        // before them.
        Run(10, 0.05f);

        Assert.Equal("20", counter.textMesh.Text);
    }

    [Fact]
    public void A_swipe_counts_only_if_it_starts_inside_the_bounds_of_the_current_window()
    {
        var swipe = _box.Add<SwipeComponent>();
        var rotator = _box.Add<SwipeRotator>();
        swipe.inputBounds = rotator.inputBounds = new(-100, -100, 200, 200);
        rotator.targetTransform = new SceneObject("Model").Transform;
        Resize(800, 800);

        Point(120, 0, isDown: true);
        Point(0, 0, isDown: true);
        Assert.False(swipe.IsSwiping);
        Point(0, 0, isDown: false);
        // x = 100 lies exactly on the edge of the bounds and still starts a swipe.
        Point(100, 0, isDown: true);
        // A quarter of the window width to the left gives -0.25, and the model turns by 90
        // degrees.
        Point(100 - 2436 / 4f, 0, isDown: true);
        Assert.Equal(-0.25f, swipe.SwipeVector, 0.001f);
        Assert.Equal(90, rotator.targetTransform.LocalEulerAngles.Y, 0.1f);

        Point(0, 0, isDown: false);
        Frames(59);
        Assert.Equal((false, 0), (swipe.IsSwiping, swipe.SwipeVector));
        // The release frame and the 59 after it each take off a thirtieth of the angle, which
        // leaves about 11.8 degrees.
        Assert.Equal(90 * MathF.Pow(1 - 2 * Step, 60), rotator.targetTransform.LocalEulerAngles.Y, 0.1f);
    }
}
