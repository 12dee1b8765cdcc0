using Talvo.Data;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EnvironmentCatalog : ItemCatalog<EnvironmentDataBase, EnvironmentData, GameEnvironmentType>
{
    protected override EnvironmentData[] Entries =>
        [
            Place(GameEnvironmentType.Venice, "Lagoon_Moods"),
            Place(GameEnvironmentType.Washington, "Capital_Moods"),
            Place(GameEnvironmentType.Mayan, "Jungle_Moods"),
        ];

    private EnvironmentData Place(GameEnvironmentType type, string moods)
    {
        var place = Item(type);
        place.MoodPrefab = Asset(moods);
        return place;
    }
}
