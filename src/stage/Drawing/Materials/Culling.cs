namespace Stage;

/// <summary>Which triangle faces are culled.</summary>
public enum Culling
{
    Back,
    Front,
    None,
}
