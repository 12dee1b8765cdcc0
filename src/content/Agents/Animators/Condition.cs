/*
 * Describes one test of an animator parameter that guards a transition.
 */
namespace Talvo.Content.Agents.Animators;

internal readonly record struct Condition(string Parameter, Comparison Is, float Value = 0);
