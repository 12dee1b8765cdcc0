namespace Stage;

/// <summary>A keyframe of a <see cref="Curve"/>, with its incoming and outgoing tangents.</summary>
public readonly record struct CurveKey(float At, float Value, float SlopeIn = 0, float SlopeOut = 0);
