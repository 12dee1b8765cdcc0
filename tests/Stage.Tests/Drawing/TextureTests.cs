/*
 * Checks the pixels and bookkeeping a texture hands over for upload: row order, averaged mip
 * levels, levels dropped for low screens, and changed rows. No device is involved; the tests read
 * the texture directly through LendPixels, MipLimit and TakeChangedRows.
 */
using SkiaSharp;

namespace Stage.Tests.Drawing;

public sealed class TextureTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void An_image_file_is_uploaded_bottom_row_first_each_time(int height)
    {
        using var image = new SKBitmap(2, height);
        // Green counts rows from the bottom, so the upload should start with green 0.
        for (var y = 0; y < height; y++)
        for (var x = 0; x < 2; x++)
            image.SetPixel(x, y, new((byte)x, (byte)(height - 1 - y), 0));
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        var texture = Texture.FromFile("rows", file.ToArray());
        var expected = Enumerable.Range(0, 2 * height).Select(at => new Pixel((byte)(at % 2), (byte)(at / 2), 0, 255));

        // A second upload must give the same rows, not flip them back.
        for (var upload = 0; upload < 2; upload++)
            texture.LendPixels(mipLevel: 0, pixels => Assert.Equal(expected, pixels.ToArray()));
    }

    [Theory]
    [InlineData(1, new byte[] { 21, 53, 71, 103 })]
    [InlineData(2, new byte[] { 62 })]
    public void A_mip_level_averages_the_pixels_of_a_file_or_of_a_painted_texture(int level, byte[] expected)
    {
        var painted = new Texture(5, 4) { Name = "steps" };
        // Red is 16 per column plus 25 per row. The first 2 by 2 block holds 0, 16, 25 and 41,
        // whose mean 20.5 rounds to 21; the fifth column has no partner and is left out.
        painted.SetPixels([.. Enumerable.Range(0, 20).Select(at => new Color((at % 5 * 16 + at / 5 * 25) / 255f, 0, 0))]);

        foreach (var texture in (Texture[])[painted, Texture.FromFile("steps", painted.EncodePng())])
            texture.LendPixels(level, pixels => Assert.Equal(expected, pixels.ToArray().Select(pixel => pixel.R)));
    }

    /// <summary>The screen of a test is 960 pixels high.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(960, 0)]
    [InlineData(1800, 0)]
    [InlineData(1920, 1)]
    [InlineData(4000, 2)]
    [InlineData(100_000, 4)]
    public void Mip_levels_that_the_screen_is_too_low_to_show_are_left_out(int screenHeight, int expected)
    {
        // 1920 is twice the test screen and drops one level, 4000 is over four times and drops
        // two. At 100,000 the limit stays at 4, where the height of 16 has shrunk to 1.
        Assert.Equal(expected, new Texture(64, 16) { ScreenHeight = screenHeight }.MipLimit);
        Assert.Equal(0, new Texture(63, 16) { ScreenHeight = screenHeight }.MipLimit);
    }

    [Fact]
    public void Changes_in_place_upload_the_rows_that_span_them_once()
    {
        var texture = new Texture(4, 100);
        var version = texture.Version;
        texture.ChangeRows(start: 40, count: 10);
        texture.ChangeRows(start: 20, count: 5);

        // Rows 20 to 24 and 40 to 49 merge into one span whose end, 50, is exclusive. Taking it
        // clears it.
        Assert.Equal((20, 50), texture.TakeChangedRows());
        Assert.Null(texture.TakeChangedRows());
        Assert.Equal(version, texture.Version);
    }
}
