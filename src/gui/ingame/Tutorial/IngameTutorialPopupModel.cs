using Korvat.GUIEngine;
using Talvo.Tutorials;

namespace Talvo.GUI;

/// <param name="Dialog">Localized texts in order, each with its speaker from 1 to 3. A text may start with its duration, as in
/// "[1.5]".</param>
/// <param name="AutoHide">Each text hides itself after its duration, and the next one follows.</param>
/// <param name="AutoClose">Like <paramref name="AutoHide"/>, and the popup responds after the last text.</param>
public sealed record IngameTutorialPopupModel(
    IReadOnlyList<(int Speaker, string Text)>? Dialog,
    IngameTutorialStep.Input ArrowDirection,
    bool AutoHide,
    bool AutoClose
) : IGUIModel
{
    public IngameTutorialPopupModel(int characterIndex, string text, bool autoClose)
        : this([(characterIndex, text)], IngameTutorialStep.Input.None, AutoHide: false, autoClose) { }

    public bool ShowBackground { get; init; }
}
