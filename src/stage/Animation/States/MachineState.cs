using System.Numerics;

namespace Stage;

/// <summary>Runtime instance of an animator state. Its clips are bound on first use.</summary>
internal sealed class MachineState
{
    private readonly ClipMixer _mixer;
    private readonly ParameterValues _parameters;
    private readonly (AnimationClip Clip, Vector2 Position)[] _clips;
    private readonly BoundClip?[] _bound;
    private readonly float[] _weights;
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
        _weights = new float[_clips.Length];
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
            UpdateWeights();
            var length = 0f;
            for (var i = 0; i < _clips.Length; i++)
                length += _weights[i] * _clips[i].Clip.Length;
            return length > 0 ? length : 1;
        }
    }

    /// <summary>Blends in the pose at the given normalized time.</summary>
    public void Mix(double time, float weight)
    {
        UpdateWeights();
        for (var i = 0; i < _clips.Length; i++)
        {
            if (_weights[i] <= 0)
                continue;
            var clip = _bound[i] ??= _mixer.Bind(_clips[i].Clip);
            clip.Mix((float)(time * _clips[i].Clip.Length), weight * _weights[i]);
        }
    }

    /// <summary>
    /// Gradient band interpolation: a clip's weight is 1 at its own position and falls linearly to 0 towards each other clip.
    /// </summary>
    private void UpdateWeights()
    {
        var here = new Vector2(_parameters[_parameterX], _parameters[_parameterY]);
        var sum = 0f;
        for (var i = 0; i < _clips.Length; i++)
        {
            var weight = 1f;
            for (var k = 0; k < _clips.Length; k++)
            {
                var offset = _clips[k].Position - _clips[i].Position;
                if (offset != default)
                    weight = MathF.Min(weight, 1 - Vector2.Dot(here - _clips[i].Position, offset) / offset.LengthSquared());
            }
            _weights[i] = MathF.Max(weight, 0);
            sum += _weights[i];
        }
        for (var i = 0; i < _clips.Length; i++)
            _weights[i] /= sum;
    }
}
