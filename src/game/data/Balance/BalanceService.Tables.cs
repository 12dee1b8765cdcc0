using System.Reflection;
using Korvat.Json;
using Talvo.Balance.Data;

namespace Talvo.Balance;

/// <content>
/// The tables. One that the document lacks stays null; the build sees to it that the game has them all.
/// </content>
public partial class BalanceService
{
    public BuyableBalanceTable<CharacterSkinData> CharacterSkins { get; private set; } = null!;
    public BuyableBalanceTable<CharacterSkinVariantData> CharacterSkinVariants { get; private set; } = null!;
    public BuyableBalanceTable<VehicleSkinData> VehicleSkins { get; private set; } = null!;
    public UpgradeBalanceTable<VehicleSkinUpgradeData> VehicleSkinUpgrades { get; private set; } = null!;
    public BuyableBalanceTable<GadgetSkinData> GadgetSkins { get; private set; } = null!;
    public UpgradeBalanceTable<GadgetSkinUpgradeData> GadgetSkinUpgrades { get; private set; } = null!;
    public BuyableBalanceTable<PassiveAbilityData> PassiveAbilities { get; private set; } = null!;
    public UpgradeBalanceTable<PassiveAbilityUpgradeData> PassiveAbilityUpgradeData { get; private set; } = null!;
    public BalanceTable<AbilityData> Abilities { get; private set; } = null!;
    public BalanceTable<CurrencyData> Currencies { get; private set; } = null!;
    public BuyableBalanceTable<BundleData> Bundles { get; private set; } = null!;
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
    public SortedBalanceTable<LiveOpsEndlessData> LiveOpsEndless { get; private set; } = null!;
    public SortedBalanceTable<EndlessLeagueData> EndlessLeague { get; private set; } = null!;
    public SortedBalanceTable<XPSystemData> XPSystem { get; private set; } = null!;
    public BalanceTable<PigeonSkinData> Pigeons { get; private set; } = null!;
    public BalanceTable<NotificationData> Notification { get; private set; } = null!;
    public BalanceTable<AchievementData> Achievement { get; private set; } = null!;
    public BalanceTable<GameModeData> GameMode { get; private set; } = null!;
    public BalanceTable<DailyTaskSettingsData> DailyTaskSettings { get; private set; } = null!;
    public BalanceTable<DailyTaskData> DailyTask { get; private set; } = null!;
    public BalanceTable<DailyTaskRewardData> DailyTaskReward { get; private set; } = null!;
    public BuyableBalanceTable<DailyDealData> DailyDeal { get; private set; } = null!;
    public BalanceTable<DailyDealLiveOpsData> DailyDealLiveOps { get; private set; } = null!;
    public SortedBalanceTable<SpecialOfferData> SpecialOffer { get; private set; } = null!;
    public BuyableBalanceTable<CollectionMaterialData> CollectionMaterial { get; private set; } = null!;
    public BalanceTable<DailyLoginRewardData> DailyLoginReward { get; private set; } = null!;
    public UpgradeBalanceTable<CharacterSkinLevelData> CharacterSkinLevels { get; private set; } = null!;
    public BalanceTable<CharacterSkinAbilityData> CharacterSkinAbilities { get; private set; } = null!;

