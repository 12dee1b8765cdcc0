/*
 * Builds the level shield and the tab bar as trees of child widgets. Each method creates a root
 * with Sprite, then adds children to the returned widget, so they are placed within it. The
 * selected tab is set once, from the index passed in.
 */
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Widgets of the frame around all menus.</summary>
internal sealed partial class Widget
{
    /// <summary>The shield that shows the player's level.</summary>
    public Widget Shield(string level, Placement place)
    {
        var shield = Sprite("Shield", Parts[ScreenSprite.Shield], place);
        var look = kit.Texts.Outlined with { Size = place.Size.Y * 0.42f };
        shield.Text(look, level, Placement.Center(place.Size.X * 0.8f, place.Size.Y, 0, place.Size.Y * 0.03f), HorizontalAlign.Center);
        return shield;
    }

    /// <summary>The tab bar at the bottom of the menus. The selected tab is wider and taller and has a larger icon.</summary>
    public Widget TabBar(float width, int open, params ReadOnlySpan<(ScreenIcon Icon, string Name)> tabs)
    {
        const float height = 228;
        const float margin = 30;
        var bar = Sprite("TabBar", Parts[ScreenSprite.TabBar], Placement.Bottom(0, 0, width, height));
        // The open tab takes 1.3 units and the others 1, so a valid open index fills the width
        // between the margins: for width 1120 and 5 tabs, a unit is 1060 / 5.3 = 200 and the open
        // tab 260.
        var unit = (width - 2 * margin) / (tabs.Length + 0.3f);
        var left = margin;
        for (var at = 0; at < tabs.Length; at++)
        {
            var isOpen = at == open;
            var room = isOpen ? unit * 1.3f : unit;
            var tab = bar.Group(tabs[at].Name, Placement.BottomLeft(left, 0, room, height));
            // Closed tabs draw a separator on their left, except the first tab and the one after
            // the open tab: with 5 tabs and open = 2, tabs 1 and 4.
            if (isOpen)
                tab.Sprite("Open", Parts[ScreenSprite.OpenTab], Placement.Bottom(0, 0, room - 8, height + 52));
            else if (at > 0 && at - 1 != open)
                tab.Fill(ScreenColors.Line.Fade(0.25f), Placement.TopLeft(-2, 42, 4, 120));
            var icon = isOpen ? 168 : 116;
            tab.Icon(tabs[at].Icon, Placement.Top(0, (isOpen ? 48 : 74) - icon / 2, icon, icon));
            var look = isOpen ? kit.Texts.Outlined with { Size = 46 } : kit.Texts.Small with { Size = 36, Style = FontStyle.Bold };
            tab.Text(look, tabs[at].Name, Placement.Top(0, 136, room - 16, 60), HorizontalAlign.Center);
            left += room;
        }
        return bar;
    }
}
