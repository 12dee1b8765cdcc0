using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A domed round hall in a ring of columns, centred on the origin.</summary>
/// <param name="DomeRise">Height of the dome relative to the radius.</param>
public sealed record Rotunda(float Radius, float ColumnHeight, float DomeRise, Color DomeColor)
{
    private const int Segments = 14;
    private const int DomeRings = 5;

    private float Floor => Radius * 0.16f;
    private float HallRadius => Radius * 0.7f;

    public MeshBuilder Build()
    {
        var rotunda = new MeshBuilder();
        var stone = CapitalColors.Stone;
        var (architrave, cornice) = (Floor + ColumnHeight, Floor + ColumnHeight + Radius * 0.2f);
        var (domeRadius, inside) = (Radius * 0.86f, HallRadius * 0.9f);
        rotunda.AddLathe([new(Radius * 1.06f, 0), new(Radius * 1.06f, Floor), new(inside, Floor)], Segments, stone, isFaceted: true);
        rotunda.AddLathe(
            [new(inside, architrave), new(Radius, architrave), new(Radius * 1.04f, cornice), new(domeRadius, cornice)],
            Segments,
            stone,
            isFaceted: true
        );
        rotunda.AddLathe([.. Enumerable.Range(0, DomeRings + 1).Select(DomeAt)], Segments, DomeColor);
        AddBays(rotunda);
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

    /// <summary>
    /// Adds the columns, and between them the wall of the hall with doors and windows. There are none at the back, which is never seen.
    /// </summary>
    private void AddBays(MeshBuilder rotunda)
    {
        const int bays = 10;
        const int lastSeenBay = 3;
        const float angle = 360f / bays;

        // The wall is in the shade of the roof, but must not look grey.
        var wallColor = Color.White.Emissive(0.2f);
        var (sin, cos) = MathF.SinCos(MathF.PI / bays);
        var (halfWidth, front) = (HallRadius * sin, -HallRadius * cos);
        var (lintel, top) = (Floor + MathF.Min(4 * halfWidth, ColumnHeight * 0.8f), Floor + ColumnHeight);
        for (var bay = -lastSeenBay; bay <= lastSeenBay; bay++)
        {
            var wall = new MeshBuilder();
            wall.AddFront(-halfWidth, halfWidth, Floor, lintel, front, wallColor, GroundFloor(hasDoor: bay % 2 == 0));
            wall.AddFront(-halfWidth, halfWidth, lintel, top, front, wallColor, CapitalAtlas.Masonry.Part(0, 0, 0.5f, 0.75f));
            rotunda.Add(wall, Pose.Turned(yaw: bay * angle));
        }
        var column = Column.Build(ColumnHeight, radius: Radius * 0.08f, segments: 8);
        for (var edge = -lastSeenBay - 0.5f; edge <= lastSeenBay + 0.5f; edge++)
            rotunda.Add(column, Pose.At(0, Floor, -Radius * 0.88f) * Pose.Turned(yaw: edge * angle));
    }

    /// <summary>The part of a government building's facade with the door or with the window beside it.</summary>
    private static UvArea GroundFloor(bool hasDoor) =>
        hasDoor ? CapitalAtlas.Facade(0).Part(0.25f, 0, 0.5f, 0.25f) : CapitalAtlas.Facade(0).Part(0.5f, 0, 0.75f, 0.25f);
}
