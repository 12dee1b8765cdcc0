namespace Stage;

/// <summary>Which sides of triangles are left out.</summary>
public enum Culling
{
    Back,
    Front,
    None,
}
