namespace Stage;

/// <summary>The scenes that are there, side by side. One without a name is there from the start and stays.</summary>
public static class Scenes
{
    private static readonly List<Scene> Open = [new("")];
    private static readonly List<SceneChange> Changes = [];
    private static Scene _kept = new("");

    /// <summary>New roots belong to it.</summary>
    public static Scene Active { get; set; } = Open[0];

    /// <summary>In the order of loading, what outlives them last.</summary>
    internal static IEnumerable<Scene> All => [.. Open, _kept];

    public static Scene? Get(string name) => Open.Find(scene => scene.Name == name && scene != Open[0]);

    /// <summary>Puts a scene beside those that are there. Its objects wake when frames resume what waits.</summary>
    public static Operation Load(string name) => Begin(new(name, isLoad: true));

    /// <summary>Destroys everything in the scene that was not kept.</summary>
    public static Operation Unload(string name) => Begin(new(name, isLoad: false));

    internal static void Start()
    {
        Changes.Clear();
        Open.Clear();
        Open.Add(new(""));
        _kept = new("");
        Active = Open[0];
    }

    internal static void Keep(SceneObject root)
    {
        root.RootScene?.RootList.Remove(root);
        _kept.Add(root);
    }

    /// <summary>Step 4 of a frame: what was asked for becomes real.</summary>
    internal static void Advance()
    {
        for (var i = 0; i < Changes.Count; i++)
            Changes[i].Perform();
        Changes.Clear();
    }

    internal static void Add(Scene scene) => Open.Add(scene);

    internal static void Remove(Scene scene)
    {
        Open.Remove(scene);
        if (Active == scene)
            Active = Open[0];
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
