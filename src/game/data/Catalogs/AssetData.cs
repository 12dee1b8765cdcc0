using Stage;

namespace Talvo.Data;

/// <summary>Says in which asset bundle an asset lies and under which names. The content builder writes them; see its IContent.</summary>
[Authored]
public class AssetData
{
    /// <summary>Stable and unique: the key of shared pools and of single-copy loads.</summary>
    public string PrefabID = "";
    public string? Name;

    /// <summary>Only the file name without its extension counts: the asset's name inside the bundle.</summary>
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
