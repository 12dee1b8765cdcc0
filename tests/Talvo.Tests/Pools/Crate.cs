/*
 * Gives the pool tests a template to copy and a log in call order, which they compare with the
 * expected life of an instance.
 */
using Talvo.Pools;

namespace Talvo.Tests.Pools;

/// <summary>A poolable object that records the pool's calls.</summary>
public sealed class Crate : IPoolable
{
    public readonly List<string> Calls = [];

    public static Crate Template(string name) => SceneObject.Template(name).Add<Crate>();

    public override void Init() => Calls.Add("Init");

    /// <summary>
    /// Records position and visibility at this moment, proving both were set beforehand.
    /// </summary>
    public override void Activate() => Calls.Add($"Activate at {Transform.Position.Z}, shown: {SceneObject.IsActive}");

    public override void Deactivate() => Calls.Add("Deactivate");

    public override void Destroy() => Calls.Add("Destroy");
}
