/*
 * Drives the agents tab with taps and drags, and checks that the file, the camera and the saved
 * selection follow. Each test calls OpenTab first, acts through Tap and Drag, which let the screen
 * settle, and then reads View, Renderer or ShownIndex, which look the screen up again on each
 * access.
 */
using Talvo.GUI;

namespace Talvo.Game.Tests.Agents;

public sealed class AgentBrowsingTests : AgentScreenTest
{
    private const float AgentSpacing = 2;

    /// <summary>
    /// The steps share one open tab, so each expected index builds on the step before. A slow drag
    /// turns the page somewhere between 0.19 and 0.21 of the window's width, while 0.15 is enough
    /// within three frames. Dragging past either end changes nothing.
    /// </summary>
    [Fact]
    public void Arrows_swipes_and_cards_move_the_file_and_the_camera_together()
    {
        OpenTab();
        Assert.False(View.ButtonLeft.IsActive);
        (string Name, Action Gesture, int Index)[] steps =
        [
            ("right on the first agent", () => Drag(0.4f, 20), 0),
            ("slow and short", () => Drag(-0.19f, 30), 0),
            ("slow and long enough", () => Drag(-0.21f, 30), 1),
            ("a flick", () => Drag(-0.15f, 3), 2),
            ("a press of one frame after a swipe", () => Drag(0, 1), 2),
            ("back", () => Drag(0.4f, 10), 1),
            ("right arrow", () => Tap("ButtonRight"), 2),
            ("right arrow twice", () => Tap("ButtonRight", times: 2), 4),
            ("the first agent's card", () => Tap("Characters/Entry(Clone)0/OnBackground"), 0),
            ("the last agent's card", () => Tap("Characters/Entry(Clone)4/OnBackground"), 4),
            ("left on the last agent", () => Drag(-0.4f, 10), 4),
        ];
        foreach (var (name, gesture, index) in steps)
        {
            gesture();
            // The name is in the tuple so that a failure shows which step broke. Index 4 expects X
            // = 4 * 2 = 8.
            Assert.Equal((name, index, index * AgentSpacing), (name, ShownIndex, Renderer.cameraParent.LocalPosition.X));
            Assert.Equal(Agents[index].GetName(), View.Fields.DataRow.Agent_Name.AsString());
        }

        Assert.False(View.ButtonRight.IsActive);
        Tap("ButtonAgency");
        Finish(GameActions.LeaveHub());
        Run(30);
        Assert.False(Renderer._camera.SceneObject.IsActive);
    }

    [Fact]
    public void An_owned_agent_is_selected_by_its_button_or_in_the_list()
    {
        EditServerPlayer(player => (player.Agents[Agents[3].ID], player.Items[Agents[3].ID]) = (new(), 1));
        Restart();
        OpenTab();
        Tap("ButtonRight");
        Tap("Agent_OnSelect");
        WaitFor(() => View.Fields.DataRow.Agent_Selected.IsVisible());
        Assert.Equal("MenuSelected", AnimationOf(Agents[1]));
        Assert.Same(Agents[1], GameState.Me.Settings.SelectedCharacter);

        Tap("Agent_OnAgents");
        var list = Find<GUIAgentList>()!;
        // Owned agents come first, so row 2 holds agent 3 and row 3 holds the locked agent 2.
        Assert.Equal([0, 1, 3, 2, 4], list.CharacterFields.Select(row => Agents.IndexOf(row.CharacterModel!.CharacterSkin!)));
        // The open list must keep the drag from the tab behind it, or agent 0 would be shown.
        Drag(0.4f, 10);
        Assert.Equal(1, ShownIndex);
        Tap("CharacterFields/Entry(Clone)3/OnBackground");
        Assert.True(GuiActions.IsOpen(nameof(GUITooltipItem)));
        Tap("CharacterFields/Entry(Clone)2/OnBackground");
        WaitFor(() => ShownIndex == 3 && !list.Exists());
        Assert.Equal(Agents[3].ID, ReadServerPlayer().Selected(AccountSettingsType.SelectedCharacter));
    }

    [Fact]
    public void A_popup_restores_the_arrows_and_leaves_a_disabled_swipe_disabled()
    {
        OpenTab();
        // Disabled before the popup opens, so that closing it has to restore the earlier value,
        // not just enable swiping.
        View.SwipeComponent.IsEnabled = false;
        Tap(Skill(0));
        Assert.False(View.ButtonRight.IsActive);
        Tap("OnClose");
        Assert.Equal((false, true, false), (View.ButtonLeft.IsActive, View.ButtonRight.IsActive, View.SwipeComponent.IsEnabled));

        Tap(Skill(0));
        Tap("ButtonAgency");
        WaitFor(() => GameState.IsAtHub);
        Assert.Null(Find<GUIAbilityUpgradePopup>());
    }
}
