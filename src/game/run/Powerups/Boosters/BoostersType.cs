/*
 * Lists the booster kinds counted on pickup; RunPerformanceBooster has no entry.
 */
namespace Talvo.Powerups;

public enum BoostersType
{
    DistanceBooster = 0,
    ScoreBooster = 1,
}
