using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Agents.Animators;

/// <summary>A fluent syntax for animator states and transitions.</summary>
internal static class StateGraph
{
    public static AnimatorState State(this AnimatorLayer layer, Motion motion) => layer.State(motion.Name, ClipBaker.Bake(motion));

    public static AnimatorState State(this AnimatorLayer layer, string name, AnimationClip? clip)
    {
        var state = new AnimatorState { Name = name, Clip = clip };
        layer.States.Add(state);
        return state;
    }

    /// <summary>Adds a transition that is taken as soon as all conditions hold.</summary>
    public static AnimatorState To(this AnimatorState from, AnimatorState to, float fade, params ReadOnlySpan<Condition> when)
    {
        from.Transitions.Add(Transition(to, fade, null, when));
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
        from.Transitions.Add(Transition(to, fade, at, when));
        return from;
    }

    public static void FromAnyStateTo(this AnimatorLayer layer, AnimatorState to, float fade, params ReadOnlySpan<Condition> when) =>
        layer.FromAnyState.Add(Transition(to, fade, null, when));

    private static AnimatorTransition Transition(AnimatorState to, float fade, float? at, ReadOnlySpan<Condition> when)
    {
        var transition = new AnimatorTransition
        {
            To = to.Name,
            Duration = fade,
            ExitTime = at,
        };
        foreach (var (parameter, comparison, value) in when)
            transition.When.Add((parameter, comparison, value));
        return transition;
    }
}
