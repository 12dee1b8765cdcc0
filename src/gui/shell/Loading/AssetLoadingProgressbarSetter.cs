using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.ResourceManagement;
using Stage;

namespace Talvo.GUI;

/// <summary>
/// Shows the progress of the asset bundle download as a bar and as a file counter with animated dots, until it is disposed.
/// </summary>
public sealed class AssetLoadingProgressbarSetter : IUpdatable, IFixedIntervalUpdatable, IDisposable
{
    private const int MaxDots = 5;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly AssetBundleService _assetBundleService = ServiceLocator.Get<AssetBundleService>();
    private readonly DataField? _progressBar;
    private readonly DataField _fileProgressBar;
    private int _dotCount;
    private int _currentFileIndex;
    private int _fileCount;
    private float _fileProgress;

    /// <param name="progressBar">Receives the overall progress from 0 to 1.</param>
    /// <param name="fileProgressBar">Receives the counter's text.</param>
    public AssetLoadingProgressbarSetter(DataField? progressBar, DataField fileProgressBar)
    {
        (_progressBar, _fileProgressBar) = (progressBar, fileProgressBar);
        _fileCount = _assetBundleService.FileCount;
        _scheduler.ScheduleFixedInterval(Clock.UtcNow, Clock.UtcNow, TimeSpan.FromSeconds(1), this);
        _scheduler.Schedule(this);
        _assetBundleService.OnDownloadFileProgress.AddListener(this, SetCurrentFileProgress);
        _assetBundleService.DownloadProgressChanged.AddListener(this, SetDownloadProgress);
    }

    /// <summary>Raised every frame with the overall progress from 0 to 100.</summary>
    public Dispatch<float> ProgressBarChanged { get; } = new();

    public void Tick(float dt)
    {
        var overall = _fileCount > 0 ? MathF.Min(1, (_currentFileIndex + Math.Clamp(_fileProgress, 0, 1)) / _fileCount) : 0;
        _progressBar?.SetSingleValue(overall);
        ProgressBarChanged.Raise(overall * 100);
    }

    public void FixedIntervalTick()
    {
        _dotCount = (_dotCount + 1) % (MaxDots + 1);
        SetCounter();
    }

    public void Dispose()
    {
        _scheduler.UnscheduleFixedInterval(this);
        _scheduler.Unschedule(this);
        _assetBundleService.OnDownloadFileProgress.RemoveListener(SetCurrentFileProgress);
        _assetBundleService.DownloadProgressChanged.RemoveListener(SetDownloadProgress);
    }

    private void SetCurrentFileProgress(DownloadProgress progress) => _fileProgress = progress.Progress;

    private void SetDownloadProgress(int currentFileIndex, int fileCount) =>
        (_currentFileIndex, _fileCount) = (currentFileIndex, fileCount);

    /// <summary>Without files, only the dots are shown.</summary>
    private void SetCounter()
    {
        var counter = _fileCount > 0 ? $"{Math.Min(_currentFileIndex + 1, _fileCount)}/{_fileCount}" : "";
        _fileProgressBar.Set(counter + new string('.', _dotCount));
    }
}
