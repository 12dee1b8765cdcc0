namespace Korvat.ResourceManagement;

public enum LoadingType
{
    /// <summary>A component of a template.</summary>
    Prefab = 1,

    /// <summary>A component of a template that is part of an asset.</summary>
    PrefabSubAsset = 2,
    Asset = 3,

    /// <summary>A part of an asset.</summary>
    SubAsset = 4,
}
