using Stage;

namespace Talvo.Track;

/// <summary>Replaces its road's lane paths when a collider enters it. The original paths are restored when the road is reused.</summary>
public class LaneModifierTrigger : Script
{
    /// <summary>One path per lane.</summary>
    public Path[] Paths = [];
    private Path[]? _cachedPaths;
    private Road? Road;

    protected override void OnEnabled()
    {
        Road = SceneObject.GetInParent<Road>();
        if (_cachedPaths != null && Road != null)
            Road.RoadLogicInstance.Paths = _cachedPaths;
    }

    protected override void OnStart()
    {
        _cachedPaths = Road?.RoadLogicInstance.Paths;
        foreach (var path in Paths)
            path.InitDistanceCache();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (Road != null)
            Road.RoadLogicInstance.Paths = Paths;
    }
}
