using Stage;
using Talvo.Character;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>The trigger colliders of bosses and pigeons.</summary>
internal static class TriggerUtils
{
    /// <summary>Makes an object a trigger that may move.</summary>
    /// <param name="owner">The owner of the listener.</param>
    public static T Add<T>(SceneObject holder, object owner, Action<Collider> onEnter)
        where T : Collider, new()
    {
        holder.Add<RigidBody>();
        holder.Add<ColliderTrigger>().TriggerEnter.AddListener(owner, onEnter);
        return holder.Add<T>();
    }

    /// <summary>Adds a child with a trigger sphere on the boss's layer.</summary>
    public static SphereCollider AddBossSphere(string name, Transform parent, float radius, object owner, Action<Collider> onEnter)
    {
        var sphere = Add<SphereCollider>(new(name, parent) { Layer = Layers.Number("BossLayer") }, owner, onEnter);
        sphere.Radius = radius;
        return sphere;
    }

    /// <summary>Returns the active obstacle that a collider belongs to, or null.</summary>
    public static LaneObjectObstacle? ObstacleOf(Collider collider) =>
        collider.SceneObject.Get<LaneObjectCollider>()?.Reference is LaneObjectObstacle { IsActiveAndEnabled: true } obstacle
            ? obstacle
            : null;
}
