using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>
/// Controls the curved-world effect: geometry beyond the start distance is offset by the square of its distance. The offset can swing to
/// random targets as the camera travels, returning to its initial value between swings.
/// </summary>
public class ShaderCurve : IService, IUpdatable
{
    /// <summary>Swing progress per metre travelled at the middle of a swing; a tenth of that at its ends.</summary>
    private const float SwingPerMetre = 0.0025f;

    internal static readonly ShaderId OffsetId = "_QOffset";
    internal static readonly ShaderId StartId = "_QOffsetStart";
    internal static readonly ShaderId PowerId = "_QOffsetPower";

    private Vector3 _offsets;
    private float _start;
    private float _power;
    private Transform? _camera;
    private Vector3 _lastCameraPosition;

    private bool _isAnimating;
    private (float Min, float Max) _left;
    private (float Min, float Max) _right;
    private (float Min, float Max) _up;
    private (float Min, float Max) _down;
    private Vector3 _startOffsets;
    private Vector3 _targetOffsets;
    private float _progress;

    public void Initialize()
    {
        SetOffsets(0, 0, 0);
        SetCurveStart(50);
        SetCurvePower(100);
        ServiceLocator.Find<FrameScheduler>()?.Schedule(this);
    }

    public Vector3 GetOffsets() => _offsets;

    public void SetOffsets(float x, float y, float z) => SetOffsets(new(x, y, z));

    public void SetOffsets(Vector3 offsets)
    {
        _offsets = offsets;
        Shader.Globals.Set(OffsetId, new Vector4(offsets, 0));
    }

    public float GetCurveStart() => _start;

    /// <summary>Metres ahead of the camera.</summary>
    public void SetCurveStart(float start) => Shader.Globals.Set(StartId, _start = start);

    public float GetCurvePower() => _power;

    /// <summary>The distance beyond the start, in metres, at which the full offset applies.</summary>
    public void SetCurvePower(float power) => Shader.Globals.Set(PowerId, _power = power);

    public Transform? GetCameraTransform() => _camera;

    public void SetCameraTransform(Transform? camera) => _camera = camera;

    /// <summary>Returns the position at which the shaders draw a point.</summary>
    public Vector3 GetCurvedPosition(Vector3 pos, Vector3 cameraPos)
    {
        var ratio = MathF.Max(0, pos.Z - cameraPos.Z - _start) / _power;
        return pos + _offsets * ratio * ratio;
    }

    public void StartOffsetAnimation(
        float minOffsetLeft,
        float maxOffsetLeft,
        float minOffsetRight,
        float maxOffsetRight,
        float minOffsetUp,
        float maxOffsetUp,
        float minOffsetDown,
        float maxOffsetDown
    )
    {
        (_left, _right) = ((minOffsetLeft, maxOffsetLeft), (minOffsetRight, maxOffsetRight));
        (_up, _down) = ((minOffsetUp, maxOffsetUp), (minOffsetDown, maxOffsetDown));
        _isAnimating = true;
        BeginSwing();
        if (_camera.Exists())
            _lastCameraPosition = _camera.Position;
    }

    /// <summary>The current curvature is kept.</summary>
    public void StopOffsetAnimation() => _isAnimating = false;

    public bool IsOffsetAnimating() => _isAnimating;

    public void RandomizeTargetOffsets()
    {
        var horizontal = IsHeads() ? _left : _right;
        var height = IsHeads() ? _up : _down;
        _targetOffsets = new(RandomIn(horizontal), RandomIn(height), RandomIn(horizontal));

        static bool IsHeads() => SharedRandom.Range(0, 100) < 50;
        static float RandomIn((float Min, float Max) range) => SharedRandom.Range(range.Min, range.Max);
    }

    public void Tick(float dt)
    {
        if (!_isAnimating || !_camera.Exists())
            return;
        var bent = 1 - 2 * MathF.Abs(_progress - 0.5f);
        var forward = _camera.Forward;
        SetOffsets(Vector3.Lerp(_startOffsets, _targetOffsets, bent) * new Vector3(MathF.Abs(forward.Z), 1, MathF.Abs(forward.X)));

        _progress += (bent + 0.1f) * SwingPerMetre * Vector3.Distance(_camera.Position, _lastCameraPosition);
        _lastCameraPosition = _camera.Position;
        if (_progress >= 1)
            BeginSwing();
    }

    private void BeginSwing()
    {
        _progress = 0;
        _startOffsets = _offsets;
        RandomizeTargetOffsets();
    }
}
