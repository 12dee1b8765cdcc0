/*
 * Builds a gate from flat panels, with its size given by the record's parameters. Build adds the
 * left pier and its mirror image, then the arch segment by segment, and last the frieze, the
 * cornice and the keystone. ArchAt is the one source of the curve: the wall above, the raised rim
 * and the underside all take their points from it, and MetroVault uses it for its ceiling.
 * Decorations lie at negative z, in front of the wall at z = 0.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A stone gate across the road with a frieze and a banner on each pier. The front is at z = 0, centred on x = 0.</summary>
/// <param name="Springing">Height at which the arch starts.</param>
public sealed record Archway(float HalfOpening, float Springing, float Rise, float PierWidth, float Depth)
{
    public const int Segments = 10;

    private const float FriezeHeight = 1.1f;
    private const float CorniceHeight = 0.35f;
    private const float RimWidth = 0.45f;

    /// <summary>
    /// Heights stack up from the springing. With Springing 2.6 and Rise 4.6, the frieze starts at 8
    /// and the top is at 9.45.
    /// </summary>
    public float Top => FriezeBottom + FriezeHeight + CorniceHeight;
    public float HalfWidth => HalfOpening + PierWidth;

    private float FriezeBottom => Springing + Rise + 0.8f;

    /// <summary>A point of the arch from its left end (0) to its right end (<see cref="Segments"/>).</summary>
    public Vector3 ArchAt(int segment, float outset = 0)
    {
        // The angle runs from 0 to half a turn, and the minus sign makes it start on the left.
        // Segment 0 is at (-HalfOpening, Springing) and segment 5 at the crown. The outset widens
        // both radii, for the outer edge of the rim.
        var (sin, cos) = MathF.SinCos(segment * MathF.PI / Segments);
        return new(-cos * (HalfOpening + outset), Springing + sin * (Rise + outset), 0);
    }

    public MeshBuilder Build()
    {
        const float overhang = 0.3f;
        var gate = new MeshBuilder();
        var pier = BuildLeftPier();
        gate.Add(pier).Add(pier, Pose.Mirrored);
        for (var segment = 0; segment < Segments; segment++)
            AddArchSegment(gate, segment);
        foreach (var (left, right) in AxisAlignedShapes.Sections(-HalfWidth, HalfWidth))
            gate.AddFront(left, right, FriezeBottom, FriezeBottom + FriezeHeight, z: 0, Color.White, CapitalAtlas.Frieze);
        gate.AddBeveledBox(
            new(-HalfWidth - overhang, Top - CorniceHeight, -overhang),
            new(HalfWidth + overhang, Top, Depth),
            bevel: 0.08f,
            CapitalColors.Stone
        );
        AddKeystone(gate);
        return gate;
    }

    /// <summary>Adds a wedge of stone with a gilded star.</summary>
    private void AddKeystone(MeshBuilder gate)
    {
        const float bottomWidth = 0.5f;
        const float topWidth = 0.8f;
        const float front = -0.32f;
        // Overlaps the opening by 0.12 and the frieze by 0.1, so the wedge appears to lock the two
        // together.
        var (bottom, top) = (Springing + Rise - 0.12f, FriezeBottom + 0.1f);
        gate.AddExtrusion(
            [new(-bottomWidth / 2, bottom), new(bottomWidth / 2, bottom), new(topWidth / 2, top), new(-topWidth / 2, top)],
            near: front,
            far: 0,
            Color.White,
            CapitalColors.Stone.Times(0.86f)
        );
        var star = new MeshBuilder();
        star.AddExtrusion(
            StarShape.Outline(outer: 0.26f, inner: 0.11f),
            near: front - 0.06f,
            far: front,
            StreetColors.Gold,
            StreetColors.Gold.Darker(0.3f)
        );
        gate.Add(star, Pose.At(0, (bottom + top) / 2, 0));
    }

    private MeshBuilder BuildLeftPier()
    {
        var pier = new MeshBuilder();
        var masonry = CapitalAtlas.Masonry.Part(0, 0, 0.5f, 1);
        // The front goes up to the frieze, but the side stops at the springing, where the arch's
        // underside takes over.
        pier.AddFront(-HalfWidth, -HalfOpening, bottom: 0, top: FriezeBottom, z: 0, Color.White, masonry, rows: 3);
        pier.AddSide(from: 0, to: Depth, bottom: 0, top: Springing, x: -HalfOpening, Color.White, masonry, rows: 2);
        pier.AddBox(new(-HalfWidth - 0.1f, 0, -0.15f), new(-HalfOpening + 0.1f, 0.7f, Depth), CapitalColors.Stone);
        // The rim covers RimWidth of the pier, so the banner uses three quarters of what is left.
        // A pier of 2 gives a width of 1.16 and a gap of about 0.16 to the rim. PierWidth must
        // exceed RimWidth.
        var bannerWidth = (PierWidth - RimWidth) * 0.75f;
        var bannerLeft = -HalfWidth + bannerWidth / 5;
        pier.AddFront(
            bannerLeft,
            bannerLeft + bannerWidth,
            bottom: Springing * 0.8f - bannerWidth,
            top: Springing * 0.8f + bannerWidth * 1.5f,
            z: -0.12f,
            Color.White,
            CapitalAtlas.Banner(0)
        );
        return pier;
    }

    private void AddArchSegment(MeshBuilder gate, int segment)
    {
        var (left, right) = (ArchAt(segment), ArchAt(segment + 1));
        // The rim stands 0.1 in front of the wall. The underside starts at that depth too, which
        // closes the step between them.
        var (back, relief) = (new Vector3(0, 0, Depth), new Vector3(0, 0, -0.1f));
        gate.AddPanel(left, right, right with { Y = FriezeBottom }, left with { Y = FriezeBottom }, Color.Hex("EBD8CC"));
        gate.AddPanel(
            left + relief,
            right + relief,
            ArchAt(segment + 1, RimWidth) + relief,
            ArchAt(segment, RimWidth) + relief,
            segment % 2 == 0 ? Color.White : CapitalColors.Stone.Times(0.94f)
        );
        gate.AddPanel(left + back, right + back, right + relief, left + relief, Color.White, CapitalAtlas.Coffers.Part(0, 0, 0.5f, 1));
    }
}
