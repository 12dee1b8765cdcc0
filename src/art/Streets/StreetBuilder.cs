using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// Base class of an environment's street builder. All roads of an environment start and end with the same cross-section, so that they
/// connect in any order; whatever else casts a shadow stays 5 m from the ends.
/// </summary>
public abstract partial class StreetBuilder(string name, int seed)
{
    public const float End = StreetDraft.Length;
    public const float RoadEdge = RoadLayout.HalfWidth;

    /// <summary>
    /// How far ground extends under adjacent walls. The walls have longer segments than the ground, so that gaps would otherwise open
    /// between them in a bend.
    /// </summary>
    public const float UnderWall = 0.4f;

    /// <summary>Length of the stand-in for a neighbouring road.</summary>
    protected const float NeighbourLength = 12;

    /// <summary>Keeps the pale road from clipping in full sunlight.</summary>
    private const float RoadBrightness = 0.86f;

    /// <summary>
    /// Selects the worn parts of the road. It is separate from <see cref="Random"/>, so that changes to the road surface do not move any
    /// models.
    /// </summary>
    private readonly Random _wear = new(seed);
    private bool _startsInTunnel;
    private bool _endsInTunnel;
    private bool _isTunnelExit;

    public Random Random { get; } = new(seed);

    protected StreetDraft Draft { get; } = new(name);

    public void Put(MeshBuilder model, float x, float y, float z, float yaw = 0, float roll = 0) =>
        Put(model, Pose.At(x, y, z, yaw, roll: roll));

    public void Put(MeshBuilder model, Matrix4x4 pose) => Draft.Scenery.Add(model, pose);

    /// <summary>Adds a model that is already in street coordinates.</summary>
    public void Put(MeshBuilder model) => Draft.Scenery.Add(model);

    /// <summary>Adds a small model that is culled at a distance.</summary>
    public void PutDetail(MeshBuilder model, Matrix4x4 pose) => Draft.Details.Add(model, pose);

    /// <summary>Adds a model that keeps its own vertex light.</summary>
    public void PutFoliage(MeshBuilder model, Matrix4x4 pose) => Draft.Leaves.Add(model, pose);

    /// <summary>Adds a small model that keeps its own vertex light and is culled at a distance.</summary>
    public void PutDetailFoliage(MeshBuilder model, Matrix4x4 pose) => Draft.DetailLeaves.Add(model, pose);

    /// <summary>Adds the road surface. Randomly selected rows of the mesh use <see cref="GroundTexture.WornRoad"/>.</summary>
    public void AddRoad(float from = 0, float to = End)
    {
        const int wornShare = 4;
        for (float near = from, far; near < to; near = far)
        {
            var row = MathF.Floor(near / StreetDraft.RowLength) * StreetDraft.RowLength;
            far = MathF.Min(to, row + StreetDraft.RowLength);
            var isWhole = near == row && far == row + StreetDraft.RowLength;
            var paving = isWhole && _wear.Next(wornShare) == 0 ? GroundTexture.WornRoad : GroundTexture.Road;
            AddGround(-RoadEdge, 0, RoadEdge, 0, paving, RoadBrightness, near, far);
        }
    }

    /// <summary>Adds both branches of <see cref="ForkLayout"/>. Each starts as half of the road and widens as they diverge.</summary>
    public void AddForkedRoad()
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Draft.AddGround(
                z => side * (ForkLayout.PartingAt(z) + RoadEdge),
                z => side * MathF.Max(0, ForkLayout.PartingAt(z) - RoadEdge),
                (x, z) => GroundTexture.Road.At((x - side * ForkLayout.PartingAt(z)) / (2 * RoadEdge) + 0.5f, 0).X,
                Color.White.Times(RoadBrightness)
            );
    }

    /// <summary>Raises the ground between two x positions to the height of the course.</summary>
    public void RaiseGround(float left, float right, StreetCourse course) => Draft.RaiseGround(left, right, course.HeightAt);

    /// <summary>Shifts everything added so far sideways along the road's course.</summary>
    public void Bend(Func<float, float> sidewaysAt) => Draft.Bend(sidewaysAt);

    /// <summary>Merges another street into this one, for forks.</summary>
    public void Add(StreetBuilder branch) => Draft.Add(branch.Draft);

    /// <param name="exits">The x offsets at which the following roads start.</param>
    public StreetModel Bake(params ReadOnlySpan<float> exits)
    {
        var neighbours = new MeshBuilder().Add(BuildNeighbour(_startsInTunnel), Pose.At(0, 0, -NeighbourLength));
        foreach (var exit in exits.IsEmpty ? [0] : exits)
            neighbours.Add(BuildNeighbour(_endsInTunnel), Pose.At(exit, 0, End));
        var outside = new MeshBuilder();
        if (_isTunnelExit)
            foreach (var z in (ReadOnlySpan<float>)[End - NeighbourLength, End])
                outside.Add(BuildNeighbour(isTunnel: false), Pose.At(0, 0, z));
        return StreetBaker.Bake(Draft, neighbours, _isTunnelExit ? outside : null);
    }

    /// <summary>Ends a tunnel with this road. Daylight fades in on the ground, so that the light matches that of the next road.</summary>
    public void EndTunnel() => (_endsInTunnel, _isTunnelExit) = (false, true);

    /// <summary>
    /// Builds the shadow casters of <see cref="NeighbourLength"/> metres of a neighbouring road, so that light matches at the seam.
    /// </summary>
    protected abstract MeshBuilder BuildNeighbour(bool isTunnel);

    /// <summary>Declares a stretch as roofed, so that a tunnel which reaches an end of the road continues in the neighbour.</summary>
    protected void MarkTunnel(float from, float to)
    {
        _startsInTunnel |= from == 0;
        _endsInTunnel |= to == End;
    }

    /// <summary>Adds a ground strip between two curved edges, with the texture area stretched between them.</summary>
    protected void AddGround(Func<float, float> leftAt, Func<float, float> rightAt, UvArea area, float brightness, float from, float to) =>
        Draft.AddGround(leftAt, rightAt, (x, z) => x == leftAt(z) ? area.Left : area.Right, Color.White.Times(brightness), from, to);

    protected void AddGround(
        float left,
        float leftHeight,
        float right,
        float rightHeight,
        UvArea area,
        float brightness,
        float from,
        float to
    ) => Draft.AddGround(new(left, leftHeight), new(right, rightHeight), area, Color.White.Times(brightness), from, to);
}
