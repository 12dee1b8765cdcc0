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
        for (var y = 0; y < height; y++)
        for (var x = 0; x < 2; x++)
            image.SetPixel(x, y, new((byte)x, (byte)(height - 1 - y), 0));
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        var texture = Texture.FromFile("rows", file.ToArray());
        var expected = Enumerable.Range(0, 2 * height).Select(at => new Pixel((byte)(at % 2), (byte)(at / 2), 0, 255));

        for (var upload = 0; upload < 2; upload++)
            texture.LendPixels(pixels => Assert.Equal(expected, pixels.ToArray()));
    }

    [Fact]
    public void Changes_in_place_upload_the_rows_that_span_them_once()
    {
        var texture = new Texture(4, 100);
        var version = texture.Version;
        texture.ChangeRows(start: 40, count: 10);
        texture.ChangeRows(start: 20, count: 5);

        Assert.Equal((20, 50), texture.TakeChangedRows());
        Assert.Null(texture.TakeChangedRows());
        Assert.Equal(version, texture.Version);
    }
}
