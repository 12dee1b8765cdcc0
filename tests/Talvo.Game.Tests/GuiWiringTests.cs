/*
 * Checks in the running game that a tap makes a sound when it meets a GUIButton but not when it
 * meets another input component, and that a language change reaches number formatting.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Sounds;

namespace Talvo.Game.Tests;

public sealed class GuiWiringTests : GameTest
{
    [Fact]
    public void In_the_main_scene_buttons_click_and_text_buffers_follow_the_language()
    {
        WaitUntilIdle();
        Finish(GameActions.LeaveHub());
        var manager = ServiceLocator.Get<GUIManager>();
        var target = new SceneObject("Target", manager.SafeArea, isLayout: true) { Layer = Layers.Number("GUI") };
        target.Add<BoxCollider2D>().Size = new(100);
        var other = target.Add<GUIInputComponent>();

        Assert.False(TapMakesSound());
        Objects.Destroy(other);
        target.Add<GUIButton>();
        Assert.True(TapMakesSound());

        Finish(GameActions.SetLanguage("de"));
        Assert.Equal("12,3k", new GuiText().AppendFormat(12_345, shorten: true).ToString());
        Assert.True(manager.BackButtonEnabled);
    }

    private bool TapMakesSound()
    {
        var source = ServiceLocator.Get<GUISoundManager>()._audioSource;
        Driver.Input.Tap(new(Screen.Width / 2, Screen.Height / 2));
        // The sound may start some frames after the tap, so up to 20 frames are run and the loop
        // ends early once the source plays.
        for (var frame = 0; frame < 20 && !source.IsPlaying; frame++)
            Run();
        return source.IsPlaying;
    }
}
