/*
 * Points the art cache at a path below a file, where no folder can be created, and checks that the
 * art is still made and returned.
 */
namespace Talvo.Art.Tests;

public class ArtCacheTests
{
    [Fact]
    public void Without_a_writable_folder_art_is_made_but_not_cached()
    {
        var folder = ArtCache.Folder;
        ArtCache.Folder = Path.Combine(typeof(ArtCacheTests).Assembly.Location, "below-a-file");
        try
        {
            Assert.Equal([7], ArtCache.Get("test", () => [7]));
        }
        finally
        {
            // The folder is static, so it is put back even after a failed assertion; otherwise
            // later tests would use the broken path.
            ArtCache.Folder = folder;
        }
    }
}
