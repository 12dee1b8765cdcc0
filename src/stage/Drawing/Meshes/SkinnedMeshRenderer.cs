/*
 * Adds bones and blend shapes to a mesh renderer. GetSkinningMatrices combines the bind poses with
 * the bones' current transforms on each call. DrawnMesh blends the shapes on the CPU into a copy
 * of the mesh, and does so again only after the source mesh or a weight has changed. With bones,
 * the bounds follow their positions instead of the vertices.
 */
using System.Numerics;

namespace Stage;

/// <summary>Draws a mesh with skinning and blend shapes.</summary>
public sealed class SkinnedMeshRenderer : MeshRenderer
{
    /// <summary>Padding of the bounds, since vertices extend beyond their bones.</summary>
    private const float Margin = 0.3f;

    [Authored]
    private readonly List<float> _shapeWeights = [];
    /// <summary>
    /// Reused between calls, so a returned array is overwritten by the next GetSkinningMatrices.
    /// </summary>
    private Matrix4x4[] _pose = [];
    /// <summary>
    /// A copy owned by this renderer, which destroys it on release or when the source mesh changes.
    /// </summary>
    private Mesh? _shaped;
    private Mesh? _shapedFrom;
    private bool _isShapeChanged = true;

    /// <summary>Up to 64 bones, in the order of the mesh's bone indices.</summary>
    public Transform[] Bones { get; set; } = [];

    public override Bounds Bounds
    {
        get
        {
            if (Bones.Length == 0)
                return base.Bounds;
            // Bones at heights 0 and 2 give a centre of 1 and a half-size of 1 + 0.3 = 1.3.
            var (low, high) = (Bones[0].Position, Bones[0].Position);
            foreach (var bone in Bones)
            {
                low = Vector3.Min(low, bone.Position);
                high = Vector3.Max(high, bone.Position);
            }
            return new((low + high) / 2, (high - low) / 2 + new Vector3(Margin));
        }
    }

    internal override Mesh? DrawnMesh => EffectiveMesh is { BlendShapes.Length: > 0 } mesh ? Shape(mesh) : EffectiveMesh;

    /// <summary>Returns a weight from 0 to 100.</summary>
    public float GetBlendShape(int index) => index < _shapeWeights.Count ? _shapeWeights[index] : 0;

    public void SetBlendShape(int index, float weight)
    {
        // Fills the gap with zeros, so setting index 3 first leaves shapes 0 to 2 without effect.
        while (_shapeWeights.Count <= index)
            _shapeWeights.Add(0);
        // Combining with the old flag keeps an earlier change pending until Shape has run.
        _isShapeChanged |= _shapeWeights[index] != weight;
        _shapeWeights[index] = weight;
    }

    internal override Matrix4x4[]? GetSkinningMatrices()
    {
        if (Bones.Length == 0 || EffectiveMesh is not { } mesh)
            return null;
        // The shorter list decides, so surplus bones or bind poses are ignored.
        var count = Math.Min(Bones.Length, mesh.RawBindPoses.Length);
        if (_pose.Length != count)
            _pose = new Matrix4x4[count];
        // With row vectors the left matrix applies first: from mesh space to the bone's space,
        // then to the world.
        for (var bone = 0; bone < count; bone++)
            _pose[bone] = mesh.RawBindPoses[bone] * Bones[bone].LocalToWorld;
        return _pose;
    }

    internal override void OnReleased()
    {
        base.OnReleased();
        Objects.Destroy(_shaped);
    }

    private Mesh Shape(Mesh mesh)
    {
        // A different source mesh needs a new copy and is blended even if no weight has changed.
        if (_shapedFrom != mesh)
        {
            Objects.Destroy(_shaped);
            (_shaped, _shapedFrom) = (Objects.Instantiate(mesh), mesh);
        }
        else if (!_isShapeChanged)
            return _shaped!;
        _isShapeChanged = false;
        // Blend adds to what is already there, so each run must start from the unshaped mesh, or
        // the offsets would pile up.
        mesh.RawVertices.CopyTo(_shaped!.RawVertices, 0);
        mesh.RawNormals.CopyTo(_shaped.RawNormals, 0);
        for (var shape = 0; shape < mesh.BlendShapes.Length; shape++)
        {
            var weight = GetBlendShape(shape) / 100;
            Blend(_shaped.RawVertices, mesh.RawVertices, mesh.BlendShapes[shape].RawVertices, weight);
            Blend(_shaped.RawNormals, mesh.RawNormals, mesh.BlendShapes[shape].RawNormals, weight);
        }
        _shaped.MarkChanged();
        return _shaped;
    }

    /// <summary>
    /// Adds the weighted difference between two meshes. Because it is measured from the unshaped
    /// mesh, several shapes add up independently: from 1 to 3 at weight 0.5 adds 1, whatever other
    /// shapes did. Both sources need at least as many elements as the result.
    /// </summary>
    private static void Blend(Vector3[] result, Vector3[] from, Vector3[] to, float weight)
    {
        if (weight == 0)
            return;
        for (var vertex = 0; vertex < result.Length; vertex++)
            result[vertex] += (to[vertex] - from[vertex]) * weight;
    }
}
