using Stage;

namespace Talvo.Rendering;

/// <summary>Scrolls the main texture, or another one, of a mesh.</summary>
public sealed class TextureOffsetAnimation : TextureScroller
{
    /// <summary>Scrolls <see cref="textureProperty"/> instead of the main texture.</summary>
    public bool useCustomProperty;
    public string textureProperty = "";

    [Authored]
    internal bool _unscaledtime;

    protected override ShaderId TextureId => useCustomProperty ? textureProperty : base.TextureId;
    protected override float Delta => _unscaledtime ? Clock.UnscaledDelta : Clock.Delta;
}
