/*
 * Models the jacket as a solid and lays its trimmings on it as thin sheets. Jacket joins trunk and
 * sleeves; CutJacket takes away what lies below the hem, the neck hole and, in the fine form, the
 * back vent, and AddJacket meshes the result. AddStrip lays seams, lapels and pockets on the uncut
 * Jacket at small lifts, and where two strips overlap the one with the higher lift shows. Strips
 * go into the mesh but not into _solids, so ShadeFolds does not measure them.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float Hem = 0.815f;
    private const float LapelFoot = 1.105f;
    private const float LapelTop = 1.385f;

    private static readonly Vector3 VentHalf = new(0.012f, 0.10f, 0.09f);

    private static float Jacket(Vector3 point) =>
        Distance.Merge(
            AgentBody.Trunk(point),
            Distance.Keep(AgentBody.Sleeves(point), PastCuff(point, 0.022f), 0.012f),
            0.045f
        );

    /// <summary>How far a point lies beyond the end of the sleeve, which ends before the wrist.</summary>
    private static float PastCuff(Vector3 point, float before)
    {
        var arm = point.X < 0 ? AgentJoint.LeftArm : AgentJoint.RightArm;
        // The hand stands three places after the arm in AgentJoint. With before at 0.022 the
        // result is 0 at a point 0.022 up the arm from the hand joint and 0.022 at the joint
        // itself, so Keep drops that last piece of sleeve.
        var hand = AgentSkeleton.PlaceOf(arm + 3);
        var down = Vector3.Normalize(hand - AgentSkeleton.PlaceOf(arm));
        return Vector3.Dot(point - hand, down) + before;
    }

    private float CutJacket(Vector3 point)
    {
        // Hem - point.Y is above 0 below the hem, and that is the side Keep removes.
        var jacket = Distance.Keep(Jacket(point), Hem - point.Y, 0.014f);
        jacket = Distance.Cut(jacket, Distance.FromEllipsoid(point, new(0, 1.425f, 0.050f), new(0.088f, 0.075f, 0.095f)), 0.008f);
        return _isFine ? Distance.Cut(jacket, Distance.FromBox(point, new(0, 0.82f, -0.18f), VentHalf, 0.002f), 0.010f) : jacket;
    }

    private void AddJacket()
    {
        AddSolid(CutJacket, Pick(1300, 3400), _look.Suit, AgentSkin.Jacket);
        AddLining();
        AddSeams();
        AddLapels();
        if (_isFine)
            AddButtonsAndPockets();
    }

    /// <summary>A slightly smaller skirt that ends lower and shows as a thin line of the signal colour.</summary>
    private void AddLining() =>
        AddSolid(
            point =>
            {
                var skirt = Distance.FromFlatCapsule(point, new(0, 1.03f, 0), new(0, 0.79f, 0), 0.108f, 0.188f, 0.74f);
                // The skirt is kept between the heights 0.801 and 0.835. The jacket ends at 0.815,
                // so about 0.014 shows below it.
                return MathF.Max(MathF.Max(skirt, point.Y - 0.835f), Hem - 0.014f - point.Y);
            },
            Pick(110, 300),
            _look.Signal,
            AgentSkin.Trunk
        );

    private void AddSeams()
    {
        AddStrip(-1, 1, Pick(5, 14), Vertical(-0.004f, 0.93f, 1.35f), Vertical(0.004f, 0.93f, 1.35f), 0.0015f, _look.SuitDark);
        // The run form has no vent cut into it; a dark wedge, 0.024 wide at the foot and 0.012 at
        // the top, marks it instead.
        if (!_isFine)
            AddStrip(
                -1,
                1,
                3,
                along => new(-0.012f + 0.006f * along, float.Lerp(0.822f, 0.93f, along)),
                along => new(0.012f - 0.006f * along, float.Lerp(0.822f, 0.93f, along)),
                0.0025f,
                _look.SuitDark.Darken(0.4f)
            );
    }

    private void AddLapels()
    {
        // The shirt front is 0.004 wider than the opening on either side and has a lift of 0.003,
        // so its edges stay under the lapels, which have 0.005.
        AddStrip(
            1,
            Pick(2, 8),
            Pick(5, 14),
            along => new(-Opening(along) - 0.004f, float.Lerp(LapelFoot, LapelTop, along)),
            along => new(Opening(along) + 0.004f, float.Lerp(LapelFoot, LapelTop, along)),
            0.003f,
            _look.Shirt
        );
        for (var side = -1; side <= 1; side += 2)
        {
            // A for variable is shared by the lambdas made in its loop, so each side gets a copy
            // of its own.
            var x = side;
            AddStrip(
                1,
                Pick(2, 4),
                Pick(6, 20),
                along => new(x * Opening(along), float.Lerp(LapelFoot, LapelTop, along)),
                along => new(x * LapelEdge(along), float.Lerp(LapelFoot, LapelTop, along)),
                0.005f,
                Dye.Mix(_look.Suit, _look.SuitDark, 0.6f),
                0.004f
            );
        }
    }

    private static float Opening(float along) => along * 0.090f;

    /// <summary>
    /// The edge jumps inwards at 0.62, from about 0.121 to 0.093, which makes the notch. Above it
    /// the edge runs out again to 0.120 at the top.
    /// </summary>
    private static float LapelEdge(float along) =>
        Opening(along) + (along < 0.62f ? 0.012f + along * 0.085f : 0.030f + (1 - along) * 0.02f);

    private void AddButtonsAndPockets()
    {
        AddStrip(1, 1, 8, Vertical(0.002f, 0.83f, 1.11f), Vertical(0.007f, 0.83f, 1.11f), 0.0015f, _look.SuitDark);
        for (var side = -1; side <= 1; side += 2)
        {
            var x = side;
            AddStrip(
                1,
                6,
                1,
                along => new(x * 0.070f, 0.955f + along * 0.014f),
                along => new(x * 0.122f, 0.962f + along * 0.014f),
                0.0025f,
                _look.SuitDark
            );
        }
        for (var button = 0; button < 2; button++)
        {
            // Projecting onto Jacket supplies the depth, so the two buttons, at heights 1.080 and
            // 0.990, follow the cloth if its shape changes.
            var place = Sheet.Project(Jacket, new(0.016f, 1.080f - button * 0.09f), 1);
            // A button is 0.012 thick, about one default menu cell of 0.0115, so it needs the
            // finer grid to keep its shape.
            AddSolid(
                point => Distance.FromEllipsoid(point, place, new(0.0115f, 0.0115f, 0.006f)),
                60,
                _look.SuitDark.Lighten(0.35f),
                AgentSkin.Trunk,
                menuCell: 0.003f
            );
        }
        AddStrip(
            1,
            4,
            2,
            along => new(-0.138f, 1.212f + along * 0.026f),
            along => new(-0.088f, 1.220f + along * 0.030f),
            0.006f,
            _look.Signal,
            0.003f
        );
    }

    private static Func<float, Vector2> Vertical(float x, float from, float to) => along => new(x, float.Lerp(from, to, along));

    private void AddStrip(
        int side,
        int columns,
        int rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        Color color,
        float bulge = 0
    ) => _mesh.Add(Sheet.On(Jacket, side, columns, rows, left, right, lift, bulge), _ => color, AgentSkin.Jacket);
}
