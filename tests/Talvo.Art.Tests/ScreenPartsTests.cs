/*
 * Checks that sliced sprites can be stretched sideways without distorting their corners. Only the
 * area between the left and right borders is stretched, so neighbouring columns there must look
 * nearly the same. The test collects the sprites in all their colours and in several sizes, and
 * looks for the largest step between two such columns in the pixels of their common texture.
 */
using Stage;
using Talvo.Art.Screen;

namespace Talvo.Art.Tests;

public class ScreenPartsTests
{
    [Fact]
    public void A_sliced_sprite_has_its_corners_inside_its_borders()
    {
        var parts = new ScreenSprites();
        // The pixels are read once, from the panel's texture, and used for every sprite, so all of
        // them must lie on that same texture.
        var pixels = parts[ScreenSprite.Panel].Sprite.Texture.GetPixels();
        PaddedSprite[] stretched =
        [
            parts[ScreenSprite.Panel],
            parts[ScreenSprite.Well],
            parts[ScreenSprite.Plate],
            parts[ScreenSprite.Glow],
            parts[ScreenSprite.Ribbon],
            parts[ScreenSprite.OpenTab],
            parts[ScreenSprite.Pill],
            parts[ScreenSprite.Multiplier],
            parts[ScreenSprite.CardFoot],
            parts[ScreenSprite.CardVeil],
            parts[ScreenSprite.Badge],
            parts[ScreenSprite.Paper],
            parts[ScreenSprite.Bubble],
            parts[ScreenSprite.PhotoFrame],
            parts[ScreenSprite.FolderTab],
            parts[ScreenSprite.Podium],
            parts[ScreenSprite.SaleFlag],
            .. Enum.GetValues<CardRarity>().Select(parts.Card),
            .. from color in Enum.GetValues<ButtonColor>() from height in (float[])[100, 130, 160, 212] select parts.Button(color, height),
            .. from color in Enum.GetValues<BarColor>() select parts.Bar(color, 38),
            parts.Trough(26),
        ];

        // A step of 0.02 is about 5 of 255 levels: enough for rounding, too little for a rounded
        // corner that reaches into the centre.
        Assert.All(stretched, part => Assert.InRange(MaxStepInStretchedCenter(part.Sprite, pixels), 0, 0.02));
    }

    /// <summary>The largest colour difference between neighbouring columns in the sprite's stretched centre.</summary>
    private static float MaxStepInStretchedCenter(Sprite sprite, Color[] pixels)
    {
        var largest = 0f;
        // X of the border is its left width and Z its right one. A sprite at 100 with a width of
        // 60 and borders of 20 has its centre from column 120 up to, but not including, 140.
        var (left, right) = (sprite.Area.X + sprite.Border.X, sprite.Area.X + sprite.Area.Width - sprite.Border.Z);
        // All rows are examined, those in the top and bottom borders included, because they are
        // stretched sideways too. The condition x + 1 < right keeps both columns of a pair inside
        // the centre. If the borders leave fewer than two columns, there is nothing to compare and
        // the result is 0.
        for (var y = (int)sprite.Area.Y; y < sprite.Area.Y + sprite.Area.Height; y++)
        for (var x = (int)left; x + 1 < right; x++)
            largest = MathF.Max(largest, Difference(pixels[y * sprite.Texture.Width + x], pixels[y * sprite.Texture.Width + x + 1]));
        return largest;
    }

    /// <summary>Compares premultiplied colours, so that nearly transparent pixels barely count.</summary>
    private static float Difference(Color one, Color other) =>
        new[]
        {
            one.R * one.A - other.R * other.A,
            one.G * one.A - other.G * other.A,
            one.B * one.A - other.B * other.A,
            one.A - other.A,
        }.Max(MathF.Abs);
}
