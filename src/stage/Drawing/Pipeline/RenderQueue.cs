/*
 * Selects what one camera sees and sorts it. Collect filters the renderers by cheap tests first,
 * then by bounds, and packs the sort criteria of each survivor into one 64-bit key. A single sort
 * then yields the order, and the opaque count splits the result into two spans, valid until the
 * next Collect.
 */
using System.Numerics;

namespace Stage;

/// <summary>The renderers visible to one camera, in draw order: opaque front to back, then transparent back to front.</summary>
internal sealed class RenderQueue
{
    private static readonly ShaderId MaskId = "_Mask";

    /// <summary>
    /// The top bit puts every transparent renderer behind all opaque ones.
    /// </summary>
    private const ulong TransparentKey = 1UL << 63;

    private ulong[] _keys = new ulong[512];
    private Renderer[] _renderers = new Renderer[512];
    private int _count;
    private int _opaqueCount;

    public ReadOnlySpan<Renderer> Opaque => _renderers.AsSpan(0, _opaqueCount);
    public ReadOnlySpan<Renderer> Transparent => _renderers.AsSpan(_opaqueCount, _count - _opaqueCount);

    public void Collect(Camera camera, List<Renderer> renderers)
    {
        // Drops the old references, so that the queue does not keep removed renderers alive.
        Array.Clear(_renderers, 0, _count);
        _count = _opaqueCount = 0;
        var view = camera.WorldToCamera;
        var frustum = new Frustum(camera.CullingMatrix ?? view * camera.Projection);
        var eye = camera.Transform.Position;
        var bend = new WorldBend(eye.Z);
        // The matrix column that yields view-space z, so depth takes one dot product instead of a
        // full transform.
        var depthAxis = new Vector4(view.M13, view.M23, view.M33, view.M43);
        foreach (var renderer in renderers)
        {
            if ((camera.LayerMask & 1 << renderer.SceneObject.Layer) == 0 || renderer.IsOnCanvas || renderer.SceneObject.IsCulled)
                continue;
            if (renderer.EffectiveMaterial is not { IsDestroyed: false } material || !material.Shader.Exists())
                continue;
            if (!renderer.IsInDrawDistance(eye))
                continue;
            var bounds = renderer.Bounds;
            if (IsMaskedOut(renderer, bounds) || !frustum.Intersects(material.Shader.IsBent ? bend.Apply(bounds) : bounds))
                continue;
            renderer.MarkVisible();
            Add(renderer, Key(renderer, material, Vector4.Dot(depthAxis, new(bounds.Center, 1))));
        }
        Array.Sort(_keys, _renderers, 0, _count);
    }

    /// <summary>Culls GUI renderers that lie completely outside their world-space clip rectangle.</summary>
    private static bool IsMaskedOut(Renderer renderer, in Bounds bounds)
    {
        if (renderer.OverridesIfAny is not { } overrides || !overrides.TryGet(MaskId, out var mask))
            return false;
        var (low, high) = (bounds.Center - bounds.Extents, bounds.Center + bounds.Extents);
        return high.X < mask.Numbers.X || high.Y < mask.Numbers.Y || low.X > mask.Numbers.Z || low.Y > mask.Numbers.W;
    }

    /// <summary>
    /// Opaque renderers sort by coarse depth and then by material, to minimize state changes. Transparent ones sort by exact depth and then
    /// by hierarchy order.
    /// </summary>
    private static ulong Key(Renderer renderer, Material material, float depth)
    {
        // Shader orders from -64 to 63 map to 0 to 127 in bits 56 to 62, so they outrank depth.
        var order = (ulong)Math.Clamp(material.Shader.Order + 64, 0, 127) << 56;
        depth = MathF.Max(0, depth);
        if (!material.Shader.IsTransparent)
        {
            // The bits of non-negative floats sort like integers. The top ten give two depth
            // ranges per power of two: depths 5 and 5.9 share one and sort by material, while 6
            // starts the next. The remaining bits order equal materials front to back.
            var bits = (ulong)BitConverter.SingleToUInt32Bits(depth);
            return order | bits >> 22 << 46 | (ulong)(material.ObjectId & 0xFFFFFF) << 22 | bits >> 10;
        }
        const ulong farthest = (1 << 28) - 1;
        // Counts depth in steps of 1/64 and inverts it, so that farther sorts first: depth 2 gives
        // 128 steps, depth 1 gives 64. Within the same step, the hierarchy index in the low 28
        // bits decides.
        var steps = (ulong)Math.Min(farthest, depth * 64 + 0.5);
        return TransparentKey | order | farthest - steps << 28 | (uint)renderer.Transform.HierarchyIndex & 0xFFFFFFF;
    }

    private void Add(Renderer renderer, ulong key)
    {
        if (_count == _keys.Length)
        {
            Array.Resize(ref _keys, _count * 2);
            Array.Resize(ref _renderers, _count * 2);
        }
        // Counting by key gives the split point before the sort has run.
        _opaqueCount += key < TransparentKey ? 1 : 0;
        _keys[_count] = key;
        _renderers[_count++] = renderer;
    }
}
