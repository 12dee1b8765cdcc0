/*
 * Identifies game modes by item id under kind 0x2F, with sub-ids counting up from 1: Campaign has
 * 4.
 */
namespace Talvo.Definitions;

public enum GameModeType : uint
{
    Story = 0x2F_01_01_01,
    SpyMission,
    FieldTraining,
    Campaign,
}
