using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>A gadget is part of its agent's template, so an entry is no more than its icon.</summary>
internal sealed class GadgetCatalog : ItemCatalog<GadgetDataBase, GadgetData, GadgetType>
{
    protected override GadgetData[] Entries =>
        [
            Item(GadgetType.Vacuum_01, ScreenIcon.Vacuum),
            Item(GadgetType.FlameThrowerUmbrella_01, ScreenIcon.Umbrella),
            Item(GadgetType.FreezeGun_01, ScreenIcon.Freezer),
            Item(GadgetType.Jetpack_01, ScreenIcon.Rockets),
            Item(GadgetType.Glide_01, ScreenIcon.GlideSuit),
        ];
}
