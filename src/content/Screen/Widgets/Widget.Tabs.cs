/*
 * Builds two styles of tab navigation from the same tab descriptions: a strip of buttons and the
 * bottom bar of the menus. Each public method divides its width evenly and hands each tab to a
 * private builder. That builder makes a clickable widget with a closed and an open look, and gives
 * both to the button component as its general, disabled and selected objects.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Tab buttons. A tab looks open while its field's state is selected.</content>
internal sealed partial class Widget
{
    /// <summary>Equal tabs in a row, 100 or 130 high. Returns the tabs.</summary>
    public Widget[] TabStrip(Placement place, params Tab[] tabs)
    {
        const float gap = 12;
        var strip = Group(place).Named("TabStrip");
        // Adding one gap before dividing makes up for the last tab having none after it: three
        // tabs in a width of 1056 get (1056 + 12) / 3 - 12 = 344 each.
        var width = (strip.Width + gap) / tabs.Length - gap;
        return [.. tabs.Select((tab, index) => strip.StripTab(tab, Placement.Left(index * (width + gap), 0, width, strip.Height)))];
    }

    /// <summary>The bar at the bottom of the menus, across the whole window. Returns the tabs.</summary>
    public Widget[] TabBar(params Tab[] tabs)
    {
        const float tabsWidth = 1104;
        const float belowSafeArea = 60;
        // The strip starts 60 lower and is 60 higher, so its upper edge stays at the bar's height
        // while it also covers the area below.
        Sprite(ScreenSprite.TabBar, Placement.BottomStrip(-belowSafeArea, Places.TabBarHeight + belowSafeArea));
        var row = Group(Placement.Bottom(0, 0, tabsWidth, Places.TabBarHeight));
        var width = tabsWidth / tabs.Length;
        return [.. tabs.Select((tab, index) => row.BarTab(tab, Placement.Left(index * width, 0, width, Places.TabBarHeight)))];
    }

    private Widget StripTab(Tab tab, Placement place)
    {
        var widget = Group(place);
        var button = widget.Clickable<GUIButton>(tab.OnClick);
        button.goGeneral = button.goDisabled = widget.Well(widget.Area).Object;
        button.goSelected = widget.Sprite(Sprites.Button(ButtonColor.Blue, widget.Height), widget.Area).Hidden().Object;
        // Added last, so that it is drawn over both backgrounds; this one label serves the closed
        // and the open look.
        widget.IconLabel(kit.Texts.Outlined, tab.Icon, tab.Name, Placement.Center(0, 3, widget.Width - 24, 72), HorizontalAlign.Center);
        return widget;
    }

    private Widget BarTab(Tab tab, Placement place)
    {
        var widget = Group(place);
        var button = widget.Clickable<GUIBottombarButton>(tab.OnClick);
        var closed = widget.Group(widget.Area).Named("Closed");
        // It replaces the closed tab at once, so it must not start out invisible.
        var open = widget.Group(widget.Area).Named("Open").Hidden().Entering(0.12f, offset: new(0, -36), opacity: 1);
        open.Sprite(ScreenSprite.OpenTab, Placement.Bottom(0, -12, widget.Width - 8, Places.TabBarHeight + 64));
        // Without an icon, goIcon stays unassigned and both looks show only the name.
        if (tab.Icon is { } icon)
        {
            button.goIcon = closed.Image(icon, Placement.Top(0, 16, 116, 116)).Object;
            open.Image(icon, Placement.Top(0, -36, 168, 168));
        }
        closed
            .Value(tab.Name, Placement.Top(0, 140, widget.Width - 24, 60), HorizontalAlign.Center)
            .Sized(36)
            .Tinted(ScreenColors.SecondText);
        open.Outlined(tab.Name, Placement.Top(0, 140, widget.Width - 24, 60)).Sized(46);
        (button.goGeneral, button.goDisabled, button.goSelected) = (closed.Object, closed.Object, open.Object);
        return widget;
    }
}

internal sealed record Tab(ImageSource? Icon, LabelText Name, EventField OnClick);
