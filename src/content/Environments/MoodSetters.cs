/*
 * Builds the templates that hold the mood presets: one for the menus with a single mood, and one
 * each for Lagoon, Capital and Jungle. The local function Make turns an environment's moods into
 * presets and hangs a copy of the lagoon streets' far set below the setter. Only the Lagoon
 * template is also kept in a property.
 */
using Talvo.Art.Capital;
using Talvo.Art.Jungle;
using Talvo.Art.Lagoon;
using Talvo.Art.Sky;
using Talvo.Content.Building;
using Talvo.MoodSetting;

namespace Talvo.Content.Environments;

/// <summary>One template per environment with its moods and its far set.</summary>
internal sealed class MoodSetters : IContentProvider
{
    public SceneObject Lagoon { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var menu = SceneObject.Template("GUI_Moods").Add<EnvironmentMoodSetter>();
        menu.presets = [Moods.MakeMenu()];
        content.Bundle("gui").Add(menu.SceneObject);

        var streets = await content.Of<LagoonStreets>();
        Lagoon = await Make("Lagoon_Moods", LagoonMoods.All);
        await Make("Capital_Moods", CapitalMoods.All);
        await Make("Jungle_Moods", JungleMoods.All);

        async Task<SceneObject> Make(string name, IReadOnlyList<Mood> moods)
        {
            var setter = SceneObject.Template(name).Add<EnvironmentMoodSetter>();
            setter.presets = await content.Make("Painting skies", moods, Moods.Make);
            Objects.Instantiate(streets.FarSet, setter.Transform).Name = streets.FarSet.Name;
            // Capital and Jungle setters go into the lagoon bundle too.
            content.Bundle("lagoon").Add(setter.SceneObject);
            return setter.SceneObject;
        }
    }
}
