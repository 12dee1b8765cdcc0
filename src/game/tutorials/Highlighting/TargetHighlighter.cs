using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Logging;
using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Keeps the objects that a menu tutorial points at in front of the tutorial popup's blackout.</summary>
public static class TargetHighlighter
{
    /// <summary>The depth by which a target lies in front of the popup.</summary>
    public const float DELTA_Z = 40;

    private static readonly List<TargetWrapper> _targets = [];

    public static string TargetNames => CollectTargetNames();

    public static bool HasFoundAllTargets => _targets.TrueForAll(static entry => entry.Target.Exists());

    public static void HighlightTargets(IEnumerable<string> targetNames, Type targetType)
    {
        foreach (var name in targetNames)
            HighlightTarget(targetType, name);
    }

    /// <summary>An object that does not exist yet is highlighted by a later <see cref="RaiseTargets"/>.</summary>
    /// <exception cref="InvalidOperationException">No tutorial popup is open.</exception>
    public static void HighlightTarget(Type targetType, string targetName)
    {
        var popup = TutorialPopupController.Current ?? throw new InvalidOperationException("No tutorial popup is open.");
        _targets.Add(new(targetType, targetName));
        RaiseTargets(popup);
    }

    public static string CollectTargetNames() => _targets.Count == 0 ? "Empty" : string.Join(", ", _targets.Select(entry => entry.Name));

    /// <inheritdoc cref="TutorialPopupController.InitHighlightVfx"/>
    public static void ShowHighlightVfx(float? delay, Vector2? position, bool needAspectScale) =>
        TutorialPopupController.Current?.InitHighlightVfx(delay, position, needAspectScale);

    public static void ReleaseTargets()
    {
        LowerTargets();
        _targets.Clear();
        TutorialPopupController.Instance?.EnableHighlight(false);
    }

    public static bool IsChildOfAnyTarget(IInputComponent inputComponent) => inputComponent is Component component && Contains(component);

    /// <summary>Whether the component is on a target or below one.</summary>
    public static bool Contains(Component component) => _targets.Exists(entry => component.LiesIn(entry.Target));

    /// <summary>
    /// Converts a world position on the first target from the layout of the narrowest window to the layout of the current window. Returns the
    /// centre of the target if it is a control that contains the position.
    /// </summary>
    public static Vector2 ToCurrentLayout(Vector2 point)
    {
        var target = _targets.Find(entry => entry.Target.Exists())?.Target;
        var position = target?.GetInParent<IFluidLayout>()?.ToCurrentLayout(point) ?? point;
        return target?.Get<BoxCollider2D>() is { } control && control.Contains(new(position, 0)) ? control.Center.AsVector2() : position;
    }

    /// <summary>Returns the centre of the first active target that is itself a button, or null.</summary>
    public static Vector3? FindButtonCenter() =>
        _targets
            .Select(entry => entry.Target)
            .FirstOrDefault(target => target.Exists() && target.IsActiveInHierarchy && target.Get<GUIButton>() != null)
            ?.Get<BoxCollider2D>()
            ?.Center;

    public static void LogMissingTargets()
    {
        foreach (var entry in _targets.Where(entry => !entry.Target.Exists()))
        {
            if (ServiceLocator.Get<GUIManager>().FindActiveView(entry.ViewType) == null)
                Log.Error("Target type not found! {0}", entry.ViewType.FullName);
            else
                Log.Error("Target GameObject not found! {0}", entry.Name);
        }
    }

    /// <summary>Looks for the missing targets again, and moves all targets in front of the popup.</summary>
    internal static void RaiseTargets(TutorialPopupController popup)
    {
        foreach (var entry in _targets)
            entry.Raise(popup.GUI.Transform.Position.Z - DELTA_Z);
    }

    /// <summary>Restores the targets' original depth, but keeps them registered.</summary>
    internal static void LowerTargets()
    {
        foreach (var entry in _targets)
            entry.ReleaseTarget();
    }
}
