/*
 * Pairs a skill's balance row with the item behind it and its upgrade rows, and tracks the level
 * as an index into those rows.
 */
using Talvo.Balance.Data;

namespace Talvo.Player;

/// <inheritdoc cref="ISkinAbility"/>
public class CharacterSkinAbility(
    CharacterSkinAbilityData balanceReference,
    UpgradeableBalanceData? abilityReference,
    IReadOnlyList<BuyableBalanceData> abilityUpgrades
) : ISkinAbility
{
    public CharacterSkinAbilityData BalanceReference { get; } = balanceReference;
    public UpgradeableBalanceData? AbilityReference { get; } = abilityReference;
    public IReadOnlyList<BuyableBalanceData> AbilityUpgrades { get; } = abilityUpgrades;
    public int CurrentLevelIndex { get; private set; } = -1;

    public BuyableBalanceData? CurrentUpgradeBalanceReference => CurrentLevelIndex < 0 ? null : AbilityUpgrades[CurrentLevelIndex];
    public BuyableBalanceData? NextUpgradeBalanceReference => HasMoreLevels() ? AbilityUpgrades[CurrentLevelIndex + 1] : null;

    /// <summary>
    /// Takes the zero-based index itself, unlike CharacterSkin.SetLevel, which takes a 1-based
    /// rank. It must stay below the number of upgrade rows.
    /// </summary>
    public void SetLevel(int level) => CurrentLevelIndex = level;

    /// <summary>
    /// With three rows this holds at -1, 0 and 1; with none it is false even at -1.
    /// </summary>
    public bool HasMoreLevels() => CurrentLevelIndex < AbilityUpgrades.Count - 1;
}
