namespace Stage;

/// <summary>A point of a <see cref="Curve"/> with the slopes at which the curve arrives and goes on, in value by time.</summary>
public readonly record struct CurveKey(float At, float Value, float SlopeIn = 0, float SlopeOut = 0);
