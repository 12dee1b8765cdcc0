using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Definitions;

namespace Talvo.Bosses;

/// <summary>Base class of the support pigeons' controllers.</summary>
public abstract class PigeonController : SupportControllerBase
{
    /// <summary>The runner's on-foot control.</summary>
    public CharacterControl CharacterController { get; set; } = null!;

    public PigeonType GetPigeonType() => (PigeonType)GetId();

    /// <summary>Copies the follow settings and returns the other controller.</summary>
    protected SupportController CopyDataTo(SupportController other)
    {
        other.Distance = Distance;
        other.FollowLane = FollowLane;
        other.FollowOffset = FollowOffset;
        other.ToFollowTransform = ToFollowTransform;
        other.ConstraitColliderSize = ConstraitColliderSize;
        return other;
    }

    protected override Task<bool> OnAnimateSpawn(Vector3 position, Quaternion rotation) => Task.FromResult(false);

    protected override Task<bool> OnAnimateDespawn(Transform? transform) => Task.FromResult(false);
}
