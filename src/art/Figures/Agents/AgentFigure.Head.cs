using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float HeadSize = 1.12f;
    private static readonly Vector3 HeadCenter = new(0, 1.640f, 0.012f);
    private static readonly Color Blush = Color.Hex("F2886A");

    private static readonly Solid Head = OnHead(
        Solids
            .Ellipsoid(new(0, 0.024f, -0.012f), new(0.138f, 0.152f, 0.156f))
            .With(Solids.Ellipsoid(new(0, -0.072f, 0.030f), new(0.104f, 0.078f, 0.106f)), 0.05f)
            .With(Solids.Ellipsoid(new(0, -0.124f, 0.088f), new(0.050f, 0.030f, 0.036f)), 0.05f)
            .With(Solids.Capsule(new(0, -0.27f, -0.030f), new(0, -0.08f, -0.022f), 0.064f, 0.058f), 0.025f)
            .With(Solids.Capsule(new(0, 0.008f, 0.140f), new(0, -0.030f, 0.162f), 0.011f, 0.0175f), 0.020f)
            .With(Solids.Ellipsoid(new(0.138f, -0.014f, -0.012f), new(0.016f, 0.033f, 0.025f)).OnBothSides(), 0.012f)
    );

    /// <summary>Transforms a solid from head space, where the head is centred and 0.28 wide, to figure space.</summary>
    private static Solid OnHead(Solid solid) => point => solid(ToHead(point)) * HeadSize;

    private static Vector3 ToHead(Vector3 point) => (point - HeadCenter) / HeadSize;

    private static Vector2 FromHead(float x, float y) => new(HeadCenter.X + HeadSize * x, HeadCenter.Y + HeadSize * y);

    private void AddHead()
    {
        AddSolid(Head, Pick(420, 2600), PaintFace, AgentSkin.Neck, 0.0125f);
        // A half smile.
        AddOnHead(Head, 1, (1, 1), (5, 14), along => Mouth(along, -1), along => Mouth(along, 1), 0.002f, _look.Lips);

        static Vector2 Mouth(float along, int side)
        {
            var thickness = 0.0045f * MathF.Sin(MathF.Pow(0.04f + along * 0.92f, 0.8f) * MathF.PI);
            return FromHead(float.Lerp(0.040f, -0.046f, along), -0.092f + 0.034f * MathF.Pow(along - 0.3f, 2) + side * thickness);
        }
    }

    private Color PaintFace(Vector3 point)
    {
        var place = ToHead(point);
        var onCheek = SmoothRamp.Between(0.055f, 0, Vector2.Distance(new(MathF.Abs(place.X), place.Y), new(0.080f, -0.046f)));
        return place.Z > 0 ? _look.Skin.Mix(Blush, 0.30f * onCheek) : _look.Skin;
    }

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

    private static SkinWeights WithHead(Vector3 point) => AgentSkin.Of(AgentJoint.Head);
}
