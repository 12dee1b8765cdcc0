namespace Talvo.Content.Screen;

/// <summary>
/// A widget's rectangle within its parent, in GUI units. The factory name is the anchor; x and y are the distances from it inwards to the
/// widget's nearest edge. On a centred axis they are offsets to the right and upwards.
/// </summary>
/// <param name="Size">On a stretched axis, the difference from the parent's size.</param>
internal readonly record struct Placement(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Position, Vector2 Size)
{
    /// <summary>Windows up to a ratio of 2:5 reach less than this beyond the safe area.</summary>
    public const float Overscan = 270;

    /// <summary>Follows the parent's rectangle.</summary>
    public static Placement Stretch => Inset(0, 0);

    /// <summary>Below a view's root, covers the whole window including what lies outside the safe area.</summary>
    public static Placement Window => Inset(0, -Overscan);

    public static Placement TopLeft(float x, float y, float width, float height) => At(0, 1, x, y, width, height);

    public static Placement Top(float x, float y, float width, float height) => At(0.5f, 1, x, y, width, height);

    public static Placement TopRight(float x, float y, float width, float height) => At(1, 1, x, y, width, height);

    public static Placement Left(float x, float y, float width, float height) => At(0, 0.5f, x, y, width, height);

    public static Placement Center(float x, float y, float width, float height) => At(0.5f, 0.5f, x, y, width, height);

    public static Placement Right(float x, float y, float width, float height) => At(1, 0.5f, x, y, width, height);

    public static Placement BottomLeft(float x, float y, float width, float height) => At(0, 0, x, y, width, height);

    public static Placement Bottom(float x, float y, float width, float height) => At(0.5f, 0, x, y, width, height);

    public static Placement BottomRight(float x, float y, float width, float height) => At(1, 0, x, y, width, height);

    /// <summary>Follows the parent's rectangle with a margin on both sides of each axis.</summary>
    public static Placement Inset(float x, float y) => new(Vector2.Zero, Vector2.One, Vector2.Zero, -2 * new Vector2(x, y));

    /// <summary>A strip across the parent's whole width.</summary>
    public static Placement TopStrip(float y, float height) =>
        Top(0, y, 0, height) with
        {
            AnchorMin = Vector2.UnitY,
            AnchorMax = Vector2.One,
        };

    /// <inheritdoc cref="TopStrip"/>
    public static Placement BottomStrip(float y, float height) =>
        Bottom(0, y, 0, height) with
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = Vector2.UnitX,
        };

    /// <summary>
    /// Returns the same rectangle with proportional anchors at its left and right edges, so that it widens with its parent.
    /// </summary>
    /// <param name="parentWidth">The parent's width while the template is built.</param>
    public Placement WideningIn(float parentWidth)
    {
        if (AnchorMin.X != AnchorMax.X || parentWidth == 0)
            return this;
        var left = AnchorMin.X + (Position.X - Size.X / 2) / parentWidth;
        return new(new(left, AnchorMin.Y), new(left + Size.X / parentWidth, AnchorMax.Y), new(0, Position.Y), new(0, Size.Y));
    }

    /// <summary>
    /// Returns the same rectangle with one proportional horizontal anchor, so that it moves when its parent widens but keeps its width.
    /// </summary>
    /// <inheritdoc cref="WideningIn"/>
    public Placement MovingIn(float parentWidth)
    {
        if (AnchorMin.X != AnchorMax.X || parentWidth == 0)
            return this;
        var center = (0.5f - AnchorMin.X) * Size.X;
        var anchor = AnchorMin.X + (Position.X - center) / parentWidth;
        return new(new(anchor, AnchorMin.Y), new(anchor, AnchorMax.Y), new(center, Position.Y), Size);
    }

    private static Placement At(float anchorX, float anchorY, float x, float y, float width, float height) =>
        new(new(anchorX, anchorY), new(anchorX, anchorY), new(Inwards(anchorX, x, width), Inwards(anchorY, y, height)), new(width, height));

    private static float Inwards(float anchor, float distance, float length) =>
        anchor switch
        {
            0 => distance + length / 2,
            1 => -distance - length / 2,
            _ => distance,
        };
}
