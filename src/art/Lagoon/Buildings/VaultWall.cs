/*
 * Builds the mesh of one side wall of a bay and defines the wall types that Vault uses in turn.
 * Build lays base and brick in sections, adds two mouldings and has AddPicture place Count panels
 * along the length. Vault mirrors the result for the right side of the passage.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// The wall of one bay of a <see cref="Vault"/>: brick above a stone base, with a row of textured panels. It runs along z from the origin
/// and faces +x.
/// </summary>
/// <param name="Picture">The texture of each panel, for example a shop front.</param>
public sealed record VaultWall(UvArea Picture, int Count, float Width, float Bottom, float Top, float Depth)
{
    public const float BaseHeight = 0.8f;

    /// <summary>
    /// With Count 0, AddPicture does not run, so the zero sizes are not used.
    /// </summary>
    public static readonly VaultWall Plain = new(UvArea.Plain, Count: 0, Width: 0, Bottom: 0, Top: 0, Depth: 0);
    /// <summary>
    /// The full texture covers 4 m of height, and 0.74 of that is 2.96 m, which suits the 2.95 m
    /// panel. In a wall 3.1 m high, the cornice is already deeper than 0.1 m at that height and
    /// hides the panel's top edge.
    /// </summary>
    public static readonly VaultWall Shop = new(
        LagoonAtlas.ArcadeShops.Part(0, 0, 1, 0.74f),
        Count: 1,
        Width: 6,
        Bottom: 0,
        Top: 2.95f,
        Depth: 0.1f
    );
    public static readonly VaultWall Fresco = new(LagoonAtlas.Fresco, Count: 1, Width: 5.7f, Bottom: 0.95f, Top: 2.85f, Depth: 0.08f);
    public static readonly VaultWall Niches = new(LagoonAtlas.Niche, Count: 3, Width: 1.05f, Bottom: 0.8f, Top: 2.9f, Depth: 0.12f);

    private const float BaseDepth = 0.06f;
    private const float CorniceHeight = 0.22f;
    private const float CorniceDepth = 0.18f;
    private const int Sections = 5;

    public MeshBuilder Build(float length, float height)
    {
        var wall = new MeshBuilder();
        for (var section = 0; section < Sections; section++)
        {
            // Each section shows the whole brick area, whose opposite edges match. The added
            // vertices also let Vault's lantern light vary along the wall: for 9.5 m they are 1.9
            // m apart.
            var (near, far) = (length * section / Sections, length * (section + 1) / Sections);
            wall.AddSide(near, far, bottom: 0, BaseHeight, x: BaseDepth, Color.White, LagoonAtlas.Masonry.Part(0, 0, 0.7f, 0.25f));
            wall.AddSide(near, far, BaseHeight, height, x: 0, Color.White, LagoonAtlas.Bricks);
        }
        wall.AddMoulding([new(BaseDepth, BaseHeight), new(0, BaseHeight + 0.04f)], 0, length, LagoonColors.Trim);
        wall.AddMoulding(
            [new(0, height - CorniceHeight), new(CorniceDepth, height - CorniceHeight / 2), new(CorniceDepth, height), new(0, height)],
            0,
            length,
            LagoonColors.Trim
        );
        // Each panel is centred in an equal share of the length: three on 9.5 m have their middles
        // at about 1.58, 4.75 and 7.92 m.
        for (var i = 0; i < Count; i++)
            AddPicture(wall, length * (i + 0.5f) / Count);
        return wall;
    }

    private void AddPicture(MeshBuilder wall, float middle)
    {
        var (near, far) = (middle - Width / 2, middle + Width / 2);
        wall.AddSide(near, far, Bottom, Top, Depth, Color.White, Picture);
        wall.AddFront(left: 0, right: Depth, Bottom, Top, near, LagoonColors.Trim, UvArea.Plain);
    }
}
