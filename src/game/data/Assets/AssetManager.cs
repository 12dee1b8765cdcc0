using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Korvat.ResourceManagement;
using Korvat.Utils.DynamicResource;
using Stage;

namespace Talvo.Data;

/// <summary>Loads the assets that <see cref="AssetData"/> references point to.</summary>
public class AssetManager : IParticleAssets, IGUITemplates, IDisposable
{
    private AssetBundleService? _assetBundleService;

    public SceneObject? ProgressBarTemplate => LoadAsset<SceneObject>(GeneralAssetData.GetData().GUI_ProgressBar);
    public SceneObject? InputFieldTemplate => LoadAsset<SceneObject>(GeneralAssetData.GetData().GUI_InputField);

    public void Initialize() => _assetBundleService = ServiceLocator.Find<AssetBundleService>();

    public void Dispose()
    {
        _assetBundleService = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>Returns null for a null reference or a missing asset. If T is a component, returns that component of the prefab.</summary>
    public T? LoadAsset<T>(AssetData? assetData)
        where T : StageObject => RequestFor(assetData) is { } request ? _assetBundleService!.LoadAsset<T>(request) : null;

    /// <summary>Asynchronous form of <see cref="LoadAsset"/>.</summary>
    public async Task<T?> LoadAssetAsync<T>(AssetData? assetData)
        where T : StageObject
    {
        if (assetData == null)
            return null;
        Log.Info("Loading asset asynchronously started: {0}", assetData);
        return RequestFor(assetData) is { } request ? await _assetBundleService!.LoadAssetAsync<T>(request) : null;
    }

    /// <summary>Prefetches the asset files in the background for later <see cref="LoadAsset"/> calls.</summary>
    public void ReadAhead(IEnumerable<AssetData?> assets)
    {
        foreach (var request in assets.Select(RequestFor).OfType<AssetLoadingRequest>())
            _assetBundleService!.ReadAhead(request);
    }

    /// <inheritdoc cref="AssetBundle.UnloadAssets"/>
    public void UnloadBundleAssets(string bundleName) => _assetBundleService!.GetAssetBundle(bundleName)?.UnloadAssets();

    public SceneObject? LoadViewTemplate(string name) => LoadAsset<SceneObject>(GUIPanelData.GetData(name)?.GUIPanel);

    public bool TryLoadParticle(string name, out StageObject? asset)
    {
        var particle = ParticleData.GetData(name);
        asset = LoadAsset<StageObject>(particle?.ParticleAsset);
        return particle != null;
    }

    /// <summary>Requests a sub-asset of a file, or a whole asset if the reference has no path.</summary>
    private static AssetLoadingRequest? RequestFor(AssetData? assetData)
    {
        if (assetData == null)
            return null;
        if (string.IsNullOrEmpty(assetData.AssetBundleName))
        {
            Log.Error("Asset cannot be loaded: {0}", assetData);
            return null;
        }
        var file = Path.GetFileNameWithoutExtension(assetData.Path);
        return string.IsNullOrWhiteSpace(file)
            ? new(assetData.Name ?? "", assetData.AssetBundleName, null)
            : new(file, assetData.AssetBundleName, assetData.Name);
    }
}
