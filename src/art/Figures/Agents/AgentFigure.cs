/*
 * Assembles an agent from a look and a model. Make asks ArtCache for the mesh bytes and supplies
 * Build as the way to create them. Build lets each Add method append its part to the shared _mesh,
 * then finishes the mesh as a whole. The helpers at the end choose between coarse and fine
 * settings, so that the parts need not test the model themselves.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <summary>Builds an agent's mesh. Each colour is a separate solid, which gives clean colour borders without textures.</summary>
public sealed partial class AgentFigure
{
    private static readonly int[] Sides = [-1, 1];

    private readonly AgentLook _look;
    private readonly AgentModel _model;
    private readonly FigureMesh _mesh = new(AgentSkeleton.Skeleton);

    private AgentFigure(AgentLook look, AgentModel model)
    {
        _look = look;
        _model = model;
    }

    public static Mesh Make(AgentLook look, AgentModel model)
    {
        // The look's text is part of the cache request. AgentLook is a record, so its public
        // properties appear in that text and tell looks apart.
        var name = $"{model}Agent";
        return Mesh.FromBytes(ArtCache.Get(name, look.ToString(), () => new AgentFigure(look, model).Build(name).ToBytes()), name);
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
        // Both steps work on the collected mesh, so parts must be added before them. Parts are
        // modelled on the common skeleton, and reshaping fits them to the physique together.
        _mesh.BakeOcclusion();
        _mesh.Reshape(_look.Physique.Fit);
        return _mesh.ToMesh(name);
    }

    /// <summary>
    /// Stricter than IsSeenFromFront: a model that is neither Menu nor Run has front details but
    /// coarse settings.
    /// </summary>
    private bool IsDetailed => _model == AgentModel.Menu;

    /// <summary>Whether the agent's front is shown in close-ups. In a run it is hardly seen.</summary>
    private bool IsSeenFromFront => _model != AgentModel.Run;

    private int Pick(int run, int menu) => IsDetailed ? menu : run;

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
    ) => _mesh.AddSolid(solid, IsDetailed ? menuCell : runCell, triangles, colorAt, skinAt);

    /// <summary>
    /// Pairs hold the run value first, as in Pick: columns of (4, 10) mean 10 on the menu model and
    /// 4 otherwise.
    /// </summary>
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
