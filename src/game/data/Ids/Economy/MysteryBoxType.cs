/*
 * Identifies mystery boxes by item id under kind 0x20; TutorialBox differs from DropBox1 only in
 * its sub-kind byte.
 */
namespace Talvo.Definitions;

public enum MysteryBoxType : uint
{
    CommonBox = 0x20_01_01_01,
    SpecialBox,
    LegendaryBox,

    UniqueBox = 0x20_01_02_01,

    DropBox1 = 0x20_01_03_01,
    DropBox2,
    DropBox3,

    TutorialBox = 0x20_02_03_01,
}
