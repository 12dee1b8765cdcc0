/*
 * Lists card rarities from Common, the default at 0, to Legend at 3.
 */
namespace Talvo.Art.Screen;

public enum CardRarity
{
    Common,
    Rare,
    Epic,
    Legend,
}
