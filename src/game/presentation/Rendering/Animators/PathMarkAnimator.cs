using Korvat.Logging;
using Stage;

namespace Talvo.Rendering;

/// <summary>Flashes the marks along a path one after the other, by animating the alpha of their vertex colours.</summary>
public sealed class PathMarkAnimator : Script
{
    public MeshRenderer[] marks = [];

    /// <summary>Alpha over the progress of a flash, from 0 to 1.</summary>
    public Curve flashCurve = new();
    public Color flashColor;
    public float flashDuration = 1;
    public float nextMarkDelay = 1;
    public float nextSequenceDelay = 6;

    /// <summary>Counts <see cref="nextMarkDelay"/> from the end of a flash rather than from its start.</summary>
    public bool waitForFlashEndBeforeNext;

    /// <summary>Counts <see cref="nextSequenceDelay"/> from the end of a sequence rather than from its start.</summary>
    public bool waitForSequenceEndBeforeNext;

    private Color[][] _colorsCache = [];

    /// <summary>For each mark, the time at which its running flash began, or null.</summary>
    private float?[] _flashStarts = [];

    /// <summary>For each mark, the time at which its next flash is due.</summary>
    private float[] _nextFlashes = [];
    private float _time;

    private float MarkInterval => nextMarkDelay + (waitForFlashEndBeforeNext ? flashDuration : 0);
    private float SequenceInterval => nextSequenceDelay + (waitForSequenceEndBeforeNext ? marks.Length * MarkInterval : 0);

    /// <param name="index">The mark.</param>
    /// <param name="state">Progress of the flash, from 0 to 1.</param>
    public void SetFlashState(int index, float state)
    {
        Array.Fill(_colorsCache[index], flashColor with { A = flashCurve.Evaluate(state) });
        marks[index].Mesh!.SetColors(_colorsCache[index]);
    }

    protected override void OnAwake()
    {
        _colorsCache = Array.ConvertAll(marks, mark => mark.Mesh!.Colors);
        (_flashStarts, _nextFlashes) = (new float?[marks.Length], new float[marks.Length]);
    }

    protected override void OnEnabled()
    {
        _time = 0;
        for (var i = 0; i < marks.Length; i++)
        {
            (_flashStarts[i], _nextFlashes[i]) = (null, i * MarkInterval);
            SetFlashState(i, 0);
        }
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < marks.Length; i++)
        {
            AdvanceFlash(i);
            if (_time >= _nextFlashes[i])
                StartFlash(i);
        }
        _time += Clock.Delta;
    }

    private void StartFlash(int index)
    {
        if (_flashStarts[index] is null)
            _flashStarts[index] = _nextFlashes[index];
        else
            Log.Warn("PathMarkAnimator bad setup!!!!   {0}", Name);
        _nextFlashes[index] += SequenceInterval;
    }

    private void AdvanceFlash(int index)
    {
        if (_flashStarts[index] is not { } start)
            return;
        var progress = MathF.Min((_time - start) / flashDuration, 1);
        SetFlashState(index, progress);
        if (progress >= 1)
            _flashStarts[index] = null;
    }
}
