using Korvat.GUIEngine;
using Stage;

namespace Talvo.Tutorials;

/// <summary>The objects that a menu tutorial points the player to.</summary>
public static class TargetHighlighter
{
    internal static readonly List<TargetWrapper> _targets = [];

    public static bool IsChildOfAnyTarget(IInputComponent inputComponent) =>
        _targets.Exists(entry => inputComponent.IsInside(entry.Target));

    /// <param name="OriginalPos">The object's local position before it was highlighted.</param>
    internal sealed record TargetWrapper(SceneObject Target, System.Numerics.Vector3 OriginalPos);
}
