using Talvo.Balance.Utils;
using Talvo.Objectives;

namespace Talvo.Server.Rules;

/// <summary>What one request contributes to the objectives outside runs, such as spending, upgrading and playing a game mode.</summary>
internal sealed class ObjectiveTally
{
    /// <summary>Each material type has an objective for each of its first three rarities.</summary>
    private const int CountedRarities = 3;

    private readonly Dictionary<ObjectiveKeys, int> _amounts = [];

    public int this[uint objective] => _amounts.GetValueOrDefault((ObjectiveKeys)objective);

    public void Add(ObjectiveKeys objective, int amount = 1) =>
        _amounts[objective] = int.CreateSaturating((long)this[(uint)objective] + amount);

    public void AddSpent(uint item, int amount)
    {
        if (item == BalanceUtils.SOFT_CURRECY_ID)
            Add(ObjectiveKeys.SpendSoftCurrency, amount);
        else if (item == BalanceUtils.HARD_CURRECY_ID)
            Add(ObjectiveKeys.SpendHardCurrency, amount);
        else if (IsCurrency(item, CurrencyKeys.Material))
        {
            Add(ObjectiveKeys.SpendAnyMaterial, amount);
            var (type, rarity) = (BalanceUtils.GetType(item) - 1, BalanceUtils.GetSubID(item) - 1);
            if (rarity < CountedRarities)
                Add(ObjectiveKeys.SpendMaterial1 + (uint)(type * CountedRarities + rarity), amount);
        }
    }

    public void AddGained(uint item, int amount)
    {
        if (IsCurrency(item, CurrencyKeys.CollectionNMaterial))
            Add(ObjectiveKeys.CollectXCollectionItem, amount);
    }

    /// <param name="item">The gadget, vehicle or passive ability of the skill.</param>
    public void AddSkillUpgrade(uint item) =>
        Add(
            BalanceUtils.GetGameDataKind(item) switch
            {
                GameDataKind.GadgetSkin => ObjectiveKeys.UpgradeActiveAbility,
                GameDataKind.VehicleSkin => ObjectiveKeys.UpgradeVehicle,
                _ => ObjectiveKeys.UpgradePassiveAbility,
            }
        );

    private static bool IsCurrency(uint item, CurrencyKeys category) =>
        BalanceUtils.GetGameDataKind(item) == GameDataKind.Currency && BalanceUtils.GetSubKind(item) == (int)category;
}
