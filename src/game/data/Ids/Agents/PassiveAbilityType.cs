/*
 * Identifies passive abilities by item id under kind 0x01, where the type byte changes with the
 * agent skin named in the member.
 */
namespace Talvo.Definitions;

public enum PassiveAbilityType : uint
{
    ActionScoreSlidekickDravelVahlberg = 0x01_01_01_01,
    XPMultiplierDravelVahlberg,

    MaterialDropChanceRennikTolmers = 0x01_01_02_01,
    StartWithPipsaRennikTolmers,

    ActionScoreJumpYarlaAgent = 0x01_01_03_01,
    DistanceMultiplierYarlaAgent,

    /// <summary>
    /// The sub-id restarts at 1 in each group, so XPMultiplierYarla2 is 0x01_01_04_02, and a member
    /// added at the end of a group leaves the next group unchanged.
    /// </summary>
    ActionScoreJumpYarla2 = 0x01_01_04_01,
    XPMultiplierYarla2,
    DistanceMultiplierPercentYarla2,
    MaterialDropChanceYarla2,

    ActionScoreSlidekickRennik2 = 0x01_01_05_01,
    StartWithPipsaRennik2,
    DistanceMultiplierPercentRennik2,
    ActionScoreJumpRennik2,
}
