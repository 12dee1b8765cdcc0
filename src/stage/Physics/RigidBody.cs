namespace Stage;

/// <summary>Marks an object as moving, so that the colliders on it and its descendants are tested for overlaps.</summary>
public sealed class RigidBody : Component
{
    /// <summary>Enables continuous collision detection, for fast objects.</summary>
    public bool IsSwept { get; set; }

    internal override void OnActivated() => PhysicsWorld.FindBodies();

    internal override void OnDeactivated() => PhysicsWorld.FindBodies();
}
