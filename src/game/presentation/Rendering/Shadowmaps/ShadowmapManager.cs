using System.Numerics;
using Korvat.Core;
using Stage;
using Talvo.Track;

namespace Talvo.Rendering;

/// <summary>
/// Assigns each <see cref="ShadowmapSetter"/> the <see cref="ShadowmapTile"/> below it. It exists during a run and during the device
/// benchmark.
/// </summary>
public sealed class ShadowmapManager : IUpdatable
{
    /// <summary>Seconds between two assignments of the dynamic setters.</summary>
    private const float Interval = 0.1f;
    private const float VisibleDistanceBehind = 2;

    /// <summary>The runner's pose on the path.</summary>
    public SimpleTransform characterTransfrom;

    private readonly List<ShadowmapSetter> dynamicShadowmapSetters = [];
    private readonly List<ShadowmapSetter> staticShadowmapSetters = [];
    private readonly List<ShadowmapTile> shadowmapTiles = [];
    private readonly FrameScheduler _scheduler;
    private readonly float _farClipPlane;
    private Texture? defaultShadowmap;
    private float _timeSinceAssignment;

    static ShadowmapManager() => GameService.OnWillRestartApp.AddListener(Cleanup);

    private ShadowmapManager()
    {
        _scheduler = ServiceLocator.GetOrBind<FrameScheduler>();
        _scheduler.Schedule(this);
        _farClipPlane = ServiceLocator.Get<QualityManager>().GetAdjustedFarClipPlane();
    }

    public static ShadowmapManager? Instance { get; private set; }

    public static void Init()
    {
        Cleanup();
        Instance = new();
    }

    public static void Cleanup()
    {
        Instance?._scheduler.Unschedule(Instance);
        Objects.Destroy(Instance?.defaultShadowmap);
        Instance = null;
    }

    public void Tick(float dt)
    {
        _timeSinceAssignment += dt;
        if (_timeSinceAssignment < Interval)
            return;
        _timeSinceAssignment = 0;
        foreach (var setter in dynamicShadowmapSetters)
            if (IsVisibleObject(setter.Transform.Position))
                Assign(setter);
    }

    public void AddDynamicShadowmapSetter(ShadowmapSetter setter)
    {
        dynamicShadowmapSetters.Add(setter);
        // A pooled object would otherwise show the shade of its previous position until the next assignment.
        Assign(setter);
    }

    public void RemoveDynamicShadowmapSetter(ShadowmapSetter setter) => dynamicShadowmapSetters.Remove(setter);

    public void AddStaticShadowmapSetter(ShadowmapSetter setter)
    {
        staticShadowmapSetters.Add(setter);
        Assign(setter);
    }

    public void RemoveStaticShadowmapSetter(ShadowmapSetter setter) => staticShadowmapSetters.Remove(setter);

    /// <summary>Returns the tile's index.</summary>
    public int AddShadowmapTile(ShadowmapTile tile)
    {
        shadowmapTiles.Add(tile);
        return shadowmapTiles.Count - 1;
    }

    public void RemoveShadowmapTile(ShadowmapTile tile) => shadowmapTiles.Remove(tile);

    /// <summary>Where tiles touch or overlap, the one that was added first wins.</summary>
    public ShadowmapTile? GetShadowmapTileForPosition(Vector3 position)
    {
        foreach (var tile in shadowmapTiles)
            if (tile.IsPositionInBounds(position))
                return tile;
        return null;
    }

    /// <summary>Tests whether a position counts as visible. Always true while the runner is in a bend.</summary>
    public bool IsVisibleObject(Vector3 position)
    {
        var ahead = position.Z - characterTransfrom.Position.Z;
        return characterTransfrom.Rotation.Y != 0 || ahead >= -VisibleDistanceBehind && ahead <= _farClipPlane;
    }

    /// <summary>The shadow map of objects outside all tiles, and of all objects at low quality. Null until a mood is applied.</summary>
    public Texture? GetDefaultShadowmap() => defaultShadowmap;

    /// <summary>Recolours the same texture, so that the objects that already use it follow.</summary>
    public void SetDefaultShadowmapColor(Color color) => Fill(defaultShadowmap ??= CreateShadowmap(), color);

    internal static Texture CreateShadowmap() => new(2, 2) { Name = "Default shadow map", IsSmooth = false };

    internal static void Fill(Texture shadowmap, Color color) => shadowmap.SetPixels([color, color, color, color]);

    private void Assign(ShadowmapSetter setter) => setter.Set(GetShadowmapTileForPosition(setter.Transform.Position));
}
