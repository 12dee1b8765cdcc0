/*
 * Names the four swipe directions; NONE is the default value.
 */
namespace Talvo.Character;

public enum SwipeType
{
    NONE = 0,
    UP = 1,
    DOWN = 2,
    LEFT = 3,
    RIGHT = 4,
}
