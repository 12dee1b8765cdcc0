using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

public partial class Texture : IBinaryAsset
{
    private byte[]? _file;

    /// <summary>The first decoding of a bundled file, done by whichever thread gets to it first.</summary>
    private Lazy<Pixel[]>? _decoded;

    /// <summary>Creates a texture from a PNG, JPEG or WebP file. It is decoded when the pixels are first needed.</summary>
    /// <exception cref="InvalidDataException">The file is not an image.</exception>
    internal static Texture FromFile(string name, byte[] file, bool hasMipMaps = true)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{name}' is not an image.");
        return new(codec.Info.Width, codec.Info.Height, hasMipMaps) { Name = name, _file = file };
    }

    /// <summary>Replaces the texture's size and pixels with those of a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">The file is not an image.</exception>
    public void LoadImage(ReadOnlySpan<byte> file)
    {
        using var bitmap = Read(file);
        Width = bitmap.Width;
        Height = bitmap.Height;
        _pixels = Flip(MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan()));
        _file = null;
        Version++;
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] EncodeJpeg(int quality = 75) => Encode(SKEncodedImageFormat.Jpeg, quality);

    byte[] IBinaryAsset.ToBytes() => _file ?? EncodePng();

    void IBinaryAsset.ReadFrom(byte[] bytes) => (_file, _decoded) = (bytes, new(() => Decode(bytes)));

    void IBinaryAsset.Unpack()
    {
        if (RenderWorld.Device == null)
            return;
        try
        {
            _ = _decoded?.Value;
        }
        catch (InvalidDataException)
        {
            // The upload gets the same exception and logs it.
        }
        RenderWorld.QueueUpload(this);
    }

    /// <summary>Drops the CPU copy after the GPU upload, if it can be decoded again.</summary>
    internal void ReleaseCpuPixels()
    {
        if (_file != null)
            _pixels = null;
    }

    private Pixel[]? TakeDecoded() => Interlocked.Exchange(ref _decoded, null)?.Value;

    /// <summary>Decodes a released CPU copy again on the thread pool, ahead of a change to the pixels.</summary>
    internal async Task RestoreCpuPixels()
    {
        if (_pixels != null || _file is not { } file)
            return;
        var pixels = await MainThread.Track(Task.Run(() => Decode(file)));
        if (_file == file)
            _pixels ??= pixels;
    }

    private Pixel[] Decode(byte[] file)
    {
        using var bitmap = Read(file);
        if (bitmap.Width != Width || bitmap.Height != Height)
            throw new InvalidDataException($"The image '{Name}' has {bitmap.Width} x {bitmap.Height} pixels, not {Width} x {Height}.");
        return Flip(MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan()));
    }

    private SKBitmap Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{Name}' is not an image.");
        return SKBitmap.Decode(codec, Layout(codec.Info.Width, codec.Info.Height))
            ?? throw new InvalidDataException($"The image '{Name}' is damaged.");
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        var pixels = Array.ConvertAll(GetPixels(), Pixel.From);
        using var bitmap = new SKBitmap(Layout(Width, Height));
        Flip(pixels).CopyTo(MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan()));
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    private static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <summary>Image files start with the top row, textures with the bottom row.</summary>
    private Pixel[] Flip(ReadOnlySpan<Pixel> pixels)
    {
        var flipped = new Pixel[pixels.Length];
        for (var row = 0; row < Height; row++)
            pixels.Slice(row * Width, Width).CopyTo(flipped.AsSpan((Height - 1 - row) * Width));
        return flipped;
    }
}
