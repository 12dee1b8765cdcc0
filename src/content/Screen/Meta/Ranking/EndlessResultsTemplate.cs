/*
 * Lays out the celebration of an endless event's result in the three areas that Celebration
 * returns. The hero area holds the rank inside laurels, the details area the league with its
 * reward, and the button area the claim and close buttons. Texts, icons and taps come from the
 * view's fields, while the confetti, the laurels and the two outcome colours are handed to the
 * view itself.
 */
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Ranking;

internal sealed class EndlessResultsTemplate : ViewTemplate<GUIEndlessResults>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var (hero, details, buttons) = Celebration("LeaderboardResult_Title");
        // Inactive children are searched too, so the confetti is found even while it is switched
        // off.
        View.Confetti = Root.Object.FindInChildren("Confetti", includeInactive: true)!;
        hero.Sounding(GameSound.Reward);
        hero.Title("MainMenu_FieldTrainingTitle1", Center(0, 636, 900, 72)).UpperCase();
        View.Laurels = hero.Image(ScreenIllustration.Laurels, Center(0, 30, 930, 620)).Popping(delay: 0.12f).Object;
        hero.Title("Agency_YourRank", Center(0, 228, 456, 72)).UpperCase();
        hero.Headline(fields.ActualPosition, Center(0, 24, 420, 340))
            .Sized(280)
            .Punching(fields.ActualPosition, scale: 1.5f, seconds: 0.35f);
        hero.Title(fields.GroupSize, Center(0, -150, 456, 72));

        (View.PromotedColor, View.DemotedColor) = (ScreenColors.Good, ScreenColors.SecondText);
        var outcome = details.Group(Places.CelebrationHeadline).ShownBy(fields.PromotionHeader);
        outcome.Headline(fields.PromotionType, outcome.Area).UpperCase().Entering(0.2f, scale: 1.8f, delay: 0.5f);

        var panel = details.Panel(Center(0, -420, Places.ColumnWidth, 384));
        panel.Image(fields.LeagueIcon, Left(30, 0, 228, 228));
        panel.Title(fields.LeagueName, TopLeft(276, 48, 456, 132), HorizontalAlign.Left).Wrapped(VerticalAlign.Bottom);
        panel.Body(fields.PromotionInfo, BottomLeft(276, 24, 456, 168), HorizontalAlign.Left).Sized(38).Wrapped(VerticalAlign.Top);
        // Popping starts at 0.6 s, after the laurels at 0.12 s and the outcome headline at 0.5 s.
        panel.ItemSlot(fields.RewardItem, Right(54, -6, 240, 288)).Popping(delay: 0.6f);

        buttons.Button(ButtonColor.Gold, "Button_Claim", fields.OnClaim, Places.CelebrationButton);
        buttons.RoundButton(ButtonColor.Red, ScreenIcon.Cross, fields.OnClose, Right(0, 1000, 120, 120)).Hidden().Popping();
    }
}
