/*
 * Tells two objective types apart; a default value reads as COLLECT, which is 0.
 */
namespace Talvo.Definitions;

public enum ObjectiveType
{
    COLLECT = 0,
    HIGHSCORE = 1,
}
