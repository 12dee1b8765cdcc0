/*
 * Assembles the distant skyline as a single mesh: a long row of office bays, a portico at its
 * middle, a domed rotunda on a drum above the roof, and an obelisk to one side. Build gathers the
 * parts in one MeshBuilder, bakes their light once the set is complete, and only then converts it
 * to a mesh. The row, the portico and the dome share CenterX, so moving that constant keeps them
 * aligned, while the obelisk has its own x.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>
/// A backdrop of the domed parliament and the obelisk. It follows the camera and hides roads as they spawn, so it is wider than the view.
/// </summary>
public static class CapitalFarSet
{
    private const float Distance = 126;
    private const float CenterX = 1;
    private const float Height = 12;
    private const float BayWidth = 9;
    private const int Bays = 13;

    /// <summary>Reaches down to the river's level.</summary>
    private const float Base = -1.5f;

    public static Mesh Build()
    {
        const float porticoWidth = 18;
        const float drumHeight = 2;
        const float drumRadius = 10;
        // Puts the front of the drum one unit behind the building line: 126 + 10 + 1 = 137 for its
        // centre, 127 for its nearest point.
        const float domeZ = Distance + drumRadius + 1;
        var set = new MeshBuilder();
        // Dividing by 2f keeps the half bay: the row starts 6.5 bays, or 58.5, left of CenterX and
        // ends as far to its right. Integer division would shift it by 4.5.
        for (var bay = 0; bay < Bays; bay++)
            set.Add(
                new Building(Facade: 0, BayWidth, Height).Build(),
                Pose.At(CenterX + (bay - Bays / 2f) * BayWidth, Base, Distance, yaw: 90)
            );
        set.Add(new Portico(porticoWidth, Height, Columns: 8).Build(), Pose.At(CenterX - porticoWidth / 2, 0, Distance, yaw: 90));
        var drum = new MeshBuilder();
        drum.AddLathe(
            [new(drumRadius, 0), new(drumRadius, drumHeight), new(0, drumHeight)],
            segments: 14,
            CapitalColors.Stone,
            isFaceted: true
        );
        drum.Add(new Rotunda(Radius: 8.4f, ColumnHeight: 6, DomeRise: 1.1f, CapitalColors.Stone).Build(), Pose.At(0, drumHeight, 0));
        set.Add(drum, Pose.At(CenterX, Height, domeZ));
        set.Add(BuildObelisk(), Pose.At(x: 19, Base, Distance - 4, yaw: -25));
        StreetBaker.BakeStandalone(set);
        return set.ToMesh("capital far set");
    }

    private static MeshBuilder BuildObelisk()
    {
        const float shaftHeight = 37;
        const float tipHeight = 4.5f;
        const float baseHalfWidth = 2.2f;
        const float topHalfWidth = 1.45f;
        var obelisk = new MeshBuilder();
        // One side is modelled at negative z and repeated in quarter turns. The sides meet at the
        // corners because the half widths serve for both x and z.
        var face = new MeshBuilder();
        var (left, right) = (new Vector3(-topHalfWidth, shaftHeight, -topHalfWidth), new Vector3(topHalfWidth, shaftHeight, -topHalfWidth));
        var tip = new Vector3(0, shaftHeight + tipHeight, 0);
        face.AddPanel(
            new(-baseHalfWidth, 0, -baseHalfWidth),
            new(baseHalfWidth, 0, -baseHalfWidth),
            right,
            left,
            CapitalColors.Stone,
            UvArea.Plain,
            rows: 3
        );
        // Passing the tip twice collapses the panel to a triangle.
        face.AddPanel(left, right, tip, tip, CapitalColors.Stone);
        for (var side = 0; side < 4; side++)
            obelisk.Add(face, Pose.Turned(yaw: side * 90));
        return obelisk;
    }
}
