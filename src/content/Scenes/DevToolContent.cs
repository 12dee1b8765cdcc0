using Talvo.Art.Fonts;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.DevTools;

namespace Talvo.Content.Scenes;

/// <summary>The sprites and the font of the developer overlay, and the map-editor presets.</summary>
internal sealed class DevToolContent : IContentProvider
{
    /// <summary>The presets cycle through these agents.</summary>
    private static readonly CharacterSkinType[] Agents =
    [
        CharacterSkinType.Rennik1,
        CharacterSkinType.Dravel1,
        CharacterSkinType.Yarla1,
        CharacterSkinType.Rennik2,
        CharacterSkinType.Yarla2,
    ];

    /// <summary>Creates an object with a preset for each mood of each environment, named like "Lagoon night".</summary>
    public static SceneObject CreatePresets()
    {
        var root = SceneObject.Template("Map editor presets");
        foreach (var environment in EnvironmentDefinition.All)
        foreach (var (index, mood) in environment.Moods.Index())
        {
            MapEditor settings = new()
            {
                Character = (uint)Agents[root.Transform.Children.Count % Agents.Length],
                Environment = (uint)environment.Type,
                Mood = index,
                Scheme = 1,
            };
            var name = $"{environment.Name} {mood.Name.Split(' ')[^1].ToLowerInvariant()}";
            new SceneObject(name, root.Transform).Add<TalvoDevObject>().Preset.MapSettings = settings;
        }
        return root;
    }

    public async Task AddTo(ContentBuilder content)
    {
        var sprites = await content.Make("Painting developer tools", () => new DevToolSprites());
        content.Resources.Add(OverlayResources.Emblem, sprites.Emblem);
        content.Resources.Add(OverlayResources.Back, sprites.Back);
        content.Resources.Add(OverlayResources.Banner, sprites.Banner);

        // The font has its own atlas, because two fonts would add their fallback glyphs to the same cells.
        var material = new Material(Shaders.Text) { Name = "devtools/text" };
        content.Resources.Add(OverlayResources.Font, await content.Make("Drawing developer glyphs", () => GameFont.Make(material)));
    }
}