    /// <summary>Reads the whole document, once. A fault in it leaves the rest unread and is the caller's to report.</summary>
    public void InitBalance(JObject document)
    {
        CharacterSkins = CreateBuyableBalanceTable<CharacterSkinData>(document, TalvoBalanceKeys.CHARACTER_SKIN);
        CharacterSkinVariants = CreateBuyableBalanceTable<CharacterSkinVariantData>(document, TalvoBalanceKeys.CHARACTER_SKIN_VARIANT);
        VehicleSkins = CreateBuyableBalanceTable<VehicleSkinData>(document, TalvoBalanceKeys.VEHICLE_SKIN);
        VehicleSkinUpgrades = CreateUpgradeBalanceTable<VehicleSkinUpgradeData>(document, TalvoBalanceKeys.VEHICLE_SKIN_UPGRADE);
        GadgetSkins = CreateBuyableBalanceTable<GadgetSkinData>(document, TalvoBalanceKeys.GADGET_SKIN);
        GadgetSkinUpgrades = CreateUpgradeBalanceTable<GadgetSkinUpgradeData>(document, TalvoBalanceKeys.GADGET_SKIN_UPGRADE);
        PassiveAbilities = CreateBuyableBalanceTable<PassiveAbilityData>(document, TalvoBalanceKeys.PASSIVE_ABILITY);
        PassiveAbilityUpgradeData = CreateUpgradeBalanceTable<PassiveAbilityUpgradeData>(
            document,
            TalvoBalanceKeys.PASSIVE_ABILITY_UPGRADE
        );
        Abilities = CreateBalanceTable<AbilityData>(document, TalvoBalanceKeys.ABILITY);
        Currencies = CreateBalanceTable<CurrencyData>(document, TalvoBalanceKeys.CURRENCY);
        Bundles = CreateBuyableBalanceTable<BundleData>(document, TalvoBalanceKeys.BUNDLE);
        BundleContents = CreateBalanceTable<BundleContentData>(document, TalvoBalanceKeys.BUNDLE_CONTENT);
        MysteryBoxes = CreateBuyableBalanceTable<MysteryBoxData>(document, TalvoBalanceKeys.MYSTERY_BOX);
        MysteryBoxContents = CreateBuyableBalanceTable<MysteryBoxContentData>(document, TalvoBalanceKeys.MYSTERY_BOX_CONTENT);
        MysteryBoxReward = CreateBalanceTable<MysteryBoxRewardData>(document, TalvoBalanceKeys.MYSTERY_BOX_REWARD);
        Objectives = CreateBalanceTable<ObjectiveData>(document, TalvoBalanceKeys.OBJECTIVE);
        Episodes = CreateSortedBalanceTable<EpisodeData>(document, TalvoBalanceKeys.EPISODE);
        Levels = CreateSortedBalanceTable<LevelData>(document, TalvoBalanceKeys.LEVEL);
        Environments = CreateBalanceTable<EnvironmentData>(document, TalvoBalanceKeys.ENVIRONMENT);
        ReviveItems = CreateBuyableBalanceTable<ReviveItemData>(document, TalvoBalanceKeys.REVIVE_ITEM);
        General = CreateGeneralBalanceTable<GeneralData>(document, TalvoBalanceKeys.GENERAL);
        Bosses = CreateBalanceTable<BossData>(document, TalvoBalanceKeys.BOSS);
        LiveOpsEndless = CreateSortedBalanceTable<LiveOpsEndlessData>(document, TalvoBalanceKeys.LIVE_OPS_ENDLESS);
        EndlessLeague = CreateSortedBalanceTable<EndlessLeagueData>(document, TalvoBalanceKeys.ENDLESS_LEAGUE);
        XPSystem = CreateSortedBalanceTable<XPSystemData>(document, TalvoBalanceKeys.XP_SYSTEM);
        Pigeons = CreateBalanceTable<PigeonSkinData>(document, TalvoBalanceKeys.PIGEON_SKIN);
        Notification = CreateBalanceTable<NotificationData>(document, TalvoBalanceKeys.NOTIFICATION);
        Achievement = CreateBalanceTable<AchievementData>(document, TalvoBalanceKeys.ACHIEVEMENT);
        GameMode = CreateBalanceTable<GameModeData>(document, TalvoBalanceKeys.GAME_MODE);
        DailyTaskSettings = CreateBalanceTable<DailyTaskSettingsData>(document, TalvoBalanceKeys.DAILY_TASK_SETTINGS);
        DailyTask = CreateBalanceTable<DailyTaskData>(document, TalvoBalanceKeys.DAILY_TASK);
        DailyTaskReward = CreateBalanceTable<DailyTaskRewardData>(document, TalvoBalanceKeys.DAILY_TASK_REWARD);
        DailyDeal = CreateBuyableBalanceTable<DailyDealData>(document, TalvoBalanceKeys.DAILY_DEAL);
        DailyDealLiveOps = CreateBalanceTable<DailyDealLiveOpsData>(document, TalvoBalanceKeys.DAILY_DEAL_LIVE_OPS);
        SpecialOffer = CreateSortedBalanceTable<SpecialOfferData>(document, TalvoBalanceKeys.SPECIAL_OFFER);
        CollectionMaterial = CreateBuyableBalanceTable<CollectionMaterialData>(document, TalvoBalanceKeys.COLLECTION_MATERIAL);
        DailyLoginReward = CreateBalanceTable<DailyLoginRewardData>(document, TalvoBalanceKeys.DAILY_LOGIN_REWARD);
        CharacterSkinLevels = CreateUpgradeBalanceTable<CharacterSkinLevelData>(document, TalvoBalanceKeys.CHARACTER_SKIN_LEVEL);
        CharacterSkinAbilities = CreateBalanceTable<CharacterSkinAbilityData>(document, TalvoBalanceKeys.CHARACTER_SKIN_ABILITY);
        OnBalanceLoaded.Raise();
    }

