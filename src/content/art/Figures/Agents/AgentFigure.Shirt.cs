/*
 * Fills the neck of the jacket with a shirt front, two ring-shaped collars and two collar wings.
 * The front is a solid, while collars and wings are sheets sampled from functions of across and
 * along, which AddCollar turns outwards before adding them. Both rings take their direction from
 * Around and their profile from Along. All of these pieces are bound to the chest alone, so they
 * stay put when the head turns.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddShirt()
    {
        AddSolid(
            point => Distance.FromEllipsoid(point, new(0, 1.345f, 0.020f), new(0.105f, 0.062f, 0.098f)),
            Pick(60, 260),
            _look.Shirt,
            _ => AgentSkin.Of(AgentJoint.Chest)
        );
        var around = Pick(10, 28);
        // Two rows put along at 0, 0.5 and 1, which hits the three rings of ShirtCollar exactly;
        // JacketCollar has three rows for four rings. Change rows and rings together.
        AddCollar(Sheet.Of(around, 2, ShirtCollar), _look.Shirt);
        AddCollar(Sheet.Of(around, 3, JacketCollar), _look.Suit.Lighten(0.05f));
        for (var side = -1; side <= 1; side += 2)
        {
            var x = side;
            var wing = Sheet.Of(
                1,
                1,
                (across, along) =>
                    Vector3.Lerp(
                        Vector3.Lerp(new(x * 0.004f, 1.425f, 0.094f), new(x * 0.070f, 1.432f, 0.062f), across),
                        Vector3.Lerp(new(x * 0.046f, 1.340f, 0.136f), new(x * 0.092f, 1.372f, 0.088f), across),
                        along
                    )
            );
            AddCollar(wing, Dye.Mix(_look.Shirt, Dye.Of(0xC9D3F5), 0.12f));
        }
    }

    private void AddCollar(Surface collar, Color color)
    {
        // A normal that points at the vertical axis is flipped, with Y dropped so that height has
        // no say. Mirroring a wing reverses its winding, so the two sides cannot both come out
        // right by themselves. TurnToNormals has to follow the flips.
        for (var i = 0; i < collar.Normals.Count; i++)
            if (Vector3.Dot(collar.Normals[i], collar.Points[i] with { Y = 0 }) < 0)
                collar.Normals[i] = -collar.Normals[i];
        collar.TurnToNormals();
        _mesh.Add(collar, _ => color, _ => AgentSkin.Of(AgentJoint.Chest));
    }

    private static Vector3 ShirtCollar(float across, float along)
    {
        var direction = Around(across * MathF.Tau);
        // This is 1 straight ahead and 0 from the sides backwards, so the dip lowers the front:
        // the rim at 1.456 comes down to 1.416.
        var front = MathF.Max(0, direction.Z);
        var (radius, height, dip) = Along(along, (0.094f, 1.372f, 0.02f), (0.088f, 1.456f, 0.04f), (0.070f, 1.456f, 0.04f));
        return new(direction.X * radius, height - front * dip, -0.012f + direction.Z * radius * (0.95f + 0.10f * front));
    }

    /// <summary>It lies round the neck and runs out into the lapels.</summary>
    private static Vector3 JacketCollar(float across, float along)
    {
        // The angle runs from -1.21 to 0.21 half turns, with the back of the neck at across 0.5,
        // and leaves about 104 degrees open in front.
        var direction = Around((across * 1.42f - 1.21f) * MathF.PI);
        var front = MathF.Max(0, direction.Z);
        var (radius, height, dip) = Along(
            along,
            (0.146f, 1.352f, 0.055f),
            (0.124f, 1.412f, 0.055f),
            (0.109f, 1.424f, 0.055f),
            (0.096f, 1.390f, 0.055f)
        );
        return new(direction.X * radius, height - front * dip, -0.014f + direction.Z * radius * 0.9f);
    }

    private static Vector3 Around(float angle) => new(MathF.Cos(angle), 0, MathF.Sin(angle));

    private static (float Radius, float Height, float Dip) Along(float along, params ReadOnlySpan<(float, float, float)> rings)
    {
        var place = Math.Clamp(along, 0, 1) * (rings.Length - 1);
        // The limit keeps along 1 in the last stretch, with a share of 1, instead of reading past
        // the end. With three rings, 0.75 gives place 1.5, so ring 1 and share 0.5. At least two
        // rings are needed.
        var ring = Math.Min((int)place, rings.Length - 2);
        var (from, to) = (rings[ring], rings[ring + 1]);
        var share = place - ring;
        return (float.Lerp(from.Item1, to.Item1, share), float.Lerp(from.Item2, to.Item2, share), float.Lerp(from.Item3, to.Item3, share));
    }
}
