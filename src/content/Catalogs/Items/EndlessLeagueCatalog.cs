using Talvo.Art.Screen.Illustrations;
using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EndlessLeagueCatalog : ItemCatalog<EndlessLeagueDataBase, EndlessLeagueData, EndlessLeagueType>
{
    protected override EndlessLeagueData[] Entries =>
        [
            League(EndlessLeagueType.EndlessLeague1, 1),
            League(EndlessLeagueType.EndlessLeague2, 2),
            League(EndlessLeagueType.EndlessLeague3, 3),
            League(EndlessLeagueType.EndlessLeague4, 4),
            League(EndlessLeagueType.EndlessLeague5, 5),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        foreach (var emblem in await content.Make("Painting league emblems", LeagueEmblems.CreateSprites))
            content.Bundle("gui").Add(emblem);
        await base.AddTo(content);
    }

    private EndlessLeagueData League(EndlessLeagueType type, int number)
    {
        var league = Item(type);
        league.SpriteData = Asset(LeagueEmblems.NameOf(number));
        return league;
    }
}
