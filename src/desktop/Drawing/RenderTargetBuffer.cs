/*
 * Creates an RGBA texture with no initial contents, makes it the colour target of a new
 * framebuffer and, if the render texture wants depth, attaches a depth buffer too. Both ids belong
 * to this object until Free releases them.
 */
using Raylib_cs;
using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>The GPU texture and framebuffer of a render texture.</summary>
internal sealed unsafe class RenderTargetBuffer
{
    public RenderTargetBuffer(RenderTexture texture)
    {
        Texture = Gl.LoadTexture(null, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        TextureBuffer.SetSampling(Texture, texture);
        Framebuffer = Gl.LoadFramebuffer();
        Gl.FramebufferAttach(Framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (!texture.HasDepth)
            return;
        // The last argument asks for a renderbuffer, which has to agree with the attachment type
        // in the next call.
        var depth = Gl.LoadTextureDepth(texture.Width, texture.Height, true);
        Gl.FramebufferAttach(Framebuffer, depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
    }

    public uint Texture { get; }
    public uint Framebuffer { get; }

    /// <summary>Unloading the framebuffer also frees its depth buffer.</summary>
    public void Free()
    {
        Gl.UnloadFramebuffer(Framebuffer);
        Gl.UnloadTexture(Texture);
    }
}
