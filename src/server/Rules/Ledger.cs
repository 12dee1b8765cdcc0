using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Server.Players;

namespace Talvo.Server.Rules;

/// <summary>Changes a player's inventory and records the changes for the response.</summary>
internal sealed class Ledger(PlayerState player, BalanceService balance, DateTime now, Random random)
{
    private const int FirstSkills = 2;

    private readonly HashSet<uint> _changed = [];
    private readonly OrderedDictionary<InventoryChangeType, OrderedDictionary<uint, int>> _gains = [];

    public EnergyClock Energy { get; } = new(balance, now);
    public ObjectiveTally Objectives { get; } = new();

    /// <summary>Grants an item. Bundles and mystery boxes are opened immediately. Id 0 is ignored.</summary>
    public void Give(InventoryChangeType reason, uint item, int amount)
    {
        if (item == 0 || amount <= 0)
            return;
        switch (BalanceUtils.GetGameDataKind(item))
        {
            // This bundle has no contents; the client recognizes it among the gains by its own id.
            case GameDataKind.Bundle when item == (uint)BundleType.RemoveAdsBundle:
                player.HasNoAds = true;
                Add(reason, item, 1);
                break;
            case GameDataKind.Bundle:
                foreach (var content in balance.BundleContents.GetDataByReference(item) ?? [])
                    Give(reason, content.RewardID, int.CreateSaturating((long)content.RewardValue * amount));
                break;
            case GameDataKind.MysteryBox:
                for (var i = 0; i < amount; i++)
                    foreach (var (content, count) in MysteryBoxDraw.Open(item, balance, random))
                        Give(reason, content, count);
                break;
            case GameDataKind.CharacterSkin:
                if (Unlock(item))
                    Count(reason, item, 1);
                break;
            default:
                Add(reason, item, amount);
                break;
        }
    }

    /// <summary>Grants items from parallel arrays of ids and amounts.</summary>
    public void Give(InventoryChangeType reason, uint[] items, int[] amounts, int times = 1)
    {
        foreach (var (item, amount) in items.Zip(amounts))
            Give(reason, item, int.CreateSaturating((long)amount * times));
    }

    /// <summary>Deducts an item, or rejects the request if the player has too little.</summary>
    public void Take(uint item, int amount)
    {
        if (balance.Currencies[item]?.IsEnergy() == true)
            Energy.Refill(player, item);
        if (player.AmountOf(item) < amount)
            throw new TalvoException(
                $"The player has too little of {BalanceUtils.FormatId(item)}.",
                item is BalanceUtils.SOFT_CURRECY_ID or BalanceUtils.HARD_CURRECY_ID
                    ? TalvoServerErrorCode.NotEnoughMoney
                    : TalvoServerErrorCode.NotEnoughAmount
            );
        Set(item, player.AmountOf(item) - amount);
        Objectives.AddSpent(item, amount);
    }

    /// <summary>Unlocks an agent with its starting skills. Returns false if the player already owns it.</summary>
    public bool Unlock(uint agent)
    {
        if (player.Agents.ContainsKey(agent))
            return false;
        var skills = balance.CharacterSkinAbilities.GetDataByReference(agent) ?? [];
        player.Agents[agent] = new() { Skills = skills.Take(FirstSkills).ToDictionary(skill => skill.ID, _ => 0) };
        Set(agent, 1);
        return true;
    }

    /// <summary>Writes the new amounts of all changed items, and the gains grouped by reason.</summary>
    public void WriteTo(JObject response)
    {
        if (_changed.Count == 0)
            return;
        response[INVENTORY] = new JArray(_changed.Select(id => ItemJson.Describe(id, player.AmountOf(id))));
        if (_changed.Contains((uint)BundleType.RemoveAdsBundle))
            response[PREMIUM] = true;
        if (_gains.Count == 0)
            return;
        var amounts = _changed.ToDictionary(id => id, id => player.AmountOf(id) - _gains.Values.Sum(items => items.GetValueOrDefault(id)));
        var groups = new JObject();
        foreach (var (reason, items) in _gains)
            groups[$"{reason}"] = new JArray(items.Select(gain => Describe(gain.Key, gain.Value)));
        response[INVENTORY_REWARDS] = groups;

        // The client sums an item's gains across groups, so each group continues from the previous amount.
        JValue Describe(uint id, int gained)
        {
            var item = ItemJson.Describe(id, amounts[id] + gained);
            item[OLD_AMOUNT] = amounts[id];
            amounts[id] += gained;
            return item;
        }
    }

    private void Add(InventoryChangeType reason, uint item, int amount)
    {
        // Apply due refills first; they would be lost once the maximum is reached.
        if (balance.Currencies[item]?.IsEnergy() == true && (long)player.AmountOf(item) + amount >= Energy.MaximumOf(item))
            Energy.Refill(player, item);
        var sum = int.CreateSaturating((long)player.AmountOf(item) + amount);
        Count(reason, item, sum - player.AmountOf(item));
        Set(item, sum);
        Objectives.AddGained(item, amount);
    }

    private void Count(InventoryChangeType reason, uint item, int gained)
    {
        if (!_gains.TryGetValue(reason, out var items))
            _gains[reason] = items = [];
        items[item] = items.GetValueOrDefault(item) + gained;
    }

    private void Set(uint item, int amount)
    {
        player.Items[item] = amount;
        _changed.Add(item);
    }
}
