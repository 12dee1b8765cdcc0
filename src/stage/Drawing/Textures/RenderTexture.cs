/*
 * A texture whose pixels are read back from the render device, or from the base class when there
 * is no device.
 */
namespace Stage;

/// <summary>A texture that can be rendered to.</summary>
public sealed class RenderTexture : Texture
{
    public RenderTexture(int width, int height, bool hasDepth = true)
        : base(width, height) => HasDepth = hasDepth;

    private RenderTexture() { }

    [field: Authored]
    internal bool HasDepth { get; private set; }

    public override Color[] GetPixels()
    {
        if (RenderWorld.Device is not { } device)
            return base.GetPixels();
        // Each call fills a new array, so callers may modify it.
        var pixels = new Color[Width * Height];
        device.ReadPixels(this, pixels);
        return pixels;
    }
}
