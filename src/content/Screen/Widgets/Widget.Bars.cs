using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.GUIEngine.Progressbar;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <content>Widgets that show progress, amounts and times.</content>
internal sealed partial class Widget
{
    /// <summary>A progress bar, 26 or 38 high. Only the higher one has room for a text.</summary>
    /// <param name="progress">Receives a float from 0 to 1.</param>
    public Widget Bar(BarColor color, DataField progress, Placement place, LabelText? text = null)
    {
        var bar = Trough(color, place).ShownBy(progress);
        Bindings.Bind(bar.Get<GUISpriteProgressbar>(), progress);
        if (text != null)
            bar.Outlined(text.Value, Placement.Center(0, 0, bar.Width, 48)).Sized(34);
        return bar;
    }

    /// <summary>An amount with its icon, 78 or 86 high. With a click field it has a plus sign and is a button.</summary>
    public Widget Pill(ImageSource icon, LabelText amount, Placement place, EventField? onAdd = null)
    {
        var pill = Frame(place).Drawing(Sprites[ScreenSprite.Pill]);
        var height = pill.Height;
        var (left, right) = (height * 0.98f, height * (onAdd == null ? 0.36f : 0.96f));
        pill.Image(icon, Placement.Left(-height * 0.14f, 0, height * 1.12f, height * 1.12f));
        var textPlace = Placement.Stretch with { Position = new((left - right) / 2, 0), Size = new(-left - right, 0) };
        pill.Value(amount, textPlace, HorizontalAlign.Right).Sized(height * 0.57f);
        if (onAdd == null)
            return pill;
        pill.Sprite(ScreenSprite.Plus, Placement.Right(height * 0.14f, 0, height * 0.72f, height * 0.72f));
        return pill.Tappable(onAdd);
    }

    /// <summary>A notification counter, 54 high, that widens with its number.</summary>
    public Widget Badge(LabelText number, Placement place)
    {
        var badge = Fixed(place);
        var background = badge.Sprite(ScreenSprite.Badge, Placement.Center(0, 0, 54, 54));
        background.Add<GUISpriteFitter>().Padding = 2 * Sprites[ScreenSprite.Badge].Overhang;
        var follower = badge.Value(number, Placement.Center(0, 0, 200, 54), HorizontalAlign.Center).Sized(35).Add<GUILabelFollower>();
        (follower.Background, follower.Margin) = (background.Rect, 13);
        return badge;
    }

    /// <summary>One part of a cost, 120 or more high: an icon and a text such as "12/30".</summary>
    public Widget CostChip(ImageSource icon, LabelText amount, Placement place)
    {
        var chip = Well(place);
        chip.Image(icon, Placement.Left(14, 0, chip.Height - 32, chip.Height - 32));
        chip.Value(amount, Placement.Right(14, 0, chip.Width - chip.Height - 8, 84), HorizontalAlign.Center).Sized(60);
        return chip;
    }

    /// <summary>A clock and the remaining time, 60 high, optionally above a progress bar.</summary>
    public Widget Countdown(LabelText time, Placement place, HorizontalAlign align = HorizontalAlign.Left, DataField? progress = null)
    {
        var countdown = Group(place);
        var style = kit.Texts.Outlined with { Color = ScreenColors.Gold };
        countdown.IconLabel(style, ScreenIcon.Clock, time, Placement.Top(0, 0, countdown.Width, 60), align);
        if (progress != null)
            countdown.Bar(BarColor.Gold, progress, Placement.Bottom(0, 0, countdown.Width, 26));
        return countdown;
    }

    /// <summary>
    /// One segment of a reward track, 288 high. Its reward goes to <see cref="Places.RewardStepCard"/>, which reaches 78 beyond its right
    /// end.
    /// </summary>
    /// <param name="reached">The field whose visibility shows or hides the step's mark.</param>
    public Widget RewardStep(
        DataField progress,
        LabelText target,
        DataField reached,
        Placement place,
        ScreenIcon mark = ScreenIcon.TaskPoints
    )
    {
        var step = Group(place);
        step.Bar(BarColor.Gold, progress, Placement.Bottom(0, 52, step.Width - 60, 38));
        var marker = step.Sprite(ScreenSprite.Dot, Placement.BottomRight(-24, 47, 48, 48));
        marker.Image(mark, Placement.Center(0, -4, 66, 66)).ShownBy(reached).Hidden().Popping();
        step.Outlined(target, Placement.BottomRight(-78, -6, 156, 48)).Sized(38);
        return step;
    }

    /// <summary>A row of stars. Targets below them need another 56 units of height.</summary>
    /// <param name="goals">Each star is filled while its field is visible.</param>
    public Widget StarGoals(Placement place, float starSize, params (DataField Earned, LabelText? Target)[] goals)
    {
        var row = Group(place);
        var pitch = row.Width / goals.Length;
        var isLarge = starSize > 100;
        foreach (var (index, (earned, target)) in goals.Index())
        {
            var goal = row.Group(Placement.Left(index * pitch, 0, pitch, row.Height));
            var star = goal.Image(
                isLarge ? ScreenIllustration.EmptyStar : (ImageSource)ScreenIcon.EmptyStar,
                Placement.Top(0, 0, starSize, starSize)
            );
            star.Image(isLarge ? ScreenIllustration.Star : (ImageSource)ScreenIcon.Star, star.Area).ShownBy(earned).Hidden().Popping();
            if (target != null)
                goal.Outlined(target.Value, Placement.Bottom(0, 0, pitch, 52));
        }
        return row;
    }

    /// <summary>An empty bar whose fill is not bound yet.</summary>
    private Widget Trough(BarColor color, Placement place)
    {
        var trough = Sprite(Sprites.Trough(place.Size.Y), place);
        var fill = trough.Group(trough.Area).Named("Fill");
        fill.AddRenderer(Sprites.Bar(color, place.Size.Y));
        fill.Add<GUISpriteProgressbar>();
        return trough;
    }
}
