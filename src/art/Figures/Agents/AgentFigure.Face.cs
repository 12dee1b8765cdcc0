/*
 * Draws the face by describing each feature as a patch with a lower and an upper edge, then
 * projecting it onto the head as a thin surface. The layer decides how far a patch floats above
 * the skin, and thereby what covers what. Paint adds the result to the figure's mesh, while
 * MakeEyelids collects the same projections in a mesh of its own, so the lids fit the eyes they
 * cover. Eyebrows are tubes instead of patches.
 */
using Talvo.Art.Modelling;
using static Talvo.Art.Figures.Agents.Patch;

namespace Talvo.Art.Figures.Agents;

/// <content>Eyes and mouth are layers of flat patches on the head. All measures are in head space.</content>
public sealed partial class AgentFigure
{
    /// <summary>
    /// The eye measures describe the side at positive x; OnSide produces either eye from them.
    /// </summary>
    private const float EyeX = 0.060f;
    private const float EyeY = 0.002f;
    private const float EyeWidth = 0.034f;
    private const float EyeHeight = 0.031f;

    private static readonly Color Lashes = Color.Hex("1E1226");
    private static readonly Color EyeWhite = Color.Hex("C4C6D2").Emissive(0.55f);
    private static readonly Color MouthLine = Color.Hex("6E1F26");

    /// <summary>
    /// The order is the stacking order, because Project multiplies the numeric value by the layer
    /// gap. In a detailed figure Makeup floats at 0.0022 and EyelidLine at 0.0022 + 7 * 0.0009 =
    /// 0.0085.
    /// </summary>
    private enum FaceLayer
    {
        Makeup,
        Outline,
        White,
        Iris,
        Pupil,
        Glint,
        Eyelid,
        EyelidLine,
    }

    /// <summary>A rigid mesh in figure space that covers the eyes for a blink. Returns null if the eyes are hidden.</summary>
    public static Mesh? MakeEyelids(AgentLook look)
    {
        // This figure only supplies the eye outline and the projection for the look; the lids go
        // into a separate mesh.
        var figure = new AgentFigure(look, AgentModel.Menu);
        if (figure.Wears(Accessories.Sunglasses))
            return null;

        var lids = new MeshBuilder();
        var outline = figure.EyeOutline;
        // The lash line follows the lower edge of the outline, where a closed lid ends.
        var line = outline with { EdgesAt = x => (outline.EdgesAt(x).Bottom, outline.EdgesAt(x).Bottom + 0.007f) };
        foreach (var side in Sides)
            lids.Add(figure.Project(outline.OnSide(side), FaceLayer.Eyelid, look.Skin.Mix(Blush, 0.2f).Times(0.92f)))
                .Add(figure.Project(line.OnSide(side), FaceLayer.EyelidLine, Lashes));
        return lids.ToMesh("Eyelids");
    }

    /// <summary>
    /// The moustache hangs over the usual place of the mouth, so the mouth moves down by 0.026.
    /// </summary>
    private float MouthY => Wears(Accessories.Moustache) ? -0.110f : -0.084f;
    private Patch Eye => Centered(EyeX, EyeWidth, EyeEdges);

    /// <summary>The eye's outline is thick along the upper lid, and towards the outer corner if the face has lashes.</summary>
    private Patch EyeOutline =>
        Centered(
            EyeX,
            EyeWidth + 0.003f,
            t =>
            {
                // Lipstick also decides whether the face has lashes. Without it the upper line is
                // 0.006 thick; with it the line grows from 0.0045 at the inner corner to 0.0105 at
                // the outer one.
                var (bottom, top) = EyeEdges(t);
                return (bottom - 0.0018f, top + (Face.Lipstick == null ? 0.006f : 0.0075f + 0.003f * t));
            }
        );

    private (float Bottom, float Top) EyeEdges(float t)
    {
        // The slant raises the outer corner and lowers the inner one by the same amount. Lid
        // lowers only the upper edge: a value of 0.5 halves its height from 0.031 to 0.0155.
        var middle = EyeY + Face.EyeSlant * t;
        return (middle - 0.021f * Arch(t, 0.6f), middle + EyeHeight * (1 - Face.Lid) * Arch(t, 0.55f - 0.4f * Face.Lid));
    }

    private void AddFace()
    {
        foreach (var side in Sides)
        {
            if (!Wears(Accessories.Sunglasses))
                AddEye(side);
            AddEyebrow(side);
        }

        AddMouth();
    }

