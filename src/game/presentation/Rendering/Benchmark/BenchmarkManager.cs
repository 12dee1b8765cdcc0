using System.Collections;
using Korvat.Core;
using Stage;
using Talvo.Data;
using Talvo.MoodSetting;

namespace Talvo.Rendering;

/// <summary>
/// Measures how many frames of the benchmark scene the device could draw per second on any display, and chooses the quality level and the
/// resolution of the scene from it. The result is saved. The component belongs on the scene's camera.
/// </summary>
public sealed class BenchmarkManager : Script, IService
{
    public const string SceneName = "Benchmark";
    public const string CameraClip = "CameraAnim";

    private const int DefaultScore = 60;

    /// <summary>The benchmark is repeated at later starts while its result is low quality, up to this number of runs.</summary>
    private const int MaxMeasurements = 5;

    /// <summary>Minimum frame rate for rendering at twice the resolution. It leaves a third of the frame time at 60 Hz unused.</summary>
    private const float MinLargeSceneRate = 90;

    /// <summary>Limits the GPU memory of the scene to 128 MB.</summary>
    private const int ScenePixelLimit = 16 * 1024 * 1024;

    private const float DistortionSeconds = 1.5f;

    /// <summary>The mood setter whose first preset lights the benchmark scene.</summary>
    public EnvironmentMoodSetter MoodSetter = null!;

    [Authored]
    internal float _lengthInSeconds = 3;

    /// <summary>Length of a sample window, in seconds.</summary>
    [Authored]
    internal float _checkInterval = 0.5f;

    /// <summary>The frames per second of each completed window.</summary>
    private readonly List<float> _avgData = [];
    private ClipPlayer _animation = null!;
    private int _numFrames;
    private double _drawingSeconds;
    private double _startTime;
    private bool _isFinished;

    private static int SavedScore => Preferences.GetInt(PlayerPrefKeys.SAVED_BENCHMARK_SCORE, DefaultScore);

    private static int MeasurementCount
    {
        get => Preferences.GetInt(PlayerPrefKeys.IS_BENCHMARK_DONE);
        set => Preferences.SetInt(PlayerPrefKeys.IS_BENCHMARK_DONE, value);
    }

    /// <summary>True on the first start, and on later starts while the result is low quality, because the device may have been busy.</summary>
    public static bool IsBenchmarkNeeded() =>
        MeasurementCount == 0 || (MeasurementCount < MaxMeasurements && SavedScore < QualityManager.MinHighQualityScore);

    public static void SetQualityBySavedScore()
    {
        ServiceLocator.Get<QualityManager>().SetQualityByBenchmarkScore(SavedScore);
        // Earlier versions saved only the score, which they measured at the size of the window.
        var defaultPixels = FindMaxScenePixels((Screen.Width, Screen.Height), SavedScore);
        Graphics.MaxScenePixels = Preferences.GetInt(PlayerPrefKeys.SAVED_SCENE_PIXELS, defaultPixels);
    }

    public void Initialize() { }

    public bool IsFinished() => _isFinished;

    /// <summary>From 0 to 1.</summary>
    public float GetProgress() => _avgData.Count / (_lengthInSeconds / _checkInterval);

    protected override void OnAwake()
    {
        ServiceLocator.Bind(this);
        // After a restart within the program, the engine still has the previous settings.
        ServiceLocator.Get<QualityManager>().SetQualityLevel(QualityManager.eQualityLevel.High, applyExpensiveChanges: true);
        Graphics.MaxScenePixels = 0;
        _animation = SceneObject.Get<ClipPlayer>()!;
        StartWindow();
    }

    protected override void OnEnabled()
    {
        ShadowmapManager.Init();
        MoodSetter.ApplyEnvironmentMood(MoodSetter.presets[0]);
    }

    protected override void OnStart()
    {
        _animation.Play(CameraClip);
        SceneObject.Get<TalvoPostEffect>()?.EnableDistorsionForDuration(DistortionSeconds);
        StartCoroutine(Measure());
    }

    protected override void OnFrame()
    {
        if (!_isFinished && Pointer.WentDown)
            ToggleAnimation();
    }

    protected override void OnDestroyed() => ServiceLocator.Release<BenchmarkManager>();

    private void StartWindow() => (_numFrames, _drawingSeconds, _startTime) = (0, 0, Clock.Time);

    private IEnumerator Measure()
    {
        while (GetProgress() < 1)
        {
            yield return Wait.NextFrame;
            // Otherwise the first draw call could wait until the display shows the previous frame.
            Graphics.Finish();
            var start = Clock.RealTime;
            yield return Wait.EndOfFrame;
            Graphics.Finish();
            AddFrame(Clock.RealTime - start);
        }
        Finish();
    }

    private void AddFrame(double seconds)
    {
        // The frames of a minimized window are not drawn, so they say nothing about the device.
        if (Graphics.SkipsScreen)
        {
            StartWindow();
            return;
        }
        _numFrames++;
        _drawingSeconds += seconds;
        if (Clock.Time - _startTime < _checkInterval)
            return;
        var rate = (float)(_numFrames / _drawingSeconds);
        _avgData.Add(rate);
        var isLastWindowNext = _avgData.Count + 1 >= _lengthInSeconds / _checkInterval;
        if (isLastWindowNext && rate >= MinLargeSceneRate)
            Graphics.MaxScenePixels = ScenePixelLimit;
        StartWindow();
    }

    private void ToggleAnimation()
    {
        if (_animation.IsPlaying)
            _animation.Stop();
        else
            _animation.Play(CameraClip);
    }

    private void Finish()
    {
        _isFinished = true;
        // The first sample window is ignored, because textures and shaders are still being loaded. The last one can have twice the resolution.
        var score = (int)_avgData.Skip(1).SkipLast(1).Average();
        ServiceLocator.Get<QualityManager>().SetQualityByBenchmarkScore(score);
        Graphics.MaxScenePixels = FindMaxScenePixels(Graphics.SceneSize, _avgData[^1]);
        MeasurementCount++;
        Preferences.SetInt(PlayerPrefKeys.SAVED_BENCHMARK_SCORE, score);
        Preferences.SetInt(PlayerPrefKeys.SAVED_SCENE_PIXELS, Graphics.MaxScenePixels);
        EngineLog.Write($"BENCHMARK SCORE: {score}");
        ShadowmapManager.Cleanup();
    }

    /// <summary>Returns the maximum scene resolution in pixels, extrapolated from the frame rate at the given resolution.</summary>
    private static int FindMaxScenePixels((int Width, int Height) scene, float rate) =>
        rate < MinLargeSceneRate ? 0 : (int)MathF.Min(ScenePixelLimit, scene.Width * scene.Height * (rate / MinLargeSceneRate));

    public static class PlayerPrefKeys
    {
        public static string IS_BENCHMARK_DONE => EnvironmentPrefixGenerator.AddEnvironmentPrefix("IsBenchmarkDone");
        public static string SAVED_BENCHMARK_SCORE => EnvironmentPrefixGenerator.AddEnvironmentPrefix("SavedBenchmarkScore");
        public static string SAVED_SCENE_PIXELS => EnvironmentPrefixGenerator.AddEnvironmentPrefix("SavedScenePixels");
    }
}
