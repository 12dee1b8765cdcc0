using Stage;

namespace Talvo.Pools;

/// <summary>
/// A scene component that lives in a pool: made with <see cref="Init"/> and <see cref="Deactivate"/>, then handed out
/// (<see cref="Activate"/>) and taken back (<see cref="Deactivate"/>) any number of times, and destroyed with the pool.
/// </summary>
public abstract class IPoolable : Script
{
    /// <summary>Unique among all pools of one owner; 0 where the pool gives no ids.</summary>
    public uint InstanceId { get; internal set; }

    /// <summary>True while the instance is handed out.</summary>
    public bool IsAlive { get; internal set; }

    public abstract void Init();

    /// <summary>Comes after the instance has been placed and shown.</summary>
    public abstract void Activate();

    /// <summary>Comes before the instance is hidden.</summary>
    public abstract void Deactivate();

    /// <summary>Comes before the scene object goes.</summary>
    public abstract void Destroy();
}
