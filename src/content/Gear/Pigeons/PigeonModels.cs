/*
 * Builds the body and wing meshes of the support pigeons and keeps one PigeonModel for each type,
 * all with the same material. All is empty until AddTo has run, so users obtain this provider by
 * awaiting it from the ContentBuilder, as PigeonTemplates does.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Pigeons;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Definitions;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The models of the support pigeons, for their views, their pickups and the cinematics.</summary>
internal sealed class PigeonModels : IContentProvider
{
    /// <summary>
    /// Holds the build functions uncalled until AddTo runs them. A type without an entry here gets
    /// no model in All.
    /// </summary>
    private static readonly (PigeonType Type, Func<(MeshBuilder Body, MeshBuilder Wing)> Build)[] Pigeons =
    [
        (PigeonType.PigeonMurtle, SupportPigeons.Murtle),
        (PigeonType.PigeonSkellow, SupportPigeons.Skellow),
        (PigeonType.PigeonPipsa, SupportPigeons.Pipsa),
    ];

    public OrderedDictionary<PigeonType, PigeonModel> All { get; } = [];

    /// <summary>Flaps on the spot and looks from side to side.</summary>
    public AnimatorController Hovering { get; } =
        PigeonModel.Controller(
            PigeonModel.Flap("Hover", length: 1.8f, beats: 6, progress => new(0, 16 * MathF.Sin(MathF.Tau * progress), 0))
        );

    public async Task AddTo(ContentBuilder content)
    {
        // Zip pairs by position, so the meshes must come back in the order of Pigeons.
        var meshes = await content.Make("Building pigeons", Pigeons, pigeon => pigeon.Build());
        var material = (await content.Of<LaneObjectMaterials>()).Figure;
        foreach (var ((type, _), (body, wing)) in Pigeons.Zip(meshes))
            All[type] = new($"{type}", body, wing, material);
    }
}
