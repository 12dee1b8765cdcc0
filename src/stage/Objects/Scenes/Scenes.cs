namespace Stage;

/// <summary>
/// The loaded scenes. Two unnamed scenes always exist: the first is the default active scene, the last holds the objects that survive scene
/// unloads.
/// </summary>
public static class Scenes
{
    private static readonly List<SceneOperation> Changes = [];

    static Scenes() => Start();

    /// <summary>The scene that new root objects are added to.</summary>
    public static Scene Active { get; set; } = null!;

    /// <summary>In load order.</summary>
    internal static List<Scene> All { get; } = [];

    public static Scene? Get(string name) => name == "" ? null : All.Find(scene => scene.Name == name);

    /// <summary>Loads a scene additively. Its objects are activated in step 4 of a frame.</summary>
    public static Operation Load(string name) => Begin(new(name, isLoad: true));

    /// <summary>Destroys all objects of the scene, except those kept across scenes.</summary>
    public static Operation Unload(string name) => Begin(new(name, isLoad: false));

    internal static void Start()
    {
        Changes.Clear();
        All.Clear();
        All.Add(new(""));
        All.Add(new(""));
        Active = All[0];
    }

    internal static void Keep(SceneObject root)
    {
        root.RootScene?.RootList.Remove(root);
        All[^1].Add(root);
    }

    /// <summary>Step 4 of a frame: performs the pending loads and unloads.</summary>
    internal static void Advance()
    {
        for (var i = 0; i < Changes.Count; i++)
            Changes[i].Perform();
        Changes.Clear();
    }

    internal static void Add(Scene scene) => All.Insert(All.Count - 1, scene);

    internal static void Remove(Scene scene)
    {
        All.Remove(scene);
        if (Active == scene)
            Active = All[0];
        scene.DestroyAll();
    }

    internal static void Stop()
    {
        foreach (var scene in All)
            scene.DestroyAll();
    }

    private static SceneOperation Begin(SceneOperation change)
    {
        Changes.Add(change);
        return change;
    }
}
