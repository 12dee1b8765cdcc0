/*
 * Keeps an OpenGL texture in step with its source. Update chooses between three kinds of work:
 * Upload replaces the whole texture, a change of a few rows is written in place, and a change of
 * filter or wrap mode only sets parameters. The fields record what the GPU copy was made from, and
 * comparing them with the source decides which is due.
 */
using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;
using Texture = Stage.Texture;

namespace Talvo.Desktop.Drawing;

/// <summary>The GPU copy of a texture. It is uploaded on first use and whenever the texture has changed.</summary>
internal sealed unsafe class TextureBuffer(Texture texture)
{
    private int _version = -1;
    private int _mipLimit;
    /// <summary>
    /// Smoothness, repetition and quality level as last applied. The quality level is included
    /// because the minifying filter depends on it.
    /// </summary>
    private (bool, bool, int) _sampling;

    /// <summary>The OpenGL texture id.</summary>
    public uint Id { get; private set; }

    /// <summary>
    /// Each mip level skipped halves the size: 1024 with a limit of 2 gives 256.
    /// </summary>
    private int Width => texture.Width >> _mipLimit;
    private int Height => texture.Height >> _mipLimit;
    private (bool, bool, int) Sampling => (texture.IsSmooth, texture.Repeats, Graphics.QualityLevel);

    /// <summary>Uploads pending changes; returns false if there were none.</summary>
    public bool Update()
    {
        var mipLimit = texture.MipLimit;
        var changedRows = texture.TakeChangedRows();
        // Rows can be patched only in a full-size texture without mipmaps. The patch writes level
        // 0 alone, so smaller levels would keep the old picture, and row numbers refer to the
        // full-size pixels. The end is exclusive: rows 10 to 14 update four rows.
        if (_version != texture.Version || _mipLimit != mipLimit || (changedRows != null && (texture.HasMipMaps || mipLimit > 0)))
            Upload(mipLimit);
        else if (changedRows is var (start, end))
            fixed (Pixel* rows = &texture.Pixels[start * texture.Width])
                Gl.UpdateTexture(Id, 0, start, texture.Width, end - start, PixelFormat.UncompressedR8G8B8A8, rows);
        else if (_sampling == Sampling)
            return false;
        // A newly created texture has none of these parameters yet, so this also follows an
        // upload.
        SetSampling();
        return true;
    }

    public void Free() => Gl.UnloadTexture(Id);

    /// <summary>A corrupt texture is logged and drawn transparent.</summary>
    private void Upload(int mipLimit)
    {
        (_version, _mipLimit) = (texture.Version, mipLimit);
        if (Id != 0)
            Gl.UnloadTexture(Id);
        // The version is already recorded, so a corrupt texture is not decoded and logged again
        // until its version or mip limit changes.
        try
        {
            texture.LendPixels(mipLimit, Load);
        }
        catch (InvalidDataException exception)
        {
            EngineLog.Error(exception.Message);
            Load(new Pixel[Width * Height]);
        }
    }

    private void Load(ReadOnlySpan<Pixel> pixels)
    {
        // Width and Height depend on _mipLimit, which Upload therefore sets first; the span has to
        // hold that many pixels.
        fixed (Pixel* data = pixels)
            Id = Gl.LoadTexture(data, Width, Height, PixelFormat.UncompressedR8G8B8A8, 1);
        if (texture.HasMipMaps)
        {
            int levels;
            Gl.GenTextureMipmaps(Id, Width, Height, PixelFormat.UncompressedR8G8B8A8, &levels);
        }
    }

    private void SetSampling()
    {
        _sampling = Sampling;
        SetSampling(Id, texture);
    }

    /// <summary>Anisotropic filtering is off: it triples the frame time under software rendering.</summary>
    public static void SetSampling(uint id, Texture texture)
    {
        // Mip filters are chosen only if there are mipmaps, as a texture lacking the levels its
        // filter needs is incomplete in OpenGL. A smooth one with mipmaps blends two levels at
        // quality 1 but reads a single level at quality 0.
        var magFilter = texture.IsSmooth ? Gl.TEXTURE_FILTER_LINEAR : Gl.TEXTURE_FILTER_NEAREST;
        var minFilter =
            !texture.HasMipMaps ? magFilter
            : !texture.IsSmooth ? Gl.TEXTURE_FILTER_MIP_NEAREST
            : Graphics.QualityLevel > 0 ? Gl.TEXTURE_FILTER_MIP_LINEAR
            : Gl.TEXTURE_FILTER_LINEAR_MIP_NEAREST;
        var wrapMode = texture.Repeats ? Gl.TEXTURE_WRAP_REPEAT : Gl.TEXTURE_WRAP_CLAMP;
        Gl.TextureParameters(id, Gl.TEXTURE_MAG_FILTER, magFilter);
        Gl.TextureParameters(id, Gl.TEXTURE_MIN_FILTER, minFilter);
        Gl.TextureParameters(id, Gl.TEXTURE_WRAP_S, wrapMode);
        Gl.TextureParameters(id, Gl.TEXTURE_WRAP_T, wrapMode);
    }
}
