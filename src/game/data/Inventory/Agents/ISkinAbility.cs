using Talvo.Balance.Data;

namespace Talvo.Player;

/// <summary>A skill of an agent.</summary>
public interface ISkinAbility
{
    CharacterSkinAbilityData BalanceReference { get; }

    /// <summary>The gadget, vehicle or passive ability behind the skill.</summary>
    UpgradeableBalanceData? AbilityReference { get; }

    /// <summary>Null while the skill is locked.</summary>
    BuyableBalanceData? CurrentUpgradeBalanceReference { get; }

    /// <summary>Null at the last level.</summary>
    BuyableBalanceData? NextUpgradeBalanceReference { get; }

    /// <summary>One row per level.</summary>
    IReadOnlyList<BuyableBalanceData> AbilityUpgrades { get; }

    /// <summary>-1 while the skill is locked.</summary>
    int CurrentLevelIndex { get; }
    void SetLevel(int level);
    bool HasMoreLevels();
}
