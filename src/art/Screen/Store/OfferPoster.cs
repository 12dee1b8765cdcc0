/*
 * Lists the special offers; their names identify textures and their numbers seed skylines.
 */
namespace Talvo.Art.Screen.Store;

public enum OfferPoster
{
    FirstKit,
    Welcome,
    Comeback,
    NoAds,
    Gizmos,
    Gears,
    Chemicals,
    Rennik,
    Dravel,
    Yarla,
}
