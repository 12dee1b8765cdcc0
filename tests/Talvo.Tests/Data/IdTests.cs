/*
 * Pins down the numbers behind ids and enums. An id packs four numbers into one uint, one byte
 * each, and enum members must equal the packed ids of the rows they stand for, since code and
 * balance documents meet through these values. The last test follows the order in which
 * environments are promoted.
 */
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.Tests.Data;

public class IdTests
{
    [Theory]
    [InlineData(12, 1, 1, 1, 201392385)]
    [InlineData(27, 2, 1, 27, 453116187)]
    [InlineData(44, 0, 1, 1, 738197761)]
    [InlineData(255, 254, 253, 252, 0xFFFEFDFC)]
    public void An_id_holds_four_numbers(int kind, int subKind, int type, int subId, uint id)
    {
        Assert.Equal(id, BalanceUtils.GetID(kind, subKind, type, subId));
        // Unpacking has to return the same four numbers, also when they are large or 0.
        Assert.Equal(
            (kind, subKind, type, subId),
            (BalanceUtils.GetKind(id), BalanceUtils.GetSubKind(id), BalanceUtils.GetType(id), BalanceUtils.GetSubID(id))
        );
    }

    /// <summary>Most enum values are implicit, so checking the last of each range detects a missing member.</summary>
    [Theory]
    [InlineData("12.2.3.4", CurrencyType.Material34Currency)]
    [InlineData("12.4.1.22", CurrencyType.IAPEnergyPackCurrency)]
    [InlineData("12.6.4.2", CurrencyType.CharacterCardCurrencyBriskoCharacterSkin2)]
    [InlineData("12.10.1.27", CurrencyType.TutorialBoxCurrency)]
    [InlineData("12.13.1.51", CurrencyType.PlayerIcon51Currency)]
    [InlineData("12.14.1.40", CurrencyType.PlayerNametag40Currency)]
    [InlineData("27.2.1.39", General.TimeExtensionPickup)]
    [InlineData("27.9.1.22", General.VehicleHitScorePenalty)]
    [InlineData("11.1.1.15", AbilityKind.General_AddPigeonDurationBonus)]
    [InlineData("11.4.1.3", AbilityKind.Pigeon_StartWithPigeonDuration)]
    [InlineData("16.5.1.7", BundleType.ExtremeSale)]
    [InlineData("58.1.1.53", SpecialOfferType.General20)]
    [InlineData("1.1.5.4", PassiveAbilityType.ActionScoreJumpRennik2)]
    [InlineData("18.1.1.31", ObjectiveKeys.VehicleScore)]
    [InlineData("18.1.2.28", ObjectiveKeys.PigeonTimeDravel)]
    public void Enum_members_have_their_balance_ids(string id, Enum item) => Assert.Equal(BalanceDocuments.Id(id), Convert.ToUInt32(item));

    /// <summary>
    /// Production is the end of the chain and leads to NONE, and so does a number without a member.
    /// </summary>
    [Theory]
    [InlineData(EnvironmentType.DEV, EnvironmentType.INTERNAL_TEST, "DEV")]
    [InlineData(EnvironmentType.INTERNAL_TEST, EnvironmentType.TEST, "IT")]
    [InlineData(EnvironmentType.TEST, EnvironmentType.PRODUCTION, "TEST")]
    [InlineData(EnvironmentType.PRODUCTION, EnvironmentType.NONE, "PROD")]
    [InlineData((EnvironmentType)7, EnvironmentType.NONE, "7")]
    public void Builds_are_promoted_from_one_environment_to_the_next(EnvironmentType from, EnvironmentType next, string shortName)
    {
        Assert.Equal(next, from.Next());
        // A value without a short name is written as its number, so 7 gives the text 7.
        Assert.Equal(shortName, from.ToShortString());
    }
}
