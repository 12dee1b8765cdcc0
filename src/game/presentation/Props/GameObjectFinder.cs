using Stage;

namespace Korvat.Utils;

public static class GameObjectFinder
{
    /// <summary>The first of that name in a tree, the root included, depth first.</summary>
    public static SceneObject? GetSceneObjectByName(SceneObject root, string targetName, bool includeInactive) =>
        root.FindBelow(targetName, includeInactive);
}
