using System.Numerics;
using System.Text.RegularExpressions;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Stage;

namespace Talvo.Automation;

/// <summary>Finds layout defects in the active objects of a view, in the current language and window size.</summary>
internal static partial class LayoutCheck
{
    /// <summary>In GUI units, after all scaling.</summary>
    private const float SmallestTextSize = 34;

    /// <summary>Covers the precision of auto-sizing, and rounding.</summary>
    private const float Tolerance = 0.25f;

    /// <exception cref="InvalidOperationException">An open view has defects; the message lists them.</exception>
    public static void AssertOpenViews()
    {
        if (Find(ServiceLocator.Get<GUIManager>().SafeArea.SceneObject) is [_, ..] defects)
            throw new InvalidOperationException(string.Join('\n', ["The layout has defects:", .. defects]));
    }

    /// <summary>Returns one line for each defect. Entrance animations are finished first, because they scale and move widgets.</summary>
    public static List<string> Find(SceneObject view)
    {
        foreach (var entrance in All<GUIEntrance>(view))
            entrance.Finish();
        return
        [
            .. Report(All<TextLabel>(view), DefectOf),
            .. Report(All<SpriteRenderer>(view), DefectOf),
            .. Report(All<BoxCollider2D>(view), DefectOf),
        ];
    }

    private static string? DefectOf(TextLabel label)
    {
        var text = label.PlainText;
        var size = label.EmSize * MathF.Abs(label.Transform.WorldScale.Y);
        var defect = label switch
        {
            { CharacterCount: 0 } => null,
            { HasMissingGlyph: true } => "has a missing glyph",
            // Labels without markup show what players have typed.
            { HasMarkup: true } when IsTextId(text) => "is a raw text id",
            { HasMarkup: true } when Placeholder().IsMatch(text) => "has a format placeholder",
            { Overflows: true } => "overflows its rectangle",
            _ when size < SmallestTextSize - Tolerance => $"is smaller than {SmallestTextSize} ({size:0.#})",
            _ => null,
        };
        return defect == null ? null : $"\"{text}\" {defect}";
    }

    private static string? DefectOf(SpriteRenderer renderer) =>
        renderer.Sprite?.Texture is { Width: 1, Height: 1 } ? "shows the white fallback sprite" : null;

    /// <summary>Ignores the entries of lists, which scroll into view, and tap areas that cover the whole window.</summary>
    private static string? DefectOf(BoxCollider2D control)
    {
        if (control.SceneObject.GetInParent<GUIContainer>() != null)
            return null;
        var window = ServiceLocator.Get<GUIManager>().GetRootTransform(safeArea: false);
        var center = window.ToLocalPoint(control.Center).AsVector2();
        var extents = Vector2.Abs(control.Size * control.Transform.WorldScale.AsVector2()) / 2;
        var margin = window.Rect.Size / 2 - extents;
        var isInside = Vector2.LessThanOrEqualAll(Vector2.Abs(center), margin + new Vector2(Tolerance));
        var coversWindow = Vector2.LessThanOrEqualAll(Vector2.Abs(center), new Vector2(Tolerance) - margin);
        return isInside || coversWindow ? null : "is a control outside the window";
    }

    /// <summary>Some ids, such as "Free", equal their English text.</summary>
    private static bool IsTextId(string text) =>
        IdShape().IsMatch(text)
        || ServiceLocator.Get<LocalizationService>().Localize(text) is { Length: > 0 } localized && localized != text;

    private static IEnumerable<string> Report<T>(List<T> components, Func<T, string?> defectOf)
        where T : Component =>
        from component in components
        let defect = defectOf(component)
        where defect != null
        select $"{PathOf(component.Transform)}: {defect}";

    private static List<T> All<T>(SceneObject view)
        where T : Component
    {
        var found = new List<T>();
        view.GetAllInChildren(found);
        return found;
    }

    private static string PathOf(Transform transform) =>
        transform.Parent == null || transform.SceneObject.Get<GUIBase>() != null
            ? transform.Name
            : $"{PathOf(transform.Parent)}/{transform.Name}";

    [GeneratedRegex("^[A-Za-z][A-Za-z0-9]*(_[A-Za-z0-9]+)+$")]
    private static partial Regex IdShape();

    [GeneratedRegex(@"\{\d+[^}]*\}")]
    private static partial Regex Placeholder();
}
