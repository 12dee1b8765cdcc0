/*
 * Compares and hashes spawn distances by their enum value, so that equal keys share a hash.
 */
using Talvo.Data;

namespace Talvo.GameLogic;

public sealed class LaneObjectSpawnDistanceComparer : IEqualityComparer<LaneObjectSpawnDistance>
{
    public bool Equals(LaneObjectSpawnDistance x, LaneObjectSpawnDistance y) => x == y;

    public int GetHashCode(LaneObjectSpawnDistance distance) => (int)distance;
}
