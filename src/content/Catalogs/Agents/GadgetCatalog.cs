/*
 * Packs the five gadgets, each paired with its screen icon through the base class's Item.
 * AbilityTutorialCatalog teaches all of them but the umbrella, so a new gadget may need a row
 * there too.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class GadgetCatalog : ItemCatalog<GadgetDataBase, GadgetData, GadgetType>
{
    protected override GadgetData[] Entries =>
        [
            Item(GadgetType.Vacuum_01, ScreenIcon.Vacuum),
            Item(GadgetType.FlameThrowerUmbrella_01, ScreenIcon.Umbrella),
            Item(GadgetType.FreezeGun_01, ScreenIcon.Freezer),
            Item(GadgetType.Jetpack_01, ScreenIcon.RocketPack),
            Item(GadgetType.Glide_01, ScreenIcon.GlideSuit),
        ];
}
