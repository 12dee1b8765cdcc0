/*
 * Chooses between two quality levels from the benchmark score and device model, and applies the
 * choice to the engine. SetQualityByBenchmarkScore picks the level, SetQualityLevel stores it, and
 * UpdateQuality writes it to Graphics. The getters read the stored level's entry in
 * _qualityDetails, so they follow a change at once. The camera and environment ID are only held
 * here for other code and do not affect the level.
 */
using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo.Rendering;

/// <summary>Manages the graphics quality level. Also holds the current run's camera and environment.</summary>
public partial class QualityManager : IService, IQualityManager
{
    /// <summary>The benchmark frame rate required for high quality.</summary>
    public const float MinHighQualityScore = 52;
    private const int LowQualityMipLimit = 2;

    /// <summary>
    /// Models listed here get low quality whatever their score; the text must match exactly,
    /// including case.
    /// </summary>
    private static readonly HashSet<string> _lowEndDevices =
    [
        "iPhone6,1",
        "iPhone6,2",
        "iPhone5,1",
        "iPhone5,2",
        "iPhone5,3",
        "iPhone5,4",
        "iPad2,5",
        "iPad2,6",
        "iPad2,7",
        "iPad4,4",
        "iPad4,5",
        "iPad4,6",
        "iPad4,7",
        "iPad4,8",
        "iPad4,9",
    ];

    /// <summary>
    /// GetQualityDetails indexes this directly, so a level without an entry would throw.
    /// </summary>
    private static readonly Dictionary<eQualityLevel, QualityDetails> _qualityDetails = new()
    {
        [eQualityLevel.Low] = new(300, false, 0.7f, false),
        [eQualityLevel.High] = new(300, true, 1, true),
    };

    /// <summary>
    /// Until a level is set, this only answers the getters; Graphics is not written before
    /// UpdateQuality runs.
    /// </summary>
    private eQualityLevel _qualityLevel = eQualityLevel.High;
    private float preferredFarClipPlane = 320;
    private Camera? _gameCamera;
    private uint _currentEnvironmentID;

    public void Initialize() { }

    public void SetQualityByBenchmarkScore(float score)
    {
        Log.Debug("Device model: {0}", Device.Model);
        // The limit is inclusive: on an unlisted device, 52 gives high and 51 gives low.
        var isHigh = !_lowEndDevices.Contains(Device.Model) && score >= MinHighQualityScore;
        SetQualityLevel(isHigh ? eQualityLevel.High : eQualityLevel.Low, applyExpensiveChanges: true);
    }

    public void SetQualityLevel(eQualityLevel level, bool applyExpensiveChanges)
    {
        _qualityLevel = level;
        UpdateQuality(applyExpensiveChanges);
    }

    public eQualityLevel GetQualityLevel() => _qualityLevel;

    public QualityDetails GetQualityDetails() => _qualityDetails[_qualityLevel];

    /// <summary>Applies the level to the engine. All changes take effect immediately, regardless of the flag.</summary>
    public void UpdateQuality(bool applyExpensiveChanges)
    {
        var isHigh = _qualityLevel == eQualityLevel.High;
        Graphics.QualityLevel = isHigh ? 1 : 0;
        Graphics.TextureMipLimit = isHigh ? 0 : LowQualityMipLimit;
    }

    public void ApplyExpensiveChanges() => UpdateQuality(applyExpensiveChanges: true);

    /// <summary>
    /// The cast cuts off the fraction: a preferred 325 m gives 325 at high and 227 at low.
    /// </summary>
    public int GetAdjustedFarClipPlane() => (int)(preferredFarClipPlane * GetFarClipPlaneScale());

    public float GetFarClipPlaneScale() => GetQualityDetails().farClipPlaneScale;

    public bool GetAllowLaneObjectEnvShading() => GetQualityDetails().allowLaneObjectEnvShading;

    public bool IsPostEffectAllowed() => GetQualityDetails().isPostEffectAllowed;

    /// <summary>In metres, at high quality.</summary>
    public void SetPreferredFarClipPlane(float farClip) => preferredFarClipPlane = farClip;

    /// <summary>Null outside runs.</summary>
    public Camera? GetGameCamera() => _gameCamera.Exists() ? _gameCamera : null;

    public void SetGameCamera(Camera? camera) => _gameCamera = camera;

    public uint GetCurrentEnvironmentID() => _currentEnvironmentID;

    public void SetCurrentEnvironmentID(uint envID) => _currentEnvironmentID = envID;

    /// <summary>
    /// An unknown level gives an empty text here, whereas GetQualityDetails would throw for it.
    /// </summary>
    public static string QualityLevelAsText(eQualityLevel level) =>
        level switch
        {
            eQualityLevel.Low => "Fast",
            eQualityLevel.High => "Nice",
            _ => "",
        };
}
