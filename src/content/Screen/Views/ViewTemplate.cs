using System.Linq.Expressions;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>
/// Base class of the content providers that each build the template of one view class. Deriving from it is all that it takes to pack the
/// template and list it in the view catalog.
/// </summary>
internal abstract partial class ViewTemplate<TView> : IViewTemplate
    where TView : GUIBase, new()
{
    public string ViewName => typeof(TView).Name;

    /// <summary>The view component, for its flags and references.</summary>
    protected TView View { get; private set; } = null!;

    /// <summary>Fills the safe area, whose width changes with the window. While the template is built it is 1125 by 2436.</summary>
    protected Widget Root { get; private set; } = null!;

    /// <summary>Views that are shown while the game loads belong in "start".</summary>
    protected virtual string BundleName => "gui";

    /// <summary>The fixed size of a view that a slot hosts, such as a card. Null fills the parent.</summary>
    protected virtual Vector2? Size => null;

    /// <summary>Override it to await other providers before calling this method.</summary>
    public virtual async Task AddTo(ContentBuilder content)
    {
        var size = Size ?? new(GUIManager.referenceScreenWidth, GUIManager.referenceScreenHeight);
        Root = (await content.Of<ScreenKit>()).Begin(ViewName, size.X, size.Y);
        View = Root.Add<TView>();
        Build();
        if (Size == null)
            Root.Rect.Stretch();
        content.Bundle(BundleName).Add(Root.Object);
    }

    /// <summary>Returns the fields of one of the view's models, to pass to widgets: <c>Row(view => view.Fields).Title</c>.</summary>
    protected static TRow Row<TRow>(Expression<Func<TView, DataModel<TRow>>> model)
        where TRow : DataRow, new() => Model(model).Row;

    /// <summary>Selects one of the view's models for a list.</summary>
    protected static ModelBinding<TRow> Model<TRow>(Expression<Func<TView, DataModel<TRow>>> model)
        where TRow : DataRow, new() => Bindings.Model(model);

    protected abstract void Build();
}
