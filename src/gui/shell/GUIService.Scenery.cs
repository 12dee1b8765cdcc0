using Stage;
using Talvo.Data;
using Talvo.Data.Environment;
using Talvo.Definitions;
using EpisodeData = Talvo.Balance.Data.EpisodeData;
using LevelData = Talvo.Balance.Data.LevelData;

namespace Talvo.GUI;

/// <content>The 3D agents and the views of environments that the menus share.</content>
public partial class GUIService
{
    private CharacterRenderer? _characterRendererInstance;

    public CharacterRenderer GetCharacterRenderer()
    {
        if (_characterRendererInstance.Exists())
            return _characterRendererInstance;

        _characterRendererInstance = Objects.Instantiate(PackedResources.Load<CharacterRenderer>(nameof(CharacterRenderer))!);
        _characterRendererInstance.Name = nameof(CharacterRenderer);
        _characterRendererInstance.Transform.Position = new(0, -100, -10);
        return _characterRendererInstance;
    }

    /// <summary>Returns the photo of the level's environment, in the level's mood.</summary>
    public Sprite LoadPoster(LevelData level) => LoadView(level, environment => environment.Posters);

    /// <summary>Returns null for an episode without a cover of its own.</summary>
    public Sprite? LoadCover(EpisodeData episode) => LoadSprite(CoverOf(episode));

    /// <summary>Shows the level's environment, blurred, behind all menu pages.</summary>
    public void SetBackdrop(LevelData level) =>
        _guiManager.FullscreenBg?.Get<SpriteRenderer>()?.Sprite = LoadView(level, environment => environment.Backdrops);

    private static AssetData? CoverOf(EpisodeData episode) =>
        episode.IconSprite == "" ? null : new() { AssetBundleName = episode.IconSpriteAssetBundleName, Name = episode.IconSpriteName };

    private Sprite LoadView(LevelData level, Func<EnvironmentData, AssetData[]> viewsOf) =>
        EnvironmentData.GetData((GameEnvironmentType)level.EnvironmentReference) is { } environment
            ? LoadSprite(viewsOf(environment).ElementAtOrDefault(level.MoodIndex) ?? viewsOf(environment)[0]) ?? _baseSprite
            : _baseSprite;
}
