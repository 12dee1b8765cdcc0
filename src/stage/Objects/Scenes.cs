namespace Stage;

/// <summary>
/// The scenes that are there, side by side. Two without a name are always there: the first is active
/// while no other one is, the last holds what outlives its scene.
/// </summary>
public static class Scenes
{
    private static readonly List<SceneChange> Changes = [];

    static Scenes() => Start();

    /// <summary>New roots belong to it.</summary>
    public static Scene Active { get; set; } = null!;

    /// <summary>In the order of loading.</summary>
    internal static List<Scene> All { get; } = [];

    public static Scene? Get(string name) => name == "" ? null : All.Find(scene => scene.Name == name);

    /// <summary>Puts a scene beside those that are there. Its objects wake when frames resume what waits.</summary>
    public static Operation Load(string name) => Begin(new(name, isLoad: true));

    /// <summary>Destroys everything in the scene that was not kept.</summary>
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

    /// <summary>Step 4 of a frame: what was asked for becomes real.</summary>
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

    private static SceneChange Begin(SceneChange change)
    {
        Changes.Add(change);
        return change;
    }
}
