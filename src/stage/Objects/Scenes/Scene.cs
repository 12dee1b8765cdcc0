namespace Stage;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Appends a root object that is not in any scene.</summary>
    internal void Add(SceneObject root)
    {
        RootList.Add(root);
        root.RootScene = this;
    }

    internal void DestroyAll()
    {
        foreach (var root in RootList.ToArray())
            Destruction.Now(root);
    }
}
