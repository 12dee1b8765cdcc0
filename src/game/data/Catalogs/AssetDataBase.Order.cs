using Talvo.Data.Environment;
using Talvo.Data.General;

namespace Talvo.Data;

/// <content>The list of catalogs.</content>
public sealed partial class AssetDataBase
{
    /// <summary>Indexed by <see cref="DataBaseType"/>.</summary>
    internal static readonly (string Path, Type Class)[] Catalogs =
    [
        ("db/laneObjects", typeof(LaneObjectDataBase)),
        ("db/schemes", typeof(SchemeDataBase)),
        ("db/roads", typeof(RoadDataBase)),
        ("db/characters", typeof(CharacterDataBase)),
        ("db/characterClasses", typeof(CharacterClassDataBase)),
        ("db/vehicles", typeof(VehicleDataBase)),
        ("db/vehicleClasses", typeof(VehicleClassDataBase)),
        ("db/currencies", typeof(CurrencyDataBase)),
        ("db/mysteryBoxes", typeof(MysteryBoxDataBase)),
        ("db/gadgets", typeof(GadgetDataBase)),
        ("db/gameModes", typeof(GameModeDataBase)),
        ("db/pigeons", typeof(PigeonDataBase)),
        ("db/passiveAbilities", typeof(PassiveAbilityDataBase)),
        ("db/bosses", typeof(BossModeDataBase)),
        ("db/objectives", typeof(ObjectiveDataBase)),
        ("db/abilities", typeof(AbilityDataBase)),
        ("db/bundles", typeof(BundleDataBase)),
        ("db/environments", typeof(EnvironmentDataBase)),
        ("db/collectionMaterial", typeof(CollectionMaterialDataBase)),
        ("db/specialoffers", typeof(SpecialOfferDataBase)),
        ("db/endlessleagues", typeof(EndlessLeagueDataBase)),
        ("db/virtualcameras", typeof(VirtualCameraDataBase)),
        ("db/general", typeof(GeneralDataBase)),
        ("db/assetbundles", typeof(LocalAssetBundleDataBase)),
        ("db/generalassets", typeof(GeneralAssetDataBase)),
        ("db/playericoncurrencies", typeof(PlayerIconCurrencyDataBase)),
        ("db/playernametagcurrencies", typeof(PlayerNametagCurrencyDataBase)),
        ("db/guipanels", typeof(GUIPanelDataBase)),
        ("db/particles", typeof(ParticleAssetDataBase)),
        ("db/abilitytutorials", typeof(AbilityTutorialDataBase)),
        ("db/laneobjectchangers", typeof(LaneObjectChangerDatabase)),
        ("db/onstart", typeof(OnStartDataBase)),
    ];
}
