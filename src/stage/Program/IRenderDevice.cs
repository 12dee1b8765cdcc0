namespace Stage;

/// <summary>
/// Draws. The stage has chosen, sorted and batched by then; a device sends to the graphics card what is new or has changed,
/// and draws in the order given.
/// </summary>
public interface IRenderDevice
{
    void Begin(in DrawPass pass);
    void Draw(in DrawItem item);
    void End();

    /// <summary>Draws a picture over the whole of another one; null is the screen. Without a material it stays as it is.</summary>
    void Copy(Texture source, RenderTexture? target, Material? material, int pass);

    /// <summary>What was drawn into a texture, from the bottom row up.</summary>
    void ReadPixels(Texture texture, Span<Color> pixels);

    /// <summary>A texture will be drawn soon.</summary>
    void Prepare(Texture texture);

    /// <summary>A texture, mesh or shader is gone. A render texture may come back with the next drawing.</summary>
    void Free(StageObject asset);
}
