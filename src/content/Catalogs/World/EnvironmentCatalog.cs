using Talvo.Art.Sounds;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EnvironmentCatalog : ItemCatalog<EnvironmentDataBase, EnvironmentData, GameEnvironmentType>
{
    protected override EnvironmentData[] Entries =>
        [
            Entry(GameEnvironmentType.Venice, "Lagoon_Moods", GameSound.LagoonAmbience),
            Entry(GameEnvironmentType.Washington, "Capital_Moods", GameSound.CapitalAmbience),
            Entry(GameEnvironmentType.Mayan, "Jungle_Moods", GameSound.JungleAmbience),
        ];

    private EnvironmentData Entry(GameEnvironmentType type, string moods, GameSound ambience)
    {
        var location = Item(type);
        location.MoodPrefab = Asset(moods);
        location.AmbientSound = Asset(ambience.ToString());
        return location;
    }
}
