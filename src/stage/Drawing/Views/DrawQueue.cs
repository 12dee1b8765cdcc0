/*
 * Culls the shown renderers for a camera and sorts the rest by one 64-bit key each. Collect
 * refills the queue from scratch, so Solid and Blended are valid only until its next call. Both
 * are slices of one array: every blended key has the top bit set, so sorting leaves the opaque
 * renderers in front and their count marks the border.
 */
using System.Numerics;

namespace Stage;

/// <summary>The renderers visible to one camera, in draw order: opaque front to back, then transparent back to front.</summary>
internal sealed class DrawQueue
{
    private static readonly ShaderId MaskId = "_Mask";

    private const ulong BlendedKey = 1UL << 63;

    private ulong[] _keys = new ulong[512];
    private Renderer[] _renderers = new Renderer[512];
    private int _count;
    private int _solid;

    public ReadOnlySpan<Renderer> Solid => _renderers.AsSpan(0, _solid);
    public ReadOnlySpan<Renderer> Blended => _renderers.AsSpan(_solid, _count - _solid);

    public void Collect(Camera camera, List<Renderer> shown)
    {
        // Clears the slots used last time, so that the queue does not keep removed renderers
        // alive.
        Array.Clear(_renderers, 0, _count);
        _count = _solid = 0;
        var view = camera.WorldToCamera;
        var frustum = new Frustum(camera.CullingMatrix ?? view * camera.Projection);
        var bend = new WorldBend(camera.Transform.Position.Z);
        // The third column of the view matrix; its dot product with a position gives the view
        // depth without a full transform.
        var depthAxis = new Vector4(view.M13, view.M23, view.M33, view.M43);
        foreach (var renderer in shown)
        {
            if ((camera.LayerMask & 1 << renderer.SceneObject.Layer) == 0 || renderer.IsOnCanvas)
                continue;
            if (renderer.UsedMaterial is not { IsGone: false } material || !material.Shader.Exists())
                continue;
            var bounds = renderer.Bounds;
            if (IsMaskedOut(renderer, bounds) || !frustum.MayShow(material.Shader.IsBent ? bend.Moved(bounds) : bounds))
                continue;
            renderer.MarkSeen();
            Add(renderer, Key(renderer, material, Vector4.Dot(depthAxis, new(bounds.Center, 1))));
        }
        Array.Sort(_keys, _renderers, 0, _count);
    }

    /// <summary>Culls GUI renderers that lie completely outside their world-space clip rectangle.</summary>
    private static bool IsMaskedOut(Renderer renderer, in Bounds bounds)
    {
        if (renderer.UsedOverrides is not { } overrides || !overrides.TryGet(MaskId, out var mask))
            return false;
        var (low, high) = (bounds.Center - bounds.Extents, bounds.Center + bounds.Extents);
        // X and Y hold the low corner of the mask, Z and W the high one. A box that only touches
        // the edge stays.
        return high.X < mask.Numbers.X || high.Y < mask.Numbers.Y || low.X > mask.Numbers.Z || low.Y > mask.Numbers.W;
    }

    /// <summary>
    /// Opaque renderers sort by coarse depth and then by material, to minimize state changes. Transparent ones sort by exact depth and then
    /// by hierarchy order.
    /// </summary>
    private static ulong Key(Renderer renderer, Material material, float depth)
    {
        // Shader order outranks depth. Orders from -64 to 63 fit the seven bits below the blended
        // bit; those beyond share the end values.
        var order = (ulong)Math.Clamp(material.Shader.Order + 64, 0, 127) << 56;
        // A visible box may have its center behind the camera; it counts as depth 0, as a negative
        // number would not fit the unsigned steps below.
        depth = MathF.Max(0, depth);
        if (!material.Shader.IsBlended)
        {
            var bits = (ulong)BitConverter.SingleToUInt32Bits(depth);
            // The top float bits make two depth buckets per power of two: depths from 4 up to 6
            // share one, so materials group within it. The low 22 bits then sort by finer depth.
            return order | bits >> 22 << 46 | (ulong)(material.ObjectId & 0xFFFFFF) << 22 | bits >> 10;
        }
        const ulong farthest = (1 << 28) - 1;
        // Depth counts in steps of 1/64, subtracted so that far comes first: depth 2 is step 128
        // and gets a smaller key than depth 1, step 64. Equal steps leave the choice to TreeIndex.
        var steps = (ulong)Math.Min(farthest, depth * 64 + 0.5);
        return BlendedKey | order | farthest - steps << 28 | (uint)renderer.Transform.TreeIndex & 0xFFFFFFF;
    }

    private void Add(Renderer renderer, ulong key)
    {
        if (_count == _keys.Length)
        {
            Array.Resize(ref _keys, _count * 2);
            Array.Resize(ref _renderers, _count * 2);
        }
        _solid += key < BlendedKey ? 1 : 0;
        _keys[_count] = key;
        _renderers[_count++] = renderer;
    }
}
