/*
 * Lists the mystery boxes. Boxes that have a briefcase model go through Box, which takes the icon
 * and the prefab from the same look, while the drop boxes have only the suitcase icon and no
 * prefab set here.
 */
using Talvo.Art.Gear;
using Talvo.Art.Screen;
using Talvo.Content.Screen.Store;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class MysteryBoxCatalog : ItemCatalog<MysteryBoxDataBase, MysteryBoxData, MysteryBoxType>
{
    /// <summary>
    /// UniqueBox shares the legendary look and TutorialBox the common one.
    /// </summary>
    protected override MysteryBoxData[] Entries =>
        [
            Box(MysteryBoxType.CommonBox, Briefcase.Common),
            Box(MysteryBoxType.SpecialBox, Briefcase.Special),
            Box(MysteryBoxType.LegendaryBox, Briefcase.Legendary),
            Box(MysteryBoxType.UniqueBox, Briefcase.Legendary),
            Item(MysteryBoxType.DropBox1, ScreenIcon.Suitcase),
            Item(MysteryBoxType.DropBox2, ScreenIcon.Suitcase),
            Item(MysteryBoxType.DropBox3, ScreenIcon.Suitcase),
            Box(MysteryBoxType.TutorialBox, Briefcase.Common),
        ];

    private MysteryBoxData Box(MysteryBoxType type, Briefcase look)
    {
        var box = Item(type, BriefcaseModels.IconOf(look));
        box.Prefab = Asset(BriefcaseModels.ModelOf(look));
        return box;
    }
}
