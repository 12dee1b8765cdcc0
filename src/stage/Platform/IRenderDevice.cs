namespace Stage;

/// <summary>
/// The rendering backend. It receives culled, sorted and batched draw calls, uploads new or changed resources to the GPU, and draws in the
/// order given.
/// </summary>
public interface IRenderDevice
{
    void Begin(in DrawPass pass);
    void Draw(in DrawItem item);
    void End();

    /// <summary>Draws a texture over the whole target; a null target is the screen. Without a material it is a plain copy.</summary>
    void Copy(Texture source, RenderTexture? target, Material? material, int pass);

    /// <summary>Returns when the GPU has executed all previous calls.</summary>
    void Finish();

    /// <summary>Reads back a texture's pixels, bottom row first.</summary>
    void ReadPixels(Texture texture, Span<Color> pixels);

    /// <summary>Uploads a texture ahead of its first use.</summary>
    void Prepare(Texture texture);

    /// <summary>Frees the GPU resources of a texture, mesh or shader. A texture may be used again afterwards.</summary>
    void Free(StageObject asset);
}
