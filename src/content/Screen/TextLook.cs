namespace Talvo.Content.Screen;

/// <summary>The size is the em height in GUI units.</summary>
internal sealed record TextLook(float Size, FontStyle Style, Color Color, Material Material);
