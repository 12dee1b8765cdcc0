using Korvat.Localization;
using Korvat.Util;
using Talvo.Abilities;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>
/// An item whose upgrades add abilities. Level -1 is locked and 0 unlocked; a level is also the index of its upgrade row.
/// </summary>
public abstract class UpgradeableItem(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
    : InventoryItem(item, balanceService, localizationService)
{
    private readonly AbilityList _baseAbilities = new();
    private readonly List<(UpgradeBalanceData Row, AbilityList? Abilities)> _upgrades = [];
    private AbilityList? _actualAbilities;
    private int _upgradeLevel = -1;
    private UpgradeableBalanceData _skinData = null!;

    /// <summary>The 1-based level shown to the player.</summary>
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

    /// <summary>True only at one level above the last upgrade row.</summary>
    public bool IsFullyUpgraded() => _upgradeLevel == _upgrades.Count;

    public bool IsUnlocked() => _upgradeLevel >= 0;

    public UpgradeableBalanceData GetSkinData() => _skinData;

    /// <summary>Returns the abilities at the current level, or null until a level has been set.</summary>
    public AbilityList? GetAbility() => _actualAbilities;

    public UpgradeBalanceData GetUpgradeBalanceDataOnLevel(int level) => _upgrades[level].Row;

    public UpgradeBalanceData GetActualUpgradeBalanceData() => GetUpgradeBalanceDataOnLevel(_upgradeLevel);

    public UpgradeBalanceData GetNextUpgradeBalanceData() => GetUpgradeBalanceDataOnLevel(_upgradeLevel + 1);

    /// <summary>Returns the abilities that the upgrade to this level adds, or null.</summary>
    public AbilityList? GetAbilitiesOnLevel(int level) => _upgrades[level].Abilities;

    /// <summary>Returns one line per ability kind that the upgrade to this level adds.</summary>
    public string GetLevelAbilityDescription(int level) =>
        string.Join('\n', GetAbilitiesOnLevel(level)?.GetAbilityValues().Select(sum => sum.Key.GetDescription(sum.Value)) ?? []);

    /// <summary>Empty until a level has been set.</summary>
    public override string GetDescription() =>
        _actualAbilities is null ? "" : FormatUtil.FormatText(base.GetDescription(), GetDescriptionValues());

    public override string GetActualLevelAbilityDescription() => GetLevelAbilityDescription(_upgradeLevel);

    public string GetNextLevelAbilityDescription() => GetLevelAbilityDescription(_upgradeLevel + 1);

    /// <summary>Call once from the constructor.</summary>
    /// <param name="ability">The ability kind that every upgrade raises.</param>
    /// <param name="reference">The item that the ability applies to.</param>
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

    /// <summary>Adds an ability that applies at every level.</summary>
    protected void AddBaseAbility(AbilityKind kind, uint reference, float value) =>
        _baseAbilities.Add(new(_balanceService.Abilities[(uint)kind], reference, value, environment: 0));

    /// <summary>Returns the format arguments of the description.</summary>
    protected abstract object[] GetDescriptionValues();

    /// <summary>Returns the summed ability value at the current level.</summary>
    protected float ValueOf(AbilityKind kind, uint reference) => _actualAbilities?.GetAbilityValue(kind, reference, environment: 0) ?? 0;
}
