using Korvat.Localization;
using Korvat.Util;
using Talvo.Abilities;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>An item with upgrades, which add abilities: level -1 is locked, 0 unlocked. Levels are also the places of the upgrade rows.</summary>
public abstract class UpgradeableItem(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService)
{
    private readonly AbilityList _baseAbilities = new();
    private readonly List<(UpgradeBalanceData Row, AbilityList? Abilities)> _upgrades = [];
    private AbilityList? _actualAbilities;
    private int _upgradeLevel = -1;
    private UpgradeableBalanceData _skinData = null!;

    /// <summary>As the player counts.</summary>
    public int ActualDisplayUpgradeLevel => _upgradeLevel + 1;
    public int NextDisplayUpgradeLevel => _upgradeLevel + 2;

    public void SetUpgradeLevel(int upgradeLevel)
    {
        _upgradeLevel = upgradeLevel;
        _actualAbilities ??= new();
        _actualAbilities.Clear();
        _actualAbilities.AddRange(_baseAbilities);
        foreach (var (row, abilities) in _upgrades)
            if (row.UpgradeLevel <= upgradeLevel)
                _actualAbilities.AddRange(abilities);
    }

    public int GetActualUpgradeLevel() => _upgradeLevel;

    public int GetMaxUpgradeLevel() => _upgrades.Select(upgrade => upgrade.Row.UpgradeLevel).DefaultIfEmpty().Max();

    /// <summary>One level above the last upgrade.</summary>
    public bool IsFullyUpgraded() => _upgradeLevel == _upgrades.Count;

    public bool IsUnlocked() => _upgradeLevel >= 0;

    public UpgradeableBalanceData GetSkinData() => _skinData;

    /// <summary>What the item does at its level; null until it has been told one.</summary>
    public AbilityList? GetAbility() => _actualAbilities;

    public UpgradeBalanceData GetUpgradeBalanceDataOnLevel(int level) => _upgrades[level].Row;

    public UpgradeBalanceData GetActualUpgradeBalanceData() => GetUpgradeBalanceDataOnLevel(_upgradeLevel);

    public UpgradeBalanceData GetNextUpgradeBalanceData() => GetUpgradeBalanceDataOnLevel(_upgradeLevel + 1);

    /// <summary>What the upgrade to a level adds; null when it is nothing.</summary>
    public AbilityList? GetAbilitiesOnLevel(int level) => _upgrades[level].Abilities;

    /// <summary>A line for each kind of ability that the upgrade to a level adds.</summary>
    public string GetLevelAbilityDescription(int level) =>
        string.Join('\n', GetAbilitiesOnLevel(level)?.GetAbilityValues().Select(sum => sum.Key.GetDescription(sum.Value)) ?? []);

    /// <summary>Empty until the item has been told its level.</summary>
    public override string GetDescription() =>
        _actualAbilities is null ? "" : FormatUtil.FormatText(base.GetDescription(), GetDescriptionValues());

    public override string GetActualLevelAbilityDescription() => GetLevelAbilityDescription(_upgradeLevel);

    public string GetNextLevelAbilityDescription() => GetLevelAbilityDescription(_upgradeLevel + 1);

    /// <summary>To be called once by the constructor.</summary>
    /// <param name="ability">The kind that every upgrade raises.</param>
    /// <param name="reference">The item that it is raised for.</param>
    protected void Init(UpgradeableBalanceData skinData, uint ability, uint reference, IReadOnlyList<UpgradeBalanceData>? upgrades)
    {
        _skinData = skinData;
        if (skinData.Ability != 0)
            AddBaseAbility((AbilityKind)skinData.Ability, skinData.AbilityReference, skinData.AbilityValue);
        var data = _balanceService.Abilities[ability];
        foreach (var row in upgrades ?? [])
            if (_balanceService.IsAvailable(row.ID))
                _upgrades.Add((row, data is null ? null : new(new Ability(data, reference, row.AbilityValue, environment: 0))));
    }

    /// <summary>Adds what the item does at every level.</summary>
    protected void AddBaseAbility(AbilityKind kind, uint reference, float value) =>
        _baseAbilities.Add(new(_balanceService.Abilities[(uint)kind], reference, value, environment: 0));

    /// <summary>What the description has places for.</summary>
    protected abstract object[] GetDescriptionValues();

    /// <summary>The sum at the present level.</summary>
    protected float ValueOf(AbilityKind kind, uint reference) => _actualAbilities?.GetAbilityValue(kind, reference, environment: 0) ?? 0;
}
