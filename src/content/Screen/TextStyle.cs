namespace Talvo.Content.Screen;

/// <summary>The size is the em height in GUI units.</summary>
internal sealed record TextStyle(float Size, FontStyle Style, Color Color, Material Material);
