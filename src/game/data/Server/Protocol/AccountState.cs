/*
 * Numbers the account states; BANNED is 0 and thus the enum's default value.
 */
namespace Talvo.Definitions;

public enum AccountState
{
    BANNED = 0,
    NORMAL = 1,
    TEST = 2,
    SUPERUSER = 3,
    CLONED = 4,
}
