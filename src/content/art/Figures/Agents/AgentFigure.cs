using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

/// <summary>
/// Sews an agent: each colour is a body of its own, so that the borders between colours are clean without textures.
/// The form for runs has few triangles and a tie that flies, the one for menus is finer and wears the tie in front.
/// </summary>
public sealed partial class AgentFigure
{
    private const int Version = 1;

    private readonly AgentLook _look;
    private readonly bool _isFine;
    private readonly FigureMesh _mesh = new(AgentSkeleton.Skeleton);
    private readonly List<Shape> _solids = [];

    private AgentFigure(AgentLook look, bool isFine)
    {
        _look = look;
        _isFine = isFine;
    }

    /// <param name="isFine">For menus, where the agent fills the picture; otherwise for runs.</param>
    public static Mesh Make(AgentLook look, bool isFine) =>
        Mesh.FromBytes(
            ArtCache.Get("agent", Version, $"{look} {isFine}", () => new AgentFigure(look, isFine).Sew().ToBytes()),
            isFine ? "AgentFine" : "Agent"
        );

    private Mesh Sew()
    {
        AddJacket();
        AddShirt();
        AddTrousers();
        AddShoes();
        AddHands();
        AddHead();
        AddHair();
        AddSunglasses();
        AddGear();
        AddTie();
        _mesh.ShadeFolds(point => _solids.Min(solid => solid(point)));
        return _mesh.ToMesh("Agent");
    }

    private int Pick(int run, int menu) => _isFine ? menu : run;

    private void AddSolid(
        Shape shape,
        int triangles,
        Func<Vector3, Color> paint,
        Func<Vector3, Skin> skin,
        float runCell = 0.0165f,
        float menuCell = 0.0115f
    )
    {
        _solids.Add(shape);
        var surface = SurfaceNet.Of(shape, _isFine ? menuCell : runCell);
        _mesh.Add(EdgeCollapse.Reduce(surface, triangles, shape, skin), paint, skin);
    }

    private void AddSolid(Shape shape, int triangles, Color color, Func<Vector3, Skin> skin, float runCell = 0.0165f, float menuCell = 0.0115f) =>
        AddSolid(shape, triangles, _ => color, skin, runCell, menuCell);
}
