/*
 * Identifies bundles by item id under kind 0x10, where the sub-kind byte separates groups such as
 * currency packs, energy and offers, and the sub-id counts within a group.
 */
namespace Talvo.Definitions;

public enum BundleType : uint
{
    SoftCurrencyPack1 = 0x10_01_01_01,
    SoftCurrencyPack2,
    SoftCurrencyPack3,
    SoftCurrencyPack4,
    SoftCurrencyPack5,
    SoftCurrencyPack6,

    HardCurrencyPack1 = 0x10_02_01_01,
    HardCurrencyPack2,
    HardCurrencyPack3,
    HardCurrencyPack4,
    HardCurrencyPack5,
    HardCurrencyPack6,
    HardCurrencyPackTest,

    Bundle4 = 0x10_03_01_01,
    Bundle5,

    /// <summary>
    /// Video and plain variants take turns in one count, so Energy2BundleVideo is 0x10_04_01_03; a
    /// new member between them would renumber the later ones.
    /// </summary>
    Energy1BundleVideo = 0x10_04_01_01,
    Energy1Bundle,
    Energy2BundleVideo,
    Energy2Bundle,

    WelcomeOffer = 0x10_05_01_01,
    StarterYarla1,
    StarterYarla2,
    StarterRennik1,
    StarterRennik2,
    StarterDravel1,
    ExtremeSale,

    DeeplinkReferralReward = 0x10_06_01_01,
    DeeplinkInviteeReward,

    BaseInventoryBundle = 0x10_07_01_01,

    ContinueRun1 = 0x10_08_01_01,
    ContinueRun2,

    RemoveAdsBundle = 0x10_09_01_01,
}
