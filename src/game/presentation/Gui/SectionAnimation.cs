using System.Numerics;
using Stage;

namespace Korvat.Util;

/// <summary>Moves an object between two world positions along a progress curve, in scaled time.</summary>
public class SectionAnimation : Script
{
    public Transform targetTransform = null!;

    /// <summary>In seconds.</summary>
    public float duration = 1;

    /// <summary>Maps the progress, from 0 to 1, to the interpolation factor.</summary>
    public Curve progressCurve = Curve.Linear((0, 0), (1, 1));
    public bool repeat;
    private Vector3 _from;
    private Vector3 _to;
    private bool _isPlaying;
    private float _t;

    public void Play() => (_isPlaying, _t) = (true, 0);

    public void Play(Vector3 from, Vector3 to)
    {
        (_from, _to) = (from, to);
        Play();
    }

    public void SetFromPosition(Vector3 from) => _from = from;

    public void SetToPosition(Vector3 to) => _to = to;

    public void SetTargetPosition(Vector3 position) => targetTransform.Position = position;

    protected override void OnFrame()
    {
        if (!_isPlaying)
            return;
        SetTargetPosition(Geometry.Lerp(_from, _to, progressCurve.Evaluate(_t)));
        _t += Clock.Delta / duration;
        if (_t <= 1)
            return;
        _t -= 1;
        _isPlaying = repeat;
    }
}
