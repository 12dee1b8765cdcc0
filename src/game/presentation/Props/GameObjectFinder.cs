using Stage;

namespace Korvat.Utils;

public static class GameObjectFinder
{
    /// <summary>Depth-first search by name, including the root.</summary>
    public static SceneObject? GetSceneObjectByName(SceneObject root, string targetName, bool includeInactive) =>
        root.FindInChildren(targetName, includeInactive);
}
