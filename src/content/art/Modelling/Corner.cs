namespace Talvo.Art.Modelling;

/// <summary>What a corner of a triangle carries. <paramref name="Light"/> is baked: sun in x, open sky in y.</summary>
public readonly record struct Corner(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color, Vector2 Light);
