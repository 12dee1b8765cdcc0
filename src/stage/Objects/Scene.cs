namespace Stage;

/// <summary>Objects that come and go together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }
    public IReadOnlyList<SceneObject> Roots => RootList;
    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Makes a root of no scene the last root of this one.</summary>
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
