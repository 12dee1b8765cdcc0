using System.Numerics;

namespace Stage;

/// <summary>Runtime instance of an animator state. Its clips are bound on first use.</summary>
internal sealed class MachineState
{
    private readonly ClipMixer _mixer;
    private readonly ParameterValues _parameters;
    private readonly (AnimationClip Clip, Vector2 Place)[] _clips;
    private readonly BoundClip?[] _bound;
    private readonly float[] _shares;
    private readonly int _parameterX;
    private readonly int _parameterY;

    public MachineState(AnimatorState source, ClipMixer mixer, ParameterValues parameters)
    {
        Source = source;
        Hash = source.NameHash;
        _mixer = mixer;
        _parameters = parameters;
        _parameterX = Animator.Hash(source.Blend?.ParameterX ?? "");
        _parameterY = Animator.Hash(source.Blend?.ParameterY ?? "");
        _clips =
            source.Blend != null ? [.. source.Blend.Clips.Select(part => (part.Clip, new Vector2(part.X, part.Y)))]
            : source.Clip != null ? [(source.Clip, default)]
            : [];
        _bound = new BoundClip?[_clips.Length];
        _shares = new float[_clips.Length];
    }

    public AnimatorState Source { get; }
    public int Hash { get; }

    /// <summary>In priority order.</summary>
    public MachineTransition[] Transitions { get; set; } = [];

    /// <summary>Length in seconds at the current blend weights; 1 for a state without clips.</summary>
    public float Length
    {
        get
        {
            Share();
            var length = 0f;
            for (var i = 0; i < _clips.Length; i++)
                length += _shares[i] * _clips[i].Clip.Length;
            return length > 0 ? length : 1;
        }
    }

    /// <summary>Blends in the pose at the given normalized time.</summary>
    public void Mix(double time, float weight)
    {
        Share();
        for (var i = 0; i < _clips.Length; i++)
        {
            if (_shares[i] <= 0)
                continue;
            var clip = _bound[i] ??= _mixer.Bind(_clips[i].Clip);
            clip.Mix((float)(time * _clips[i].Clip.Length), weight * _shares[i]);
        }
    }

    /// <summary>
    /// Gradient band interpolation: a clip's weight is 1 at its own position and falls linearly to 0 towards each other clip.
    /// </summary>
    private void Share()
    {
        var here = new Vector2(_parameters[_parameterX], _parameters[_parameterY]);
        var sum = 0f;
        for (var i = 0; i < _clips.Length; i++)
        {
            var share = 1f;
            for (var k = 0; k < _clips.Length; k++)
            {
                var way = _clips[k].Place - _clips[i].Place;
                if (way != default)
                    share = MathF.Min(share, 1 - Vector2.Dot(here - _clips[i].Place, way) / way.LengthSquared());
            }
            _shares[i] = MathF.Max(share, 0);
            sum += _shares[i];
        }
        for (var i = 0; i < _clips.Length; i++)
            _shares[i] /= sum;
    }
}
