namespace Korvat.GUIEngine.Components;

/// <summary>Briefly scales its object up each time the bound field is written, in unscaled time.</summary>
public sealed class GUIPunch : DataBinding
{
    /// <summary>The scale at the start of the punch; the object rests at scale 1.</summary>
    public float Scale = 1.15f;
    public float Duration = 0.12f;

    /// <summary>Plays with each punch.</summary>
    public AudioSource? Sound;

    /// <summary>Falls from 1 to 0 during a punch.</summary>
    private float _strength;

    protected override void OnDataChange(object?[]? values) => _strength = values == null ? 0 : 1;

    protected override void OnLateFrame()
    {
        if (_strength == 0)
            return;
        if (_strength == 1)
            Sound?.Play();
        _strength = MathF.Max(0, _strength - Clock.UnscaledDelta / Duration);
        var scale = Geometry.Lerp(1, Scale, _strength * _strength);
        Transform.LocalScale = new(scale, scale, 1);
    }
}
