namespace Talvo.Content.Screen;

/// <summary>
/// A widget's rectangle within its parent, in GUI units. The factory name is the anchor; x and y are the distances from it inwards to the
/// widget's nearest edge. On a centred axis they are offsets to the right and upwards.
/// </summary>
internal readonly record struct Placement(Vector2 Anchor, Vector2 Position, Vector2 Size)
{
    public static Placement TopLeft(float x, float y, float width, float height) => At(0, 1, x, y, width, height);

    public static Placement Top(float x, float y, float width, float height) => At(0.5f, 1, x, y, width, height);

    public static Placement TopRight(float x, float y, float width, float height) => At(1, 1, x, y, width, height);

    public static Placement Left(float x, float y, float width, float height) => At(0, 0.5f, x, y, width, height);

    public static Placement Center(float width, float height, float x = 0, float y = 0) => At(0.5f, 0.5f, x, y, width, height);

    public static Placement Right(float x, float y, float width, float height) => At(1, 0.5f, x, y, width, height);

    public static Placement BottomLeft(float x, float y, float width, float height) => At(0, 0, x, y, width, height);

    public static Placement Bottom(float x, float y, float width, float height) => At(0.5f, 0, x, y, width, height);

    public static Placement BottomRight(float x, float y, float width, float height) => At(1, 0, x, y, width, height);

    private static Placement At(float anchorX, float anchorY, float x, float y, float width, float height) =>
        new(new(anchorX, anchorY), new(Inwards(anchorX, x, width), Inwards(anchorY, y, height)), new(width, height));

    private static float Inwards(float anchor, float distance, float length) =>
        anchor switch
        {
            0 => distance + length / 2,
            1 => -distance - length / 2,
            _ => distance,
        };
}
