/*
 * Paints the emblems of the five endless leagues and lists the league entries that show them.
 * Entries refers to an emblem by name only, and AddTo puts the painted sprites into the gui
 * bundle.
 */
using Talvo.Art.Screen.Illustrations;
using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class EndlessLeagueCatalog : ItemCatalog<EndlessLeagueDataBase, EndlessLeagueData, EndlessLeagueType>
{
    protected override EndlessLeagueData[] Entries =>
        [
            Item(EndlessLeagueType.EndlessLeague1, LeagueEmblems.NameOf(1)),
            Item(EndlessLeagueType.EndlessLeague2, LeagueEmblems.NameOf(2)),
            Item(EndlessLeagueType.EndlessLeague3, LeagueEmblems.NameOf(3)),
            Item(EndlessLeagueType.EndlessLeague4, LeagueEmblems.NameOf(4)),
            Item(EndlessLeagueType.EndlessLeague5, LeagueEmblems.NameOf(5)),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        foreach (var emblem in await content.Make("Painting league emblems", LeagueEmblems.CreateSprites))
            content.Bundle("gui").Add(emblem);
        // The base call adds the catalog itself; without it the emblems would be bundled but the
        // league entries would be missing.
        await base.AddTo(content);
    }
}
