namespace Talvo.Art.Streets;

/// <summary>A lamp that adds light to the ground's lightmap.</summary>
/// <param name="Reach">Distance at which the light has half of its maximum intensity.</param>
public readonly record struct Lamp(Vector3 Position, float Reach = 2)
{
    /// <summary>Intensity at the lamp's position, relative to the sun.</summary>
    private const float Intensity = 2.2f;

    public float LightAt(Vector3 position) => Intensity / (1 + Vector3.DistanceSquared(Position, position) / (Reach * Reach));
}
