using System.Numerics;

namespace Stage;

/// <summary>A 2D RGBA texture. Rows start at the bottom.</summary>
public partial class Texture : StageObject
{
    /// <summary>The largest magnification of the next mip level that is not visible.</summary>
    private const float MipTolerance = 1.03f;

    private Pixel[]? _pixels;
    private (int Start, int End)? _changedRows;

    public Texture(int width, int height, bool hasMipMaps = false)
    {
        Width = width;
        Height = height;
        HasMipMaps = hasMipMaps;
    }

    private protected Texture() { }

    [field: Authored]
    public int Width { get; private set; }

    [field: Authored]
    public int Height { get; private set; }

    [field: Authored]
    internal bool HasMipMaps { get; private set; }

    public bool IsSmooth { get; set; } = true;
    public bool Repeats { get; set; }

    /// <summary>Whether <see cref="Graphics.TextureMipLimit"/> applies to this texture.</summary>
    public bool FollowsMipLimit { get; set; }

    /// <summary>If true, a texture from a bundle is decoded on its first use or by <see cref="Prefetch"/>, not when it is loaded.</summary>
    public bool DecodesOnDemand { get; set; }

    /// <summary>
    /// For a GUI texture, the height of the screen that shows it at its own size; 0 for others. On a screen half as high, the top mip level
    /// is never sampled and therefore not uploaded.
    /// </summary>
    public int ScreenHeight { get; set; }

    /// <summary>
    /// Number of top mip levels that are not uploaded. The size must be divisible, or the remaining levels would be shifted.
    /// </summary>
    internal int MipLimit
    {
        get
        {
            var limit =
                FollowsMipLimit ? Graphics.TextureMipLimit
                : ScreenHeight > 0 && Screen.Height > 0 ? (int)MathF.Max(0, MathF.Log2(ScreenHeight * MipTolerance / Screen.Height))
                : 0;
            return Math.Min(limit, BitOperations.TrailingZeroCount(Width | Height));
        }
    }

    /// <summary>Incremented when all pixels are replaced, so that the render device knows when to upload again.</summary>
    internal int Version { get; private set; }

    /// <summary>The CPU copy of the pixels. An image file is decoded on first access, unless that was done in the background.</summary>
    internal Pixel[] Pixels => _pixels ??= _readFile == null ? new Pixel[Width * Height] : DecodePixels(_readFile);

    /// <summary>Returns all pixels for an in-place change to the given rows, and marks those rows for upload.</summary>
    internal Pixel[] ChangeRows(int start, int count)
    {
        var pixels = Pixels;
        _readFile = null;
        var (first, end) = _changedRows ?? (start, start);
        _changedRows = (Math.Min(first, start), Math.Max(end, start + count));
        return pixels;
    }

    /// <summary>Returns the range of rows that have changed in place since the last call, or null.</summary>
    internal (int Start, int End)? TakeChangedRows()
    {
        var rows = _changedRows;
        _changedRows = null;
        return rows;
    }

    public void SetPixels(ReadOnlySpan<Color> pixels)
    {
        if (pixels.Length != Width * Height)
            throw new ArgumentException($"The texture '{Name}' has {Width} x {Height} pixels, not {pixels.Length}.", nameof(pixels));
        var own = _pixels ?? new Pixel[pixels.Length];
        for (var at = 0; at < own.Length; at++)
            own[at] = Pixel.From(pixels[at]);
        ReplacePixels(own);
    }

    /// <summary>
    /// Decodes a texture from a bundle in the background and then uploads it to the GPU, to avoid a long frame at its first use.
    /// </summary>
    public void Prefetch() => MainThread.Track(Task.Run(Decode));

    public virtual Color[] GetPixels() => Array.ConvertAll(Pixels, pixel => pixel.ToColor());

    /// <summary>Frees the GPU memory; it is allocated again on the next use.</summary>
    public void Release() => RenderWorld.Device?.Free(this);

    internal override void OnReleased() => Release();

    private void ReplacePixels(Pixel[] pixels)
    {
        _pixels = pixels;
        _readFile = null;
        Version++;
    }
}
