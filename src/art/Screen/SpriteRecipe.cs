namespace Talvo.Art.Screen;

/// <summary>
/// Describes how to paint one GUI sprite, in GUI units. The painter's origin is the upper left corner of the layout rectangle.
/// </summary>
/// <param name="Overhang">How far shadow, outline and glow extend beyond the rectangle.</param>
/// <param name="BorderX">The left and right nine-slice border; 0 stretches the whole width.</param>
/// <param name="BorderY">The top and bottom nine-slice border.</param>
internal sealed record SpriteRecipe(
    string Name,
    float Width,
    float Height,
    float Overhang,
    float BorderX,
    float BorderY,
    Action<Painter> Paint
)
{
    public SpriteRecipe(ScreenSprite sprite, float width, float height, float overhang, float borderX, float borderY, Action<Painter> paint)
        : this($"{sprite}", width, height, overhang, borderX, borderY, paint) { }
}
