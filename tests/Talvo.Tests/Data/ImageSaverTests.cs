/*
 * Saves a texture under a name full of path characters and checks that the file still lands
 * directly in the cache folder.
 */
using Talvo.Data;

namespace Talvo.Tests.Data;

public sealed class ImageSaverTests : StageTest
{
    [Fact]
    public void An_image_is_saved_inside_the_cache_folder_whatever_its_name()
    {
        var path = ImageSaver.SaveImage(new Texture(2, 2), "../../Agent: ナンバー 1/2", destroyAfterExport: true);

        // Dots, slashes, colons and spaces each become an underscore, while Japanese letters stay.
        Assert.Equal(Path.Combine(Folders.Cache, "______Agent__ナンバー_1_2.png"), path);
        Assert.True(new FileInfo(path).Length > 0);
    }
}
