using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class MysteryBoxCatalog : ItemCatalog<MysteryBoxDataBase, MysteryBoxData, MysteryBoxType>
{
    protected override MysteryBoxData[] Entries =>
        [
            Item(MysteryBoxType.CommonBox, ScreenIcon.Suitcase),
            Item(MysteryBoxType.SpecialBox, ScreenIcon.BriefcaseSpecial),
            Item(MysteryBoxType.LegendaryBox, ScreenIcon.BriefcaseLegendary),
            Item(MysteryBoxType.UniqueBox, ScreenIcon.Suitcase),
            Item(MysteryBoxType.DropBox1, ScreenIcon.Suitcase),
            Item(MysteryBoxType.DropBox2, ScreenIcon.Suitcase),
            Item(MysteryBoxType.DropBox3, ScreenIcon.Suitcase),
            Item(MysteryBoxType.TutorialBox, ScreenIcon.Suitcase),
        ];
}
