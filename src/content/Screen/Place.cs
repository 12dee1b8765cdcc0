using System.Numerics;

namespace Talvo.Content.Screen;

/// <summary>
/// A widget's rectangle within its parent, in GUI units. The factory name is the anchor; x and y are the distances from it inwards to the
/// widget's nearest edge. On a centred axis they are offsets to the right and upwards.
/// </summary>
internal readonly record struct Place(Vector2 Anchor, Vector2 Middle, Vector2 Size)
{
    public static Place TopLeft(float x, float y, float width, float height) => At(0, 1, x, y, width, height);

    public static Place Top(float x, float y, float width, float height) => At(0.5f, 1, x, y, width, height);

    public static Place TopRight(float x, float y, float width, float height) => At(1, 1, x, y, width, height);

    public static Place Left(float x, float y, float width, float height) => At(0, 0.5f, x, y, width, height);

    public static Place Center(float width, float height, float x = 0, float y = 0) => At(0.5f, 0.5f, x, y, width, height);

    public static Place Right(float x, float y, float width, float height) => At(1, 0.5f, x, y, width, height);

    public static Place BottomLeft(float x, float y, float width, float height) => At(0, 0, x, y, width, height);

    public static Place Bottom(float x, float y, float width, float height) => At(0.5f, 0, x, y, width, height);

    public static Place BottomRight(float x, float y, float width, float height) => At(1, 0, x, y, width, height);

    private static Place At(float across, float up, float x, float y, float width, float height) =>
        new(new(across, up), new(Inwards(across, x, width), Inwards(up, y, height)), new(width, height));

    private static float Inwards(float anchor, float distance, float length) =>
        anchor switch
        {
            0 => distance + length / 2,
            1 => -distance - length / 2,
            _ => distance,
        };
}
