namespace Stage;

/// <summary>Red, green, blue and opacity from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1);
