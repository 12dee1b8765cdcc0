/*
 * Builds the suit jacket and what lies on it: lining, seams, shirt front, lapels, collars, buttons
 * and pockets. The body is a solid, while most details are thin strips that AddOnJacket projects
 * onto Cloth at a small lift. A side of 1 is the front and -1 the back. The lifts decide which
 * strip covers which, so the shirt at 0.003 lies below the lapels at 0.006. Opening and
 * LapelHeight define the neckline that the shirt, the lapels and the hanging tie share.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float Hem = 0.815f;
    private const float LapelBottom = 1.105f;
    private const float LapelTop = 1.385f;

    /// <summary>The jacket before the hem is cut; details are projected onto it.</summary>
    private static readonly Solid Cloth = AgentBody.Trunk.With(AgentBody.Sleeves.Within(PastHand(-0.022f), 0.012f), 0.045f);

    /// <summary>
    /// The trousers of a suit reach up to 0.95, so this cut at the hem still hides their upper end.
    /// </summary>
    private static readonly Solid Jacket = Cloth.Within(FigureSolids.Above(Hem), 0.014f);

    /// <summary>Extra offset that keeps details from sinking into the jacket, whose large triangles bend less over a belly.</summary>
    private float BellyLift => 0.07f * _look.Physique.Belly;

    /// <summary>Extra offset that keeps details from sinking into the low-detail jacket.</summary>
    private float CoarseLift => IsDetailed ? 0 : 0.005f;

    private Color LapelColor => _look.Suit.Mix(_look.SuitDark, 0.8f);

    /// <summary>The half spaces that contain the arms up to the given distance past the wrists.</summary>
    private static Solid PastHand(float beyond)
    {
        // Only the right arm is measured, and the half space is then mirrored. A negative distance
        // ends the sleeve before the wrist, as -0.022 does for Cloth.
        var hand = AgentSkeleton.PositionOf(AgentJoint.RightHand);
        var down = Vector3.Normalize(hand - AgentSkeleton.PositionOf(AgentJoint.RightArm));
        return FigureSolids.HalfSpace(hand + down * beyond, down).OnBothSides();
    }

    private void AddJacket()
    {
        // The vent is cut only into the detailed jacket; AddSeams draws it as a dark strip on the
        // others.
        var vent = Solids.Box(new(0, 0.82f, -0.18f), new(0.012f, 0.10f, 0.09f), 0.002f);
        AddSolid(IsDetailed ? Jacket.Without(vent, 0.010f) : Jacket, Pick(1300, 3000), _look.Suit, AgentSkin.Jacket, menuCell: 0.0108f);
        AddLining();
        AddSeams();
        AddLapels();
        AddCollars();
        if (IsSeenFromFront)
            AddButtonsAndPockets();
    }

    /// <summary>A ring that peeks out below the hem as a thin line in the signal colour.</summary>
    private void AddLining()
    {
        var lining = ThinSurface.Of(
            Pick(20, 40),
            2,
            (across, along) =>
            {
                var (sin, cos) = MathF.SinCos(across * MathF.Tau);
                // The rows at 0, 0.5 and 1 start the ring hidden at 0.825, bring it down to 0.800,
                // which is 0.015 below the hem, and then turn it inwards to a radius of 0.10.
                var (radius, height) = along < 0.75f ? (0.190f, Hem + 0.01f - along * 0.05f) : (0.10f, Hem - 0.015f);
                var outward = along < 0.25f ? new Vector3(sin, 0, cos) : new Vector3(sin, -1, cos);
                return (new(sin * radius, height, cos * radius * 0.75f), outward, _look.Signal);
            }
        );
        _mesh.Add(lining, AgentSkin.Trunk);
    }

    private void AddSeams()
    {
        AddOnJacket(-1, (1, 1), (5, 14), Upright(-0.004f, 0.93f, 1.35f), Upright(0.004f, 0.93f, 1.35f), 0.002f, _look.SuitDark);
        if (IsDetailed)
            return;
        var vent = _look.SuitDark.Darker(0.4f);
        // The strip narrows from a half width of 0.012 to 0.006 and ends at 0.93, where the seam
        // above begins.
        AddOnJacket(-1, (1, 1), (3, 3), along => Vent(-1, along), along => Vent(1, along), 0.0025f, vent);

        static Vector2 Vent(int side, float along) => new(side * (0.012f - 0.006f * along), float.Lerp(0.822f, 0.93f, along));
    }

    private void AddLapels()
    {
        AddOnJacket(
            1,
            (4, 10),
            (7, 24),
            along => Shirt(-1, along),
            along => Shirt(1, along),
            0.003f,
            _look.Shirt.Mix(Color.Hex("8E9CD0"), 0.5f)
        );
        for (var side = -1; side <= 1; side += 2)
        {
            // A for loop has one variable for all its passes, so the lambdas capture a copy that
            // keeps its value.
            var x = side;
            AddOnJacket(1, (2, 4), (6, 20), along => Inner(x, along), along => Outer(x, along), 0.006f, LapelColor, 0.004f);
        }

        // The shirt continues above the lapels, up to the neck.
        static Vector2 Shirt(int side, float along)
        {
            // Above 1 the shirt narrows towards the neck: its half width is 0.094 at height 1 but
            // only about 0.059 at 1.14. The extra 0.004 tucks its edges under the lapels.
            var height = along * 1.14f;
            return new(side * (Opening(height) + 0.004f - 0.34f * MathF.Max(0, height - 1)), LapelHeight(height));
        }
        static Vector2 Inner(int side, float along) => new(side * Opening(along), LapelHeight(along));
        // The jump at 0.62 forms the notch, where the lapel's width drops from about 0.065 to
        // 0.038.
        static Vector2 Outer(int side, float along) =>
            new(side * (Opening(along) + (along < 0.62f ? 0.012f + along * 0.085f : 0.030f + (1 - along) * 0.02f)), LapelHeight(along));
    }

    /// <summary>Half the width of the visible shirt, from the bottom of the lapels to the collar.</summary>
    private static float Opening(float along) => along * 0.090f;

    /// <summary>
    /// Must not be clamped, as the shirt passes heights up to 1.14 and so reaches about 1.424,
    /// above LapelTop.
    /// </summary>
    private static float LapelHeight(float along) => float.Lerp(LapelBottom, LapelTop, along);

    private void AddButtonsAndPockets()
    {
        AddOnJacket(1, (1, 1), (8, 8), Upright(0.002f, 0.83f, 1.11f), Upright(0.007f, 0.83f, 1.11f), 0.0015f, _look.SuitDark);
        for (var side = -1; side <= 1; side += 2)
        {
            var x = side;
            AddOnJacket(1, (6, 6), (1, 1), along => Flap(x, 0.070f, along), along => Flap(x, 0.122f, along), 0.0025f, _look.SuitDark);
        }
        for (var button = 0; button < 2; button++)
        {
            var part = new MeshBuilder();
            // The buttons sit at heights 1.080 and 0.990, on the side of the closing edge where X
            // is positive.
            var place = Cloth.Project(new(0.016f, 1.080f - button * 0.09f), 1);
            part.AddBall(place, new(0.0115f, 0.0115f, 0.006f), _look.SuitDark.Lighter(0.35f), 8, 5);
            _mesh.Add(part, AgentSkin.Trunk);
        }
        AddOnJacket(
            1,
            (4, 4),
            (2, 2),
            along => new(-0.138f, 1.212f + along * 0.026f),
            along => new(-0.088f, 1.220f + along * 0.030f),
            0.006f,
            _look.Signal,
            0.003f
        );

        // The outer end of the flap is higher than the inner one, 0.961 against 0.954 at its lower
        // edge.
        static Vector2 Flap(int side, float x, float along) => new(side * x, 0.945f + x * 0.13f + along * 0.014f);
    }

    private static Func<float, Vector2> Upright(float x, float from, float to) => along => new(x, float.Lerp(from, to, along));

    /// <summary>
    /// The coarse lift applies on both sides but the belly lift only in front, so a back seam with
    /// lift 0.002 ends up at 0.007 when the model is not detailed.
    /// </summary>
    private void AddOnJacket(
        int side,
        (int, int) columns,
        (int, int) rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        Color color,
        float bulge = 0
    ) => AddStrip(Cloth, side, columns, rows, left, right, lift + CoarseLift + (side > 0 ? BellyLift : 0), color, AgentSkin.Jacket, bulge);
}
