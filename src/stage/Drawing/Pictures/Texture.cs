namespace Stage;

/// <summary>A picture for shaders. Rows begin at the bottom.</summary>
public partial class Texture : StageObject
{
    private Pixel[]? _pixels;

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

    /// <summary>Grows when the pixels change, so that a device knows when to send them again.</summary>
    internal int Version { get; private set; }

    /// <summary>What is in memory. A picture that came as a file is decoded by the first reader, on any thread.</summary>
    internal Pixel[] Pixels => _pixels ??= _file == null ? new Pixel[Width * Height] : Decode(_file);

    /// <summary>The pixels, to be changed in place; devices send them again.</summary>
    internal Pixel[] ChangePixels()
    {
        var pixels = Pixels;
        _file = null;
        Version++;
        return pixels;
    }

    public void SetPixels(ReadOnlySpan<Color> pixels)
    {
        if (pixels.Length != Width * Height)
            throw new ArgumentException($"The texture '{Name}' has {Width} x {Height} pixels, not {pixels.Length}.", nameof(pixels));
        var own = new Pixel[pixels.Length];
        for (var at = 0; at < own.Length; at++)
            own[at] = Pixel.From(pixels[at]);
        _pixels = own;
        _file = null;
        Version++;
    }

    public virtual Color[] GetPixels() => Array.ConvertAll(Pixels, pixel => pixel.ToColor());

    internal override void OnReleased() => DrawWorld.Device?.Free(this);
}
