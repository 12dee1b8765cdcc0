/*
 * Declares operations for opening bundles, loading assets from them, directly or through request
 * objects, and unloading them. It carries signatures without behavior: each method throws as soon
 * as it is called, and Loaded is null because nothing assigns it.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class AssetBundle : StageObject
{
    public static IReadOnlyList<AssetBundle> Loaded { get; }

    public static AssetBundle? Open(string file) => throw null!;

    public static BundleRequest OpenAsync(string file) => throw null!;

    public T? Load<T>(string asset)
        where T : StageObject => throw null!;

    public IReadOnlyList<StageObject> LoadWithParts(string asset) => throw null!;

    public AssetRequest LoadAsync<T>(string asset)
        where T : StageObject => throw null!;

    public void Unload(bool withObjects) => throw null!;

    public AssetRequest LoadWithPartsAsync(string asset) => throw null!;
}
