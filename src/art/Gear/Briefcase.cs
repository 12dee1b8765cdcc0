/*
 * Builds the meshes of a case in two halves that meet at y = 0, and paints its icon. BuildHalf
 * makes the shell, lining and ornaments that both halves share; BuildBase turns one upside down
 * and adds the handle and coins, while BuildLid adds the clasps and moves its half so that it can
 * swing on the hinge. PaintIcon puts the two together again, so it has to undo the lid's offset.
 * Three ready-made cases differ in their colours and in the grade that sets the size and number of
 * ornaments.
 */
using Talvo.Art.Figures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Gear;

/// <summary>
/// A mystery box. It is modelled lying flat around the origin, with the handle towards -z and the hinge towards +z, and it stands upright
/// when it is pitched by 90 degrees.
/// </summary>
/// <param name="Light">The colour that glows inside.</param>
/// <param name="Grade">From 0 to 2; higher grades have richer ornaments.</param>
public sealed record Briefcase(string Name, Color Shell, Color Strap, Color Metal, Color Light, int Grade)
{
    /// <summary>
    /// Half the size of the closed shell, which measures 1 by 0.7 by 0.3. Metal rims, corners,
    /// straps and clasps stick out beyond it.
    /// </summary>
    public const float HalfWidth = 0.5f;
    public const float HalfLength = 0.35f;
    /// <summary>
    /// Also the full depth of one half, measured from the seam at y = 0.
    /// </summary>
    public const float HalfThickness = 0.15f;

    private static readonly Color Gold = Color.Hex("E0A018");

    public static Briefcase Common { get; } =
        new(nameof(Common), Color.Hex("96501F"), Color.Hex("4E2410"), Color.Hex("8C9AC0"), Color.Hex("E89A2A"), Grade: 0);

    public static Briefcase Special { get; } =
        new(nameof(Special), Color.Hex("6A2CC4"), Color.Hex("281466"), Color.Hex("8C9AC0"), Color.Hex("30B4E0"), Grade: 1);

    public static Briefcase Legendary { get; } =
        new(nameof(Legendary), Color.Hex("DC900C"), Color.Hex("8E1230"), Color.Hex("E0B448"), Color.Hex("F0B040"), Grade: 2);

    /// <summary>The lower half, with the handle and the glowing contents.</summary>
    public MeshBuilder BuildBase()
    {
        // The roll turns the shell downwards and its lining upwards but leaves z alone, so the
        // handle side stays at -z.
        var half = new MeshBuilder().Add(BuildHalf(Light.Darker(0.35f).Emissive(1)), Pose.Turned(roll: 180));
        half.AddTube([.. Enumerable.Range(0, 17).Select(HandleAt)], _ => 0.036f, 10, Strap);
        // The balls cover the two ends of the handle, at the same x and y as its first and last
        // points.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            half.AddBall(new(side * 0.17f, -0.03f, -HalfLength - 0.015f), new(0.058f, 0.058f, 0.04f), Metal);
        AddContents(half);
        return half;
    }

