namespace Stage;

/// <summary>
/// Base class for renderers made of quads: sprites, labels, lines and particles. Consecutive ones with the same material and overrides are
/// batched into one mesh each frame.
/// </summary>
public abstract class QuadRenderer : Renderer
{
    /// <summary>Overrides the material's main texture if not null.</summary>
    internal virtual Texture? TextureOverride => null;

    /// <summary>Adds the current quads, in local space.</summary>
    internal abstract void WriteQuads(QuadBatch batch);
}
