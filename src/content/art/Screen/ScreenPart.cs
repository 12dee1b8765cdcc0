using Talvo.Art.Painting;

namespace Talvo.Art.Screen;

/// <summary>A part of the screen kit as it is painted, in GUI units. The painter's origin is the upper left corner of the part itself.</summary>
/// <param name="Overhang">How far shadow, edge and glow reach beyond the part.</param>
/// <param name="EndsAcross">What keeps its width at the left and right when the part is stretched; 0: all is stretched.</param>
/// <param name="EndsDown">The same at the top and foot.</param>
internal sealed record ScreenPart(
    string Name,
    float Width,
    float Height,
    float Overhang,
    float EndsAcross,
    float EndsDown,
    Action<Painter> Paint
);
