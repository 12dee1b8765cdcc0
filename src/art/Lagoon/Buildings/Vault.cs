using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A vaulted passage of equal bays, each with a lantern in its middle and a striped rib at its far end. It runs along z from the origin.
/// </summary>
/// <param name="Ceiling">The texture of one ceiling panel.</param>
/// <param name="Walls">
/// The wall types, which successive bays use in turn. The right wall of a bay has the type of the next bay's left wall.
/// </param>
public sealed record Vault(UvArea Ceiling, VaultWall[] Walls)
{
    public const float HalfWidth = 3.3f;
    public const float Springing = 3.1f;
    public const float Rise = 2.7f;
    public const float BayLength = 10;

    /// <summary>Distance along z from the start of a bay to its lantern.</summary>
    public const float LanternFrom = WallLength / 2;

    public const float LanternHeight = 5.25f;

    public static readonly Vault Gallery = new(LagoonAtlas.Coffer, [VaultWall.Shop, VaultWall.Fresco, VaultWall.Niches]);
    public static readonly Vault Cellar = new(LagoonAtlas.Bricks, [VaultWall.Niches, VaultWall.Plain, VaultWall.Shop]);

    private const float RibWidth = 0.5f;
    private const float RibDepth = 0.22f;
    private const float WallLength = BayLength - RibWidth;
    private const int PanelsAcross = 7;
    private const int PanelsAlong = 7;
    private const int StepsPerPanel = 2;

    private static readonly StoneArch Rib = new(HalfWidth - RibDepth, Springing, Rise - RibDepth, RibDepth, Stones: 21);

    public MeshBuilder Build(int bays)
    {
        var vault = new MeshBuilder();
        for (var bay = 0; bay < bays; bay++)
            vault
                .Add(BuildBay(), Pose.At(0, 0, bay * BayLength))
                .Add(WallOf(bay), Pose.At(-HalfWidth, 0, bay * BayLength))
                .Add(WallOf(bay + 1), Pose.Mirrored * Pose.At(HalfWidth, 0, bay * BayLength));
        AddLanternLight(vault);
        return vault;

        MeshBuilder WallOf(int bay) => Walls[bay % Walls.Length].Build(WallLength, Springing);
    }

    private MeshBuilder BuildBay()
    {
        var bay = new MeshBuilder();
        for (var along = 0; along < PanelsAlong; along++)
        for (var across = 0; across < PanelsAcross; across++)
            AddCeilingPanel(bay, across, WallLength * along / PanelsAlong, WallLength * (along + 1) / PanelsAlong);
        AddRib(bay);
        return bay.Add(BuildLantern(), Pose.At(0, LanternHeight, LanternFrom));
    }

    private void AddCeilingPanel(MeshBuilder bay, int across, float near, float far)
    {
        var first = bay.Vertices.Count;
        var axis = new Vector3(0, Springing, 0);
        foreach (var (z, up) in ((float, float)[])[(near, 0), (far, 1)])
            for (var step = 0; step <= StepsPerPanel; step++)
            {
                var right = step / (float)StepsPerPanel;
                var point = Rib.PointAt((across + right) / PanelsAcross, outset: RibDepth);
                bay.AddVertex(point with { Z = z }, axis - point, Color.White, Ceiling.At(right, up));
            }
        bay.AddGrid(first, StepsPerPanel, rows: 1);
    }

    private static void AddRib(MeshBuilder bay)
    {
        var pier = new MeshBuilder();
        pier.AddBox(new(-HalfWidth, 0, WallLength), new(-HalfWidth + RibDepth, Springing, BayLength), LagoonColors.Trim, hasTop: false);
        foreach (var (bottom, top) in ((float, float)[])[(0, 0.3f), (Springing - 0.28f, Springing)])
            pier.AddBox(new(-HalfWidth, bottom, WallLength - 0.08f), new(-HalfWidth + RibDepth + 0.08f, top, BayLength), Color.White);
        bay.Add(Rib.Build(near: WallLength, far: BayLength)).Add(pier).Add(pier, Pose.Mirrored);
    }

    /// <summary>Builds a lantern that hangs from the ceiling on a rod. The origin is inside the glass.</summary>
    private static MeshBuilder BuildLantern()
    {
        const float ceiling = Springing + Rise - LanternHeight;
        var lantern = new MeshBuilder();
        lantern.AddLathe([new(0.02f, 0.3f), new(0.02f, ceiling)], segments: 4, StreetColors.Iron);
        lantern.AddLathe([new(0.3f, ceiling), new(0.06f, ceiling - 0.12f)], segments: 8, StreetColors.Gold);
        lantern.AddLathe(
            [new(0.12f, -0.24f), new(0.23f, 0.14f), new(0.21f, 0.17f)],
            segments: 6,
            StreetColors.Lamplight.Emissive(0.85f),
            isFaceted: true
        );
        lantern.AddLathe([new(0.28f, 0.15f), new(0.05f, 0.3f)], segments: 6, StreetColors.Iron, isFaceted: true);
        lantern.AddLathe([new(0, -0.33f), new(0.14f, -0.24f)], segments: 6, StreetColors.Iron, isFaceted: true);
        return lantern;
    }

    /// <summary>
    /// Simulates the light of the lanterns: gives the vertices a warm tint and emission, which decrease with the distance from a lantern.
    /// </summary>
    private static void AddLanternLight(MeshBuilder vault)
    {
        for (var i = 0; i < vault.Vertices.Count; i++)
        {
            var (position, _, _, color, _) = vault.Vertices[i];
            if (color.A < 1)
                continue;
            var distance = MathF.Abs(position.Z % BayLength - LanternFrom) / LanternFrom;
            var light = 0.45f - 0.30f * MathF.Min(1, distance);
            vault.Vertices[i] = vault.Vertices[i] with { Color = (color with { B = color.B * (1 - 0.3f * light) }).Emissive(light) };
        }
    }
}
