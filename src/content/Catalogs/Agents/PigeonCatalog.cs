using Talvo.Art.Screen;
using Talvo.Content.Gear.Pigeons;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PigeonCatalog : ItemCatalog<PigeonDataBase, PigeonData, PigeonType>
{
    protected override PigeonData[] Entries =>
        [Pigeon(PigeonType.PigeonMurtle), Pigeon(PigeonType.PigeonSkellow, isDestroyer: true), Pigeon(PigeonType.PigeonPipsa)];

    public static ScreenIcon IconOf(PigeonType type) => Enum.Parse<ScreenIcon>($"{type}");

    private PigeonData Pigeon(PigeonType type, bool isDestroyer = false)
    {
        var pigeon = Item(type, IconOf(type));
        pigeon.Prefab = Asset(PigeonTemplates.NameOf(type));
        pigeon.LaneObjectPrefab = Asset($"LO_{type}");
        pigeon.Duration = 10;
        pigeon.Distance = 500;
        pigeon.IsSpawnable = true;
        pigeon.IsDestroyer = isDestroyer;
        pigeon.Offset = new(0.9f, 1.2f, 1.5f);
        return pigeon;
    }
}
