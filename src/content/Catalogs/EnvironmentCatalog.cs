/*
 * Packs the three environments, each with a mood prefab and an ambient sound, both referenced by
 * asset name.
 */
using Talvo.Art.Sounds;
using Talvo.Data;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EnvironmentCatalog : ItemCatalog<EnvironmentDataBase, EnvironmentData, GameEnvironmentType>
{
    protected override EnvironmentData[] Entries =>
        [
            Place(GameEnvironmentType.Venice, "Lagoon_Moods", GameSound.LagoonAmbience),
            Place(GameEnvironmentType.Washington, "Capital_Moods", GameSound.CapitalAmbience),
            Place(GameEnvironmentType.Mayan, "Jungle_Moods", GameSound.JungleAmbience),
        ];

    private EnvironmentData Place(GameEnvironmentType type, string moods, GameSound ambience)
    {
        var place = Item(type);
        place.MoodPrefab = Asset(moods);
        // The enum member's text is the asset name, so GameSound.LagoonAmbience refers to
        // "LagoonAmbience"; renaming the member changes the reference.
        place.AmbientSound = Asset(ambience.ToString());
        return place;
    }
}
