/*
 * Builds the level selection of an episode: the agent strip, a track of star rewards, tabs for
 * normal and hard mode, and the list of levels. Level lays out one row from LevelFields, with
 * AddRoute for the pin and the dots on the left and AddStars and AddItem for parts of the card. A
 * row holds the widgets of its locked, active and unlocked states at once, and fields of the row
 * show or hide them. The view also receives the list's container and scroll and two sounds.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Missions;

internal sealed class SelectLevelTemplate : ViewTemplate<GUISelectLevel>
{
    /// <summary>
    /// Rows are placed at the right edge and are narrower than the column, which leaves the left
    /// side to the pins of PinWidth.
    /// </summary>
    private const float RowWidth = 936;
    private const float RowHeight = 276;
    private const float PinWidth = 96;

    /// <summary>The left edge of the details beside a row's photo.</summary>
    private const float DetailsLeft = 348;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page(fields.Title, fields.OnBack);
        page.AgentStrip(fields.TopbarInfo);
        AddRewardTrack(page.Panel(Places.PageRows(top: Places.BelowAgentStrip, bottom: 399)), fields);
        var tabs = page.TabStrip(
            Places.PageRows(top: 375, bottom: 275),
            new(ScreenIcon.Shoe, "NormalDifficulty", fields.OnNormalMode),
            new(ScreenIcon.Trophy, "HardDifficulty", fields.OnHardMode)
        );
        // Index 1 is the hard mode, the second tab above.
        tabs[1].BadgeSlot(fields.HardButtonBadge);

        // The templates are, in order, a normal level, a boss level and the trophy that ends the
        // route. The trophy has the pins' width and left edge, so it stands in line with them.
        var list = page.PageList(Model(view => view.LevelFields), top: 251)
            .Entry(Places.ColumnWidth, RowHeight, (entry, row) => Level(entry, row, isBoss: false))
            .Entry(Places.ColumnWidth, RowHeight, (entry, row) => Level(entry, row, isBoss: true))
            .Entry(Places.ColumnWidth, 108, (entry, _) => entry.Image(ScreenIcon.Trophy, Left(0, 0, PinWidth, PinWidth)));
        (View.Container, View.LevelScrollist) = (list.Container, list.Scroll);
        (View.StarSound, View.UnlockSound) = (page.Sound(GameSound.Coin), page.Sound(GameSound.GadgetCharged));
    }

    private static void AddRewardTrack(Widget panel, SelectLevelFields fields)
    {
        const float countWidth = 240;
        const float stepWidth = 180;
        var count = panel.Group(Left(12, 0, countWidth, panel.Height));
        count.Image(ScreenIllustration.Star, Top(0, 42, 156, 156));
        count.Title(fields.CollectedStars, Bottom(0, 46, 216, 72)).Punching(fields.CollectedStars, scale: 1.15f, seconds: 0.12f);
        // Both arrows lie over the star's sides and start hidden, so an episode without a
        // neighbour need not show one.
        count.SquareButton(ScreenIcon.Back, fields.OnPreviousEpisode, TopLeft(4, 64, 112, 112)).Hidden();
        count.SquareButton(ScreenIcon.Next, fields.OnNextEpisode, TopRight(4, 64, 112, 112)).Hidden();
        // Steps sit side by side without gaps: index 0 starts at 240 - 12 = 228, index 1 at 408
        // and index 2 at 588. The fifth value of a step is not needed for the layout.
        foreach (var (index, (progress, reached, threshold, slot, _, claimed)) in fields.GetRewardSteps().Index())
        {
            var step = panel.RewardStep(
                progress,
                threshold,
                reached,
                Left(countWidth - 12 + index * stepWidth, -2, stepWidth, 288),
                ScreenIcon.Star
            );
            step.ItemSlot(slot, Places.RewardStepCard);
            step.Group(Places.RewardStepCard).ReceivedTick(claimed);
        }
    }

    /// <summary>
    /// The order of the steps is also the drawing order: the highlight goes behind the card, the
    /// stars over the photo and the boss, and the locked veil over everything on the card.
    /// </summary>
    private static void Level(Widget entry, LevelFields row, bool isBoss)
    {
        AddRoute(entry, row);
        var place = Right(0, 0, RowWidth, RowHeight);
        var highlight = entry.Group(place).ShownBy(row.Active).Hidden();
        highlight.Glow(ScreenColors.Gold, highlight.Area).Shimmering(from: 1, to: 0.4f, seconds: 1.8f);
        // The plate is 22 larger than the card in both directions, so a golden rim of 11 shows on
        // each side.
        highlight.Plate(ScreenColors.Gold, Center(0, 0, RowWidth + 22, RowHeight + 22));
        var card = entry.Row(place).Tappable(row.OnStart);
        if (isBoss)
            card.Plate(Color.Hex("C81E3C").Fade(0.7f), Inset(6, 6));
        var photo = card.Photo(row.EnvironmentIcon, Left(36, 0, 280, 210));
        if (isBoss)
            photo.Image(row.BossIcon, Center(0, 12, 186, 186));
        AddStars(photo, row);

        card.Image(row.ObjectiveIcon, TopLeft(DetailsLeft, 22, 72, 72));
        card.Value(row.ObjectiveDescription, TopLeft(DetailsLeft + 84, 10, 468, 96)).Wrapped();
        // The first reward is ticked by the field of the first star, so the two can't disagree.
        AddItem(card, row.FirstRewardComponent, row.FirstRewardIcon, DetailsLeft).ReceivedTick(row.Star1);
        // An item is 120 wide, so the step of 138 leaves a gap of 18.
        AddItem(card, row.DropChanceComponent, row.DropChanceIcon, DetailsLeft + 138);

        var done = card.Group(BottomRight(30, 36, 112, 112)).ShownBy(row.Unlocked);
        done.SquareButton(ScreenIcon.Again, row.OnStart, done.Area).Named("ButtonReplay");
        var active = card.Group(BottomRight(30, 42, 258, 100)).ShownBy(row.Active).Hidden().Popping();
        active.Button(ButtonColor.Gold, "Button_Play", row.OnStart, active.Area).Named("ButtonPlay");
        // The same clip goes to Playing and to Sparkles, and its length has to be that of the
        // sparkles.
        var burst = new AnimationClip { Name = "Unlock", Length = Widget.SparkleSeconds };
        active.Group(active.Area).Playing(burst).Sparkles(burst, count: 6, reach: 170);

        // The veil has to be in front of the item slots to dim them too. Its own tap, OnLocked,
        // lies over the card's OnStart.
        var locked = card.Group(card.Area).ShownBy(row.Locked).Hidden().InFrontOfSlots();
        locked.Sprite(ScreenSprite.Row, locked.Area).Tinted(ScreenColors.Ink9.Fade(0.62f)).Tappable(row.OnLocked);
        locked.Image(ScreenIcon.Lock, BottomRight(108, 42, 102, 102));
    }

    /// <summary>The level's numbered pin, and the dots that lead to the next one.</summary>
    private static void AddRoute(Widget entry, LevelFields row)
    {
        const float pinTop = 12;
        const float pinHeight = 126;
        const float dotPitch = 42;
        // Dots start 14 below the pin, at 12 + 126 + 14 = 152, and follow at 194 and 236. The
        // limit includes the gap between entries, so the dots bridge it to the next pin. The left
        // edge of 96 / 2 - 12 = 36 centres a dot of 24 under the pin.
        for (var y = pinTop + pinHeight + 14; y < RowHeight + Places.Gap; y += dotPitch)
            entry.Sprite(ScreenSprite.RouteDot, TopLeft(PinWidth / 2 - 12, y, 24, 24)).Tinted(ScreenColors.SecondText);
        var pin = entry.Sprite(ScreenSprite.Pin, TopLeft(0, pinTop, PinWidth, pinHeight));
        // A dark copy of the pin dims it while the level is locked. It is added before the number,
        // which therefore stays bright.
        pin.Sprite(ScreenSprite.Pin, pin.Area).Tinted(Color.Hex("203060").Fade(0.75f)).ShownBy(row.Locked).Hidden();
        pin.Outlined(row.Level, Top(2, 20, 84, 56)).Sized(40);
    }

    /// <summary>
    /// The second value of each pair is null, as a row shows just the stars without their goals.
    /// The offset of -18 lets them hang over the photo's lower edge.
    /// </summary>
    private static void AddStars(Widget photo, LevelFields row) =>
        photo.StarGoals(Bottom(0, -18, 240, 78), starSize: 78, (row.Star1, null), (row.Star2, null), (row.Star3, null));

    /// <summary>
    /// Returns the holder, so that the caller can add a tick over the item, and ties its visibility
    /// to the shown field.
    /// </summary>
    private static Widget AddItem(Widget card, DataField shown, DataField item, float left)
    {
        var holder = card.Group(BottomLeft(left, 20, 120, 144)).ShownBy(shown);
        holder.ItemSlot(item, holder.Area);
        return holder;
    }
}
