namespace Talvo.Pools;

/// <summary>Which of several templates the next instance is made from.</summary>
public enum EAssetInstantiateBehaviour
{
    Random = 0,

    /// <summary>One after another.</summary>
    Sorted = 1,
}
