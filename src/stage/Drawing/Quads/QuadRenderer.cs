namespace Stage;

/// <summary>
/// A renderer that is made of flat quads: sprites, texts, lines, particles.
/// Neighbours with one material and equal overrides are gathered into one mesh a frame.
/// </summary>
public abstract class QuadRenderer : Renderer
{
    /// <summary>The picture on the quads, where it is not that of the material.</summary>
    internal virtual Texture? Picture => null;

    /// <summary>Adds the quads of this moment, in the space of the object's transform.</summary>
    internal abstract void WriteQuads(QuadBatch batch);
}
