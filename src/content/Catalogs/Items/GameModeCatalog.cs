/*
 * Lists the game modes with their pictures. Modes with episodes show a cover, and field training
 * shows an ordinary icon.
 */
using Talvo.Art.Screen;
using Talvo.Content.Screen.Missions;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class GameModeCatalog : ItemCatalog<GameModeDataBase, GameModeData, GameModeType>
{
    protected override GameModeData[] Entries =>
        [
            EpisodeMode(GameModeType.Story),
            EpisodeMode(GameModeType.SpyMission),
            Item(GameModeType.FieldTraining, ScreenIcon.Ranking),
            EpisodeMode(GameModeType.Campaign),
        ];

    private GameModeData EpisodeMode(GameModeType type)
    {
        var mode = Item(type);
        // Item was called without an icon, which leaves SpriteData null, so the cover is set here.
        mode.SpriteData = Asset(EpisodeCoverSprites.FallbackName);
        return mode;
    }
}
