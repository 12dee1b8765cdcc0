/*
 * Converts the level schemes to catalog data and hands them out to four sets. AddTo splits them by
 * whether they use the tutorial road type; each set in Entries then takes one of the two groups.
 */
using Talvo.Content.Building;
using Talvo.Content.Levels;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>The tutorial set has its own schemes; all other sets share the rest.</summary>
internal sealed class SchemeCatalog : Catalog<SchemeDataBase, SetData>
{
    /// <summary>
    /// The key true holds the tutorial schemes. Null until AddTo has run its first statement.
    /// </summary>
    private ILookup<bool, SchemeData> _byTutorial = null!;

    protected override SetData[] Entries =>
        [
            Set(SetType.Common, isTutorial: false),
            Set(SetType.Campaign, isTutorial: false),
            Set(SetType.FieldTraining, isTutorial: false),
            Set(SetType.Tutorial, isTutorial: true),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        // ToLookup runs immediately, so all text references are made before the base method is
        // called.
        _byTutorial = (await content.Of<Schemes>())
            .All.Select(Scheme)
            .ToLookup(scheme => scheme.RoadType == RoadType.StraightNormal3LanesTutorial);
        await base.AddTo(content);

        SchemeData Scheme((string Text, SchemeGrid Grid, GameEnvironmentType Environment) scheme) =>
            new()
            {
                SchemeText = content.Reference(scheme.Text),
                Layout = scheme.Grid.Name,
                RoadType = scheme.Grid.RoadType,
                EnvironmentType = scheme.Environment,
                Difficulty = scheme.Grid.Difficulty,
                IsRewarding = scheme.Grid.IsRewarding,
            };
    }

    /// <summary>
    /// A lookup returns an empty sequence for a missing key, so a set without matching schemes ends
    /// up empty.
    /// </summary>
    private SetData Set(SetType set, bool isTutorial) => new() { Set = set, Schemes = [.. _byTutorial[isTutorial]] };
}
