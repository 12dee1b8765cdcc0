/*
 * Sorts deeplinks into kinds that fit in one byte; 0 names none.
 */
namespace Talvo.Definitions;

public enum DeeplinkCategory : byte
{
    Navigation = 1,
    Reward = 2,
    Referral = 3,
}
