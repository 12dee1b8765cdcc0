namespace Stage;

/// <summary>A rectangle; X and Y are its lower left corner.</summary>
public record struct Rect(float X, float Y, float Width, float Height);
