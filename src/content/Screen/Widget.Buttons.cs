using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    /// <summary>
    /// A button with one child per state: "Normal" (active), "Selected" and "Disabled". Heights are 100, 130, 160, and 212 for the play
    /// button.
    /// </summary>
    public Widget Button(ButtonColor color, string text, Placement place, ScreenIcon? icon = null)
    {
        var button = Group("Button", place);
        button.ButtonState("Normal", color, false, text, icon);
        button.ButtonState("Selected", color, true, text, icon).Object.IsActive = false;
        button.ButtonState("Disabled", ButtonColor.Disabled, false, text, icon).Object.IsActive = false;
        return button;
    }

    /// <summary>A square icon button for the edge of the screen.</summary>
    public Widget SquareButton(ScreenIcon icon, Placement place)
    {
        var button = Group("Button", place);
        button.IconState("Normal", Parts.SquareButton(place.Size.X), icon, 0.64f);
        button.IconState("Selected", Parts.SquareButton(place.Size.X, isPressed: true), icon, 0.64f).Object.IsActive = false;
        return button;
    }

    /// <summary>A round icon button: blue for pause, red for close.</summary>
    public Widget RoundButton(ButtonColor color, ScreenIcon icon, Placement place)
    {
        var button = Group("Button", place);
        button.IconState("Normal", Parts.RoundButton(color), icon, 0.62f);
        button.IconState("Selected", Parts.RoundButton(color, isPressed: true), icon, 0.62f).Object.IsActive = false;
        return button;
    }

    private Widget IconState(string name, PaddedSprite face, ScreenIcon icon, float share)
    {
        var size = Rect.Rect.Width;
        var state = Sprite(name, face, Placement.Center(size, size));
        state.Icon(icon, Placement.Center(size * share, size * share));
        return state;
    }

    private Widget ButtonState(string name, ButtonColor color, bool isPressed, string text, ScreenIcon? icon)
    {
        var size = new Vector2(Rect.Rect.Width, Rect.Rect.Height);
        var state = Sprite(name, Parts.Button(color, size.Y, isPressed), Placement.Center(size.X, size.Y));

        // The face is raised above the lip, and almost level with it when pressed.
        var lift = size.Y * (isPressed ? -0.026f : 0.042f);
        var look = kit.Texts.Button(color) with { Size = size.Y * (size.Y > 200 ? 0.51f : 0.4f) };
        var (iconSize, gap) = icon == null ? (0, 0) : (size.Y * 0.5f, size.Y * 0.12f);
        var room = Placement.Center(size.X * 0.86f - iconSize - gap, size.Y, (iconSize + gap) / 2, lift);
        var label = state.Text(look, text, room, HorizontalAlign.Center).Object.Get<TextLabel>()!;
        if (icon is { } sign)
        {
            // The icon and the label are centred as a group.
            var width = label.GetCharacter(text.Length - 1).BottomRight.X - label.GetCharacter(0).BottomLeft.X;
            var tint = color == ButtonColor.Disabled ? look.Color : Color.White;
            state.Icon(sign, Placement.Center(iconSize, iconSize, -(width + gap) / 2, lift), tint);
        }
        return state;
    }
}
