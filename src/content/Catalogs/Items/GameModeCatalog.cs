using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class GameModeCatalog : ItemCatalog<GameModeDataBase, GameModeData, GameModeType>
{
    protected override GameModeData[] Entries =>
        [
            Item(GameModeType.Story, ScreenIcon.Missions),
            Item(GameModeType.SpyMission, ScreenIcon.Missions),
            Item(GameModeType.FieldTraining, ScreenIcon.Ranking),
            Item(GameModeType.Campaign, ScreenIcon.Missions),
        ];
}
