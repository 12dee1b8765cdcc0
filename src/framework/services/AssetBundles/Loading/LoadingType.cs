namespace Korvat.ResourceManagement;

public enum LoadingType
{
    /// <summary>A component of a template.</summary>
    Prefab = 1,

    /// <summary>A component of a template that is a sub-asset.</summary>
    PrefabSubAsset = 2,
    Asset = 3,

    SubAsset = 4,
}
