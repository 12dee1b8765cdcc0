using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;
using Texture = Stage.Texture;

namespace Talvo.Desktop.Drawing;

/// <summary>The GPU copy of a texture. It is uploaded on first use and whenever the texture has changed.</summary>
internal sealed unsafe class TextureBuffer(Texture texture)
{
    private int _version = -1;
    private int _halvings;
    private (bool, bool) _look;

    /// <summary>The OpenGL texture id.</summary>
    public uint Id { get; private set; }

    /// <summary>Uploads pending changes; returns false if there were none.</summary>
    public bool Update()
    {
        var halvings = texture.HasMipMaps ? Graphics.TextureMipLimit : 0;
        if (_version == texture.Version && _halvings == halvings && _look == (texture.IsSmooth, texture.Repeats))
            return false;
        if (_version != texture.Version || _halvings != halvings)
            Send(halvings);
        SetLook();
        return true;
    }

    public void Free() => Gl.UnloadTexture(Id);

    private void Send(int halvings)
    {
        (_version, _halvings) = (texture.Version, halvings);
        if (Id != 0)
            Gl.UnloadTexture(Id);
        var (pixels, width, height) = (Read(), texture.Width, texture.Height);
        for (var halving = 0; halving < halvings && width > 1 && height > 1; halving++)
            pixels = Halve(pixels, ref width, ref height);
        fixed (Pixel* data = pixels)
            Id = Gl.LoadTexture(data, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        if (texture.HasMipMaps)
        {
            int levels;
            Gl.GenTextureMipmaps(Id, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        }
        texture.ForgetPixels();
    }

    /// <summary>A corrupt texture is logged and drawn transparent.</summary>
    private Pixel[] Read()
    {
        try
        {
            return texture.Pixels;
        }
        catch (InvalidDataException fault)
        {
            EngineLog.Error(fault.Message);
            return new Pixel[texture.Width * texture.Height];
        }
    }

    private void SetLook()
    {
        _look = (texture.IsSmooth, texture.Repeats);
        SetLook(Id, texture);
    }

    /// <summary>Anisotropic filtering is off: it triples the frame time under software rendering.</summary>
    public static void SetLook(uint id, Texture texture)
    {
        var near = texture.IsSmooth ? Gl.TEXTURE_FILTER_LINEAR : Gl.TEXTURE_FILTER_NEAREST;
        var far =
            !texture.HasMipMaps ? near
            : texture.IsSmooth ? Gl.TEXTURE_FILTER_MIP_LINEAR
            : Gl.TEXTURE_FILTER_MIP_NEAREST;
        var edge = texture.Repeats ? Gl.TEXTURE_WRAP_REPEAT : Gl.TEXTURE_WRAP_CLAMP;
        Gl.TextureParameters(id, Gl.TEXTURE_MAG_FILTER, near);
        Gl.TextureParameters(id, Gl.TEXTURE_MIN_FILTER, far);
        Gl.TextureParameters(id, Gl.TEXTURE_WRAP_S, edge);
        Gl.TextureParameters(id, Gl.TEXTURE_WRAP_T, edge);
    }

    private static Pixel[] Halve(Pixel[] pixels, ref int width, ref int height)
    {
        var (across, up) = (width / 2, height / 2);
        var half = new Pixel[across * up];
        for (var y = 0; y < up; y++)
        for (var x = 0; x < across; x++)
        {
            var at = 2 * y * width + 2 * x;
            half[y * across + x] = Mix(pixels[at], pixels[at + 1], pixels[at + width], pixels[at + width + 1]);
        }
        (width, height) = (across, up);
        return half;
    }

    private static Pixel Mix(Pixel a, Pixel b, Pixel c, Pixel d) =>
        new(
            (byte)((a.R + b.R + c.R + d.R + 2) / 4),
            (byte)((a.G + b.G + c.G + d.G + 2) / 4),
            (byte)((a.B + b.B + c.B + d.B + 2) / 4),
            (byte)((a.A + b.A + c.A + d.A + 2) / 4)
        );
}
