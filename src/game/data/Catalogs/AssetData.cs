using Stage;

namespace Talvo.Data;

/// <summary>A reference to an asset: its asset bundle and its names. The content builder creates these; see its IContentProvider.</summary>
[Authored]
public class AssetData
{
    /// <summary>Stable, unique key used by shared pools and single-copy loading.</summary>
    public string PrefabID = "";
    public string? Name;

    /// <summary>Only the file name without extension is used; it is the asset's name inside the bundle.</summary>
    public string? Path;
    public string? AssetBundleName;

    public override string ToString() =>
        $"PrefabId: {StringifyEmpty(PrefabID)}, Name: {StringifyEmpty(Name)}, Path: {StringifyEmpty(Path)}, AssetBundleName: {StringifyEmpty(AssetBundleName)}";

    public virtual void Process() { }

    public virtual void Validate() { }

    private static string StringifyEmpty(string? text) =>
        text switch
        {
            null => "Null",
            "" => "Empty",
            _ when string.IsNullOrWhiteSpace(text) => "Whitespace",
            _ => text,
        };
}
