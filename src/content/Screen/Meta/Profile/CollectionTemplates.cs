/*
 * Builds the two collection tabs of the profile, one for icons and one for name tags. The base
 * class supplies what they share: Collection lays out the list panel and the hint panel, and
 * AddItem draws the states of an item. Each subclass picks its model, hint and entry size, adds
 * the item's name, and gives the list's container to View.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Profile;

/// <summary>A grid of items above a hint on how to get more. The grid ends above the speech bubbles of the tutorials.</summary>
internal abstract class CollectionTemplate<TView> : ViewTemplate<TView>
    where TView : GUITab, new()
{
    /// <summary>Adds the item list and returns it. A row of entries can be up to 1008 units wide.</summary>
    protected ListWidget<TRow> Collection<TRow>(
        ModelBinding<TRow> model,
        DataField hintShownBy,
        ImageSource hintImage,
        string hintTitle,
        string hint
    )
    {
        var page = InnerPage();
        // This panel is 816 units high, so the list of 792 has 12 units free above and below. The
        // hint panel starts 36 units lower.
        var panel = page.Panel(Places.PageRows(top: 891, bottom: 75));
        page.Panel(Places.PageRows(top: 39, bottom: -693))
            .ShownBy(hintShownBy)
            .Rising(delay: 0.06f)
            .EmptyState(hintImage, hintTitle, hint, Center(0, -24, 912, 600));
        return panel.Group(Top(0, 12, 1008, 792)).Named("ScrollList").VerticalList(model, Top(0, 0, 1008, 792), endSpace: 0);
    }

    /// <summary>Adds the item's image, and the marks for a chosen and for a locked item.</summary>
    protected static void AddItem(Widget entry, CollectionItemData row, Placement image)
    {
        // The whole entry is the tap target, whether the item is owned or locked.
        entry.Well(entry.Area).Tappable(row.OnSelect);
        var selected = entry.Group(entry.Area).ShownBy(row.SelectedComponent).Hidden().Entering(0.2f, scale: 0.9f, overshoots: true);
        selected.Glow(ScreenColors.Gold, Center(0, 0, entry.Width - 36, entry.Height - 36));
        // The inner plate is 16 units smaller in both directions, so the gold shows as a border 8
        // units wide.
        selected.Plate(ScreenColors.Gold, entry.Area).Plate(ScreenColors.Ink6, Center(0, 0, entry.Width - 16, entry.Height - 16));
        // The owned image starts visible, and the locked one below starts hidden. Both cover the
        // same rectangle, so OwnedComponent and NotOwnedComponent must be opposites or two images
        // overlap.
        entry.Group(entry.Area).ShownBy(row.OwnedComponent).Image(row.Icon, image);

        var locked = entry.Group(image).ShownBy(row.NotOwnedComponent).Hidden();
        // This group already has the image's placement, so its own area is used here; applying the
        // placement again would shift the icon.
        locked.Image(row.Icon, locked.Area).Tinted(Color.Hex("7882B0"));
        locked.Image(ScreenIcon.Lock, BottomLeft(-6, -10, 78, 78));

        // Bound to the same field as the frame, but added after the images and hung 8 units over
        // the corner.
        var tick = entry.Sprite(ScreenSprite.TickBox, TopRight(-8, -8, 66, 66)).ShownBy(row.SelectedComponent).Hidden().Popping();
        tick.Sprite(ScreenSprite.TickMark, Center(2, 6, 72, 72));
    }
}

/// <summary>
/// Four entries of 234 units take 936 of the 1008 in a row, so a fifth does not fit.
/// </summary>
internal sealed class CollectionIconTemplate : CollectionTemplate<GUICollectionIcon>
{
    protected override void Build() =>
        View.Container = Collection(
                Model(view => view.CollectionIconDataList),
                Row(view => view.Fields).Hint,
                ScreenIllustration.Pass,
                "PlayerProfile_MoreIcons",
                "PlayerProfile_MoreIconsHint"
            )
            .Entry(
                234,
                348,
                (entry, row) =>
                {
                    // The image ends at 24 + 198 = 222, and the name starts at 348 - 18 - 96 =
                    // 234, so it has room to wrap below the image.
                    AddItem(entry, row, Top(0, 24, 198, 198));
                    entry.Value(row.Name, Bottom(0, 18, 210, 96), HorizontalAlign.Center).Sized(36).Wrapped();
                }
            )
            .Container;
}

/// <summary>
/// Two entries of 492 units take 984 of the 1008 in a row, so widening them by more than 12 each
/// would leave one per row.
/// </summary>
internal sealed class CollectionNametagTemplate : CollectionTemplate<GUICollectionNametag>
{
    protected override void Build() =>
        View.Container = Collection(
                Model(view => view.CollectionNametagDataList),
                Row(view => view.Fields).Hint,
                ScreenIllustration.Trophy,
                "PlayerProfile_MoreNametags",
                "PlayerProfile_MoreNametagsHint"
            )
            .Entry(
                492,
                224,
                (entry, row) =>
                {
                    // The image keeps the ratio of 4 to 1 that the name tag also has on the
                    // profile page.
                    AddItem(entry, row, Top(0, 30, 444, 111));
                    entry.Value(row.Name, Bottom(0, 18, 444, 54), HorizontalAlign.Center).Sized(36);
                }
            )
            .Container;
}
