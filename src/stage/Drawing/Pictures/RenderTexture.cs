namespace Stage;

/// <summary>A picture that cameras and copies draw into.</summary>
public sealed class RenderTexture : Texture
{
    /// <param name="samples">A wish; the final material smooths edges for less.</param>
    public RenderTexture(int width, int height, bool hasDepth = true, int samples = 1)
        : base(width, height) => HasDepth = hasDepth;

    private RenderTexture() { }

    [field: Authored]
    internal bool HasDepth { get; private set; }

    public override Color[] GetPixels()
    {
        if (DrawWorld.Device is not { } device)
            return base.GetPixels();
        var pixels = new Color[Width * Height];
        device.ReadPixels(this, pixels);
        return pixels;
    }

    /// <summary>Frees the memory; the next drawing takes it again.</summary>
    public void Release() => DrawWorld.Device?.Free(this);
}
