using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>Caches the OpenGL state to skip redundant state changes.</summary>
internal sealed class GlState
{
    private const int CullFront = 0;
    private const int CullBack = 1;

    /// <summary>Bound texture per unit; every GPU has at least 16 units.</summary>
    private readonly uint[] _textures = new uint[16];
    private ShaderProgram? _program;
    private Blending? _blending;
    private Culling? _culling;
    private bool? _hasDepth;

    public void Use(ShaderProgram program)
    {
        if (_program == program)
            return;
        _program = program;
        program.Enable();
    }

    public void Use(int unit, uint texture)
    {
        if (_textures[unit] == texture)
            return;
        _textures[unit] = texture;
        Gl.ActiveTextureSlot(unit);
        Gl.EnableTexture(texture);
    }

    /// <summary>Call after compiling a program, which binds it.</summary>
    public void InvalidateProgram() => _program = null;

    /// <summary>Call after uploading a texture, which binds it.</summary>
    public void InvalidateTextures() => Array.Clear(_textures);

    /// <param name="hasDepth">False for blits, which neither test nor write depth.</param>
    public void Set(Blending blending, Culling culling, bool hasDepth = true)
    {
        SetBlending(blending, hasDepth);
        SetCulling(culling);
    }

    public void Clear(CameraClear clear, Stage.Color color)
    {
        if (clear == CameraClear.Nothing)
            return;
        SetBlending(Blending.None, true);
        var pixel = Pixel.From(color);
        Gl.ClearColor(pixel.R, pixel.G, pixel.B, pixel.A);
        var keepsColor = clear == CameraClear.Depth;
        if (keepsColor)
            Gl.ColorMask(false, false, false, false);
        Gl.ClearScreenBuffers();
        if (keepsColor)
            Gl.ColorMask(true, true, true, true);
    }

    private void SetBlending(Blending blending, bool hasDepth)
    {
        if (_blending == blending && _hasDepth == hasDepth)
            return;
        (_blending, _hasDepth) = (blending, hasDepth);
        if (hasDepth)
            Gl.EnableDepthTest();
        else
            Gl.DisableDepthTest();
        if (blending == Blending.None)
        {
            Gl.DisableColorBlend();
            Gl.EnableDepthMask();
            return;
        }
        Gl.EnableColorBlend();
        Gl.DisableDepthMask();
        if (blending == Blending.Alpha)
            SetBlendFactors(Gl.SRC_ALPHA, Gl.ONE_MINUS_SRC_ALPHA, Gl.ONE, Gl.ONE_MINUS_SRC_ALPHA);
        else
            SetBlendFactors(Gl.SRC_ALPHA, Gl.ONE, Gl.ZERO, Gl.ONE);
    }

    /// <summary>Alpha is blended separately, so that the result can be composited later.</summary>
    private void SetBlendFactors(int color, int destinationColor, int alpha, int destinationAlpha)
    {
        Gl.SetBlendFactorsSeparate(color, destinationColor, alpha, destinationAlpha, Gl.FUNC_ADD, Gl.FUNC_ADD);

        // Raylib flushes its own batch here and unbinds the program and the textures.
        Gl.SetBlendMode(BlendMode.CustomSeparate);
        InvalidateProgram();
        InvalidateTextures();
    }

    private void SetCulling(Culling culling)
    {
        if (_culling == culling)
            return;
        _culling = culling;
        if (culling == Culling.None)
        {
            Gl.DisableBackfaceCulling();
            return;
        }
        Gl.EnableBackfaceCulling();
        Gl.SetCullFace(culling == Culling.Front ? CullFront : CullBack);
    }
}
