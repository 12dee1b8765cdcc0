/*
 * Numbers character classes from 1 to 3; these are plain numbers, not four-byte ids.
 */
namespace Talvo.Definitions;

public enum CharacterClassType
{
    Fast = 1,
    Normal = 2,
    Slow = 3,
}