    public BalanceTable<T> CreateBalanceTable<T>(JObject document, string name)
        where T : BalanceData
    {
        Refuse<T, BuyableBalanceData>("Buyable");
        Refuse<T, SortedBalanceData>("Sorted");
        Refuse<T, GeneralData>("General");
        return Create(document, name, content => new BalanceTable<T>(content, name));
    }

    public SortedBalanceTable<T> CreateSortedBalanceTable<T>(JObject document, string name)
        where T : SortedBalanceData
    {
        Refuse<T, BuyableBalanceData>("Buyable");
        return Create(document, name, content => new SortedBalanceTable<T>(content, name));
    }

    public BuyableBalanceTable<T> CreateBuyableBalanceTable<T>(JObject document, string name)
        where T : BuyableBalanceData => Create(document, name, content => new BuyableBalanceTable<T>(content, name), isBuyable: true);

    public UpgradeBalanceTable<T> CreateUpgradeBalanceTable<T>(JObject document, string name)
        where T : UpgradeBalanceData => Create(document, name, content => new UpgradeBalanceTable<T>(content, name), isBuyable: true);

    public GeneralBalanceTable<T> CreateGeneralBalanceTable<T>(JObject document, string name)
        where T : GeneralData => Create(document, name, content => new GeneralBalanceTable<T>(content, name));

    /// <summary>For tables of a class that has no method here.</summary>
    public T CreateGenericBalanceTable<T>(JObject document, string name)
        where T : class, IBalanceTable =>
        Create(
            document,
            name,
            content =>
                (T)
                    Activator.CreateInstance(
                        typeof(T),
                        BindingFlags.DoNotWrapExceptions | BindingFlags.CreateInstance,
                        null,
                        [content, name],
                        null
                    )!,
            isBuyable: true
        );

    /// <summary>Names the table of a kind and makes its rows be found by their ids alone. A kind has one table.</summary>
    public void RegisterTable(string name, IBalanceTable table)
    {
        _tables[table.Kind] = name;
        _balanceTables.Add(table.Kind, table);
    }

    private static void Refuse<T, TRefused>(string kind)
    {
        if (typeof(T).IsAssignableTo(typeof(TRefused)))
            throw new ApplicationException($"Generic type error. Call Create{kind}BalanceTable for {typeof(TRefused).Name}");
    }

    private T Create<T>(JObject document, string name, Func<JObject, T> build, bool isBuyable = false)
        where T : class, IBalanceTable
    {
        if (!document.TryGetValue(name, out var content))
            return null!;
        var table = build(content.AsObject());
        if (isBuyable)
            _buyableTables.Add(table);
        RegisterTable(name, table);
        return table;
    }
}
