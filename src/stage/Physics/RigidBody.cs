namespace Stage;

/// <summary>Says that this object moves, so that the colliders on it and below it hear of what they meet.</summary>
public sealed class RigidBody : Component
{
    /// <summary>For what is fast: it also meets what lies between two steps.</summary>
    public bool IsSwept { get; set; }

    internal override void OnShown() => PhysicsWorld.FindBodies();

    internal override void OnHidden() => PhysicsWorld.FindBodies();
}
