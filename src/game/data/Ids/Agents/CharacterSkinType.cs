/*
 * Identifies agent skins by item id, whose sub-kind byte is the CharacterType number: Brisko1 has
 * 4.
 */
namespace Talvo.Definitions;

public enum CharacterSkinType : uint
{
    Yarla1 = 0x03_01_01_01,
    Yarla2,

    Dravel1 = 0x03_02_01_01,
    Dravel2,

    Rennik1 = 0x03_03_01_01,
    Rennik2,

    Brisko1 = 0x03_04_01_01,
    Brisko2,
}
