/*
 * Checks how AssetData.ToString labels null, empty and blank strings and prints others unchanged;
 * a new AssetData has an empty PrefabID but null in its other fields.
 */
using Talvo.Data;

namespace Talvo.Tests.Catalogs;

public class AssetDataTests
{
    [Fact]
    public void ToString_distinguishes_null_empty_and_whitespace()
    {
        Assert.Equal("PrefabId: Empty, Name: Null, Path: Null, AssetBundleName: Null", new AssetData().ToString());
        Assert.Equal(
            "PrefabId: a1, Name: Whitespace, Path: a/b.c, AssetBundleName: Empty",
            new AssetData
            {
                PrefabID = "a1",
                Name = "   ",
                Path = "a/b.c",
                AssetBundleName = "",
            }.ToString()
        );
    }
}
