namespace Stage;

/// <summary>
/// The initial contents of a scene. The scene "Boot" is the asset "scenes/Boot" in the packed resources or an open bundle.
/// </summary>
public sealed class SceneAsset : DataAsset
{
    /// <summary>Templates, in the order of the scene's roots.</summary>
    public List<SceneObject> Roots { get; set; } = [];
}
