/*
 * Declares the download popup's screen and its two fields, which AssetLoadingProgressbarSetter
 * fills.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAssetBundleLoadingPopup : GUIScreen
{
    public DataModel<AssetBundleLoadingPopupFields> Fields = new();

    public GUIAssetBundleLoadingPopup() => IsTooltip = true;
}

public class AssetBundleLoadingPopupFields : DataRow
{
    /// <summary>The file counter.</summary>
    public DataField Progress = null!;
    /// <summary>
    /// Receives the overall progress from 0 to 1.
    /// </summary>
    public DataField Progressbar = null!;
}
