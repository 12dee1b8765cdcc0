namespace Talvo.Pools;

public class PoolOptions
{
    /// <summary>Number of pre-allocated instances.</summary>
    public int MinInstanceCount = 10;

    /// <summary>Maximum number of active instances.</summary>
    public int MaxInstanceCount = 20;
    public EPoolLimitBehaviour PoolLimit = EPoolLimitBehaviour.UseFirstObject;
    public EAssetInstantiateBehaviour AssetInstantiate = EAssetInstantiateBehaviour.Random;
}