    /// <summary>The upper half, with its origin on the hinge.</summary>
    public MeshBuilder BuildLid()
    {
        // The lining has the strap colour here, as only the base glows all over. The star is
        // rolled to face down, into the case.
        var lid = BuildHalf(Strap);
        lid.Add(Star(radius: 0.17f, Light.Emissive(0.7f)), Pose.At(0, -0.012f, 0, roll: 180));
        // The clasps reach from 0.07 above the seam to 0.06 below it, so they overlap the front of
        // the base when the lid is shut.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            lid.AddBeveledBox(
                new(side * 0.31f - 0.06f, -0.06f, -HalfLength - 0.045f),
                new(side * 0.31f + 0.06f, 0.07f, -HalfLength),
                0.018f,
                Gold
            );
        // Moves the rear edge from z = 0.35 to z = 0, so that a rotation about the x axis opens
        // the lid.
        return new MeshBuilder().Add(lid, Pose.At(0, 0, -HalfLength));
    }

    /// <summary>Returns a PNG file of the upright, closed case, for <see cref="Portrait.CreateSprite"/>.</summary>
    public byte[] PaintIcon() =>
        ArtCache.Get(
            $"briefcases/{Name}",
            $"{this}",
            () =>
            {
                // The shift by HalfLength cancels the one in BuildLid and closes the case.
                var closed = BuildBase().Add(BuildLid(), Pose.At(0, 0, HalfLength));
                return Portrait.Paint(new MeshBuilder().Add(closed, Pose.Turned(pitch: 90)).ToMesh(), yaw: 158, pitch: 14, size: 320);
            }
        );

    private static Vector3 HandleAt(int step)
    {
        // Steps 0 to 16 run along a half circle whose square root squares off the corners: step 0
        // is at z = -0.35, step 4 already at about -0.476 and step 8 at -0.5. The sine of a
        // rounded pi can fall just below 0, where the power would give NaN, hence the Max.
        var (sin, cos) = MathF.SinCos(step / 16f * MathF.PI);
        return new(-0.17f * cos, -0.03f, -HalfLength - 0.15f * MathF.Pow(MathF.Max(0, sin), 0.5f));
    }

    /// <summary>A faceted star on the x-z plane with one point towards -z.</summary>
    private static MeshBuilder Star(float radius, Color color)
    {
        var star = new MeshBuilder();
        var peak = new Vector3(0, radius * 0.3f, 0);
        // Negating both coordinates turns the outline by half a turn as it is laid on the x-z
        // plane.
        Vector3[] corners = [.. StarShape.Outline(radius, radius * 0.46f).Select(corner => new Vector3(-corner.X, 0, -corner.Y))];
        for (var i = 0; i < corners.Length; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
            // Each triangle has its own three vertices with one common normal, which keeps the
            // facets flat. The order of the cross product makes them face +y.
            var normal = Vector3.Cross(to - peak, from - peak);
            star.AddTriangle(star.AddVertex(peak, normal, color), star.AddVertex(from, normal, color), star.AddVertex(to, normal, color));
        }
        return star;
    }

    private static MeshBuilder Disc(float radius, float height, Color color)
    {
        // The profile runs up the side, over a bevel and in to the axis. It has no underside, so a
        // disc has to lie on something or be seen from above.
        var disc = new MeshBuilder();
        disc.AddLathe(
            [new(radius, 0), new(radius, height * 0.6f), new(radius * 0.9f, height), new(0, height)],
            segments: 28,
            color,
            isFaceted: true
        );
        return disc;
    }

    /// <summary>One shell above y = 0, with its lining below and its ornaments on top.</summary>
    private MeshBuilder BuildHalf(Color lining)
    {
        const float rim = 0.012f;
        var half = new MeshBuilder();
        half.AddBeveledBox(new(-HalfWidth, 0.004f, -HalfLength), new(HalfWidth, HalfThickness, HalfLength), 0.045f, Shell);
        half.AddBeveledBox(new(-HalfWidth - rim, 0.002f, -HalfLength - rim), new(HalfWidth + rim, 0.05f, HalfLength + rim), 0.014f, Metal);
        // The lining starts at -0.002, just past the shell at 0.004 and the rim at 0.002, so it
        // covers the cut face of the half.
        half.AddBeveledBox(
            new(0.04f - HalfWidth, -0.002f, 0.04f - HalfLength),
            new(HalfWidth - 0.04f, 0.01f, HalfLength - 0.04f),
            0.002f,
            lining,
            0
        );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var x = side * 0.31f;
            half.AddBeveledBox(
                new(x - 0.052f, 0.03f, -HalfLength - 0.008f),
                new(x + 0.052f, HalfThickness + 0.012f, HalfLength + 0.008f),
                0.014f,
                Strap,
                0.1f
            );
            foreach (var end in (ReadOnlySpan<int>)[-1, 1])
            {
                var corner = new Vector3(side * (HalfWidth - 0.05f), 0.1f, end * (HalfLength - 0.05f));
                half.AddBeveledBox(corner - new Vector3(0.068f), corner + new Vector3(0.068f), 0.04f, Metal);
            }
            // Gives 1, 3 or 5 studs on each strap for grades 0, 1 and 2; the outermost then sit at
            // z = 0.23, within the strap.
            for (var stud = -Grade; stud <= Grade; stud++)
                half.AddBall(new(x, HalfThickness + 0.008f, stud * 0.115f), new(0.024f), Grade == 0 ? Metal : Light.Emissive(0.6f));
        }

        // The radius grows from 0.15 to 0.2, still clear of the straps, whose inner edges are at
        // 0.258. The second disc is narrower but 0.004 higher, which leaves a metal ring around
        // it, and the star sits just above that.
        var badge = 0.15f + 0.025f * Grade;
        half.Add(Disc(badge, 0.022f, Metal), Pose.At(0, HalfThickness, 0));
        half.Add(Disc(badge - 0.028f, 0.026f, Strap), Pose.At(0, HalfThickness, 0));
        return half.Add(Star(badge - 0.035f, Grade == 1 ? Light.Emissive(0.3f) : Gold), Pose.At(0, HalfThickness + 0.027f, 0));
    }

    /// <summary>Loose coins, low enough to stay inside the closed lid.</summary>
    private static void AddContents(MeshBuilder half)
    {
        // The fixed seed gives the same heap on each build. Adding, removing or reordering the
        // random calls rearranges all the coins that follow.
        var random = new Random(3);
        var coin = Disc(0.07f, 0.02f, Gold);
        for (var i = 0; i < 34; i++)
            half.Add(
                coin,
                Pose.At(
                    random.Between(-0.37f, 0.37f),
                    random.Between(0.01f, 0.05f),
                    random.Between(-0.22f, 0.22f),
                    pitch: random.Between(-40, 5),
                    roll: random.Between(-25, 25)
                )
            );
    }
}
