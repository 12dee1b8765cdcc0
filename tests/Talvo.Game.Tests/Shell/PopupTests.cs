/*
 * Tests how popups share the screen: messages, yes/no questions and the waiting popup. Several are
 * started without awaiting them, so their tasks overlap, and the tests then answer them one by one
 * and compare the results.
 */
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class PopupTests : ScreenTest
{
    private static GUIService Service => ServiceLocator.Get<GUIService>();

    [Fact]
    public void Messages_stack_in_front_of_questions_which_wait_for_each_other()
    {
        var messages = new[] { "first", "second" }.Select(text => Service.PopupMessage(text, needCloseButton: true)).ToArray();
        var questions = new[] { "third", "fourth" }.Select(Service.ShowYesNoPopup).ToArray();

        // The latest message is in front, so messages are dismissed in reverse order. Questions
        // come after them, in the order in which they were asked.
        foreach (var (text, cancels) in new[] { ("second", true), ("first", false), ("third", true), ("fourth", false) })
        {
            Assert.Equal(text, WaitForMessage());
            DismissMessage(cancels);
        }

        Finish(Task.WhenAll(messages));
        // Cancelling answers false and confirming true: "third" is cancelled, "fourth" confirmed.
        Assert.Equal([false, true], Finish(Task.WhenAll(questions)));
    }

    [Fact]
    public void The_waiting_popup_blocks_input_at_once_spins_after_half_a_real_second_and_is_not_counted()
    {
        Clock.TimeScale = 0;
        Finish(Service.ShowWaitingPopup());
        // Shown twice on purpose; the single close below must still be enough.
        Finish(Service.ShowWaitingPopup());
        var spinner = Objects.Find<GUIWaitingPopup>()!.Fields.DataRow.Components.SceneObject!;

        // 0.4 s is short of the half second, and the two frames further down bring it to 0.6 s.
        Run(4, seconds: 0.1f);
        Assert.False(spinner.IsActive);
        Press(KeyCode.Escape);
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("ButtonStore"));
        Run(2, seconds: 0.1f);
        Assert.True(spinner.IsActive);

        Finish(Service.CloseWaitingPopup());
        Assert.False(GuiActions.IsOpen(nameof(GUIWaitingPopup)));
        // Serves as an assertion: it would throw, as above, if the button were still blocked.
        GuiActions.PositionOf("ButtonStore");
    }

    [Fact]
    public void The_waiting_popup_closes_when_the_last_of_several_tasks_has_ended()
    {
        Completion[] works = [new(), new(), new()];
        // ToArray starts all three waits now. A lazy sequence would start each one only when it is
        // read, and they would not overlap.
        var waits = works.Select(work => Service.WithWaitingPopup(() => work.Task)).ToArray();

        foreach (var (index, work) in works.Index())
        {
            Assert.True(GuiActions.IsOpen(nameof(GUIWaitingPopup)));
            work.TrySet();
            Finish(waits[index]);
        }

        Assert.False(GuiActions.IsOpen(nameof(GUIWaitingPopup)));
    }
}
