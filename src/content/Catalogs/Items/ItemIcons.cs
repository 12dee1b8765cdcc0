/*
 * Publishes a sprite for every ScreenIcon under the name that the item catalogs look up.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Screen;

namespace Talvo.Content.Catalogs;

/// <summary>Adds the item icon sprites to the GUI bundle.</summary>
internal sealed class ItemIcons : IContentProvider
{
    /// <summary>
    /// Gem becomes "icon Gem". Bundling and lookup both call this, so the two sides cannot drift
    /// apart.
    /// </summary>
    public static string NameOf(ScreenIcon icon) => $"icon {icon}";

    public async Task AddTo(ContentBuilder content)
    {
        var parts = (await content.Of<ScreenKit>()).Sprites;
        foreach (var icon in Enum.GetValues<ScreenIcon>())
            content.Bundle("gui").Add(NameOf(icon), parts.Icon(icon).Sprite);
    }
}
