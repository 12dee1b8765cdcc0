using System.Linq.Expressions;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen.Store;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>Base class of the templates of the store's pages, which are lists of sections.</summary>
internal abstract class StorePageTemplate<TView> : StoreViewTemplate<TView>
    where TView : GUIBase, new()
{
    protected const float HeaderHeight = 96;

    /// <summary>The height of a section with one row of cards.</summary>
    protected const float RowSectionHeight = HeaderHeight + RowPitch + 12;

    /// <summary>A row of cards and the gap above it.</summary>
    protected const float RowPitch = StoreSprites.CardHeight + Places.Gap;

    /// <summary>Adds a section's component and its header plate. Returns the component.</summary>
    protected static T AddSection<T>(
        Widget entry,
        string color,
        Expression<Func<T, DataModel<StoreHeaderFields>>> headerModel,
        DataField? countdown = null
    )
        where T : StoreContainer, new()
    {
        var section = entry.Named(typeof(T).Name).Add<T>();
        section.HeaderColor = Color.Hex(color);
        var fields = Bindings.Model(headerModel).Row;
        var header = entry.SectionHeader(
            LabelText.Localized(fields.Title),
            section.HeaderColor,
            Top(0, 0, entry.Width, HeaderHeight),
            countdown == null ? null : (LabelText?)countdown
        );
        header.Bind<GUISprite>(fields.HeaderCenter);
        // The time arrives with the section's first tick.
        if (countdown != null)
            header.Child(1).Entering(0.15f, delay: 0.5f);
        return section;
    }

    /// <summary>Adds a row of store cards on a shelf. It scrolls sideways if there are more than three.</summary>
    protected void AddCardRow<T>(Widget entry, Expression<Func<T, DataModel<StoreContentItemDisplay>>> model)
        where T : StoreContainer
    {
        AddShelf(entry, row: 0);
        var place = Top(0, HeaderHeight + Places.Gap, entry.Width, StoreSprites.CardHeight);
        var cards = entry.HorizontalList(Bindings.Model(model), place).StoreCards();
        entry.ScrollArrows(cards.Scroll, place with { Size = place.Size with { X = entry.Width + 60 } });
    }

    protected void AddShelf(Widget entry, int row) =>
        entry
            .Sprite(Art.Shelf, Top(0, HeaderHeight + (row + 1) * RowPitch - 16, entry.Width + 44, 40))
            .Tinted(entry.Get<StoreContainer>().HeaderColor.Lighter(0.15f));
}
