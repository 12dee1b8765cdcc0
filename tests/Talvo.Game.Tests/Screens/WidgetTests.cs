/*
 * Tests the reusable GUI parts, namely popups, buttons, icons and page dots, on the pages of the
 * developer gallery. The constructor opens the gallery, and each test first taps the page that
 * holds its part. Input goes through the simulated pointer and keys, and a set number of frames
 * then passes before the look is compared, so the expected values depend on the length of the
 * animations.
 */
using System.Numerics;
using Korvat.GUIEngine.Components;
using Talvo.DevTools.Gallery;
using Talvo.GUI;

namespace Talvo.Game.Tests.Screens;

public sealed class WidgetTests : ScreenTest
{
    public WidgetTests() => Finish(new GalleryController(new()).ShowAsync(alignZpos: true));

    [Fact]
    public void Every_popup_pattern_settles_fades_out_and_gives_the_input_back_while_the_game_is_paused()
    {
        // With the time scale at 0, the popups' animations have to run independently of game time,
        // or they would never settle.
        Clock.TimeScale = 0;
        Tap("OnPatterns");
        foreach (var opener in (string[])["OnDialog", "OnSheet", "OnCelebration", "OnStage", "OnOverlay"])
        {
            Tap(opener);
            Run(30);
            var popup = Assert.IsAssignableFrom<GUIGalleryPopup>(Gui.ActualGuiScreen);
            var entrances = new List<GUIEntrance>();
            popup.SceneObject.GetAllInChildren(entrances);
            Assert.All(
                entrances,
                entrance => Assert.Equal((1, Vector3.One), (entrance.RectTransform.Opacity, entrance.Transform.LocalScale))
            );
            // A control beneath the open popup must be out of reach. The next opener is tapped
            // after the popup is gone, which shows that the input is back.
            Assert.Contains("is covered", Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnRanking")).Message);

            Press(KeyCode.Escape);
            Run(3);
            // Three frames after the back key the popup is partly faded, and after 15 it no longer
            // exists.
            Assert.InRange(popup.RectTransform.Opacity, 0.1f, 0.99f);
            Run(12);
            Assert.False(popup.Exists());
        }
    }

    [Fact]
    public void A_disabled_button_takes_taps_and_keeps_its_look_until_it_is_enabled()
    {
        Tap("OnControls");
        var button = Find("OnBuy").Get<GUISkinnedButton>()!;

        // The disabled button still reacts: its tap brings up something that OnOk closes. Only its
        // look must stay disabled.
        Tap("OnBuy");
        Run(20);
        Tap("OnOk");
        Assert.Equal((button.DisabledSkin!.Face, button.DisabledSkin.TextColor), (button.Face.Sprite, button.Label!.Color));

        // Ticking the box enables the button, so the same control now has to show its pressed face
        // and then return to normal at full size.
        Tap("OnTick");
        var position = GuiActions.PositionOf("OnBuy");
        Driver.Input.Drag(position, position + new Vector2(0, 40), frames: 6);
        Run(3);
        Assert.Same(button.NormalSkin.PressedFace, button.Face.Sprite);
        Run(15);
        Assert.Equal((button.NormalSkin.Face, Vector3.One), (button.Face.Sprite, button.Face.Transform.LocalScale));
    }

    [Fact]
    public void A_button_icon_stays_next_to_the_text_in_every_language_and_window()
    {
        Tap("OnControls");
        Resize(1280, 720);
        var label = Find("OnVideo").GetInChildren<TextLabel>()!;
        var icon = label.SceneObject.GetInChildren<SpriteRenderer>()!;

        InEveryLanguage(_ =>
        {
            Run();
            // This is the gap between the icon's right edge and the label's left edge. With
            // centers at 40 and 100 and extents of 10 and 40, the edges are at 50 and 60 and the
            // gap is 10.
            Assert.InRange(label.Bounds.Center.X - label.Bounds.Extents.X - icon.Bounds.Center.X - icon.Bounds.Extents.X, 5, 25);
        });

        Tap("OnVideo");
        Assert.True(GuiActions.IsOpen(nameof(GUIGalleryDialog)));
    }

    [Fact]
    public void Page_dots_follow_the_entries_and_the_selection_of_their_list()
    {
        Tap("OnCards");
        var pages = Objects.Find<GUIGalleryCards>()!.Pages;
        Assert.Equal("*..", Dots());

        Driver.Input.Drag(new(450, 730), new(150, 730), frames: 8);
        Run(30);
        Assert.Equal(".*.", Dots());

        // No frame runs between the change and the reading, so the dots have to follow the list at
        // once. The second page stays selected.
        pages.Remove(2);
        Assert.Equal(".*", Dots());

        pages.Clear();
        pages.Append(0);
        Assert.Equal("*", Dots());

        // Writes the visible dots as text, a star for the selected one, whose first child is
        // active, and a point for the others. Hidden dots are left out.
        static string Dots() =>
            string.Concat(
                from dot in Objects.Find<GUIPageIndicator>()!.Transform.Children
                where dot.SceneObject.IsActive
                select dot.Children[0].SceneObject.IsActive ? '*' : '.'
            );
    }

    private static SceneObject Find(string name) => Gui.SceneObject.FindInChildren(name)!;
}
