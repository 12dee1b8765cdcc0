using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>Where a boss keeps in one of its states, and how fast it gets there.</summary>
[Authored]
public class BossMove
{
    public Vector3 Offset;

    /// <summary>Along the road.</summary>
    public float DistanceFromCharacter;

    /// <summary>0: it stays where it is.</summary>
    public float MoveSpeed;
}
