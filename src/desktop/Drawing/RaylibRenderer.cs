/*
 * Carries out draw passes and texture copies through rlgl, creating GPU counterparts of meshes,
 * textures, render targets and shader passes when they are first needed. Begin sets the view and
 * target that the following Draw calls use; Copy replaces both, so a new Begin is needed before
 * drawing into the earlier pass again. GlState remembers what is bound, and whatever changes
 * bindings behind its back must invalidate it. Free releases the counterpart of an asset.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;
using Material = Stage.Material;
using Mesh = Stage.Mesh;
using Rl = Raylib_cs.Raylib;
using Shader = Stage.Shader;
using Texture = Stage.Texture;

namespace Talvo.Desktop.Drawing;

/// <summary>The OpenGL render device. Assets are uploaded once and cached on the GPU.</summary>
internal sealed unsafe class RaylibRenderer : IRenderDevice
{
    private readonly Dictionary<ShaderPass, ShaderProgram> _programs = [];
    private readonly Dictionary<Mesh, MeshBuffers> _meshes = [];
    private readonly Dictionary<Texture, TextureBuffer> _textures = [];
    private readonly Dictionary<RenderTexture, RenderTargetBuffer> _renderTargets = [];
    private readonly GlState _state = new();
    private readonly ShaderValues _blitValues = new();
    private readonly Texture _white = new(1, 1) { Name = "White" };
    /// <summary>
    /// Goes up with each SetView, so within this renderer an equal number means an equal view.
    /// </summary>
    private int _view;
    private Matrix4x4 _viewProjection;
    private Vector3 _cameraPosition;

    public RaylibRenderer() => _white.SetPixels([new Stage.Color(1, 1, 1)]);

    public void Begin(in DrawPass pass)
    {
        SetView(pass.View, pass.Projection);
        // Bound before clearing, because a clear affects the framebuffer that is bound.
        BindTarget(pass.Target);
        _state.Clear(pass.Clear, pass.ClearColor);
    }

    public void Draw(in DrawItem item)
    {
        var shader = item.Material.Shader;
        if (shader.Passes.Count == 0)
            return;
        var program = Program(shader, 0);
        if (program.IsBroken)
            return;
        var culling = program.Culling;
        // A negative determinant means the object is mirrored, which reverses the winding of its
        // triangles. A scale of (-1, 1, 1) has determinant -1, so back culling becomes front
        // culling.
        if (culling != Culling.None && item.World.GetDeterminant() < 0)
            culling = culling == Culling.Back ? Culling.Front : Culling.Back;
        // Must come before Use: changing the blend factors unbinds the program and textures, and
        // Use binds them again.
        _state.Set(program.Blending, culling);
        Use(program, item.Overrides, item.Material.Values);
        program.SetTransform(item.World, item.Bones);
        program.SetCopies(item.Copies.Span);
        // The item itself counts as one instance, so three copies make four.
        Buffers(item.Mesh).Draw(instances: 1 + item.Copies.Length);
    }

    public void End() { }

    /// <summary>Blits the source over the whole target.</summary>
    public void Copy(Texture source, RenderTexture? target, Material? material, int pass)
    {
        SetView(Matrix4x4.Identity, Matrix4x4.Identity);
        BindTarget(target);
        // Passed as overrides below, so the source wins over a main texture in the material.
        _blitValues.Set(Material.MainTextureId, source);
        var program = Program(material?.Shader ?? Blit.Shader, pass);
        _state.Set(program.Blending, Culling.None, hasDepth: false);
        Use(program, _blitValues, material?.Values);
        program.SetTransform(Matrix4x4.Identity, null);
        Buffers(Blit.FullScreenQuad).Draw(instances: 1);
    }

    /// <summary>Reads a pixel of the screen, because Raylib has no call that only waits.</summary>
    public void Finish()
    {
        BindTarget(null);
        Rl.MemFree(Gl.ReadScreenPixels(1, 1));
    }

    public void ReadPixels(Texture texture, Span<Stage.Color> pixels)
    {
        // Other textures are not read back, and the pixels stay as they were.
        if (texture is not RenderTexture renderTexture)
            return;
        var data = Gl.ReadTexturePixels(
            RenderTarget(renderTexture).Texture,
            texture.Width,
            texture.Height,
            PixelFormat.UncompressedR8G8B8A8
        );
        // The span must not be longer than width times height, the number of pixels that were
        // read.
        var read = new ReadOnlySpan<Pixel>(data, pixels.Length);
        for (var at = 0; at < pixels.Length; at++)
            pixels[at] = read[at].ToColor();
        Rl.MemFree(data);
        _state.InvalidateTextures();
    }

    public void Prepare(Texture texture) => Upload(texture);

    public void Free(StageObject asset)
    {
        switch (asset)
        {
            case Mesh mesh when _meshes.Remove(mesh, out var buffers):
                buffers.Free();
                break;
            // Has to precede the Texture case, which matches render textures too.
            case RenderTexture renderTexture when _renderTargets.Remove(renderTexture, out var buffer):
                buffer.Free();
                _state.InvalidateTextures();
                break;
            case Texture texture when _textures.Remove(texture, out var buffer):
                buffer.Free();
                // OpenGL may give the freed id to a new texture; a stale cache entry would then
                // skip binding it.
                _state.InvalidateTextures();
                break;
            case Shader shader:
                // Programs are cached per pass, so a shader with three passes can own three.
                foreach (var pass in shader.Passes)
                    if (_programs.Remove(pass, out var program))
                        program.Free();
                break;
        }
    }

    private void SetView(in Matrix4x4 view, in Matrix4x4 projection)
    {
        _view++;
        _viewProjection = view * projection;
        // The view takes world positions to camera space, so the translation of its inverse is the
        // camera's position. A view that only moves by (0, 0, -5) gives (0, 0, 5).
        Matrix4x4.Invert(view, out var camera);
        _cameraPosition = camera.Translation;
    }

    private void BindTarget(RenderTexture? target)
    {
        if (target == null)
        {
            Gl.DisableFramebuffer();
            // The screen's size is asked for on each bind, so a resized window gets the right
            // viewport.
            Gl.Viewport(0, 0, Rl.GetRenderWidth(), Rl.GetRenderHeight());
            return;
        }
        Gl.EnableFramebuffer(RenderTarget(target).Framebuffer);
        Gl.Viewport(0, 0, target.Width, target.Height);
    }

    private ShaderProgram Program(Shader shader, int pass)
    {
        if (_programs.TryGetValue(shader.Passes[pass], out var program))
            return program;
        // Compiling binds the new program, so the remembered one no longer holds.
        _state.InvalidateProgram();
        return _programs[shader.Passes[pass]] = new(shader.Name, shader.Passes[pass]);
    }

    private void Use(ShaderProgram program, ShaderValues? overrides, ShaderValues? material)
    {
        _state.Use(program);
        program.SetView(_view, _viewProjection, _cameraPosition);
        program.SetUniforms(overrides, material);
        // Upload all textures before binding any, because uploading changes the bindings.
        var textures = stackalloc uint[program.Textures.Length];
        for (var unit = 0; unit < program.Textures.Length; unit++)
            textures[unit] = TextureOf(program.Textures[unit], overrides, material);
        for (var unit = 0; unit < program.Textures.Length; unit++)
            _state.Use(unit, textures[unit]);
    }

    private uint TextureOf(ShaderId id, ShaderValues? overrides, ShaderValues? material)
    {
        // The first source that has the texture wins: overrides, then the material, then the
        // globals. If none has it, or it no longer exists, the white pixel takes its place.
        var texture = overrides?.GetTexture(id) ?? material?.GetTexture(id) ?? Shader.Globals.GetTexture(id);
        return Upload(texture.Exists() ? texture : _white);
    }

    /// <summary>Returns the OpenGL texture id.</summary>
    private uint Upload(Texture texture)
    {
        if (texture is RenderTexture renderTexture)
            return RenderTarget(renderTexture).Texture;
        // The reference points into the dictionary's own storage, so nothing may be added to the
        // dictionary before the entry is filled.
        ref var buffer = ref CollectionsMarshal.GetValueRefOrAddDefault(_textures, texture, out _);
        buffer ??= new(texture);
        if (buffer.Update())
            _state.InvalidateTextures();
        return buffer.Id;
    }

    private MeshBuffers Buffers(Mesh mesh)
    {
        ref var buffers = ref CollectionsMarshal.GetValueRefOrAddDefault(_meshes, mesh, out _);
        return buffers ??= new(mesh);
    }

    private RenderTargetBuffer RenderTarget(RenderTexture texture)
    {
        if (_renderTargets.TryGetValue(texture, out var buffer))
            return buffer;
        // Creating the target's texture changes the bindings.
        _state.InvalidateTextures();
        return _renderTargets[texture] = new(texture);
    }
}
