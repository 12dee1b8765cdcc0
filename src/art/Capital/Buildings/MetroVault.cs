/*
 * Builds a stretch of tunnel between two z positions. The ceiling follows the arch of Portal, so
 * the tunnel fits its gate. Build keeps two meshes: one for the left wall, which is mirrored at
 * the end, and one for the ceiling, lamps and track, which must be added only once because the
 * track is on one side.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Buildings;

/// <summary>A coffered metro tunnel with tiled walls, a track on the right and a row of globe lamps. It runs along z.</summary>
public static class MetroVault
{
    public const float HalfWidth = 6;
    public const float TrackCenter = 4.4f;
    /// <summary>
    /// A stretch of StreetDraft.Length holds seven lamps.
    /// </summary>
    public const float LampSpacing = StreetDraft.Length / 7;
    public const float LampHeight = 6.3f;

    /// <summary>The tunnel's mouth; the vault has the same profile.</summary>
    public static readonly Archway Portal = new(HalfWidth, Springing: 2.6f, Rise: 4.6f, PierWidth: 2, Depth: 0.6f);

    private const float SectionLength = 3.5f;
    private const float Glow = 0.3f;

    public static MeshBuilder Build(float from, float to)
    {
        var vault = new MeshBuilder();
        var wall = new MeshBuilder();
        foreach (var (near, far) in AxisAlignedShapes.Sections(from, to, SectionLength))
        {
            wall.AddSide(near, far, bottom: 0, Portal.Springing, x: -HalfWidth, Color.White.Emissive(Glow), CapitalAtlas.Tiles);
            for (var segment = 0; segment < Archway.Segments; segment++)
            {
                var (left, right) = (Portal.ArchAt(segment), Portal.ArchAt(segment + 1));
                // The vault is lit from below, so it darkens towards the crown.
                var glow = Glow * (1.5f - MathF.Sin((segment + 0.5f) * MathF.PI / Archway.Segments));
                // The half takes the middle of a segment, so both sides match: segments 0 and 9
                // glow with about 0.40, and 4 and 5 with about 0.15.
                vault.AddPanel(
                    left with
                    {
                        Z = near,
                    },
                    left with
                    {
                        Z = far,
                    },
                    right with
                    {
                        Z = far,
                    },
                    right with
                    {
                        Z = near,
                    },
                    Color.White.Emissive(glow),
                    CapitalAtlas.Coffers.Part(0, 0, 1, 0.5f)
                );
            }
        }
        // A glowing ledge that slopes from the wall at y = 2.45 up to 2.6. It belongs to the wall
        // mesh, so the mirroring gives the right side its own.
        wall.AddMoulding(
            [new(-HalfWidth, Portal.Springing - 0.15f), new(-HalfWidth + 0.25f, Portal.Springing)],
            from,
            to,
            CapitalColors.Lamplight.Emissive(1)
        );
        AddTrack(vault, from, to);
        // Starting half a spacing in keeps the distance even across the joint when stretches of
        // whole spacings follow each other.
        for (var z = from + LampSpacing / 2; z < to; z += LampSpacing)
        {
            // The rod ends 0.1 below the crown, at 7.1, and its lower end is hidden in the globe.
            vault.AddBlock(
                width: 0.06f,
                depth: 0.06f,
                bottom: LampHeight,
                top: Portal.Springing + Portal.Rise - 0.1f,
                StreetColors.Iron,
                z: z
            );
            vault.AddBall(new(0, LampHeight, z), new(0.34f), CapitalColors.Lamplight.Emissive(1));
        }
        return vault.Add(wall).Add(wall, Pose.Mirrored);
    }

    private static void AddTrack(MeshBuilder vault, float from, float to)
    {
        const float halfGauge = 0.7f;
        const float railTop = 0.14f;
        vault.AddFloor(left: CapitalStreet.WalkEdge, right: HalfWidth, from, to, y: 0, Color.Hex("6A6294"), UvArea.Plain);
        // The rails are centred at x = 3.7 and 5.1. Each has only a top and the face towards the
        // middle of the tunnel.
        foreach (var x in (ReadOnlySpan<float>)[TrackCenter - halfGauge, TrackCenter + halfGauge])
            vault.AddMoulding(
                [new(x + 0.06f, railTop), new(x - 0.06f, railTop), new(x - 0.06f, 0)],
                from,
                to,
                Color.Hex("DCE2F2").Emissive(Glow)
            );
    }
}
