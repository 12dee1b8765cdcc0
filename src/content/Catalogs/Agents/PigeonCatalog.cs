/*
 * Packs one entry for each type in Types, with asset names, icon and offset derived from the type.
 * Duration and distance are the same for all pigeons.
 */
using Talvo.Art.Screen;
using Talvo.Content.Gear.Pigeons;
using Talvo.Content.Screen.Ingame;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PigeonCatalog : ItemCatalog<PigeonDataBase, PigeonData, PigeonType>
{
    public static PigeonType[] Types => [PigeonType.PigeonMurtle, PigeonType.PigeonSkellow, PigeonType.PigeonPipsa];

    protected override PigeonData[] Entries => [.. Types.Select(Pigeon)];

    /// <summary>
    /// Relies on equal member names in both enums: PigeonMurtle gives ScreenIcon.PigeonMurtle.
    /// Parse throws if the icon is missing, so a new pigeon needs an icon of the same name.
    /// PassiveAbilityCatalog uses this for talents too.
    /// </summary>
    public static ScreenIcon IconOf(PigeonType type) => Enum.Parse<ScreenIcon>($"{type}");

    private PigeonData Pigeon(PigeonType type)
    {
        var pigeon = Item(type, IconOf(type));
        pigeon.Prefab = Asset(PigeonTemplates.NameOf(type));
        // The name is built from the enum member, for example LO_PigeonMurtle.
        pigeon.LaneObjectPrefab = Asset($"LO_{type}");
        pigeon.CallOutPrefab = Asset(PigeonWidgets.CalloutOf(type));
        pigeon.ProgressPrefab = Asset(PigeonWidgets.TimerOf(type));
        pigeon.Duration = 10;
        pigeon.Distance = PigeonTemplates.Distance;
        pigeon.IsSpawnable = true;
        pigeon.IsDestroyer = type == PigeonType.PigeonSkellow;
        pigeon.Offset = PigeonTemplates.OffsetOf(type);
        return pigeon;
    }
}
