using Korvat.GUIEngine.Components;
using Talvo.Art.Screen.Store;
using Talvo.Content.Building;

namespace Talvo.Content.Screen.Store;

/// <summary>Base class of the templates that use the store's sprites.</summary>
internal abstract class StoreViewTemplate<TView> : ViewTemplate<TView>
    where TView : GUIBase, new()
{
    protected StoreSprites Art { get; private set; } = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        Art = (await content.Of<StoreKit>()).Sprites;
        await base.AddTo(content);
    }

    /// <summary>Covers the menus' backdrop with the wall of the store room. Call it before the page is added.</summary>
    protected Widget AddWall() => Root.Backdrop(Art.Wall.Sprite).Named("Wall").Entering(0.2f);
}
