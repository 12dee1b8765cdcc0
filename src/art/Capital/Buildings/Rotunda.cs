using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A domed round hall in a ring of columns, centred on the origin.</summary>
/// <param name="DomeRise">Height of the dome relative to the radius.</param>
public sealed record Rotunda(float Radius, float ColumnHeight, float DomeRise, Color DomeColor)
{
    private const int Segments = 14;
    private const int DomeRings = 5;

    public MeshBuilder Build()
    {
        var rotunda = new MeshBuilder();
        var stone = CapitalColors.Stone;
        var floor = Radius * 0.16f;
        var (architrave, cornice) = (floor + ColumnHeight, floor + ColumnHeight + Radius * 0.2f);
        var (core, domeRadius) = (Radius * 0.7f, Radius * 0.86f);
        rotunda.AddLathe([new(Radius * 1.06f, 0), new(Radius * 1.06f, floor), new(core, floor)], Segments, stone, isFaceted: true);
        rotunda.AddLathe([new(core, floor), new(core, architrave)], Segments, Color.Hex("B49CC0"));
        rotunda.AddLathe(
            [new(core, architrave), new(Radius, architrave), new(Radius * 1.04f, cornice), new(domeRadius, cornice)],
            Segments,
            stone,
            isFaceted: true
        );
        rotunda.AddLathe([.. Enumerable.Range(0, DomeRings + 1).Select(DomeAt)], Segments, DomeColor);
        var column = Column.Build(ColumnHeight, radius: Radius * 0.07f, segments: 5);
        for (var i = 0; i < Segments; i++)
        {
            // The columns at the back are never seen.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Segments);
            if (sin < 0.5f)
                rotunda.Add(column, Pose.At(cos * Radius * 0.88f, floor, sin * Radius * 0.88f));
        }
        var (lantern, apex) = (Radius * 0.15f, cornice + Radius * DomeRise * 0.97f);
        rotunda.AddLathe([new(lantern, apex), new(lantern, apex + 2 * lantern)], segments: 6, stone.Emissive(0.35f));
        rotunda.AddLathe(
            [new(lantern * 1.3f, apex + 2 * lantern), new(lantern * 0.4f, apex + 3.2f * lantern), new(0, apex + 5.5f * lantern)],
            segments: 6,
            StreetColors.Gold
        );
        return rotunda;

        Vector2 DomeAt(int ring)
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.PI / 2 / DomeRings);
            return new(domeRadius * cos, cornice + Radius * DomeRise * sin);
        }
    }
}
