using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>
/// All items that a player owns or can own, by id. It starts with the balance defaults and is updated from responses; items are never
/// removed.
/// </summary>
public partial class UserInventory
{
    private readonly Dictionary<uint, InventoryItem> _items = [];

    /// <summary>Kinds are in the order in which their first item was added.</summary>
    private readonly OrderedDictionary<GameDataKind, List<InventoryItem>> _itemsByKind = [];
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly ItemFactory _factory;

    public UserInventory() => _factory = new(_balanceService, ServiceLocator.Get<LocalizationService>());

    /// <summary>Adds the default items or resets them to their defaults. Currency amounts and agent ranks are preserved.</summary>
    public void Init()
    {
        AddDefaults(_balanceService.CharacterSkins, -1);
        AddDefaults(_balanceService.VehicleSkins, 1);
        AddDefaults(_balanceService.GadgetSkins, 1);
        AddDefaults(_balanceService.PassiveAbilities, 1);
        AddDefaults(_balanceService.Pigeons, 0);
        AddDefaults(_balanceService.MysteryBoxes, 0);
        AddDefaults(_balanceService.Bundles, 0);
        foreach (var variant in _balanceService.CharacterSkinVariants.Rows.Values)
            AddDefaultBalanceData(variant, variant.IsFirst() ? 1 : 0);
        AddDefaults(_balanceService.CollectionMaterial, 0);
    }

    public InventoryItem? AddDefaultBalanceData(BalanceData data, int amount) =>
        SetItem(new(data.Kind, data.SubKind, data.SubID, data.Type, amount));

    /// <summary>Locks an upgradeable item until the server sends its level.</summary>
    public void DoMagicWithUpgradeableItem(InventoryItem? item) => (item as UpgradeableItem)?.SetUpgradeLevel(-1);

    /// <summary>Sets an item's amount, creating the item if needed. Returns null if the id is unknown or cannot be owned.</summary>
    public InventoryItem? SetItem(ItemProperties itemProps) =>
        IsValidBalanceItem(itemProps) ? UpdateItem(itemProps) ?? CreateItem(itemProps) : null;

    public bool IsValidBalanceItem(ItemProperties item) => item.Id != 0 && _balanceService.TryGetBalanceData(item.Id, out _);

    public InventoryItem? UpdateItem(ItemProperties itemProps)
    {
        var item = GetItem(itemProps.Id);
        item?.Set(itemProps.Amount);
        return item;
    }

    public InventoryItem? CreateItem(ItemProperties itemProps)
    {
        if (_factory.TryCreateItem(itemProps) is not { } item)
            return null;
        _items.Add(item.ID, item);
        if (!_itemsByKind.TryGetValue(item.Kind, out var items))
            _itemsByKind.Add(item.Kind, items = []);
        items.Add(item);
        return item;
    }

    /// <summary>Applies item amounts from a response.</summary>
    public void UpdateInventory(JValue? value)
    {
        foreach (var item in value?.AsArray() ?? JArray.Empty)
            SetItem(new(item.AsObject()));
    }

    /// <summary>Applies agent ranks from a response.</summary>
    public void UpdateCharacters(JArray? characterUpgrades)
    {
        foreach (var upgrade in characterUpgrades ?? JArray.Empty)
            GetCharaterSkin(upgrade[CHARACTER_ID])?.SetLevel(upgrade[LEVEL]);
    }

    /// <summary>Applies skill levels from a response to the skills and their items.</summary>
    public void UpdateAbilities(JArray? upgrades) => UpdateAbilities(upgrades, ABILITY_LEVEL);

    /// <inheritdoc cref="UpdateAbilities(JArray?)"/>
    public void UpdateUpgrades(JValue? value) => UpdateAbilities(value?.AsArray(), LEVEL);

    public InventoryItem? GetItem(uint id) => _items.GetValueOrDefault(id);

    public int GetItemAmount(uint id) => GetItem(id)?.Amount ?? 0;

    public bool HasItem(uint id) => HasItem(GetItem(id));

    public bool HasItem(InventoryItem? item) => item is { Amount: > 0 };

    public CharacterSkin? GetCharaterSkin(uint id) => GetItem(id) as CharacterSkin;

    /// <summary>Returns all items of the first kind whose first item is a T, or null if there is no such kind.</summary>
    public List<T>? GetAllItem<T>()
        where T : InventoryItem => _itemsByKind.Values.FirstOrDefault(items => items[0] is T)?.OfType<T>().ToList();

    private IReadOnlyList<InventoryItem> ItemsOf(GameDataKind kind) => _itemsByKind.GetValueOrDefault(kind, []);

    private void AddDefaults(IBalanceTable table, int amount)
    {
        foreach (var row in table.GetBalanceDataRows().Values)
            DoMagicWithUpgradeableItem(AddDefaultBalanceData(row, amount));
    }

    private void UpdateAbilities(JArray? upgrades, string levelKey)
    {
        foreach (var upgrade in upgrades ?? JArray.Empty)
        {
            if (GetCharaterSkin(upgrade[CHARACTER_ID])?.GetAbilityById(upgrade[ABILITY_ID]) is not { } skill)
                continue;
            skill.SetLevel(upgrade[levelKey]);
            if (skill.AbilityReference is { } reference)
                (GetItem(reference.ID) as UpgradeableItem)?.SetUpgradeLevel(upgrade[levelKey]);
        }
    }
}
