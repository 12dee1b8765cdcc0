/*
 * Identifies leagues by item id under kind 0x2C with sub-kind 0; the sub-id is the league number.
 */
namespace Talvo.Definitions;

public enum EndlessLeagueType : uint
{
    EndlessLeague1 = 0x2C_00_01_01,
    EndlessLeague2,
    EndlessLeague3,
    EndlessLeague4,
    EndlessLeague5,
}
