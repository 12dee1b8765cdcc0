using Stage;

namespace Benchmarks;

/// <summary>A render device that discards all draw calls.</summary>
internal sealed class NullRenderDevice : IRenderDevice
{
    public void Begin(in DrawPass pass) { }

    public void Draw(in DrawItem item) { }

    public void End() { }

    public void Copy(Texture source, RenderTexture? target, Material? material, int pass) { }

    public void ReadPixels(Texture texture, Span<Color> pixels) { }

    public void Prepare(Texture texture) { }

    public void Free(StageObject asset) { }
}
