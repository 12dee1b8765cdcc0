using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <summary>
/// Builds an agent's mesh. Each colour is a separate solid, which gives clean colour borders without textures. The run mesh is low-poly
/// with a flying tie; the menu mesh is detailed with a hanging tie.
/// </summary>
public sealed partial class AgentFigure
{
    private static readonly int[] Sides = [-1, 1];

    private readonly AgentLook _look;
    private readonly bool _isDetailed;
    private readonly FigureMesh _mesh = new(AgentSkeleton.Skeleton);

    private AgentFigure(AgentLook look, bool isDetailed)
    {
        _look = look;
        _isDetailed = isDetailed;
    }

    /// <param name="isDetailed">True for the menu mesh, false for the run mesh.</param>
    public static Mesh Make(AgentLook look, bool isDetailed)
    {
        var name = isDetailed ? "AgentFine" : "Agent";
        return Mesh.FromBytes(ArtCache.Get(name, look.ToString(), () => new AgentFigure(look, isDetailed).Build(name).ToBytes()), name);
    }

    private Mesh Build(string name)
    {
        if (WearsSuit)
            AddJacket();
        else
            AddFieldGear();
        AddTrousers();
        AddShoes();
        AddHands();
        AddHead();
        AddHair();
        AddAccessories();
        AddGear();
        AddTie();
        _mesh.BakeOcclusion();
        _mesh.Reshape(_look.Physique.Fit);
        return _mesh.ToMesh(name);
    }

    private int Pick(int run, int menu) => _isDetailed ? menu : run;

    private void AddSolid(
        Solid solid,
        int triangles,
        Color color,
        Func<Vector3, SkinWeights> skinAt,
        float runCell = 0.0165f,
        float menuCell = 0.0115f
    ) => AddSolid(solid, triangles, _ => color, skinAt, runCell, menuCell);

    private void AddSolid(
        Solid solid,
        int triangles,
        Func<Vector3, Color> colorAt,
        Func<Vector3, SkinWeights> skinAt,
        float runCell,
        float menuCell
    ) => _mesh.AddSolid(solid, _isDetailed ? menuCell : runCell, triangles, colorAt, skinAt);

    private void AddStrip(
        Solid body,
        int side,
        (int Run, int Menu) columns,
        (int Run, int Menu) rows,
        Func<float, Vector2> left,
        Func<float, Vector2> right,
        float lift,
        Color color,
        Func<Vector3, SkinWeights> skinAt,
        float bulge
    ) =>
        _mesh.Add(
            ThinSurface.On(body, side, Pick(columns.Run, columns.Menu), Pick(rows.Run, rows.Menu), left, right, lift, bulge, _ => color),
            skinAt
        );
}
