namespace Stage;

/// <summary>What a scene begins with. The scene "Boot" is the packed resource "scenes/Boot".</summary>
public sealed class SceneAsset : DataAsset
{
    /// <summary>Templates, in the order of the scene's roots.</summary>
    public List<SceneObject> Roots { get; set; } = [];
}
