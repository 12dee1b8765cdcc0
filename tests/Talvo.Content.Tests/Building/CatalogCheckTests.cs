/*
 * Checks that the catalog check tries to load every listed asset and reports all failures
 * together, each with its database and entry number.
 */
using Talvo.Content.Building;
using Talvo.Data;

namespace Talvo.Content.Tests.Building;

/// <summary>
/// Only the first entry is loadable. The second differs in the case of its name, the third is in a
/// bundle that is not listed, and the fourth is empty.
/// </summary>
public sealed class CatalogCheckTests()
    : CatalogTest(
        new LocalAssetBundleDataBase { Entries = [new() { Name = "common" }] },
        new LaneObjectDataBase { Entries = [Crate("common", "crate"), Crate("common", "Crate"), Crate("unlisted", "crate"), new()] }
    )
{
    [Fact]
    public void Each_entry_whose_asset_cannot_be_loaded_is_named()
    {
        // Writes a real bundle to the path of the listed one, holding a single asset.
        var common = new BundleWriter("common");
        common.Add(SceneObject.Template("crate"));
        common.Write(new LocalAssetBundleData { Name = "common" }.FilePath, new Dictionary<StageObject, string>());

        var errors = Assert.Throws<InvalidDataException>(CatalogCheck.Run).Message.Split('\n');

        // Requires exactly these three errors in this order; entries are numbered from 1.
        Assert.Collection(
            errors,
            error => Assert.StartsWith("LaneObjects, entry 2: ", error),
            error => Assert.Contains("unlisted", error),
            error => Assert.StartsWith("LaneObjects, entry 4: ", error)
        );
    }

    private static LaneObjectData Crate(string bundle, string name) =>
        new()
        {
            Prefab = new()
            {
                Name = name,
                Path = "crate",
                AssetBundleName = bundle,
            },
        };
}
