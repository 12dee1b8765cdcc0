using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Runtime state of one controller layer: a list of active states, oldest first. Each fades in over the earlier ones, which are removed
/// once it has full weight. A transition can therefore interrupt another.
/// </summary>
internal sealed class MachineLayer
{
    private readonly Animator _animator;
    private readonly ParameterValues _parameters;
    private readonly MachineState[] _states;
    private readonly MachineTransition[] _fromAnyState;
    private readonly MachineState? _default;
    private readonly List<Entry> _entries = [];
    private (MachineState State, float Fade)? _requested;

    public MachineLayer(Animator animator, AnimatorLayer source, ClipMixer mixer, ParameterValues parameters)
    {
        _animator = animator;
        _parameters = parameters;
        _states = [.. source.States.Select(state => new MachineState(state, mixer, parameters))];
        foreach (var state in _states)
            state.Transitions = Connect(state.Source.Transitions);
        _fromAnyState = Connect(source.FromAnyState);
        _default = Find(Animator.Hash(source.DefaultState)) ?? _states.FirstOrDefault();
        Reset();
    }

    /// <summary>The current state; during a transition, the source state. Null if the layer has no states.</summary>
    public AnimatorState? State => _entries.Count > 0 ? _entries[0].State.Source : null;

    /// <summary>Normalized time of <see cref="State"/>.</summary>
    public float Time => _entries.Count > 0 ? (float)_entries[0].Time : 0;

    /// <summary>
    /// Requests a state for the next update. The fade is a fraction of the current state's length. Returns false for an unknown state.
    /// </summary>
    public bool Request(int state, float fade)
    {
        if (Find(state) is not { } found)
            return false;
        _requested = (found, fade);
        return true;
    }

    /// <summary>Returns to the default state.</summary>
    public void Reset()
    {
        _requested = null;
        _entries.Clear();
        if (_default != null)
            _entries.Add(new(_default, 0));
    }

    public void Advance(float delta)
    {
        if (_entries.Count == 0)
            return;
        if (_requested is { } requested)
        {
            _requested = null;
            Enter(requested.State, requested.Fade * _entries[^1].State.Length);
        }
        Move(CollectionsMarshal.AsSpan(_entries), delta);
        if (FindTransition() is { } transition)
        {
            Enter(transition.To, transition.Duration);
            Move(CollectionsMarshal.AsSpan(_entries)[^1..], delta);
        }
        RemoveFadedOut();
        for (var i = 0; i < _entries.Count; i++)
            Notify(_entries[i].State, static (behaviour, animator) => behaviour.OnUpdate(animator));
    }

    /// <summary>Blends in the poses of all active states; newer states override older ones by their weight.</summary>
    public void Mix()
    {
        var previous = 1f;
        for (var i = _entries.Count - 1; i >= 0 && previous > 0; i--)
        {
            var weight = i == 0 ? 1 : _entries[i].Weight;
            _entries[i].State.Mix(_entries[i].Time, previous * weight);
            previous *= 1 - weight;
        }
    }

    private static void Move(Span<Entry> entries, float delta)
    {
        foreach (ref var entry in entries)
        {
            entry.Time += delta * entry.State.Source.Speed / entry.State.Length;
            entry.Age += delta;
        }
    }

    private MachineTransition? FindTransition()
    {
        var newest = _entries[^1];
        return FindTransition(_fromAnyState, newest) ?? FindTransition(newest.State.Transitions, newest);
    }

    private MachineTransition? FindTransition(MachineTransition[] transitions, in Entry from)
    {
        foreach (var transition in transitions)
        {
            if (transition.To != from.State && transition.TryFire(from.Time, _parameters))
                return transition;
        }
        return null;
    }

    private void Enter(MachineState state, float fadeSeconds)
    {
        _entries.Add(new(state, fadeSeconds));
        Notify(state, static (behaviour, animator) => behaviour.OnEnter(animator));
    }

    private void RemoveFadedOut()
    {
        var newest = _entries.FindLastIndex(static entry => entry.Weight >= 1);
        for (; newest > 0; newest--)
        {
            var previous = _entries[0].State;
            _entries.RemoveAt(0);
            Notify(previous, static (behaviour, animator) => behaviour.OnExit(animator));
        }
    }

    /// <summary>An exception is logged and does not affect the other behaviours.</summary>
    private void Notify(MachineState state, Action<StateBehaviour, Animator> call)
    {
        foreach (var behaviour in state.Source.Behaviours)
        {
            try
            {
                call(behaviour, _animator);
            }
            catch (Exception exception)
            {
                _animator.LogException(behaviour.GetType().Name, exception);
            }
        }
    }

    private MachineState? Find(int hash) => Array.Find(_states, state => state.Hash == hash);

    private MachineTransition[] Connect(List<AnimatorTransition> transitions) =>
        [
            .. from transition in transitions
            let to = Find(Animator.Hash(transition.To))
            where to != null
            select new MachineTransition(transition, to),
        ];

    private struct Entry(MachineState state, float fadeSeconds)
    {
        public readonly MachineState State = state;

        /// <summary>Normalized time, including loops.</summary>
        public double Time;

        /// <summary>In seconds.</summary>
        public float Age;

        public readonly float Weight => fadeSeconds > 0 ? MathF.Min(Age / fadeSeconds, 1) : 1;
    }
}
