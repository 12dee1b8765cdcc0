/*
 * Turns the balance document into typed tables and indexes them for the lookups in the rest of the
 * class. InitBalance calls one creator per table, and each creator ends in Create, which reads the
 * named section, builds the table and registers it by kind. Buyable and upgrade tables take a
 * detour through CreateGenericBalanceTable, which also adds them to _buyableTables. Once the last
 * table is assigned, OnBalanceLoaded is raised, so the properties must not be read before that.
 */
using Korvat.Json;
using Talvo.Balance.Data;
using static Talvo.Balance.TalvoBalanceKeys;

namespace Talvo.Balance;

/// <content>The tables. A table missing from the document stays null; the content build checks that none is missing.</content>
public partial class BalanceService
{
    public BuyableBalanceTable<CharacterSkinData> CharacterSkins { get; private set; } = null!;
    public BuyableBalanceTable<CharacterSkinVariantData> CharacterSkinVariants { get; private set; } = null!;
    public BuyableBalanceTable<VehicleSkinData> VehicleSkins { get; private set; } = null!;
    /// <summary>
    /// Upgrade tables are also added to _buyableTables, so GetBuyableBalanceData searches them by
    /// id too.
    /// </summary>
    public UpgradeBalanceTable<VehicleSkinUpgradeData> VehicleSkinUpgrades { get; private set; } = null!;
    public BuyableBalanceTable<GadgetSkinData> GadgetSkins { get; private set; } = null!;
    public UpgradeBalanceTable<GadgetSkinUpgradeData> GadgetSkinUpgrades { get; private set; } = null!;
    public BuyableBalanceTable<PassiveAbilityData> PassiveAbilities { get; private set; } = null!;
    /// <summary>
    /// This property shares its name with its row type. After new or as a type argument the name
    /// means the row type; used as a value it means this table.
    /// </summary>
    public UpgradeBalanceTable<PassiveAbilityUpgradeData> PassiveAbilityUpgradeData { get; private set; } = null!;
    public BalanceTable<AbilityData> Abilities { get; private set; } = null!;
    /// <summary>
    /// GetBuyableBalanceDataBySku first finds the currency with the SKU here, then the buyable row
    /// whose first price type is that currency's id.
    /// </summary>
    public BalanceTable<CurrencyData> Currencies { get; private set; } = null!;
    public BuyableBalanceTable<BundleData> Bundles { get; private set; } = null!;
    /// <summary>
    /// Unlike MysteryBoxContents, this is not a buyable table, so the buyable lookups do not see
    /// its rows.
    /// </summary>
    public BalanceTable<BundleContentData> BundleContents { get; private set; } = null!;
    public BuyableBalanceTable<MysteryBoxData> MysteryBoxes { get; private set; } = null!;
    public BuyableBalanceTable<MysteryBoxContentData> MysteryBoxContents { get; private set; } = null!;
    public BalanceTable<MysteryBoxRewardData> MysteryBoxReward { get; private set; } = null!;
    public BalanceTable<ObjectiveData> Objectives { get; private set; } = null!;
    public SortedBalanceTable<EpisodeData> Episodes { get; private set; } = null!;
    public SortedBalanceTable<LevelData> Levels { get; private set; } = null!;
    public BalanceTable<EnvironmentData> Environments { get; private set; } = null!;
    public BuyableBalanceTable<ReviveItemData> ReviveItems { get; private set; } = null!;
    public GeneralBalanceTable<GeneralData> General { get; private set; } = null!;
    public BalanceTable<BossData> Bosses { get; private set; } = null!;
    /// <summary>
    /// The order of this table can change after loading, because GetNextEndlessEvent sorts it by
    /// start date.
    /// </summary>
    public SortedBalanceTable<LiveOpsEndlessData> LiveOpsEndless { get; private set; } = null!;
    public SortedBalanceTable<EndlessLeagueData> EndlessLeague { get; private set; } = null!;
    /// <summary>
    /// LastReached returns the row before the first one whose threshold exceeds the value, so XP
    /// and Level must both ascend in sorted order. With XP thresholds 0, 100 and 250, a value of
    /// 120 gives the second row.
    /// </summary>
    public SortedBalanceTable<XPSystemData> XPSystem { get; private set; } = null!;
    public BalanceTable<PigeonSkinData> Pigeons { get; private set; } = null!;
    public BalanceTable<NotificationData> Notification { get; private set; } = null!;
    public BalanceTable<AchievementData> Achievement { get; private set; } = null!;
    public BalanceTable<GameModeData> GameMode { get; private set; } = null!;
    public BalanceTable<DailyTaskSettingsData> DailyTaskSettings { get; private set; } = null!;
    public BalanceTable<DailyTaskData> DailyTask { get; private set; } = null!;
    /// <summary>
    /// GetDailyTaskRewards draws by position within each type from a generator seeded by the day,
    /// so adding or reordering rows can change the rewards of a given day.
    /// </summary>
    public BalanceTable<DailyTaskRewardData> DailyTaskReward { get; private set; } = null!;
    public BuyableBalanceTable<DailyDealData> DailyDeal { get; private set; } = null!;
    public BalanceTable<DailyDealLiveOpsData> DailyDealLiveOps { get; private set; } = null!;
    public SortedBalanceTable<SpecialOfferData> SpecialOffer { get; private set; } = null!;
    public BuyableBalanceTable<CollectionMaterialData> CollectionMaterial { get; private set; } = null!;
    public BalanceTable<DailyLoginRewardData> DailyLoginReward { get; private set; } = null!;
    public UpgradeBalanceTable<CharacterSkinLevelData> CharacterSkinLevels { get; private set; } = null!;
    /// <summary>
    /// GetVehicleIDByCharacterSkinID takes the first ability reference of the vehicle kind, so row
    /// order matters if an agent has several.
    /// </summary>
    public BalanceTable<CharacterSkinAbilityData> CharacterSkinAbilities { get; private set; } = null!;

