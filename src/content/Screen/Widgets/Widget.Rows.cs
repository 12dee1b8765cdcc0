using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <content>Rows of task lists and settings.</content>
internal sealed partial class Widget
{
    /// <summary>
    /// The frame of a task or achievement, 1056 by 216. Put the reward at <see cref="Places.TaskReward"/> and its buttons at
    /// <see cref="Places.TaskButton"/>.
    /// </summary>
    public Widget TaskRow(
        ImageSource icon,
        LabelText title,
        LabelText description,
        DataField progress,
        LabelText progressText,
        Placement place,
        float textWidth = 432
    )
    {
        const float left = 156;
        var row = Row(place);
        row.Image(icon, Placement.Left(24, 0, 114, 114));
        row.Value(title, Placement.TopLeft(left, 8, textWidth, 52));
        row.Small(description, Placement.TopLeft(left, 58, textWidth, 84)).Wrapped(VerticalAlign.Top);
        var bar = row.Bar(BarColor.Cyan, progress, Placement.BottomLeft(left + 4, 18, textWidth - 8, 38), progressText);
        // The bar is darkened, so that the white text stands out.
        bar.Child(0).Tinted(Color.Hex("58B8E0"));
        return row;
    }

    /// <summary>A glowing gold button that collects a reward.</summary>
    public Widget ClaimButton(EventField onClaim, Placement place)
    {
        var button = Button(ButtonColor.Gold, "Button_Claim", onClaim, place);
        button.Glow(ScreenColors.Gold, Placement.Center(0, 0, button.Width - 48, button.Height)).Rect.SiblingIndex = 0;
        return button;
    }

    /// <summary>Dims this task row and stamps it as done.</summary>
    public Widget DoneMark()
    {
        var veil = Sprite(ScreenSprite.Row, Area).Tinted(ScreenColors.Ink9.Fade(0.5f));
        veil.Stamp("Stamp_Done", ScreenColors.Good, Places.TaskButton);
        return veil;
    }

    /// <summary>A row of the options. Put a switch at <see cref="Places.SettingSwitch"/>, or give a click field for an arrow.</summary>
    public Widget SettingRow(ImageSource icon, LabelText name, Placement place, EventField? onClick = null)
    {
        var row = Well(place);
        row.Image(icon, Placement.Left(30, 0, 84, 84));
        row.Value(name, Placement.Left(144, 0, row.Width - 408, 72)).Sized(48);
        if (onClick == null)
            return row;
        row.Image(ScreenIcon.Next, Placement.Right(42, 0, 60, 60)).Tinted(ScreenColors.SecondText);
        return row.Tappable(onClick);
    }

    /// <summary>The raised background of a list row.</summary>
    public Widget Row(Placement place) => Sprite(ScreenSprite.Row, place);
}
