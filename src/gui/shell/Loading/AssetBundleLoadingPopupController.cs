using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Model;
using Korvat.ResourceManagement;
using Korvat.Utils;

namespace Talvo.GUI;

public sealed record AssetBundleLoadingPopupModel : IGUIModel;

/// <summary>
/// Shows the background download of the asset bundles, retries it after each error, and closes itself when it has finished.
/// </summary>
public class AssetBundleLoadingPopupController(AssetBundleLoadingPopupModel model)
    : GUIBaseScreenController<AssetBundleLoadingPopupModel, GUIAssetBundleLoadingPopup>(model)
{
    private readonly AssetBundleService _bundles = ServiceLocator.Get<AssetBundleService>();
    private AssetLoadingProgressbarSetter? _progressbarSetter;

    /// <summary>The download may have ended before the popup began to listen.</summary>
    public override async Task ShowAsync(bool alignZpos)
    {
        await base.ShowAsync(alignZpos);
        if (_bundles.CatchedException is { } exception)
            OnDownloadError(exception);
        else if (_bundles.IsDownloadCompleted)
            OnDownloadFinished();
    }

    /// <summary>Ignores the back key, because the menus cannot open without the bundles.</summary>
    public override Task OnBack() => Task.CompletedTask;

    public override Task CloseAsync()
    {
        _progressbarSetter?.Dispose();
        return base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Progress.Set("");
        _progressbarSetter = new(fields.Progressbar, fields.Progress);
        Listen(_bundles.OnDownloadError, OnDownloadError);
        Listen(_bundles.OnDownloadFinished, OnDownloadFinished);
    }

    private void OnDownloadError(DataLoaderException exception) => TaskRunner.Run(ReportAndRetry(exception));

    private void OnDownloadFinished() => Close();

    private async Task ReportAndRetry(DataLoaderException exception)
    {
        await _guiService.PopupDataLoaderException(exception);
        await _bundles.RetryDownloadAsync();
    }
}
