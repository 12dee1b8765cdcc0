/*
 * Sculpts the head from the measures in Face, paints it, and offers the helpers that place other
 * parts on it. Shapes are written in head space, and OnHead, HeadToFigure and FromHead bring
 * solids, meshes and outline points to figure space. AddHead adds the skin surface first and then
 * the face. Parts attached later follow the head joint rigidly through WithHead, while the skin
 * itself is weighted by AgentSkin.Neck.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float HeadSize = 1.12f;

    private static readonly Vector3 HeadCenter = new(0, 1.640f, 0.012f);
    private static readonly Matrix4x4 HeadToFigure = Matrix4x4.CreateScale(HeadSize) * Matrix4x4.CreateTranslation(HeadCenter);
    private static readonly Color Blush = Color.Hex("F2705E");

    private Face Face => _look.Face;
    /// <summary>
    /// Composed on first use and then kept, because OnFace projects onto the same solid that
    /// AddHead meshes.
    /// </summary>
    private Solid Head => field ??= OnHead(Sculpt(Face));

    private static Solid Sculpt(Face face)
    {
        var skull = Solids.Ellipsoid(new(0, 0.024f, -0.012f), new(0.138f, 0.152f, 0.156f));
        var jaw = Solids.Ellipsoid(new(0, -0.070f, 0.028f), new(face.Jaw, 0.076f, 0.106f));
        var chin = Solids.Ellipsoid(new(0, -0.124f, 0.084f), new(face.Chin, 0.030f, 0.038f));
        var cheek = Solids.Ball(new(0.072f, -0.048f, 0.082f), face.Cheeks);
        var neck = Solids.Capsule(new(0, -0.24f, -0.026f), new(0, -0.08f, -0.022f), face.Neck, face.Neck);
        var nose = Solids.Capsule(new(0, 0.004f, 0.134f), new(0, -0.034f, 0.146f + 0.7f * face.Nose), 0.008f, face.Nose);
        var ear = Solids
            .Ellipsoid(new(0.141f, -0.014f, -0.006f), new(0.019f, 0.034f, 0.024f))
            .Without(Solids.Ellipsoid(new(0.156f, -0.014f, 0.006f), new(0.011f, 0.020f, 0.014f)), 0.006f);
        return skull
            .With(jaw, 0.05f)
            .With(chin, 0.045f)
            .With(cheek.OnBothSides(), 0.03f)
            .With(neck, 0.015f)
            .With(nose, 0.014f)
            .With(ear.OnBothSides(), 0.008f);
    }

    /// <summary>Transforms a solid from head space, where the head is centred and 0.28 wide, to figure space.</summary>
    private static Solid OnHead(Solid solid) => point => solid(ToHead(point)) * HeadSize;

    /// <summary>
    /// Undoes HeadToFigure, which scales first and then moves; the two must stay inverse, or
    /// projected details leave the surface.
    /// </summary>
    private static Vector3 ToHead(Vector3 point) => (point - HeadCenter) / HeadSize;

    /// <summary>
    /// For outlines, which are projected along Z and so need no depth: (0.060, 0.010) becomes
    /// (0.0672, 1.6512).
    /// </summary>
    private static Vector2 FromHead(float x, float y) => new(HeadCenter.X + HeadSize * x, HeadCenter.Y + HeadSize * y);

    private static SkinWeights WithHead(Vector3 point) => AgentSkin.Of(AgentJoint.Head);

    private void AddHead()
    {
        AddSolid(Head, Pick(420, 2600), PaintFace, AgentSkin.Neck, 0.0125f, 0.007f);
        AddFace();
    }

    private Color PaintFace(Vector3 point)
    {
        var place = ToHead(point);
        // The absolute X lets one spot serve both cheeks.
        var onCheek = SmoothRamp.Between(0.055f, 0, Vector2.Distance(new(MathF.Abs(place.X), place.Y), new(0.080f, -0.048f)));
        var onNose = SmoothRamp.Between(0.150f, 0.185f, place.Z);
        // Taking the larger of the two amounts keeps the blush at 0.38 or less where cheek and
        // nose overlap.
        return place.Z > 0 ? _look.Skin.Mix(Blush, 0.38f * MathF.Max(onCheek, onNose)) : _look.Skin;
    }

    /// <summary>Adds a rigid part that is modelled in head space.</summary>
    private void AddToHead(MeshBuilder part, Matrix4x4? pose = null) =>
        _mesh.Add(new MeshBuilder().Add(part, (pose ?? Matrix4x4.Identity) * HeadToFigure), WithHead);

    /// <summary>The point of the face at (x, y), all in head space.</summary>
    private Vector3 OnFace(float x, float y, float lift) => ToHead(Head.Project(FromHead(x, y), 1)) + Vector3.UnitZ * lift;

    /// <summary>
    /// The outlines must already be in figure space, so callers convert them with FromHead.
    /// </summary>
    private void AddOnHead(
        Solid body,
        int side,
        (int, int) columns,
        (int, int) rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        Color color,
        float bulge = 0
    ) => AddStrip(body, side, columns, rows, left, right, lift, color, WithHead, bulge);
}
