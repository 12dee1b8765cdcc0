/*
 * Shows single agent widgets for a veteran player and checks what they display. Show completes a
 * controller's opening and refreshes it with its own model; afterwards the tests find the view
 * among the live objects and read its fields.
 */
using Korvat.Localization;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class AgentWidgetTests() : GameTest(PreparedPlayer.Veteran)
{
    /// <summary>
    /// Opacity drops to 0 only if the agent is not owned and the lock is checked: the third case
    /// has an unowned agent too, but without the check its icon stays at 1.
    /// </summary>
    [Theory]
    [InlineData(true, true, "3", 1)]
    [InlineData(false, true, "0", 0)]
    [InlineData(false, false, "0", 1)]
    public void An_agent_card_shows_the_rank_and_hides_a_locked_agent(bool isOwned, bool needCheckLock, string rank, float opacity)
    {
        WaitUntilIdle();
        var skin = ServiceLocator.Get<GUIService>().SortedCharacterSkins.First(skin => skin.HasItem() == isOwned);

        Show(new CharacterDisplayController(new(skin, GameState.Me, needTokens: false, needLevel: true, needCheckLock)));

        var card = Objects.Find<GUICharacterDisplay>()!.Fields.DataRow;
        Assert.Equal((rank, opacity), (card.Level.AsString(), card.Icon.SceneObject!.Get<SpriteRenderer>()!.Color.A));
    }

    [Fact]
    public void The_agent_strip_follows_the_selected_agent()
    {
        WaitUntilIdle();
        var settings = GameState.Me.Settings;
        // Another owned agent than the selected one, so that the selection really changes. Last
        // throws if the prepared player owns no second agent.
        var other = ServiceLocator
            .Get<GUIService>()
            .SortedCharacterSkins.Last(skin => skin.HasItem() && skin != settings.SelectedCharacter);
        Show(new TopbarInfoDisplayController(new(settings.SelectedCharacter, needCharacterSelect: false)));

        // Selected after the strip is shown and with no refresh from the test, so the strip has to
        // react by itself.
        Finish(settings.SetSelectedCharacter(other));

        var strip = Objects.Find<GUITopbarInfoDisplay>()!;
        var lastSkill = (SkillDisplayModel)strip.SkillDisplaySlot4.SceneObject.GetInChildren<GUISkillDisplay>()!.Fields.DataRow.Model!;
        Assert.Equal(
            ServiceLocator.Get<LocalizationService>().GetLocalizationName(other.ID),
            strip.Fields.DataRow.CharacterName.AsString()
        );
        // Ability indices count from 0, so the fourth slot holds index 3.
        Assert.Equal((other, 3), (lastSkill.CharacterSkin, lastSkill.AbilityIndex));
        Assert.False(strip.Fields.DataRow.OnBackground.SceneObject!.IsActive);
    }

    private static void Show<TModel, TView>(GUIDisplayController<TModel, TView> widget)
        where TModel : DisplayModel
        where TView : GUIDisplay
    {
        Finish(widget.ShowAsync(alignZpos: true));
        // Applies the same model a second time, so the assertions also cover a repeated refresh.
        widget.Refresh(widget.Model);
    }
}
