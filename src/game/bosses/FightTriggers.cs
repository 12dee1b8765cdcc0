using Stage;
using Talvo.Character;
using Talvo.Track;

namespace Talvo.Bosses;

internal static class FightTriggers
{
    /// <summary>Adds a trigger sphere that moves with its parent.</summary>
    public static SphereCollider AddSphere(string name, Transform parent, float radius, object owner, Action<Collider> onEnter)
    {
        var holder = new SceneObject(name, parent) { Layer = Layers.Number("BossLayer") };
        holder.Add<RigidBody>();
        holder.Add<ColliderTrigger>().TriggerEnter.AddListener(owner, onEnter);
        var sphere = holder.Add<SphereCollider>();
        (sphere.Radius, sphere.IsTrigger) = (radius, true);
        return sphere;
    }

    /// <summary>Returns the active obstacle that a collider belongs to, or null.</summary>
    public static LaneObjectObstacle? ObstacleOf(Collider collider) =>
        collider.SceneObject.Get<LaneObjectCollider>()?.Reference is LaneObjectObstacle { IsActiveAndEnabled: true } obstacle
            ? obstacle
            : null;
}
