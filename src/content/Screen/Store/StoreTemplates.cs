/*
 * Builds the store's frame with its three tabs, and the pages for offers, currencies and
 * briefcases. A page is a list whose Entry calls each describe one kind of section. For a section,
 * AddSection first puts a container component on the entry and draws the header; lists are then
 * bound to the models of that component. Shelves take their colour from the same component, so the
 * section has to exist before its rows are added.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>
/// The frame holds the tabs and their badges; the pages have templates of their own.
/// </summary>
internal sealed class StoreTemplate : StoreViewTemplate<GUIStore>
{
    protected override void Build()
    {
        var methods = Row(view => view.TabMethods);
        AddWall();
        // The order of the tabs matters, because the badges below are attached by index: 0 is
        // offers and 2 is briefcases. Inserting a tab means adjusting those numbers. The
        // currencies tab has no badge.
        var tabs = TabPage(
            onBack: null,
            new(ScreenIcon.Star, "Store_TabOffers", methods.OnOffers),
            new(ScreenIcon.Gem, "Store_TabCurrencies", methods.OnCurrencies),
            new(ScreenIcon.Suitcase, "Store_TabBriefcases", methods.OnBriefcases)
        );
        var badges = Row(view => view.TabFields);
        tabs[0].BadgeSlot(badges.OffersBadge);
        tabs[2].Named("ButtonBriefCases").BadgeSlot(badges.BriefcaseBadge);
    }
}

/// <summary>The entries are in the order of <see cref="StoreOffersContentType"/>.</summary>
internal sealed class StoreOffersTemplate : StorePageTemplate<GUIStoreOffers>
{
    /// <summary>A card with a margin above it and the page dots below.</summary>
    private const float PagerHeight = 12 + OfferPosters.Height + 38;

    /// <summary>
    /// The position of an Entry call decides which section it builds, so swapping two calls would
    /// show content in the wrong layout.
    /// </summary>
    protected override void Build() =>
        View.ScrollList = InnerPage()
            .PageList(Model(view => view.ContentFields))
            .Entry(Places.ColumnWidth, HeaderHeight + PagerHeight, (entry, _) => AddOffers(entry))
            .Entry(Places.ColumnWidth, RowSectionHeight, (entry, _) => AddPaidDeals(entry))
            .Entry(Places.ColumnWidth, RowSectionHeight, (entry, _) => AddFreeDeals(entry))
            .Entry(Places.ColumnWidth, RowSectionHeight, (entry, _) => AddBundles(entry))
            .Scroll;

    private void AddOffers(Widget entry)
    {
        var section = AddSection<OffersContainer>(entry, "D92B48", section => section.HeaderFields);
        // The page dots are dark, and need light behind them.
        entry.Sprite(Art.Flare, Bottom(0, -32, 1000, 90)).Tinted(ScreenColors.Line);
        // The pager sits at the bottom and leaves the 96 of the header free. In its height the
        // card starts 12 from the top, which leaves 38 below it for the dots.
        var pager = entry.Pager(Bindings.Model((OffersContainer section) => section.OfferFields), Bottom(0, 0, entry.Width, PagerHeight));
        // Registers two kinds of page, the first without an agent and the second with one. Their
        // order is what tells them apart.
        foreach (var showsAgent in (bool[])[false, true])
            pager.Entry(
                entry.Width,
                PagerHeight,
                (page, row) => OfferCard.Fill(page.Group(Top(0, 12, OfferCard.Size.X, OfferCard.Size.Y)), row, showsAgent)
            );
        section.ScrollList = pager.Scroll;
    }

    /// <summary>
    /// The left side of the assignment runs first, so the section is on the entry before the list
    /// is bound to it. The list is RowPitch high at the bottom of the section, which leaves 12
    /// below the header.
    /// </summary>
    private static void AddBundles(Widget entry) =>
        AddSection<BundleContainer>(entry, "66749F", section => section.HeaderFields).Container = entry
            .VerticalList(Bindings.Model((BundleContainer section) => section.BundleFields), Bottom(0, 0, entry.Width, RowPitch))
            .Entry(
                entry.Width,
                156,
                (line, row) =>
                {
                    // The line is 156 high. The title takes 18 to 78 from the top and the
                    // description 18 to 78 from the bottom, so they meet in the middle without
                    // overlapping.
                    var plate = line.Row(line.Area);
                    plate.Value(LabelText.Localized(row.Title), TopLeft(36, 18, 660, 60));
                    plate.Small(LabelText.Localized(row.Description), BottomLeft(36, 18, 660, 60));
                    plate.PriceButton(row.PriceValue, row.OnBuy, Right(24, 0, 300, 100));
                }
            )
            .Container;

    /// <summary>
    /// The end date is passed as the countdown, which makes AddSection show the remaining time in
    /// the header.
    /// </summary>
    private void AddPaidDeals(Widget entry)
    {
        var timer = Bindings.Model((PayedDailyDealsContainer section) => section.TimerHeaderFields).Row;
        AddSection<PayedDailyDealsContainer>(entry, "2C6DF2", section => section.HeaderFields, timer.EndDate);
        AddCardRow<PayedDailyDealsContainer>(entry, section => section.DealFields);
    }

    /// <summary>
    /// Works like AddPaidDeals, but this container has its own names for its models, so the
    /// expressions cannot be shared.
    /// </summary>
    private void AddFreeDeals(Widget entry)
    {
        var timer = Bindings.Model((FreeDailyDealsContainer section) => section.FreeTimerHeaderFields).Row;
        AddSection<FreeDailyDealsContainer>(entry, "1A9E50", section => section.FreeHeaderFields, timer.EndDate);
        AddCardRow<FreeDailyDealsContainer>(entry, section => section.FreeDealFields);
    }
}

/// <summary>The entries are in the order of <see cref="StoreCurrenciesContentType"/>.</summary>
internal sealed class StoreCurrenciesTemplate : StorePageTemplate<GUIStoreCurrencies>
{
    /// <summary>
    /// A section is one RowPitch higher than a normal one, because its packs fill two rows.
    /// </summary>
    protected override void Build() =>
        View.ScrollList = InnerPage()
            .PageList(Model(view => view.ContentFields))
            .Entry(Places.ColumnWidth, RowSectionHeight + RowPitch, (entry, _) => AddPacks<SoftCurrencyContainer>(entry, "E08A12"))
            .Entry(Places.ColumnWidth, RowSectionHeight + RowPitch, (entry, _) => AddPacks<HardCurrencyContainer>(entry, "1A9AE0"))
            .Scroll;

    /// <summary>
    /// One method serves both currencies: T selects the component whose models are bound, and the
    /// colour tells the sections apart.
    /// </summary>
    private void AddPacks<T>(Widget entry, string color)
        where T : CurrencyContainer, new()
    {
        var section = AddSection<T>(entry, color, section => section.HeaderFields);
        // The shelves need the section's HeaderColor, so they come after AddSection. They come
        // before the list so that the cards stand in front of them.
        AddShelf(entry, row: 0);
        AddShelf(entry, row: 1);
        // The list starts right below the header and is two row pitches high, which matches the
        // two shelves.
        section.Container = entry
            .FixedList(Bindings.Model((T section) => section.BundleFields), Top(0, HeaderHeight, entry.Width, 2 * RowPitch))
            .StoreCards()
            .Container;
    }
}

/// <summary>The entries are in the order of <see cref="StoreBriefcasesContentType"/>.</summary>
internal sealed class StoreBriefcasesTemplate : StorePageTemplate<GUIStoreBriefcases>
{
    /// <summary>
    /// This page uses a fixed list and hands its container to the view, where the other two pages
    /// hand over a scroll. The flare and the door are added first, so they stay behind the
    /// sections.
    /// </summary>
    protected override void Build()
    {
        var page = InnerPage();
        page.Sprite(Art.Flare, Center(0, -400, 1700, 1700)).Tinted(ScreenColors.Line.Fade(0.6f));
        page.Sprite(Art.Door, Center(0, -400, 1020, 1020)).Tinted(Color.Hex("B4BEE0"));
        View.Container = page.FixedList(Model(view => view.ContentFields), Places.PageContent)
            .Entry(Places.ColumnWidth, RowSectionHeight, (entry, _) => AddCasesOnSale(entry))
            .Entry(Places.ColumnWidth, RowSectionHeight, (entry, _) => AddFreeCases(entry))
            .Container;
    }

    private void AddCasesOnSale(Widget entry)
    {
        AddSection<BriefCasesContainer>(entry, "7A3CF0", section => section.HeaderFields);
        // The type has to be the one just given to AddSection, because the row is bound to a model
        // of the component on this entry.
        AddCardRow<BriefCasesContainer>(entry, section => section.MysteryboxFields);
    }

    /// <summary>
    /// The model has the same name as in the section above, but it is read from FreeItemsContainer,
    /// so the two rows show separate lists.
    /// </summary>
    private void AddFreeCases(Widget entry)
    {
        AddSection<FreeItemsContainer>(entry, "1A9E50", section => section.HeaderFields);
        AddCardRow<FreeItemsContainer>(entry, section => section.MysteryboxFields);
    }
}
