namespace Talvo.Pools;

/// <summary>How a pool with several prefabs picks the prefab of a new instance.</summary>
public enum EAssetInstantiateBehaviour
{
    Random = 0,

    /// <summary>Round robin.</summary>
    Sorted = 1,
}
