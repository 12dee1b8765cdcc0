/*
 * Checks the cache of versioned, encrypted texts on the temporary data folder and crypto service
 * set up by the base class. Start creates and initializes a service on that folder, so calling it
 * a second time imitates a new run of the program over the same files.
 */
using Korvat.Util.Cache;
using Stage;

namespace Korvat.Tests;

public sealed class CacheServiceTests : ServiceTest
{
    private readonly CacheService _cache;

    public CacheServiceTests() => _cache = Start();

    [Fact]
    public void A_text_is_cached_encrypted_with_its_version()
    {
        Assert.Equal(-1, _cache.GetTextFileVersion("news"));
        Assert.Null(_cache.GetTextFile("news"));

        _cache.AddTextFile("news", "  Hello, agent \n", 3);

        // The text is stored without its surrounding white space.
        Assert.Equal("Hello, agent", _cache.GetTextFile("news"));
        Assert.Equal(3, _cache.GetTextFileVersion("news"));
        Assert.DoesNotContain("agent", File.ReadAllText(_cache.GetPath("news")));
    }

    [Fact]
    public void Clearing_also_removes_what_an_earlier_run_of_the_program_added()
    {
        _cache.AddTextFile("news", "one", 1);
        _cache.AddTextFile("news", "two", 2);
        // Removing an unknown name is allowed and leaves the other entries alone.
        _cache.RemoveTextFile("never added");

        var next = Start();
        Assert.Equal("two", next.GetTextFile("news"));
        // This instance added nothing itself, so it must know the entry from what the first one
        // stored.
        next.ClearCache();

        Assert.False(File.Exists(next.GetPath("news")));
        Assert.Equal(-1, next.GetTextFileVersion("news"));
    }

    [Fact]
    public void A_text_that_cannot_be_written_keeps_the_old_version()
    {
        _cache.AddTextFile("news", "old", 1);

        // A blank text is refused before the stored text or its version is touched.
        Assert.Throws<ArgumentException>(() => _cache.AddTextFile("news", " ", 2));

        Assert.Equal("old", _cache.GetTextFile("news"));
        Assert.Equal(1, _cache.GetTextFileVersion("news"));
    }

    [Theory]
    [InlineData("cache")]
    [InlineData("Cache")]
    [InlineData("../preferences")]
    [InlineData("folder/news")]
    [InlineData(@"folder\news")]
    public void Reserved_names_and_paths_are_rejected(string name)
    {
        Assert.Throws<ArgumentException>(() => _cache.AddTextFile(name, "text", 1));
        // The recursive search shows that the refusal comes before any data file is written, in
        // the cache or elsewhere in the data folder.
        Assert.Empty(Directory.GetFiles(Folders.Data, "*.dat", SearchOption.AllDirectories));
    }

    private static CacheService Start()
    {
        var cache = new CacheService();
        cache.Initialize();
        return cache;
    }
}
