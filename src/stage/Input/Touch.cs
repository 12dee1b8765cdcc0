using System.Numerics;

namespace Stage;

/// <summary>A touch, in pixels from the bottom left.</summary>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position);
