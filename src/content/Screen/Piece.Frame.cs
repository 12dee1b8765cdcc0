/*
 * Adds the level shield and the bottom tab bar as children of the current object, putting them
 * together from the class's general builders for pictures, groups, icons and text. Both methods
 * return the outer widget, not its label or tabs, so a caller can place or extend the whole.
 */
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Widgets of the frame around all menus.</summary>
internal sealed partial class Piece
{
    /// <summary>The shield that shows the player's level.</summary>
    public Piece Shield(string level, Place place)
    {
        var shield = Picture("Shield", Parts.Shield, place);
        var look = kit.Texts.Edged with { Size = place.Size.Y * 0.42f };
        shield.Text(look, level, Place.Center(place.Size.X * 0.8f, place.Size.Y, 0, place.Size.Y * 0.03f), HorizontalAlign.Center);
        return shield;
    }

    /// <summary>The tab bar at the bottom of the menus. The selected tab is wider and taller and has a larger icon.</summary>
    public Piece TabBar(float width, int open, params ReadOnlySpan<(ScreenIcon Icon, string Name)> tabs)
    {
        const float height = 228;
        const float margin = 30;
        var bar = Picture("TabBar", Parts.TabBar, Place.Bottom(0, 0, width, height));
        // The open tab takes 1.3 units and the others 1, so the divisor is the tab count plus 0.3.
        // With a width of 1125 and five tabs, a unit is 1065 / 5.3, about 201, and the open tab is
        // about 261 wide.
        var unit = (width - 2 * margin) / (tabs.Length + 0.3f);
        var left = margin;
        for (var at = 0; at < tabs.Length; at++)
        {
            var isOpen = at == open;
            var room = isOpen ? unit * 1.3f : unit;
            var tab = bar.Group(tabs[at].Name, Place.BottomLeft(left, 0, room, height));
            if (isOpen)
                tab.Picture("Open", Parts.OpenTab, Place.Bottom(0, 0, room - 8, height + 52));
            else if (at > 0 && at - 1 != open)
                tab.Fill(ScreenColors.Line.Fade(0.25f), Place.TopLeft(-2, 42, 4, 120));
            var icon = isOpen ? 168 : 116;
            // Subtracting half the icon keeps its centre 48 or 74 units below the bar's top edge.
            // The open icon therefore starts at 48 - 84 = -36, which is above the bar.
            tab.Icon(tabs[at].Icon, Place.Top(0, (isOpen ? 48 : 74) - icon / 2, icon, icon));
            var look = isOpen ? kit.Texts.Edged with { Size = 46 } : kit.Texts.Small with { Size = 36, Style = FontStyle.Bold };
            tab.Text(look, tabs[at].Name, Place.Top(0, 136, room - 16, 60), HorizontalAlign.Center);
            left += room;
        }
        return bar;
    }
}
