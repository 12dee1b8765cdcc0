namespace Talvo.Art.Modelling;

/// <summary>A mesh vertex. <paramref name="Light"/> is baked: sun visibility in x, sky visibility in y.</summary>
public readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 Uv, Color Color, Vector2 Light)
{
    /// <summary>Amplitude of the vertex animation for wind and waves, in metres.</summary>
    public Vector3 Sway { get; init; }
}
