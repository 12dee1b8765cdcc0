using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Results;

/// <summary>Base class of both result screens, with the desk, the agent, the reward row and the bonus button.</summary>
internal abstract class ResultsTemplateBase<TView> : ViewTemplate<TView>
    where TView : GUIBase, new()
{
    private Sprite _desk = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _desk = (await content.Of<ResultsBackdrop>()).Picture;
        await base.AddTo(content);
    }

    protected Widget Desk() => StageScreen(_desk);

    /// <summary>The agent's bust, standing on a name plate.</summary>
    protected static void Agent(Widget parent, ResultsFieldsBase fields, Placement place, float plateWidth)
    {
        var agent = parent.Group(place).Popping(delay: 0.1f);
        agent.Image(fields.CharacterIcon, agent.Area);
        agent.Sprite(ScreenSprite.Pill, Bottom(0, -36, plateWidth, 78)).Outlined(fields.CharacterName, Center(0, 0, plateWidth - 40, 60));
    }

    /// <summary>Fills the area with a heading and the cards of the rewards.</summary>
    protected static GUIContainer RewardRow(Widget area, ResultsFieldsBase fields, ModelBinding<RewardItemList> items, float cardScale)
    {
        var cardSize = Places.CardSize * cardScale;
        area.ShownBy(fields.ItemComponents).Rising();
        area.Value("Results_Rewards", Top(0, 12, area.Width - 48, 52), HorizontalAlign.Center).Tinted(ScreenColors.SecondText).UpperCase();
        area.Body(LabelText.Localized(fields.NoRewardsText), Center(0, -24, area.Width - 96, 120)).Hidden().Rising();
        return area.HorizontalList(items, Bottom(0, 24, area.Width - 36, cardSize.Y))
            .Entry(
                cardSize.X,
                cardSize.Y,
                (entry, row) =>
                {
                    var card = entry.Group(entry.Area).Popping();
                    card.ItemSlot(row.Slot, entry.Area);
                    card.Image(ScreenIcon.Suitcase, TopRight(4, 4, 72, 72)).InFrontOfSlots().ShownBy(row.Suitcase).Hidden();
                }
            )
            .Container;
    }

    /// <summary>Adds the bonus button, and returns the group for the other buttons.</summary>
    protected static Widget Buttons(Widget stage, ResultsFieldsBase fields)
    {
        var buttons = stage.Group(stage.Area).ShownBy(fields.ButtonsComponent).Fading();
        buttons.Button(ButtonColor.Violet, fields.BonusRewardText, fields.OnGetBonusReward, Center(0, -920, 576, 130), ScreenIcon.Video);
        return buttons;
    }
}
