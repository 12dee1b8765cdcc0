using Stage;

namespace Talvo.Bosses;

/// <summary>The model and the effects of an ally. Its <see cref="SupportController"/> moves the root.</summary>
public abstract class SupportView : Script
{
    public abstract Transform BodyTransform { get; }

    /// <summary>The part that leaves the root in a despawn animation.</summary>
    public abstract Transform MovableTransform { get; }

    public abstract Task PlaySpawn();

    public abstract Task StartEffect(Transform target);

    public abstract Task EndEffect(Transform target);

    public abstract Task PlayDeSpawn(Transform? transform);

    /// <summary>Undoes the despawn animation, or stops it.</summary>
    public abstract void ResetSupport();
}
