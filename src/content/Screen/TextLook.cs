namespace Talvo.Content.Screen;

/// <summary>How a text is written. The size is an em in GUI units.</summary>
internal sealed record TextLook(float Size, FontStyle Style, Color Color, Material Material);
