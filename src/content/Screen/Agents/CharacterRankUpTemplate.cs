/*
 * Builds the rank-up celebration inside one hidden group and gives the view a player with two
 * clips. The show clip switches the group on after RevealTime and fades it in, and the hide clip
 * fades out the whole view. The clips reach their targets by path, so the group's name and the
 * track paths must agree.
 */
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

/// <summary>
/// The rank-up view stays transparent while the agent cheers on the screen behind it; then the card with the new rank fades in.
/// </summary>
internal sealed class CharacterRankUpTemplate : ViewTemplate<GUICharacterRankUp>
{
    private const float RevealTime = 1.6f;
    private const float HideSeconds = 0.2f;
    private const float CardScale = 2;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        View.NeedFullscreenBg = true;
        // ShowClip addresses this group by the name "Reveal". It starts hidden, so nothing in it
        // covers the screen before the clip activates it.
        var reveal = Root.Group(Stretch).Named("Reveal").Hidden();
        reveal.Fill(ScreenColors.Ink8, Window);
        reveal.Fade(ScreenColors.Ink9, Window);
        var (hero, details, buttons) = CelebrationIn(reveal, LabelText.Localized(fields.Title));
        hero.Sounding(GameSound.LevelUp);
        hero.Image(ScreenIllustration.Laurels, Center(0, -60, 1110, 740)).Popping(delay: 0.15f);
        hero.Glow(ScreenColors.Gold, Center(0, 0, 480, 576)).Shimmering(from: 1, to: 0.5f, seconds: 1.6f);
        // The place must match the scale: 480 by 576 at scale 2 is a card of 240 by 288. The card
        // comes after the laurels and the glow, so that it lies on top of them.
        hero.Slot<CharacterDisplaySlot>(fields.CharacterDisplaySlot, Center(0, 0, 480, 576), CardScale);
        hero.Group(hero.Area).Twinkling(reach: 520, delay: 0.3f);

        details
            .Headline(LabelText.Localized(fields.Level), Center(0, -198, Places.ColumnWidth, 168))
            .Sized(138)
            .Tinted(ScreenColors.Gold)
            .UpperCase()
            .Entering(0.22f, scale: 2.2f, delay: 0.35f);
        var info = details.Well(Center(0, -438, 1008, 192));
        info.Image(ScreenIcon.Up, Left(36, 0, 120, 120)).Pulsing(scale: 1.12f, seconds: 0.9f);
        info.Title(LabelText.Localized(fields.AbilityLevelInfo), Right(24, 0, 810, 156), HorizontalAlign.Left).Wrapped();
        buttons.Button(ButtonColor.Gold, "Button_Ok", fields.OnOk, Places.CelebrationButton).Named("ButtonOk");

        View.MainAnimation = Root.Add<ClipPlayer>();
        // Both clips run on unscaled time, so they also play while the game's time is slowed or
        // stopped.
        View.MainAnimation.Add(ShowClip()).IgnoresTimeScale = true;
        View.MainAnimation.Add(HideClip()).IgnoresTimeScale = true;
    }

    /// <summary>
    /// The group becomes active at 1.6 s with opacity 0, so it does not flash, and is opaque at
    /// 1.82 s. The clip ends at 1.9 s, after the last key.
    /// </summary>
    private static AnimationClip ShowClip() =>
        new()
        {
            Name = GUIAnimationStrings.RANKUP_SHOW,
            Length = RevealTime + 0.3f,
            Tracks =
            {
                WidgetTracks.Activation("Reveal", RevealTime),
                WidgetTracks.Opacity("Reveal", Curve.Linear((RevealTime, 0), (RevealTime + 0.22f, 1))),
            },
        };

    /// <summary>
    /// The empty path means the object that holds the player, which is Root, so background and card
    /// fade together.
    /// </summary>
    private static AnimationClip HideClip() =>
        new()
        {
            Name = GUIAnimationStrings.RANKUP_HIDE,
            Length = HideSeconds,
            Tracks = { WidgetTracks.Opacity("", Curve.Linear((0, 1), (HideSeconds, 0))) },
        };
}
