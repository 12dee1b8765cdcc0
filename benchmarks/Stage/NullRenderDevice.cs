/*
 * Discards all drawing and keeps running totals of draw calls and triangles, which are never
 * reset, so callers compare two readings.
 */
using Stage;

namespace Benchmarks;

/// <summary>A render device that only counts draw calls.</summary>
internal sealed class NullRenderDevice : IRenderDevice
{
    public long DrawCalls { get; private set; }
    public long Triangles { get; private set; }

    public void Begin(in DrawPass pass) { }

    public void Draw(in DrawItem item)
    {
        DrawCalls++;
        // An item is drawn once plus once per copy: 6 indices and 4 copies make 2 * 5 = 10
        // triangles.
        Triangles += item.Mesh.IndexCount / 3 * (1 + item.Copies.Length);
    }

    public void End() { }

    public void Copy(Texture source, RenderTexture? target, Material? material, int pass) { }

    public void Finish() { }

    public void ReadPixels(Texture texture, Span<Color> pixels) { }

    public void Prepare(Texture texture) { }

    public void Free(StageObject asset) { }
}
