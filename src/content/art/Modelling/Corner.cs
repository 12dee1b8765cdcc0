namespace Talvo.Art.Modelling;

/// <summary>What a corner of a triangle carries. <paramref name="Light"/> is baked: sun in x, open sky in y.</summary>
public readonly record struct Corner(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color, Vector2 Light)
{
    /// <summary>How far it moves, in metres: fluttering in the wind, heaving and rolling on the water.</summary>
    public Vector3 Sway { get; init; }
}
