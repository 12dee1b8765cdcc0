using Talvo.Art.Modelling;

namespace Talvo.Art.Streets;

/// <summary>
/// A stretch of street before it is lit. The road's centre at its start is the origin, z runs forward,
/// and the next piece begins where this one ends.
/// </summary>
public sealed class StreetDraft(string name)
{
    public const float Length = 70;

    /// <summary>The world bends, so long surfaces are cut this often.</summary>
    public const float RowLength = 2.5f;

    public string Name { get; } = name;

    /// <summary>Everything that stands still and is painted from the environment's atlas.</summary>
    public MeshBuilder Scenery { get; } = new();

    /// <summary>As the scenery, but small: they can be left out where they are far away.</summary>
    public MeshBuilder Details { get; } = new();

    /// <summary>As the scenery, but with light of its own. It throws shadows all the same.</summary>
    public MeshBuilder Leaves { get; } = new();

    public MeshBuilder Ground { get; } = new();

    /// <summary>Lamps that light the ground below them, where the sun does not reach.</summary>
    public List<Vector3> Lamps { get; } = [];

    /// <summary>Upside-down copies below the water, which shine through it.</summary>
    public MeshBuilder Reflections { get; } = new();

    public MeshBuilder Water { get; } = new();

    private MeshBuilder[] Meshes => [Scenery, Details, Leaves, Ground, Reflections, Water];

    /// <summary>A strip along the road from one x to another. Its picture repeats every <paramref name="repeatLength"/> metres.</summary>
    public void AddGround(Vector2 left, Vector2 right, UvArea area, float repeatLength, Color color, float from = 0, float to = Length)
    {
        var rows = (int)MathF.Ceiling((to - from) / RowLength);
        for (var row = 0; row < rows; row++)
        {
            var (near, far) = (float.Lerp(from, to, row / (float)rows), float.Lerp(from, to, (row + 1) / (float)rows));
            Ground.AddPanel(
                new(left, near),
                new(right, near),
                new(right, far),
                new(left, far),
                color,
                area with
                {
                    Bottom = near / repeatLength,
                    Top = far / repeatLength,
                }
            );
        }
    }

    /// <summary>A strip with edges that come and go. <paramref name="pictureAt"/> gives the place in the picture for an x at a z.</summary>
    public void AddGround(
        Func<float, float> firstEdgeAt,
        Func<float, float> secondEdgeAt,
        Func<float, float, float> pictureAt,
        float repeatLength,
        Color color,
        float from = 0,
        float to = Length
    )
    {
        var first = Ground.Corners.Count;
        var rows = (int)MathF.Ceiling((to - from) / RowLength);
        for (var row = 0; row <= rows; row++)
        {
            var z = float.Lerp(from, to, row / (float)rows);
            foreach (var x in (ReadOnlySpan<float>)[firstEdgeAt(z), secondEdgeAt(z)])
                Ground.AddCorner(new(x, 0, z), Vector3.UnitY, color, new(pictureAt(x, z), z / repeatLength));
        }
        Ground.AddGrid(first, 1, rows);
    }

    /// <summary>How high the ground lies at a place, for those who raise it.</summary>
    public Func<Vector2, float> HeightAt { get; private set; } = _ => 0;

    /// <summary>Raises the ground between two x and leaves what lies beside it.</summary>
    public void RaiseGround(float left, float right, Func<float, float> heightAt)
    {
        HeightAt = place => place.X >= left && place.X <= right ? heightAt(place.Y) : 0;
        Ground.Move(corner => new(0, HeightAt(new(corner.X, corner.Z)), 0));
    }

    /// <summary>Moves everything aside by what its place along the street asks for.</summary>
    public void Bend(Func<float, float> sidewaysAt)
    {
        foreach (var mesh in Meshes)
            mesh.Move(corner => new(sidewaysAt(corner.Z), 0, 0));
    }

    public void Add(StreetDraft part)
    {
        foreach (var (mesh, added) in Meshes.Zip(part.Meshes))
            mesh.Add(added);
    }

    public void AddWater(float left, float right, float height, float from = 0, float to = Length)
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