    private void AddEye(int side)
    {
        const float irisRadius = 0.0215f;
        var eye = Eye.OnSide(side);
        var (x, y) = (side * (EyeX - 0.004f), EyeY + 0.003f);
        Paint(EyeOutline.OnSide(side), FaceLayer.Outline, Lashes);
        Paint(eye, FaceLayer.White, EyeWhite);
        // Clipping to the eye lets a lowered lid cut off the iris. With Lid at 0.5 the opening
        // ends 0.0155 above the middle, but the iris would reach 0.0245.
        Paint(Disc(x, y, irisRadius).Within(eye), FaceLayer.Iris, Face.Iris.Times(0.8f));
        Paint(Disc(x, y, 0.56f * irisRadius).Within(eye), FaceLayer.Pupil, Lashes);
        // The offset isn't mirrored, so both eyes reflect light from the same side.
        Paint(Disc(x + 0.007f, y + 0.007f, 0.0052f).Within(eye), FaceLayer.Glint, Color.White.Emissive(1));
        if (Face.Lipstick == null)
            return;

        var corner = EyeY + Face.EyeSlant;
        // The lower edge climbs from -0.003 to 0.021 and the upper one from 0.015 to 0.021
        // relative to the corner, so the flick ends in a point.
        var flick = Centered(EyeX + EyeWidth + 0.003f, 0.012f, t => (corner + 0.009f + 0.012f * t, corner + 0.018f + 0.003f * t));
        Paint(flick.OnSide(side), FaceLayer.Outline, Lashes);
    }

    private void AddEyebrow(int side)
    {
        // Only the brow at positive x is raised.
        var raise = side > 0 ? Face.BrowRaise : 0;
        var y = Wears(Accessories.Sunglasses) || Wears(Accessories.Mask) ? 0.069f : 0.061f;
        var steps = Pick(3, 10);
        var points = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var along = i / (float)steps;
            // The arch is 0 at the nose, peaks at about 0.7 of the length and ends near 0.6. A
            // frown therefore pulls the inner end down fully and the outer end by about 0.4 of it,
            // while a raise lifts the inner end by only 0.3.
            var arch = MathF.Sin(MathF.Pow(along, 1.3f) * 2.5f);
            points[i] = OnFace(
                side * float.Lerp(0.020f, 0.104f, along),
                y + raise - (Face.Frown + 0.7f * raise) * (1 - arch),
                lift: 0.002f
            );
        }

        var brow = new MeshBuilder();
        brow.AddTube(points, along => Face.Brow * Arch(2 * along - 1, 0.3f) * (1.15f - 0.5f * along), Pick(3, 8), _look.Hair.Times(0.8f));
        AddToHead(brow);
    }

    private void AddMouth()
    {
        if (Face.Lipstick is { } lipstick)
            Paint(
                Centered(0, Face.Mouth + 0.002f, t => Lips(t, lower: 0.016f * Arch(t, 0.9f), upper: UpperLip(t))),
                FaceLayer.Makeup,
                lipstick
            );
        Paint(Centered(0, Face.Mouth + 0.003f, t => Lips(t, 0.0024f, 0.0016f)), FaceLayer.Outline, MouthLine);
        // The teeth fill the upper 0.78 of the gap. Scaling t by 0.92 like the width keeps them on
        // the mouth's own curve.
        if (Face.Grin > 0)
            Paint(
                Centered(0, Face.Mouth * 0.92f, t => (Middle(t * 0.92f) - 0.78f * Gap(t), Middle(t * 0.92f) - 0.001f * Arch(t))),
                FaceLayer.White,
                EyeWhite
            );

        // Smile lifts both corners, while Smirk lifts the one at positive x and lowers the other.
        float Middle(float t) => MouthY + Face.Smile * t * t + Face.Smirk * t / 2;

        // A smirk opens the mouth wider on its raised side: 0.02 scales the gap from 0.64 at one
        // corner to 1.36 at the other.
        float Gap(float t) => Face.Grin * Arch(t, 0.7f) * (1 + 18 * Face.Smirk * t);

        (float, float) Lips(float t, float lower, float upper) => (Middle(t) - Gap(t) - lower, Middle(t) + upper);

        // The upper lip dips in the middle.
        static float UpperLip(float t) => 0.0125f * Arch(t, 1.2f) - 0.004f * MathF.Exp(-t * t * 45);
    }

    private void Paint(Patch patch, FaceLayer layer, Color color, int detail = 1) =>
        _mesh.Add(Project(patch, layer, color, detail), WithHead);

    /// <param name="detail">Multiplies the resolution, for a patch that spans the face.</param>
    private MeshBuilder Project(Patch patch, FaceLayer layer, Color color, int detail = 1)
    {
        // Low-resolution patches follow the head less closely, so their layers need a wider gap.
        var layerGap = IsDetailed ? 0.0009f : 0.0019f;
        // Both edges are sampled at the same x, so each column of the surface runs straight up the
        // patch.
        return ThinSurface.On(
            Head,
            1,
            Pick(1, 3) * detail,
            Pick(5, 14) * detail,
            along => FromHead(X(along), patch.EdgesAt(X(along)).Bottom),
            along => FromHead(X(along), patch.EdgesAt(X(along)).Top),
            lift: 0.0022f + (int)layer * layerGap,
            bulge: 0,
            _ => color
        );

        // At the default detail, the vertices are denser towards the patch's round ends.
        float X(float along) => float.Lerp(patch.From, patch.To, detail > 1 ? along : 0.5f - 0.5f * MathF.Cos(along * MathF.PI));
    }
}
