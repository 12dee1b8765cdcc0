/*
 * Numbers the catalogs so that a value can index both AssetDataBase.Catalogs and the loaded array.
 * The order must match Catalogs row for row: Bosses is 13, as is its row. Add new members before
 * MAX, with a row at the same position.
 */
namespace Talvo.Data;

/// <summary>Identifies a catalog.</summary>
public enum DataBaseType
{
    LaneObjects = 0,
    Schemes,
    Roads,
    Characters,
    CharacterClasses,
    Vehicles,
    VehicleClasses,
    Currencies,
    MysteryBoxes,
    Gadgets,
    GameModes,
    Pigeons,
    PassiveAbilities,
    Bosses,
    Objectives,
    Abilities,
    Bundles,
    Environments,
    CollectionMaterial,
    SpecialOffer,
    EndlessLeague,
    VirtualCameras,
    General,
    LocalAssetBundles,
    GeneralAssets,
    PlayerIconCurrencies,
    PlayerNametagCurrencies,
    GUIPanels,
    Particles,
    AbilityTutorials,
    LaneObjectChangers,
    OnStart,

    /// <summary>Stands for no catalog.</summary>
    MAX,
}