    /// <summary>Parses the whole document; call it once. A parse error stops the reading and propagates to the caller.</summary>
    public void InitBalance(JObject document)
    {
        // The order of the buyable and upgrade calls is also their search order in _buyableTables.
        // If rows of two tables share a placement, the lookup returns the one from the table
        // created first.
        CharacterSkins = CreateBuyableBalanceTable(document, CHARACTER_SKIN, row => new CharacterSkinData(row));
        CharacterSkinVariants = CreateBuyableBalanceTable(document, CHARACTER_SKIN_VARIANT, row => new CharacterSkinVariantData(row));
        VehicleSkins = CreateBuyableBalanceTable(document, VEHICLE_SKIN, row => new VehicleSkinData(row));
        VehicleSkinUpgrades = CreateUpgradeBalanceTable(document, VEHICLE_SKIN_UPGRADE, row => new VehicleSkinUpgradeData(row));
        GadgetSkins = CreateBuyableBalanceTable(document, GADGET_SKIN, row => new GadgetSkinData(row));
        GadgetSkinUpgrades = CreateUpgradeBalanceTable(document, GADGET_SKIN_UPGRADE, row => new GadgetSkinUpgradeData(row));
        PassiveAbilities = CreateBuyableBalanceTable(document, PASSIVE_ABILITY, row => new PassiveAbilityData(row));
        PassiveAbilityUpgradeData = CreateUpgradeBalanceTable(document, PASSIVE_ABILITY_UPGRADE, row => new PassiveAbilityUpgradeData(row));
        Abilities = CreateBalanceTable(document, ABILITY, row => new AbilityData(row));
        Currencies = CreateBalanceTable(document, CURRENCY, row => new CurrencyData(row));
        Bundles = CreateBuyableBalanceTable(document, BUNDLE, row => new BundleData(row));
        BundleContents = CreateBalanceTable(document, BUNDLE_CONTENT, row => new BundleContentData(row));
        MysteryBoxes = CreateBuyableBalanceTable(document, MYSTERY_BOX, row => new MysteryBoxData(row));
        MysteryBoxContents = CreateBuyableBalanceTable(document, MYSTERY_BOX_CONTENT, row => new MysteryBoxContentData(row));
        MysteryBoxReward = CreateBalanceTable(document, MYSTERY_BOX_REWARD, row => new MysteryBoxRewardData(row));
        Objectives = CreateBalanceTable(document, OBJECTIVE, row => new ObjectiveData(row));
        Episodes = CreateSortedBalanceTable(document, EPISODE, row => new EpisodeData(row));
        Levels = CreateSortedBalanceTable(document, LEVEL, row => new LevelData(row));
        Environments = CreateBalanceTable(document, ENVIRONMENT, row => new EnvironmentData(row));
        ReviveItems = CreateBuyableBalanceTable(document, REVIVE_ITEM, row => new ReviveItemData(row));
        // GeneralData has its own creator, and CreateBalanceTable would reject it at run time.
        General = CreateGeneralBalanceTable(document, GENERAL, row => new GeneralData(row));
        Bosses = CreateBalanceTable(document, BOSS, row => new BossData(row));
        LiveOpsEndless = CreateSortedBalanceTable(document, LIVE_OPS_ENDLESS, row => new LiveOpsEndlessData(row));
        EndlessLeague = CreateSortedBalanceTable(document, ENDLESS_LEAGUE, row => new EndlessLeagueData(row));
        XPSystem = CreateSortedBalanceTable(document, XP_SYSTEM, row => new XPSystemData(row));
        Pigeons = CreateBalanceTable(document, PIGEON_SKIN, row => new PigeonSkinData(row));
        Notification = CreateBalanceTable(document, NOTIFICATION, row => new NotificationData(row));
        Achievement = CreateBalanceTable(document, ACHIEVEMENT, row => new AchievementData(row));
        GameMode = CreateBalanceTable(document, GAME_MODE, row => new GameModeData(row));
        DailyTaskSettings = CreateBalanceTable(document, DAILY_TASK_SETTINGS, row => new DailyTaskSettingsData(row));
        DailyTask = CreateBalanceTable(document, DAILY_TASK, row => new DailyTaskData(row));
        DailyTaskReward = CreateBalanceTable(document, DAILY_TASK_REWARD, row => new DailyTaskRewardData(row));
        DailyDeal = CreateBuyableBalanceTable(document, DAILY_DEAL, row => new DailyDealData(row));
        DailyDealLiveOps = CreateBalanceTable(document, DAILY_DEAL_LIVE_OPS, row => new DailyDealLiveOpsData(row));
        SpecialOffer = CreateSortedBalanceTable(document, SPECIAL_OFFER, row => new SpecialOfferData(row));
        CollectionMaterial = CreateBuyableBalanceTable(document, COLLECTION_MATERIAL, row => new CollectionMaterialData(row));
        DailyLoginReward = CreateBalanceTable(document, DAILY_LOGIN_REWARD, row => new DailyLoginRewardData(row));
        CharacterSkinLevels = CreateUpgradeBalanceTable(document, CHARACTER_SKIN_LEVEL, row => new CharacterSkinLevelData(row));
        CharacterSkinAbilities = CreateBalanceTable(document, CHARACTER_SKIN_ABILITY, row => new CharacterSkinAbilityData(row));
        // Raised last, so that handlers can read tables from the whole document. A parse error
        // above skips it.
        OnBalanceLoaded.Raise();
    }

