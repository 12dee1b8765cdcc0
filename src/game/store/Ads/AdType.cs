/*
 * Tells a network which format of ad to cache, check or show.
 */
namespace Talvo.Ads;

public enum AdType
{
    Interstitial,
    Rewarded,
    Offerwall,
    Banner,
}
