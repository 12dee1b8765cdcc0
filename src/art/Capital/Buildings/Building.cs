/*
 * Builds a house from a front, one end wall at z = 0, a cornice and a sloping roof. The back and
 * the end at z = Length get no faces, and the roof and cornice run straight to that end.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A building with a cornice and a mansard roof. The front is at x = 0, faces +x and runs along z from the origin.</summary>
/// <param name="Facade">Index in <see cref="CapitalColors.Facades"/>.</param>
public sealed record Building(int Facade, float Length, float Height)
{
    public const float FullDepth = 7;

    private const float Overhang = 0.4f;
    private const float CorniceHeight = 0.4f;
    private const float RoofHeight = 2.3f;
    private const float RoofInset = 1.3f;

    public float Depth { get; init; } = FullDepth;

    public MeshBuilder Build()
    {
        var building = new MeshBuilder();
        var facade = CapitalAtlas.Facade(Facade);
        var (eaves, ridge) = (Height + CorniceHeight, Height + CorniceHeight + RoofHeight);
        building.AddSide(from: 0, to: Length, bottom: 0, top: Height, x: 0, Color.White, facade, rows: 3);
        // A shallower building shows only the right part of the facade, so windows keep their
        // width: a Depth of 3.5 uses the half from 0.5 to 1.
        building.AddFront(
            left: -Depth,
            right: 0,
            bottom: 0,
            top: Height,
            z: 0,
            Color.White,
            facade.Part(1 - Depth / FullDepth, 0, 1, 1),
            rows: 2
        );
        building.AddMoulding(
            [new(0, Height), new(Overhang, Height), new(Overhang, eaves)],
            from: -Overhang,
            to: Length,
            CapitalColors.Stone
        );
        // Closes the open end of the moulding, which starts at the same z.
        building.AddFront(left: -Depth, right: Overhang, bottom: Height, top: eaves, z: -Overhang, CapitalColors.Stone, UvArea.Plain);
        // The corner where both roof slopes meet. The two panels share the edge from here to the
        // eaves.
        var hip = new Vector3(-RoofInset, ridge, RoofInset);
        building.AddPanel(new(0, eaves, 0), new(0, eaves, Length), hip with { Z = Length }, hip, CapitalColors.Slate);
        building.AddPanel(new(-Depth, eaves, 0), new(0, eaves, 0), hip, hip with { X = -Depth }, CapitalColors.Slate);
        return building;
    }
}