    /// <summary>
    /// The constraint also admits the specialised row types, so the checks reject them at run time,
    /// before the document is read. For example, LevelData is a SortedBalanceData and throws with a
    /// hint to call CreateSortedBalanceTable.
    /// </summary>
    public BalanceTable<T> CreateBalanceTable<T>(JObject document, string name, Func<JObject, T> read)
        where T : BalanceData
    {
        ThrowIfDerivedFrom<T, BuyableBalanceData>("Buyable");
        ThrowIfDerivedFrom<T, SortedBalanceData>("Sorted");
        ThrowIfDerivedFrom<T, GeneralData>("General");
        return Create(document, name, content => new BalanceTable<T>(content, name, read));
    }

    public SortedBalanceTable<T> CreateSortedBalanceTable<T>(JObject document, string name, Func<JObject, T> read)
        where T : SortedBalanceData
    {
        // A row type that is both sorted and buyable must use the buyable creator, since this path
        // would leave its table out of _buyableTables.
        ThrowIfDerivedFrom<T, BuyableBalanceData>("Buyable");
        return Create(document, name, content => new SortedBalanceTable<T>(content, name, read));
    }

    /// <summary>
    /// Needs no type check: the constraint already demands a buyable row, and the generic creator
    /// does the extra registration.
    /// </summary>
    public BuyableBalanceTable<T> CreateBuyableBalanceTable<T>(JObject document, string name, Func<JObject, T> read)
        where T : BuyableBalanceData =>
        CreateGenericBalanceTable(document, name, content => new BuyableBalanceTable<T>(content, name, read));

