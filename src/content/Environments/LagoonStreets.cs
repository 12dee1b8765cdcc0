using Talvo.Art.Lagoon;
using Talvo.Art.Lagoon.Pieces;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Content.Building;
using Talvo.Definitions;
using Talvo.Street;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>The road templates of the lagoon city, and what closes its streets.</summary>
internal sealed class LagoonStreets : IContent
{
    private static readonly (string Name, Func<StreetPiece> Build)[] Pieces =
    [
        ("Lagoon_CanalSide", CanalSide.Build),
        ("Lagoon_Crossing", Crossing.Build),
        ("Lagoon_Square", Square.Build),
        ("Lagoon_Backstreet", Backstreet.Build),
        ("Lagoon_Colonnade", Colonnade.Build),
    ];

    public List<SceneObject> Templates { get; } = [];

    /// <summary>How the lanes run on all roads of a type, each with a path of its own.</summary>
    public RoadLogic LanesOf(RoadType roadType)
    {
        var lanes = Objects.Copy(Templates.Select(template => template.Get<Road>()!).First(road => road.Type == roadType)._roadLogic!);
        lanes.Init();
        return lanes;
    }

    /// <summary>Landmarks that travel with the camera. One of them belongs into each run.</summary>
    public SceneObject FarSet { get; } = SceneObject.Template("Lagoon_FarSet");

    public async Task AddTo(ContentBuilder content)
    {
        var pictures = await content.Make(
            "Painting the lagoon city",
            [LagoonAtlas.Picture, LagoonGround.Picture, Ripples.Picture],
            paint => paint()
        );
        var materials = new StreetMaterials(
            Pictures.Surface("Lagoon atlas", pictures[0]),
            Pictures.RepeatingSurface("Lagoon ground", pictures[1]),
            Pictures.RepeatingSurface("Ripples", pictures[2])
        );
        var pieces = await content.Make("Building the lagoon city", Pieces, piece => (piece.Name, Street: piece.Build()));
        var lanes = StreetLanes.MakeStraight();
        foreach (var (name, street) in pieces)
            Templates.Add(StreetTemplate.Make(name, street, materials, lanes));

        var farSet = FarSet.Add<MeshRenderer>();
        farSet.SharedMesh = await content.Make("Building the lagoon's skyline", Art.Lagoon.FarSet.Build);
        farSet.SharedMaterial = materials.Scenery;
        FarSet.Add<TravelsWithCamera>();

        foreach (var template in Templates)
            content.Bundle("lagoon").Add(template);
        content.Bundle("lagoon").Add(FarSet);
    }
}
