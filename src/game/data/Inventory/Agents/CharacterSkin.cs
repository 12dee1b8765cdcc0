/*
 * Joins an agent's balance rows into ranks and skills and answers what can be upgraded next. The
 * constructor reads the rows once: CreateAbility picks the tables by the kind byte of a skill's
 * reference, and Create also records the skill's position in the matching dictionary. Afterwards
 * the levels change, on the agent through its SetLevel and on a skill through the skill's own.
 * Both start at -1, so set them before reading current levels.
 */
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>An agent with ranks and skills. No skill can be upgraded past the agent's rank.</summary>
public class CharacterSkin : InventoryItem
{
    /// <summary>
    /// Filled by Create while the constructor builds Abilities, so enumeration follows the order of
    /// the skills.
    /// </summary>
    private readonly OrderedDictionary<GadgetSkinData, int> _gadgets = [];
    private readonly OrderedDictionary<VehicleSkinData, int> _vehicles = [];
    private readonly OrderedDictionary<PassiveAbilityData, int> _passiveAbilities = [];

    public CharacterSkin(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
        : base(item, balanceService, localizationService)
    {
        SkinData = balanceService.CharacterSkins.Get(ID);
        // May be null, whereas the rows of ranks and skills go through RowsOf, which throws
        // instead.
        Variants = balanceService.CharacterSkinVariants.GetDataByReference(ID);
        Levels = [.. RowsOf(balanceService.CharacterSkinLevels, ID).Select(row => new CharacterSkinLevel(row))];
        // The spread runs the query at once, so the three dictionaries are complete when the
        // constructor ends; index 0 becomes position 1.
        Abilities = [.. RowsOf(balanceService.CharacterSkinAbilities, ID).Select((row, index) => CreateAbility(row, index + 1))];
    }

    /// <summary>Zero-based rank; -1 until the server sends it.</summary>
    public int CurrentLevelIndex { get; set; } = -1;
    public IReadOnlyList<ISkinAbility> Abilities { get; }
    public IReadOnlyList<CharacterSkinLevel> Levels { get; }
    public CharacterSkinData SkinData { get; }

    /// <summary>
    /// The gadgets among the skills, each with its 1-based skill position. <see cref="Vehicles"/> and <see cref="PassiveAbilities"/> work
    /// the same way.
    /// </summary>
    public IReadOnlyDictionary<GadgetSkinData, int> Gadgets => _gadgets;
    public IReadOnlyDictionary<VehicleSkinData, int> Vehicles => _vehicles;
    public IReadOnlyDictionary<PassiveAbilityData, int> PassiveAbilities => _passiveAbilities;
    public IReadOnlyList<CharacterSkinVariantData>? Variants { get; }

    public int DisplayCurrentLevelIndex => CurrentLevelIndex + 1;
    public int NextLevelIndex => CurrentLevelIndex < Levels.Count ? CurrentLevelIndex + 1 : -1;
    /// <summary>
    /// Throws while the rank is -1, so check the rank first.
    /// </summary>
    public CharacterSkinLevel CurrentSkinLevel => Levels[CurrentLevelIndex];
    /// <summary>
    /// At rank -1 this is the first rank, whose purchase unlocks the agent.
    /// </summary>
    public CharacterSkinLevel? NextSkinLevel => CanLevelUp ? Levels[CurrentLevelIndex + 1] : null;
    /// <summary>
    /// With five ranks this holds for indexes -1 to 3 and fails at 4.
    /// </summary>
    public bool CanLevelUp => CurrentLevelIndex < Levels.Count - 1;
    public UpgradeBalanceData BuyPriceBalanceReference => Levels[0].BalanceReference;

    /// <summary>Takes a 1-based rank.</summary>
    public void SetLevel(int level) => CurrentLevelIndex = level - 1;

    /// <summary>
    /// Matches the id of the skill's own row, not that of the gadget, vehicle or passive ability
    /// behind it, which GetAbilityIndexById compares.
    /// </summary>
    public ISkinAbility? GetAbilityById(uint abilityId) => Abilities.FirstOrDefault(ability => ability.BalanceReference.ID == abilityId);

    /// <summary>Returns the index of the first skill for a gadget, vehicle or passive ability id, or 0 if there is none.</summary>
    public int GetAbilityIndexById(uint abilityId) => Math.Max(0, IndexOf(ability => ability.AbilityReference?.ID == abilityId));

    /// <summary>
    /// Takes a zero-based index, so subtract 1 from a position in Gadgets. The comparison is
    /// strict: at rank index 2 a skill at level 1 may rise to 2 and must then wait for the next
    /// rank. A locked skill, at -1, can be opened from rank index 0 on.
    /// </summary>
    public bool IsAbilityUpgradeAllowed(int abilityIndex) =>
        Abilities[abilityIndex].CurrentLevelIndex < CurrentLevelIndex && Abilities[abilityIndex].HasMoreLevels();

    /// <summary>Returns the index of the first skill that has levels left, or -1.</summary>
    public int GetNextUnlockableAbilityIndex() => IndexOf(ability => ability.HasMoreLevels());

    public int SortedValue() => SkinData.SortedValue;

    private int IndexOf(Func<ISkinAbility, bool> predicate)
    {
        for (var i = 0; i < Abilities.Count; i++)
            if (predicate(Abilities[i]))
                return i;
        return -1;
    }

    /// <summary>
    /// The highest byte of the reference selects the tables. Another kind yields a skill without
    /// item or upgrades, for which HasMoreLevels is false, as -1 is not below 0 - 1.
    /// </summary>
    private CharacterSkinAbility CreateAbility(CharacterSkinAbilityData row, int position) =>
        BalanceUtils.GetGameDataKind(row.AbilityReference) switch
        {
            GameDataKind.GadgetSkin => Create(row, position, _gadgets, _balanceService.GadgetSkins, _balanceService.GadgetSkinUpgrades),
            GameDataKind.VehicleSkin => Create(row, position, _vehicles, _balanceService.VehicleSkins, _balanceService.VehicleSkinUpgrades),
            GameDataKind.PassiveAbility => Create(
                row,
                position,
                _passiveAbilities,
                _balanceService.PassiveAbilities,
                _balanceService.PassiveAbilityUpgradeData
            ),
            _ => new(row, null, []),
        };

    private static CharacterSkinAbility Create<TItem, TUpgrade>(
        CharacterSkinAbilityData row,
        int position,
        OrderedDictionary<TItem, int> positions,
        BalanceTable<TItem> items,
        BalanceTable<TUpgrade> upgrades
    )
        where TItem : UpgradeableBalanceData
        where TUpgrade : UpgradeBalanceData
    {
        var item = items.Get(row.AbilityReference);
        // If an item recurs as a key, the later position replaces the earlier one.
        positions[item] = position;
        return new(row, item, RowsOf(upgrades, item.ID));
    }

    /// <summary>
    /// Turns a null lookup into an exception that names the table and id, which
    /// ItemFactory.TryCreateItem logs.
    /// </summary>
    private static IReadOnlyList<T> RowsOf<T>(BalanceTable<T> table, uint id)
        where T : BalanceData =>
        table.GetDataByReference(id)
        ?? throw new InvalidDataException($"The table {table.Name} has no row for {BalanceUtils.FormatId(id)}.");
}