    public UpgradeBalanceTable<T> CreateUpgradeBalanceTable<T>(JObject document, string name, Func<JObject, T> read)
        where T : UpgradeBalanceData =>
        CreateGenericBalanceTable(document, name, content => new UpgradeBalanceTable<T>(content, name, read));

    /// <summary>
    /// Goes straight to Create, so the general settings are registered by kind but stay out of the
    /// buyable lookups.
    /// </summary>
    public GeneralBalanceTable<T> CreateGeneralBalanceTable<T>(JObject document, string name, Func<JObject, T> read)
        where T : GeneralData => Create(document, name, content => new GeneralBalanceTable<T>(content, name, read));

    /// <summary>Creates a table of any class and registers it as buyable.</summary>
    public T CreateGenericBalanceTable<T>(JObject document, string name, Func<JObject, T> build)
        where T : class, IBalanceTable
    {
        var table = Create(document, name, build);
        // A section missing from the document yields null, which must stay out of the list because
        // the buyable lookups call methods on each entry.
        if (table != null)
            _buyableTables.Add(table);
        // The operator only silences the nullability warning; a null still reaches the property.
        return table!;
    }

    /// <summary>Registers the table for its kind, so that its rows can be found by id alone. Each kind has one table.</summary>
    public void RegisterTable(string name, IBalanceTable table)
    {
        _tables[table.Kind] = name;
        // Add throws if the kind is already present, so two tables of one kind, or a second
        // InitBalance on the same service, fail here.
        _balanceTables.Add(table.Kind, table);
    }

    private static void ThrowIfDerivedFrom<T, TBase>(string kind)
    {
        // Also true when T is TBase itself, so GeneralData is caught as well as its subclasses.
        // The kind completes the method name in the message: "Sorted" gives
        // CreateSortedBalanceTable.
        if (typeof(T).IsAssignableTo(typeof(TBase)))
            throw new ApplicationException($"Generic type error. Call Create{kind}BalanceTable for {typeof(TBase).Name}");
    }

    private T Create<T>(JObject document, string name, Func<JObject, T> build)
        where T : class, IBalanceTable
    {
        // A missing section is no error here: nothing is built or registered, and the caller
        // receives null.
        if (!document.TryGetValue(name, out var content))
            return null!;
        var table = build(content.AsObject());
        // Registration needs the Kind of the finished table, so it follows the build. If the build
        // throws, no entry is left behind for that table.
        RegisterTable(name, table);
        return table;
    }
}
