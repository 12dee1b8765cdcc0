using System.Numerics;

namespace Talvo.Tutorials;

/// <param name="TargetType">The class of the view that has the objects.</param>
/// <param name="HighlightDelay">Seconds before the blackout fades in; null shows it at once.</param>
/// <param name="HighlightPosition">Where the ring is drawn, in GUI units from the screen's centre; null draws none.</param>
/// <param name="NeedAspectScale">For a control that is anchored to a side of the window: the ring moves outwards with it.</param>
public sealed record HighlightGameObjectStepModel(
    Type TargetType,
    IReadOnlyList<string> TargetNames,
    float? HighlightDelay,
    Vector2? HighlightPosition,
    bool NeedAspectScale
);
