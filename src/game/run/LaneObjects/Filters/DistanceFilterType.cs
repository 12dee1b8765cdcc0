/*
 * Selects the side of the distance limit on which DistanceLoFilter replaces spawners.
 */
namespace Talvo.Track;

public enum DistanceFilterType
{
    LessThen = 0,
    BiggerThen = 1,
}
