/*
 * Tests the GUI helpers: coroutine animations, fitting and scaling to the window, wiggling and the
 * older text label. Most of them work on one box at (10, 20) in the safe area, which the
 * constructor creates. The animation cases come from a shared table that pairs each coroutine with
 * its end position and its length in frames. Expected positions follow from the default window of
 * 540 by 960 pixels, about 1370 by 2436 units.
 */
using System.Collections;
using Korvat.GUIEngine.Helpers;

namespace Korvat.GUIEngine.Tests;

public sealed class HelperTests : GuiTest
{
    private static readonly GUIAnimation Animation = new();
    private readonly SceneObject _box;

    public HelperTests() => _box = Box(Manager.SafeArea.SceneObject, "Box", x: 10, y: 20);

    /// <summary>
    /// The targets are relative to the box at (10, 20): hiding to the bottom moves it by -950,
    /// hiding to the left by -1250. Shake and pulse come back to where they began.
    /// </summary>
    public static TheoryData<Func<SceneObject, IEnumerator>, float, float, int> Animations =>
        new()
        {
            { Animation.PlayShowAnim_TOP, 10, 20, 25 },
            { Animation.PlayHideAnim_BOTTOM, 10, -930, 32 },
            { Animation.PlayHideAnim_LEFT, -1240, 20, 32 },
            { box => Animation.PlayShake(box, speed: 2, intensity: 30), 10, 20, 30 },
            { box => Animation.PlayPulse(box, speed: 4), 10, 20, 30 },
        };

    [Theory]
    [MemberData(nameof(Animations))]
    public void An_animation_runs_in_real_time_and_ends_exactly_at_its_target(
        Func<SceneObject, IEnumerator> animation,
        float x,
        float y,
        int frames
    )
    {
        // Scaled time stands still, so an animation that depended on it would not finish.
        Clock.TimeScale = 0;
        var coroutine = Coroutine.Run(animation(_box));

        Frames(frames / 2);
        // Position and scale are compared together because a pulse may differ from its target in
        // scale alone.
        Assert.NotEqual((new Vector3(x, y, 0), Vector3.One), (_box.Transform.Position, _box.Transform.LocalScale));
        // The six extra frames cover the rounding of the halves: 25 frames become 12 and 18.
        Frames(frames / 2 + 6);

        Assert.True(coroutine.IsDone);
        Assert.Equal((new Vector3(x, y, 0), Vector3.One), (_box.Transform.Position, _box.Transform.LocalScale));
    }

    [Fact]
    public void An_animation_ends_when_its_object_is_destroyed()
    {
        var coroutine = Coroutine.Run(Animation.PlayShowAnim_RIGHT(_box));
        // No frame has run yet, so the coroutine must set its start position, 1300 units to the
        // right, as soon as it is started.
        Assert.Equal(1310, _box.Transform.Position.X);

        Objects.Destroy(_box);
        Frames();

        Assert.True(coroutine.IsDone);
    }

    /// <summary>
    /// Half the window is 685 units, so a box of 400 may go as far as 685 - 200 = 485. A box of
    /// 1400 is too wide to fit, and -15 puts its right edge at 685.
    /// </summary>
    [Theory]
    [InlineData(400, 900, 485)]
    [InlineData(400, -900, -485)]
    [InlineData(400, 30, 30)]
    [InlineData(1400, 0, -15)]
    public void A_fitted_box_moves_inside_the_window(float width, float x, float expected)
    {
        _box.IsActive = false;
        _box.Add<GUIFitToScreen>().Width = width;
        _box.Transform.Position = new(x, 0, 0);

        _box.IsActive = true;

        Assert.Equal(expected, _box.Transform.Position.X);
    }

    [Fact]
    public void Window_sized_objects_follow_a_resize()
    {
        _box.Add<GUIScaleUpInWideScreen>();
        var eater = Box(Manager.SafeArea.SceneObject, "Eater", x: 300);
        eater.Add<BoxCollider2D>();
        eater.Add<InputEater>().fullscreen = true;
        // At 1280 by 720 the same ratio would be about 3.85, so the 1.5 expected below is an upper
        // limit.
        Assert.Equal(1370 / 1125f, _box.Transform.LocalScale.X, 0.001f);

        Resize(1280, 720);
        // This point is near the top left corner, far from the eater's own rectangle at x = 300,
        // so a hit proves that it covers the window.
        Point(-2150, 1200, isDown: false);

        Assert.Equal(1.5f, _box.Transform.LocalScale.X);
        Assert.Same(eater, Manager.GetInputMgr().FindTopHit());
    }

    [Fact]
    public void Wigglers_stay_near_their_rest_position_and_keep_their_depth()
    {
        var drifting = Box(Manager.SafeArea.SceneObject, "Drifting", x: 10, y: 20);
        drifting.Add<GUIWiggler2>().lockZ = true;
        _box.Add<GUIWiggler>();

        Frames(100);

        // The lower bound proves that the boxes have moved at all.
        Assert.All([_box, drifting], box => Assert.InRange(Vector3.Distance(box.Transform.Position, new(10, 20, 0)), 1e-6f, 5));
        Assert.All([_box, drifting], box => Assert.Equal(0, box.Transform.Position.Z));
    }

    [Theory]
    [InlineData("short", 1, true)]
    [InlineData("<color=#ff0000>several</color> words that need a second line", 2, false)]
    [InlineData("Anextremelylongwordwithoutanyspaces", 1, false)]
    public void The_older_label_breaks_and_shrinks_its_text_into_its_box(string text, int lines, bool keepsSize)
    {
        var mesh = new SceneObject("Label").Add<TextLabel>();
        var label = mesh.SceneObject.Add<GUILabel>();
        label.needOutline = label.needShadow = true;

        label.SetText(text, checkFont: true);

        Assert.Equal((lines, keepsSize), (label.GetLineCount(), mesh.FontSize == 200));
        Assert.True(Vector3.LessThanOrEqualAll(mesh.Bounds.Extents * 2, new(200, 30, 0)));
        List<TextLabel> copies = [];
        mesh.SceneObject.GetAllInChildren(copies);
        // The first label found is the mesh itself. The five others are its outline and shadow
        // copies, which carry the text without colour tags.
        Assert.Equal(Enumerable.Repeat(mesh.PlainText, 5), copies.Skip(1).Select(copy => copy.Text));

        label.needShadow = false;
        label.SetText("other", checkFont: false);
        Assert.Equal("Outline", Assert.Single(mesh.Transform.Children).Name);
    }
}
