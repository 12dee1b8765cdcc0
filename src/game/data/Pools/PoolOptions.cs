namespace Talvo.Pools;

public class PoolOptions
{
    /// <summary>How many instances wait from the start.</summary>
    public int MinInstanceCount = 10;

    /// <summary>How many may be handed out at a time.</summary>
    public int MaxInstanceCount = 20;
    public EPoolLimitBehaviour PoolLimit = EPoolLimitBehaviour.UseFirstObject;
    public EAssetInstantiateBehaviour AssetInstantiate = EAssetInstantiateBehaviour.Random;
}
