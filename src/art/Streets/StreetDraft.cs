using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// A street's geometry before light is baked. The origin is the centre of the road's start, +z is forward, and the next road starts at <see
/// cref="Length"/>.
/// </summary>
public sealed class StreetDraft(string name)
{
    public const float Length = 70;

    /// <summary>Long surfaces are subdivided at this interval so that they follow the world curve.</summary>
    public const float RowLength = 2.5f;

    public string Name { get; } = name;

    /// <summary>Static geometry textured from the environment's atlas.</summary>
    public MeshBuilder Scenery { get; } = new();

    /// <summary>Small scenery that is culled at a distance.</summary>
    public MeshBuilder Details { get; } = new();

    /// <summary>Scenery that keeps its own vertex light but still casts shadows.</summary>
    public MeshBuilder Leaves { get; } = new();

    /// <summary>Details that keep their own vertex light but still cast shadows.</summary>
    public MeshBuilder DetailLeaves { get; } = new();

    public MeshBuilder Ground { get; } = new();

    public List<Lamp> Lamps { get; } = [];

    /// <summary>Upside-down copies below the water that serve as reflections.</summary>
    public MeshBuilder Reflections { get; } = new();

    public MeshBuilder Water { get; } = new();

    private MeshBuilder[] Meshes => [Scenery, Details, Leaves, DetailLeaves, Ground, Reflections, Water];

    /// <summary>Adds a ground strip between two (x, height) edges.</summary>
    public void AddGround(Vector2 left, Vector2 right, UvArea area, Color color, float from = 0, float to = Length)
    {
        foreach (var (near, far) in AxisAlignedShapes.Sections(from, to, RowLength))
            Ground.AddPanel(
                new(left, near),
                new(right, near),
                new(right, far),
                new(left, far),
                color,
                area with
                {
                    Bottom = near / GroundTexture.RepeatLength,
                    Top = far / GroundTexture.RepeatLength,
                }
            );
    }

    /// <summary>
    /// Adds a ground strip between two curved edges. <paramref name="uAt"/> returns the texture's u coordinate for an x and z.
    /// </summary>
    public void AddGround(
        Func<float, float> firstEdgeAt,
        Func<float, float> secondEdgeAt,
        Func<float, float, float> uAt,
        Color color,
        float from = 0,
        float to = Length
    )
    {
        var first = Ground.Vertices.Count;
        var rows = (int)MathF.Ceiling((to - from) / RowLength);
        for (var row = 0; row <= rows; row++)
        {
            var z = float.Lerp(from, to, row / (float)rows);
            foreach (var x in (ReadOnlySpan<float>)[firstEdgeAt(z), secondEdgeAt(z)])
                Ground.AddVertex(new(x, 0, z), Vector3.UnitY, color, new(uAt(x, z), z / GroundTexture.RepeatLength));
        }
        Ground.AddGrid(first, 1, rows);
    }

    /// <summary>Ground height at an (x, z) position.</summary>
    public Func<Vector2, float> HeightAt { get; private set; } = _ => 0;

    /// <summary>Raises the ground between two x positions.</summary>
    public void RaiseGround(float left, float right, Func<float, float> heightAt)
    {
        HeightAt = position => position.X >= left && position.X <= right ? heightAt(position.Y) : 0;
        Ground.Displace(position => new(0, HeightAt(new(position.X, position.Z)), 0));
    }

    /// <summary>Shifts all geometry sideways by an offset that depends on z.</summary>
    public void Bend(Func<float, float> sidewaysAt)
    {
        foreach (var mesh in Meshes)
            mesh.Displace(position => new(sidewaysAt(position.Z), 0, 0));
    }

    public void Add(StreetDraft part)
    {
        foreach (var (mesh, added) in Meshes.Zip(part.Meshes))
            mesh.Add(added);
    }

    public void AddWater(float left, float right, float height, float from, float to)
    {
        var rows = (int)MathF.Ceiling((to - from) / (RowLength * 2));
        Water.AddPanel(
            new(left, height, from),
            new(right, height, from),
            new(right, height, to),
            new(left, height, to),
            Color.White,
            UvArea.Plain,
            columns: 1,
            rows
        );
    }
}
