/*
 * Packs the catalogs into a bundle in a temporary folder and starts the engine on it. Pack runs as
 * an argument of the base constructor, so the bundle is written before the engine starts.
 */
using Talvo.Data;
using Talvo.Track;
using Path = System.IO.Path;

namespace Talvo.Testing;

/// <summary>Base class for tests with packed catalogs; catalogs that are not passed in are empty.</summary>
public abstract class CatalogTest : StageTest
{
    /// <summary>
    /// Shared by all tests of the process and deleted after each, so these tests must not run at
    /// the same time.
    /// </summary>
    private static readonly string Folder = Path.Combine(Path.GetTempPath(), $"talvo-{Guid.NewGuid()}");

    protected CatalogTest(params DataAsset[] catalogs)
        : base(
            new()
            {
                Version = "1.0.0",
                TestClock = DateTime.UnixEpoch,
                DataFolder = Folder,
                PackedFolder = Pack(catalogs),
            }
        ) { }

    public override void Dispose()
    {
        // The engine stops first, before its data folder is deleted.
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private static string Pack(DataAsset[] catalogs)
    {
        var resources = new BundleWriter(PackedResources.BundleName);
        foreach (var (path, type) in AssetDataBase.Catalogs)
            resources.Add(path, Array.Find(catalogs, type.IsInstanceOfType) ?? (DataAsset)Activator.CreateInstance(type)!);
        // Unlike the catalogs above, these two get no empty instance when missing.
        if (Array.Find(catalogs, catalog => catalog is RoadTypeSettings) is { } settings)
            resources.Add(RoadTypeSettings.Path, settings);
        if (Array.Find(catalogs, catalog => catalog is LevelDataSet) is { } tracks)
            resources.Add(LevelDataSet.Path, tracks);
        resources.Write(Path.Combine(Folder, "resources.bundle"), new Dictionary<StageObject, string>());
        return Folder;
    }
}
