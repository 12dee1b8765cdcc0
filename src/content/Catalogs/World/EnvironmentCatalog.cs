/*
 * Turns each environment definition into a catalog entry whose posters and backdrops follow the
 * order of the definition's moods, so one mood index selects from both.
 */
using Talvo.Content.Environments;
using Talvo.Data.Environment;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EnvironmentCatalog : ItemCatalog<EnvironmentDataBase, EnvironmentData, GameEnvironmentType>
{
    protected override EnvironmentData[] Entries => [.. EnvironmentDefinition.All.Select(Entry)];

    private EnvironmentData Entry(EnvironmentDefinition environment)
    {
        var entry = Item(environment.Type);
        entry.Posters = [.. environment.Moods.Select((_, mood) => Asset(environment.PosterName(mood)))];
        entry.Backdrops = [.. environment.Moods.Select((_, mood) => Asset(environment.BackdropName(mood)))];
        // The first mood's poster doubles as the entry's sprite, so an environment without moods
        // would fail here.
        entry.SpriteData = entry.Posters[0];
        entry.MoodPrefab = Asset(environment.MoodSetterName);
        entry.AmbientSound = Asset(environment.Ambience.ToString());
        return entry;
    }
}
