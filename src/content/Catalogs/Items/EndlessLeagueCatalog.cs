using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EndlessLeagueCatalog : ItemCatalog<EndlessLeagueDataBase, EndlessLeagueData, EndlessLeagueType>
{
    protected override EndlessLeagueData[] Entries =>
        [
            Item(EndlessLeagueType.EndlessLeague1, ScreenIcon.League),
            Item(EndlessLeagueType.EndlessLeague2, ScreenIcon.League),
            Item(EndlessLeagueType.EndlessLeague3, ScreenIcon.League),
            Item(EndlessLeagueType.EndlessLeague4, ScreenIcon.League),
            Item(EndlessLeagueType.EndlessLeague5, ScreenIcon.League),
        ];
}
