/*
 * Identifies pigeons by item id under kind 0x25, with sub-ids counting up from 1: PigeonSkellow
 * has 3.
 */
namespace Talvo.Definitions;

public enum PigeonType : uint
{
    PigeonDravel = 0x25_01_01_01,
    PigeonMurtle,
    PigeonSkellow,
    PigeonPipsa,
}
