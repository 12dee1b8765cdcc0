/*
 * Feeds AssetBundleConfig small bundle lists and compares the AssetBundles it exposes with the
 * expected text. One constructor takes ready AssetBundleData records, the other takes parsed JSON
 * together with a server address, and both reduce their input to the bundles worth listing. The
 * last test goes one level lower and compares the version hashes of single AssetBundleData
 * entries. No files or network are involved, so the tests share no state.
 */
using Korvat.Assets;
using Korvat.Json;
using Korvat.ResourceManagement;

namespace Korvat.Tests;

public sealed class AssetBundleConfigTests
{
    /// <summary>
    /// The surviving entry keeps its own place in the list: in "A2 B1 A5" the first A is dropped,
    /// which leaves B1 before A5.
    /// </summary>
    [Theory]
    [InlineData("A2 B1 A5", "B1 A5")]
    [InlineData("A5 A5 B1", "A5 B1")]
    [InlineData("A5 A2", "A5")]
    public void Each_name_is_listed_once_in_its_highest_version(string bundles, string expected)
    {
        // Splits "A5" into the name "A" and version 5, so a name in these rows has to be one
        // letter long.
        var records = bundles
            .Split(' ')
            .Select(text => new AssetBundleData(text[..1], "", int.Parse(text[1..]), AssetBundleStatus.ActiveForLive, null));

        var config = new AssetBundleConfig([.. records], needTestBundles: false, forceReload: true, useLocalAssetBundles: false);

        Assert.Equal(expected, string.Join(' ', config.AssetBundles.Select(bundle => bundle.Name + bundle.Version)));
    }

    /// <summary>
    /// Status is accepted as a number or as a numeric string, and an entry without a status is
    /// listed like a live one.
    /// </summary>
    [Theory]
    [InlineData(false, "none live")]
    [InlineData(true, "none test live")]
    public void Bundles_for_tests_are_listed_on_demand_and_inactive_ones_never(bool needTestBundles, string expected)
    {
        var list = JsonParser.ParseArray(
            """[{"name":"none"},{"name":"inactive","status":1},{"name":"test","status":"2"},{"name":"live","status":3}]"""
        );

        var config = new AssetBundleConfig(list, "http://assets", needTestBundles, keys: null, false, false);

        Assert.Equal(expected, string.Join(' ', config.AssetBundles.Select(bundle => bundle.Name)));
    }

    /// <summary>
    /// One slash is put between server and path if neither has one, but two are not merged into
    /// one. A null result means that the entry was left out; this also happens if ".." is
    /// percent-encoded or leads to a sibling folder such as "assets2", whose name merely starts
    /// like "assets".
    /// </summary>
    [Theory]
    [InlineData("http://a", "b/c", "http://a/b/c")]
    [InlineData("http://a/", "b/c", "http://a/b/c")]
    [InlineData("http://a", "/b/c", "http://a/b/c")]
    [InlineData("http://a/", "/b/c", "http://a//b/c")]
    [InlineData("", "b/c", "b/c")]
    [InlineData(null, "b/c", "b/c")]
    [InlineData("http://a/assets", "../account/x", null)]
    [InlineData("http://a/assets", "%2e%2e/assets2/x", null)]
    [InlineData("", "http://elsewhere/x", null)]
    public void Paths_are_joined_to_the_asset_server_and_cannot_leave_it(string? server, string path, string? expected)
    {
        var list = new JArray
        {
            new JObject { ["name"] = "A", ["filepath"] = path },
        };

        Assert.Equal(expected, new AssetBundleConfig(list, server, false, null, false, false).AssetBundles.SingleOrDefault()?.FilePath);
    }

    [Fact]
    public void Name_build_and_version_change_the_version_hash()
    {
        string[] entries =
        [
            """{"name":"A","version":1}""",
            """{"name":"B","version":1}""",
            """{"name":"A","version":2}""",
            """{"name":"A","version":1,"clientBuildNumber":"7"}""",
        ];

        Assert.Equal(4, entries.Select(Hash).Distinct().Count());
        // The build number 7 and the string "7" must hash alike, or a change of notation in the
        // JSON would look like a new bundle.
        Assert.Equal(Hash(entries[0]), Hash("""{"name":"A","version":1,"clientBuildNumber":7}"""));

        static string Hash(string entry) =>
            new AssetBundleData(JsonParser.ParseValue(entry), AssetBundleParseKeys.GetDefault()).VersionHash.ToString();
    }
}
