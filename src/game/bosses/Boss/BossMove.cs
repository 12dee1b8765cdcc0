using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>The position that a boss holds in one of its states, and the speed at which it moves there.</summary>
[Authored]
public class BossMove
{
    public Vector3 Offset;

    /// <summary>Measured along the road.</summary>
    public float DistanceFromCharacter;

    /// <summary>0 keeps the boss in place.</summary>
    public float MoveSpeed;
}
