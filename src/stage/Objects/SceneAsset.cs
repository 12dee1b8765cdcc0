namespace Stage;

/// <summary>What a scene begins with. The scene "Boot" is the asset "scenes/Boot" of the packed resources or of an open bundle.</summary>
public sealed class SceneAsset : DataAsset
{
    /// <summary>Templates, in the order of the scene's roots.</summary>
    public List<SceneObject> Roots { get; set; } = [];
}
