using System.Numerics;

namespace Stage;

/// <summary>Draws a mesh with its object's transform.</summary>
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

    /// <summary>This renderer's own copy of the mesh, created on first access.</summary>
    public Mesh? Mesh
    {
        get => _ownMesh ??= SharedMesh is { } shared ? Objects.Instantiate(shared) : null;
        set => SharedMesh = value;
    }

    internal Mesh? EffectiveMesh => _ownMesh ?? SharedMesh;

    /// <summary>The mesh sent to the render device, with blend shapes applied.</summary>
    internal virtual Mesh? DrawnMesh => EffectiveMesh;

    /// <summary>Returns the skinning matrices, one per bone, or null for a rigid mesh.</summary>
    internal virtual Matrix4x4[]? GetSkinningMatrices() => null;

    public override Bounds Bounds
    {
        get
        {
            if (EffectiveMesh is not { } mesh)
                return base.Bounds;
            var version = (Transform.Version, mesh.Version);
            if (version != _boundsVersion)
            {
                _boundsVersion = version;
                _bounds = mesh.Bounds.Transformed(Transform.LocalToWorld);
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
