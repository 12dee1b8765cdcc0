using System.Numerics;

namespace Stage;

/// <summary>Draws a mesh at its object's place.</summary>
public class MeshRenderer : Renderer
{
    private Mesh? _ownMesh;
    private Bounds _bounds;
    private (int Pose, int Mesh) _boundsVersion = (-1, -1);

    public Mesh? SharedMesh
    {
        get;
        set
        {
            field = value;
            DropOwnMesh();
        }
    }

    /// <summary>Its own copy, made at the first read.</summary>
    public Mesh? Mesh
    {
        get => _ownMesh ??= SharedMesh is { } shared ? Objects.Copy(shared) : null;
        set => SharedMesh = value;
    }

    internal Mesh? UsedMesh => _ownMesh ?? SharedMesh;

    /// <summary>What the device gets; figures bend it first.</summary>
    internal virtual Mesh? DrawnMesh => UsedMesh;

    /// <summary>Takes the corners of a figure into the world, one matrix a bone.</summary>
    internal virtual Matrix4x4[]? MoveBones() => null;

    public override Bounds Bounds
    {
        get
        {
            if (UsedMesh is not { } mesh)
                return base.Bounds;
            var version = (Transform.Version, mesh.Version);
            if (version != _boundsVersion)
            {
                _boundsVersion = version;
                _bounds = mesh.Bounds.Moved(Transform.ToWorld);
            }
            return _bounds;
        }
    }

    internal override void OnReleased()
    {
        base.OnReleased();
        DropOwnMesh();
    }

    private void DropOwnMesh()
    {
        Objects.Destroy(_ownMesh);
        _ownMesh = null;
        _boundsVersion = (-1, -1);
    }
}
