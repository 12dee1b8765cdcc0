/*
 * Names the parts of the balance document in one place, so that code reading it does not repeat
 * the strings. BalanceTable uses the first two groups to read a table's header and to filter and
 * group its rows; the remaining constants name whole tables. The values must match the document
 * exactly, including case: fields are lower case, table names are not. As constants they are
 * copied into assemblies that use them, so those must be rebuilt after a change.
 */
namespace Talvo.Balance;

/// <summary>Keys of the balance document: the fields common to all tables and rows, and the table names.</summary>
public static class TalvoBalanceKeys
{
    /// <summary>
    /// Read once per table, next to the kind, not per row.
    /// </summary>
    public const string VERSION = "version";
    public const string KIND = "kind";
    /// <summary>
    /// The array of a table's rows. An available element that is not a JSON object makes the
    /// table's constructor throw.
    /// </summary>
    public const string PROTOTYPES = "prototypes";

    /// <summary>
    /// Must be unique among the available rows of a table, or loading it throws.
    /// </summary>
    public const string ID = "id";
    /// <summary>
    /// The id of the row that this one belongs to, such as the item of an upgrade. Rows that have
    /// this field can be found through GetDataByReference.
    /// </summary>
    public const string REFERENCE = "ref";
    /// <summary>
    /// Optional: a row without it counts as available, and 0 hides the row.
    /// </summary>
    public const string IS_AVAILABLE = "isavailable";

    public const string CHARACTER_SKIN = "CharacterSkin";
    public const string CHARACTER_SKIN_VARIANT = "CharacterSkinVariant";
    public const string VEHICLE_SKIN = "VehicleSkin";
    public const string VEHICLE_SKIN_UPGRADE = "VehicleSkinUpgrade";
    public const string GADGET_SKIN = "GadgetSkin";
    public const string GADGET_SKIN_UPGRADE = "GadgetSkinUpgrade";
    public const string PASSIVE_ABILITY = "PassiveAbility";
    public const string PASSIVE_ABILITY_UPGRADE = "PassiveAbilityUpgrade";
    public const string ABILITY = "Ability";
    public const string CURRENCY = "Currency";
    public const string BUNDLE = "Bundle";
    public const string BUNDLE_CONTENT = "BundleContent";
    public const string MYSTERY_BOX = "MysteryBox";
    public const string MYSTERY_BOX_CONTENT = "MysteryBoxContent";
    public const string MYSTERY_BOX_REWARD = "MysteryBoxReward";
    /// <summary>
    /// The ids of these rows are ObjectiveKeys values, so both must change together.
    /// </summary>
    public const string OBJECTIVE = "Objective";
    public const string EPISODE = "Episode";
    public const string LEVEL = "Level";
    public const string ENVIRONMENT = "Environment";
    public const string REVIVE_ITEM = "ReviveItem";
    /// <summary>
    /// Its rows are looked up by casting a General value to the row id.
    /// </summary>
    public const string GENERAL = "General";
    public const string BOSS = "Boss";
    public const string LIVE_OPS_ENDLESS = "LiveOpsEndless";
    public const string ENDLESS_LEAGUE = "EndlessLeague";
    /// <summary>
    /// Keeps both letters of the abbreviation in upper case, unlike a plain conversion of the
    /// constant's name; the IAP tables do the same.
    /// </summary>
    public const string XP_SYSTEM = "XPSystem";
    public const string PIGEON_SKIN = "PigeonSkin";
    public const string NOTIFICATION = "Notification";
    public const string ACHIEVEMENT = "Achievement";
    public const string GAME_MODE = "GameMode";
    public const string DAILY_TASK_SETTINGS = "DailyTaskSettings";
    /// <summary>
    /// Each of these rows references a row of the settings table above, which holds the count and
    /// points for its type.
    /// </summary>
    public const string DAILY_TASK = "DailyTask";
    public const string DAILY_TASK_REWARD = "DailyTaskReward";
    public const string DAILY_DEAL = "DailyDeal";
    public const string DAILY_DEAL_LIVE_OPS = "DailyDealLiveOps";
    public const string SPECIAL_OFFER = "SpecialOffer";
    public const string COLLECTION_MATERIAL = "CollectionMaterial";
    public const string DAILY_LOGIN_REWARD = "DailyLoginReward";
    public const string CHARACTER_SKIN_LEVEL = "CharacterSkinLevel";
    public const string CHARACTER_SKIN_ABILITY = "CharacterSkinAbility";

    // Tables of the server and the level tools, which the client ignores.
    public const string BASE_INVENTORY = "BaseInventory";
    public const string CHARACTER_CLASS = "CharacterClass";
    public const string CHARACTER_SKIN_RANK = "CharacterSkinRank";
    public const string VEHICLE = "Vehicle";
    public const string IAP = "IAP";
    public const string IAP_CONTENT = "IAPContent";
    public const string STAGE = "Stage";
    public const string SCHEME = "Scheme";
    public const string SCHEME_SWITCH = "SchemeSwitch";
    public const string SCHEME_SWITCH_ENDLESS = "SchemeSwitchEndless";
    public const string LANE_OBJECT = "LaneObject";
    public const string LANE_OBJECT_TYPE = "LaneObjectType";
    public const string ROAD_TYPE = "RoadType";
    public const string ROAD = "Road";
    public const string SUB_ENVIRONMENT = "SubEnvironment";
    public const string SET = "Set";
    public const string SET_SCHEME = "SetScheme";
    public const string SPRITE = "Sprite";
    public const string RATE_ME = "RateMe";
}
