/*
 * Turns the level schemes into data and offers them under three set types. AddTo builds the scheme
 * list once, and Entries puts that same array into every set.
 */
using Talvo.Content.Building;
using Talvo.Content.Levels;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>All schemes serve every kind of run.</summary>
internal sealed class SchemeCatalog : Catalog<SchemeDataBase, SetData>
{
    private SchemeData[] _schemes = [];

    protected override SetData[] Entries =>
        [
            .. ((SetType[])[SetType.Common, SetType.Campaign, SetType.FieldTraining]).Select(set => new SetData
            {
                Set = set,
                Schemes = _schemes,
            }),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        // This needs the content builder for the text reference, so it happens here and not in
        // Entries. It has to come before the base call, or the sets would hold no schemes.
        _schemes =
        [
            .. (await content.Of<Schemes>()).All.Select(scheme => new SchemeData
            {
                SchemeText = content.Reference(scheme.Text),
                RoadType = scheme.Picture.RoadType,
                EnvironmentType = GameEnvironmentType.Venice,
                Difficulty = scheme.Picture.Difficulty,
                IsRewarding = scheme.Picture.IsRewarding,
            }),
        ];
        await base.AddTo(content);
    }
}
