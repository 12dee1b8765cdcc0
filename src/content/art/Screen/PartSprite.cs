namespace Talvo.Art.Screen;

/// <summary>A painted part. Its picture is larger than the part by the overhang, on each side.</summary>
public sealed record PartSprite(Sprite Sprite, Vector2 Overhang);
