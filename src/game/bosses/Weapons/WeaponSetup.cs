using Stage;
using Talvo.Data;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Base class of authored weapon settings.</summary>
public abstract class WeaponSetup : DataAsset
{
    private const string PoolGroupName = "Weapons";

    public AssetData WeaponView = new();

    /// <summary>The pool's sizes are ignored if another setup has already created a pool for the same attack.</summary>
    public int PoolSize = 3;
    public int MaxPoolSize = 15;

    /// <inheritdoc cref="WeaponControl.ForceActivateTime"/>
    public float ForceActivateTime = -1;
    public float ForceDeActivateTime = -1;
    public float ForcePostShootTime = -1;
    public float ForcePreShootTime = -1;

    /// <summary>Call it before the run is initialized, which fills the pools.</summary>
    public abstract WeaponControlFactory GetWeaponControlFactory(SingleCopyAssetManager assets, SharedPool pool);

    protected TalvoWeaponView LoadView(SingleCopyAssetManager assets) =>
        assets.GetGameObject(WeaponView)?.Get<TalvoWeaponView>()
        ?? throw new InvalidDataException($"There is no weapon view. {WeaponView}");

    protected SharedPoolAccessor<T> GetPool<T>(SharedPool pool, AssetData attack)
        where T : PoolableWeaponAttack
    {
        pool.AddPool<T>(attack, PoolSize, MaxPoolSize, pool.GetOrCreateGroup(PoolGroupName));
        return pool.GetAccessor<T>(attack) ?? throw new InvalidDataException($"There is no weapon attack. {attack}");
    }
}
