namespace Talvo.Rendering;

/// <summary>Scrolls the main texture of a line renderer.</summary>
public sealed class TextureOffsetAnimationLine : TextureScroller;
