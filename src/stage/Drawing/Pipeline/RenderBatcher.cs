/*
 * Turns a sorted span of renderers into device draws without changing their order, so only
 * neighbours can be merged. Runs of compatible quad renderers are written into one batch mesh,
 * runs of equal meshes become one instanced draw, and mesh particles draw themselves. BeginFrame
 * must come once before a frame's draws, and SetCamera before the Draw calls of each camera.
 */
using System.Numerics;

namespace Stage;

/// <summary>Submits renderers to the render device in order, batching consecutive compatible quads and instanced meshes.</summary>
internal sealed class RenderBatcher
{
    /// <summary>
    /// Grows to the largest number of batches used in a frame. Each run takes its own, so a mesh is
    /// not rewritten by a later run of the same frame.
    /// </summary>
    private readonly List<QuadBatch> _batches = [];
    /// <summary>
    /// Overwritten by the next instanced draw, so the copies are valid only until then.
    /// </summary>
    private readonly Matrix4x4[] _copies = new Matrix4x4[DrawItem.MaxCopies];
    private int _used;
    private Matrix4x4 _camera;

    /// <summary>Starts reusing the previous frame's batch meshes.</summary>
    public void BeginFrame() => _used = 0;

    /// <summary>Sets the camera matrix for the following renderers.</summary>
    public void SetCamera(in Matrix4x4 camera) => _camera = camera;

    public void Draw(IRenderDevice device, ReadOnlySpan<Renderer> renderers)
    {
        for (var at = 0; at < renderers.Length; at++)
        {
            // DrawQuads returns at least 1, and the loop itself adds 1, hence the subtraction.
            if (IsQuadBased(renderers[at]))
                at += DrawQuads(device, renderers[at..]) - 1;
            else if (renderers[at] is ParticleSystem particles)
                particles.DrawMeshes(device);
            else if (renderers[at] is MeshRenderer { DrawnMesh: { } mesh } renderer && mesh.Exists())
            {
                var (material, world) = (renderer.EffectiveMaterial!, renderer.Transform.LocalToWorld);
                var copies = material.Shader.IsInstanced ? CollectCopies(renderer, renderers[(at + 1)..]) : default;
                device.Draw(new(mesh, material, renderer.OverridesIfAny, world, renderer.GetSkinningMatrices()) { Copies = copies });
                // The copies exclude the first renderer, whose matrix is passed as world. Three
                // equal renderers give 2 copies, and both are skipped here.
                at += copies.Length;
            }
        }
    }

    /// <summary>Returns the world matrices of the leading renderers that differ from the first only in their pose.</summary>
    private ReadOnlyMemory<Matrix4x4> CollectCopies(MeshRenderer first, ReadOnlySpan<Renderer> following)
    {
        var count = 0;
        // A run longer than the buffer continues with another draw.
        for (; count < Math.Min(following.Length, _copies.Length) && CanInstance(first, following[count]); count++)
            _copies[count] = following[count].Transform.LocalToWorld;
        return _copies.AsMemory(0, count);
    }

    /// <summary>Returns the number of renderers batched into one mesh.</summary>
    private int DrawQuads(IRenderDevice device, ReadOnlySpan<Renderer> renderers)
    {
        var first = (QuadRenderer)renderers[0];
        if (_used == _batches.Count)
            _batches.Add(new());
        var batch = _batches[_used++];
        batch.Begin(first, _camera);
        var count = 0;
        while (count < renderers.Length && IsQuadBased(renderers[count]) && CanBatch(first, (QuadRenderer)renderers[count]))
        {
            var next = (QuadRenderer)renderers[count];
            // Must be set before each WriteQuads, because the quads of all renderers end up in one
            // mesh in world space, which is then drawn with the identity matrix.
            batch.LocalToWorld = next.Transform.LocalToWorld;
            batch.Opacity = (next.Transform as RectTransform)?.EffectiveOpacity ?? 1;
            next.WriteQuads(batch);
            count++;
        }
        batch.End();
        // A run may write nothing, such as a particle system without particles.
        if (batch.Mesh.IndexCount > 0)
            device.Draw(new(batch.Mesh, first.EffectiveMaterial!, batch.Values, Matrix4x4.Identity, null));
        return count;
    }

    private static bool IsQuadBased(Renderer renderer) => renderer is QuadRenderer and not ParticleSystem { Settings.Mesh: not null };

    private static bool CanInstance(MeshRenderer one, Renderer other) =>
        other is MeshRenderer { DrawnMesh: var mesh }
        && mesh == one.DrawnMesh
        && one.EffectiveMaterial == other.EffectiveMaterial
        && ShaderValues.AreSame(one.OverridesIfAny, other.OverridesIfAny)
        && IsMirrored(one) == IsMirrored(other);

    /// <summary>
    /// A negative determinant, as from a scale of (-1, 1, 1), reverses the winding of triangles, so
    /// mirrored and unmirrored copies cannot share a draw.
    /// </summary>
    private static bool IsMirrored(Renderer renderer) => renderer.Transform.LocalToWorld.GetDeterminant() < 0;

    /// <summary>
    /// The identity test ensures that a run holds at least its first renderer; otherwise Draw would
    /// not move forward.
    /// </summary>
    private static bool CanBatch(QuadRenderer one, QuadRenderer other) =>
        one == other
        || one.EffectiveMaterial == other.EffectiveMaterial
            && one.TextureOverride == other.TextureOverride
            && ShaderValues.AreSame(one.OverridesIfAny, other.OverridesIfAny);
}
