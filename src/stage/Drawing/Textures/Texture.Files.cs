using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

public partial class Texture : IBinaryAsset
{
    /// <summary>
    /// Reads the encoded image. A texture from a bundle does not keep it in memory, because it is rarely needed after the upload to the GPU.
    /// </summary>
    private Func<byte[]>? _readFile;

    /// <summary>The first decoding of a bundled file, done by whichever thread gets to it first.</summary>
    private Lazy<(SKBitmap Bitmap, int MipLevel)>? _decoded;

    /// <summary>True for a bundled texture until its pixels are first used.</summary>
    internal bool AwaitsFirstUse => _decoded != null;

    /// <summary>Creates a texture from a PNG, JPEG or WebP file. It is decoded when the pixels are first needed.</summary>
    /// <exception cref="InvalidDataException">The file is not an image.</exception>
    internal static Texture FromFile(string name, byte[] file, bool hasMipMaps = true)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{name}' is not an image.");
        return new(codec.Info.Width, codec.Info.Height, hasMipMaps) { Name = name, _readFile = () => file };
    }

    /// <summary>Replaces the texture's size and pixels with those of a PNG, JPEG or WebP file.</summary>
    /// <exception cref="InvalidDataException">The file is not an image.</exception>
    public void LoadImage(ReadOnlySpan<byte> file)
    {
        using var bitmap = Read(file);
        Width = bitmap.Width;
        Height = bitmap.Height;
        ReplacePixels([.. PixelsOf(bitmap)]);
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] EncodeJpeg(int quality = 75) => Encode(SKEncodedImageFormat.Jpeg, quality);

    byte[] IBinaryAsset.ToBytes() => _readFile?.Invoke() ?? EncodePng();

    void IBinaryAsset.ReadFrom(Func<byte[]> read)
    {
        _readFile = read;
        var bytes = read();
        _decoded = new(() =>
        {
            var mipLevel = MipLimit;
            return (Decode(bytes, mipLevel), mipLevel);
        });
    }

    void IBinaryAsset.Unpack()
    {
        if (!DecodesOnDemand)
            Decode();
    }

    private void Decode()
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

    /// <summary>
    /// Passes the pixels of one mip level to a callback for upload. An image file is decoded into native memory, freed after the call.
    /// </summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    internal void LendPixels(int mipLevel, Action<ReadOnlySpan<Pixel>> borrower)
    {
        if (_pixels != null || _readFile == null)
        {
            borrower(mipLevel == 0 ? Pixels : Downsample([.. Pixels], mipLevel));
            return;
        }
        using var bitmap = TakeDecoded(_readFile, mipLevel);
        borrower(PixelsOf(bitmap)[..((Width >> mipLevel) * (Height >> mipLevel))]);
    }

    /// <summary>Creates the CPU copy on the thread pool, ahead of a change to the pixels.</summary>
    internal async Task PrepareCpuPixels()
    {
        if (_pixels != null || _readFile is not { } readFile)
            return;
        var pixels = await MainThread.Track(Task.Run(() => DecodePixels(readFile)));
        if (_readFile == readFile)
            _pixels ??= pixels;
    }

    private Pixel[] DecodePixels(Func<byte[]> readFile)
    {
        using var bitmap = TakeDecoded(readFile, mipLevel: 0);
        return [.. PixelsOf(bitmap)];
    }

    private SKBitmap TakeDecoded(Func<byte[]> readFile, int mipLevel)
    {
        if (Interlocked.Exchange(ref _decoded, null)?.Value is not var (bitmap, decodedLevel))
            return Decode(readFile(), mipLevel);
        if (decodedLevel == mipLevel)
            return bitmap;
        bitmap.Dispose();
        return Decode(readFile(), mipLevel);
    }

    /// <summary>Returns a bitmap of full size that starts with the pixels of the mip level.</summary>
    private SKBitmap Decode(byte[] file, int mipLevel)
    {
        var bitmap = Read(file);
        if (bitmap.Width == Width && bitmap.Height == Height)
        {
            Downsample(PixelsOf(bitmap), mipLevel);
            return bitmap;
        }
        using (bitmap)
            throw new InvalidDataException($"The image '{Name}' has {bitmap.Width} x {bitmap.Height} pixels, not {Width} x {Height}.");
    }

    /// <summary>Overwrites the start of the pixels with those of a mip level, and returns that part.</summary>
    private Span<Pixel> Downsample(Span<Pixel> pixels, int mipLevel)
    {
        for (var level = 1; level <= mipLevel; level++)
        {
            var (from, width, height) = (Width >> (level - 1), Width >> level, Height >> level);
            for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = 2 * (y * from + x);
                pixels[y * width + x] = Pixel.Mix(pixels[at], pixels[at + 1], pixels[at + from], pixels[at + from + 1]);
            }
        }
        return pixels[..((Width >> mipLevel) * (Height >> mipLevel))];
    }

    private SKBitmap Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"The file of '{Name}' is not an image.");
        var bitmap =
            SKBitmap.Decode(codec, Layout(codec.Info.Width, codec.Info.Height))
            ?? throw new InvalidDataException($"The image '{Name}' is damaged.");
        Flip(bitmap);
        return bitmap;
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        var pixels = Array.ConvertAll(GetPixels(), Pixel.From);
        using var bitmap = new SKBitmap(Layout(Width, Height));
        pixels.CopyTo(PixelsOf(bitmap));
        Flip(bitmap);
        using var data = bitmap.Encode(format, quality);
        return data.ToArray();
    }

    private static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    private static Span<Pixel> PixelsOf(SKBitmap bitmap) => MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan());

    /// <summary>Image files start with the top row, textures with the bottom row.</summary>
    private static void Flip(SKBitmap bitmap)
    {
        var width = bitmap.Width;
        var row = new Pixel[width];
        for (var rest = PixelsOf(bitmap); rest.Length > width; rest = rest[width..^width])
        {
            rest[..width].CopyTo(row);
            rest[^width..].CopyTo(rest);
            row.CopyTo(rest[^width..]);
        }
    }
}
