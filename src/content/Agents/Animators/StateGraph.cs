using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Agents.Animators;

/// <summary>A fluent syntax for animator states and transitions.</summary>
internal static class StateGraph
{
    public static AnimatorState State(this AnimatorLayer layer, Motion motion) => layer.State(motion.Name, ClipWriter.Write(motion));

    public static AnimatorState State(this AnimatorLayer layer, string name, AnimationClip? clip)
    {
        var state = new AnimatorState { Name = name, Clip = clip };
        layer.States.Add(state);
        return state;
    }

    /// <summary>Adds a transition that is taken as soon as all conditions hold.</summary>
    public static AnimatorState To(this AnimatorState from, AnimatorState to, float fade, params ReadOnlySpan<Condition> when)
    {
        from.Transitions.Add(Way(to, fade, null, when));
        return from;
    }

    /// <summary>Adds a transition with a normalized exit time.</summary>
    public static AnimatorState Then(
        this AnimatorState from,
        AnimatorState to,
        float fade,
        float at = 1,
        params ReadOnlySpan<Condition> when
    )
    {
        from.Transitions.Add(Way(to, fade, at, when));
        return from;
    }

    public static void FromAnywhereTo(this AnimatorLayer layer, AnimatorState to, float fade, params ReadOnlySpan<Condition> when) =>
        layer.FromAnyState.Add(Way(to, fade, null, when));

    private static AnimatorTransition Way(AnimatorState to, float fade, float? at, ReadOnlySpan<Condition> when)
    {
        var way = new AnimatorTransition
        {
            To = to.Name,
            Duration = fade,
            ExitTime = at,
        };
        foreach (var (parameter, comparison, value) in when)
            way.When.Add((parameter, comparison, value));
        return way;
    }
}
