/*
 * Builds face, ears and neck as one distance field and lays a painted mouth on it. Head measures
 * in head space, which ToHead reaches by taking off centre and scale, and AddHead meshes that
 * field with PaintFace as its colour. FromHead goes the other way for flat positions such as those
 * of Mouth. The eyebrows are laid on Head too, so a change of its shape moves them along with the
 * smile.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float HeadSize = 1.12f;
    private static readonly Vector3 HeadCenter = new(0, 1.640f, 0.012f);
    private static readonly Color Blush = Dye.Of(0xF2886A);
    private static readonly Color Lips = Dye.Of(0x9C3F35);

    /// <summary>Into the space in which the head is drawn: its centre is 0 and its half width 0.14.</summary>
    private static Vector3 ToHead(Vector3 point) => (point - HeadCenter) / HeadSize;

    private static Vector2 FromHead(float x, float y) => new(HeadCenter.X + HeadSize * x, HeadCenter.Y + HeadSize * y);

    private static float Head(Vector3 point)
    {
        var at = ToHead(point);
        var head = Distance.FromEllipsoid(at, new(0, 0.024f, -0.012f), new(0.138f, 0.152f, 0.156f));
        head = Distance.Merge(head, Distance.FromEllipsoid(at, new(0, -0.072f, 0.030f), new(0.104f, 0.078f, 0.106f)), 0.05f);
        head = Distance.Merge(head, Distance.FromEllipsoid(at, new(0, -0.124f, 0.088f), new(0.050f, 0.030f, 0.036f)), 0.05f);
        var neck = Distance.FromCapsule(at, new(0, -0.27f, -0.030f), new(0, -0.08f, -0.022f), 0.064f, 0.058f);
        head = Distance.Merge(head, neck, 0.025f);
        var nose = Distance.FromCapsule(at, new(0, 0.008f, 0.140f), new(0, -0.030f, 0.162f), 0.011f, 0.0175f);
        head = Distance.Merge(head, nose, 0.020f);
        // Mirroring X lets one ellipsoid make both ears.
        var ear = Distance.FromEllipsoid(at with { X = MathF.Abs(at.X) }, new(0.138f, -0.014f, -0.012f), new(0.016f, 0.033f, 0.025f));
        // ToHead shrank the distances along with the point, so they are scaled back to the units
        // of the other shapes.
        return Distance.Merge(head, ear, 0.012f) * HeadSize;
    }

    private void AddHead()
    {
        AddSolid(Head, Pick(420, 2600), PaintFace, AgentSkin.Neck, 0.0125f);

        // Half a smile: it rises to one side.
        var smile = Sheet.On(Head, 1, Pick(4, 14), 1, across => Mouth(0, across), across => Mouth(1, across), 0.002f);
        AddToHead(smile, _ => Lips);
    }

    private static Vector2 Mouth(float across, float up)
    {
        var curve = 0.0484f * (across - 0.42f) * (across - 0.42f);
        // The middle of the lip lies at -0.082 for across 0 and at -0.067 for across 1, so the
        // smile climbs towards positive X.
        return FromHead(float.Lerp(-0.036f, 0.048f, across), -0.0905f + curve + across * 0.007f + (up - 0.5f) * 0.007f);
    }

    private Color PaintFace(Vector3 point)
    {
        var at = ToHead(point);
        var cheek = Fade.Between(0.055f, 0, Vector2.Distance(new(MathF.Abs(at.X), at.Y), new(0.080f, -0.046f)));
        // The cheek distance ignores depth; without the test on Z the back of the head would blush
        // too.
        return at.Z > 0 ? Dye.Mix(_look.Skin, Blush, 0.30f * cheek) : _look.Skin;
    }
}
