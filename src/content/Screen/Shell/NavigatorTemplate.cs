/*
 * Builds the main navigator's two bars: the currencies and three buttons at the top, and the four
 * tabs at the bottom. Build gives each bar a stretched group, and BuildTopbar and BuildBottombar
 * add the bar's own view component to it, bind widgets to that component's fields and return it.
 * The bars keep the transforms of their pills and tabs, so that other code can find these places.
 */
using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

/// <summary>The menu tutorials find the tabs by their names and point at their positions.</summary>
internal sealed class NavigatorTemplate : ViewTemplate<GUIMainNavigator>
{
    private const float TopbarHeight = 156;

    protected override void Build()
    {
        // The navigator stays open, though hidden, during runs.
        View.NeedInputEater = false;
        View.Topbar = BuildTopbar(Root.Group(Stretch).Named("Topbar"));
        View.Bottombar = BuildBottombar(Root.Group(Stretch).Named("Bottombar"));
    }

    private static GUITopbar BuildTopbar(Widget root)
    {
        var topbar = root.Add<GUITopbar>();
        // The fields come from the topbar's own model and not from the navigator's, because the
        // component on this group is a GUITopbar. The bottom bar does the same with its type.
        var fields = Bindings.Model((GUITopbar view) => view.Fields).Row;
        // The fade runs 72 past the bar's lower edge, 228 in all, and the fill below covers the
        // strip beyond the top of the window.
        root.FadeFromTop(ScreenColors.Ink9.Fade(0.8f), TopStrip(0, TopbarHeight + 72));
        root.Fill(ScreenColors.Ink9.Fade(0.8f), TopStrip(-Overscan, Overscan));

        var bar = root.Group(TopStrip(0, TopbarHeight));
        // The pivot is moved to the left edge next, so a purse that gets wider keeps its left edge
        // at 42 and grows to the right.
        var purse = bar.Group(Left(42, 0, 690, 86)).Widening();
        (purse.Rect.Pivot, purse.Rect.AnchoredPosition) = (new(0, 0.5f), new(42, 0));
        // The coin pill holds to the left end and the gem pill to the right end. At the base width
        // of 690 they leave a gap of 24, which grows with the purse.
        topbar.SoftCurrency = purse.Pill(ScreenIcon.Coin, fields.SoftCurrency, Left(0, 0, 340, 86), fields.OnStoreSoftCurrency).Rect;
        topbar.HardCurrency = purse.Pill(ScreenIcon.Gem, fields.HardCurrency, Right(0, 0, 326, 86), fields.OnStoreHardCurrency).Rect;
        bar.SquareButton(ScreenIcon.Settings, fields.OnOptions, ButtonPlace(0)).BadgeSlot(fields.OptionsBadge);
        bar.SquareButton(ScreenIcon.Mail, fields.OnMessages, ButtonPlace(1)).BadgeSlot(fields.MessagesBadge);
        bar.SquareButton(ScreenIcon.News, fields.OnNews, ButtonPlace(2)).BadgeSlot(fields.NewsBadge);
        return topbar;

        // Counts from the right edge: index 0 lies 24 from it, index 1 148 and index 2 272. The
        // step of 124 leaves 12 between buttons that are 112 wide.
        static Placement ButtonPlace(int indexFromRight) => Right(24 + indexFromRight * 124, -6, 112, 112);
    }

    private static GUIBottombar BuildBottombar(Widget root)
    {
        var bottombar = root.Add<GUIBottombar>();
        var fields = Bindings.Model((GUIBottombar view) => view.Fields).Row;
        // The tabs are read back by index below, so their order here must match the assignments.
        var tabs = root.TabBar(
            new(fields.PlayerIcon, "Menu_Profile", fields.OnPlayerProfile),
            new(ScreenIcon.Agent, "Menu_Agents", fields.OnInventory),
            new(ScreenIcon.Agency, "Menu_Agency", fields.OnAgency),
            new(ScreenIcon.Store, "Menu_Store", fields.OnStore)
        );
        bottombar.PlayerProfile = Finish(tabs[0], "ButtonPlayerProfile", fields.PlayerProfileBadge);
        bottombar.Agents = Finish(tabs[1], "ButtonInventory", fields.InventoryBadge);
        bottombar.Agency = Finish(tabs[2], "ButtonAgency", fields.AgencyBadge);
        bottombar.Store = Finish(tabs[3], "ButtonStore", fields.StoreBadge);

        // The missions have no tab of their own; the player reaches them from the agency.
        bottombar.Missions = bottombar.Agency;
        return bottombar;

        // Gives the tab the name by which tutorials find it, adds its badge right of the middle
        // and slightly above the top edge, and returns the tab's transform for the view.
        static Transform Finish(Widget tab, string name, DataField badge)
        {
            tab.Named(name).BadgeSlot(badge, Top(66, -6, 54, 54));
            return tab.Rect;
        }
    }
}
