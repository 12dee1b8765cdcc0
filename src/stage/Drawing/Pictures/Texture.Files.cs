using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

public partial class Texture : IBulkAsset
{
    private byte[]? _file;

    /// <summary>The picture of a PNG, JPEG or WebP file. It stays packed until somebody wants the pixels.</summary>
    /// <exception cref="InvalidDataException">The file holds no picture.</exception>
    internal static Texture FromFile(string name, byte[] file, bool hasMipMaps = true)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{name}' holds no picture.");
        return new(codec.Info.Width, codec.Info.Height, hasMipMaps) { Name = name, _file = file };
    }

    /// <summary>Takes over picture and size of a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">The file holds no picture.</exception>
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

    byte[] IBulkAsset.ToBytes() => _file ?? EncodePng();

    void IBulkAsset.ReadFrom(byte[] bytes) => _file = bytes;

    void IBulkAsset.Unpack()
    {
        if (DrawWorld.Device == null)
            return;
        _ = Pixels;
        DrawWorld.Expect(this);
    }

    /// <summary>A device has a copy of its own now. What can be decoded again need not stay in memory.</summary>
    internal void ForgetPixels()
    {
        if (_file != null)
            _pixels = null;
    }

    private Pixel[] Decode(byte[] file)
    {
        using var bitmap = Read(file);
        if (bitmap.Width != Width || bitmap.Height != Height)
            throw new InvalidDataException($"The picture '{Name}' has {bitmap.Width} x {bitmap.Height} pixels, not {Width} x {Height}.");
        return Flip(MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan()));
    }

    private SKBitmap Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{Name}' holds no picture.");
        return SKBitmap.Decode(codec, Layout(codec.Info.Width, codec.Info.Height))
            ?? throw new InvalidDataException($"The picture '{Name}' is damaged.");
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

    /// <summary>Files begin with the top row, textures with the bottom one.</summary>
    private Pixel[] Flip(ReadOnlySpan<Pixel> pixels)
    {
        var flipped = new Pixel[pixels.Length];
        for (var row = 0; row < Height; row++)
            pixels.Slice(row * Width, Width).CopyTo(flipped.AsSpan((Height - 1 - row) * Width));
        return flipped;
    }
}
