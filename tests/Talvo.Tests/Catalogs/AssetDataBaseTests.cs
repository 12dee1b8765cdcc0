/*
 * Packs a set of small catalogs through CatalogTest and reads them back through the static lookups
 * of each data class. The entries are chosen so that keys and ids collide, which shows which one
 * wins. Other tests check that nested and polymorphic data survives packing, and that the cached
 * road settings are rebuilt after Clear.
 */
using Korvat.Assets;
using Talvo.Bosses;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Tests.Catalogs;

/// <summary>
/// The id 7 belongs to both a gadget and a character, and Glide_01 occurs twice, with ids 1 and 2.
/// The tests on lookup order depend on these duplicates.
/// </summary>
public sealed class AssetDataBaseTests()
    : CatalogTest(
        new GadgetDataBase
        {
            Entries =
            [
                new() { Type = GadgetType.Vacuum_01, UniqueID = 7 },
                new() { Type = GadgetType.Glide_01, UniqueID = 1 },
                new() { Type = GadgetType.Glide_01, UniqueID = 2 },
            ],
        },
        new CharacterDataBase { Entries = [new() { UniqueID = 7, Cinematics = [new() { Environment = GameEnvironmentType.Venice }] }] },
        new LaneObjectDataBase
        {
            Entries =
            [
                new() { Prefab = new() { Name = "LO_Crate" } },
                new()
                {
                    Prefab = new() { Name = "LO_Pigeon" },
                    ForceLoad = true,
                },
            ],
        },
        new LaneObjectChangerDatabase { Entries = [new() { _laneObjectFromChange = "LO_Crate", _laneObjectToChange = "LO_Coin" }] },
        new LocalAssetBundleDataBase
        {
            Entries =
            [
                new() { Name = "common", Version = 2 },
                new()
                {
                    Name = "start",
                    OnStart = true,
                    Status = AssetBundleStatus.ActiveForLive,
                },
            ],
        },
        new BossModeDataBase
        {
            Entries =
            [
                new()
                {
                    // Both fields hold derived types. The test casts them back, so packing has to
                    // keep the concrete type along with its values.
                    PrimaryGroupFactory = new BaseWeaponGroupFactory { RandomOrder = true },
                    PrimaryWeapon = new RayWeaponSetup { HitDuration = 5 },
                },
            ],
        },
        new AbilityTutorialDataBase
        {
            Entries =
            [
                new()
                {
                    // Tutorials are keyed by id inside an entry: 5 in the first entry and 6 in the
                    // second, which the lookups do not reach.
                    _abilityTutorials = new()
                    {
                        [5] = new()
                        {
                            _popupData = [new() { LocalizationId = "Hello", PopupFace = 2 }],
                            _segmentsToAddAtLvlStart = [new(), new()],
                        },
                    },
                },
                new() { _abilityTutorials = new() { [6] = new() } },
            ],
        },
        new RoadTypeSettings
        {
            _environmentData = [new() { environment = GameEnvironmentType.Venice, roadTypes = [new() { roadType = RoadType.Gap1 }] }],
        }
    )
{
    [Fact]
    public void The_first_entry_with_a_key_is_found()
    {
        // Of the two Glide_01 entries the earlier one in the list wins, hence id 1. A type without
        // an entry gives null.
        Assert.Equal(1u, GadgetData.GetGadgetData(GadgetType.Glide_01)!.UniqueID);
        Assert.Null(GadgetData.GetGadgetData(GadgetType.Jetpack_01));
        Assert.Equal("LO_Crate", LaneObjectData.GetLaneObjectData("LO_Crate")!.Prefab.Name);
        // Names are matched with regard to case.
        Assert.Null(LaneObjectData.GetLaneObjectData("lo_crate"));
        Assert.Equal("LO_Pigeon", Assert.Single(LaneObjectData.GetForceLoadLaneObjects()).Prefab.Name);
    }

    [Fact]
    public void Items_are_found_by_their_id_in_the_order_of_the_catalogs()
    {
        // Without a catalog type, the character with id 7 comes before the gadget, although the
        // gadgets are passed first to the constructor. Naming the catalog, as in the next call,
        // reaches the gadget.
        Assert.IsType<CharacterData>(AssetDataBase.Instance.GetItemAssetData(7));
        Assert.IsType<GadgetData>(AssetDataBase.Instance.GetItemAssetData(DataBaseType.Gadgets, 7));
        Assert.Null(AssetDataBase.Instance.GetItemAssetData(99));
        Assert.Equal(DataBaseType.Characters, AssetDataBase.Instance.GetDataBaseType(GameDataKind.CharacterSkin));
        // MAX is the answer for a kind that has no catalog of items.
        Assert.Equal(DataBaseType.MAX, AssetDataBase.Instance.GetDataBaseType(GameDataKind.Level));
    }

    [Fact]
    public void Everything_authored_comes_back_from_the_packed_catalogs()
    {
        // The authored entry names no environment and is found under Common.
        var boss = BossModeData.GetBossData(GameEnvironmentType.Common)!;
        Assert.Equal(
            (true, 5),
            (((BaseWeaponGroupFactory)boss.PrimaryGroupFactory!).RandomOrder, ((RayWeaponSetup)boss.PrimaryWeapon!).HitDuration)
        );
        var change = Assert.Single(LaneObjectChangerData.GetChangerDatas());
        Assert.Equal(("LO_Crate", "LO_Coin"), (change.LaneObjectFromChange, change.LaneObjectToChange));
        var tutorial = AbilityTutorialsData.GetTutorial(5)!;
        Assert.Equal(("Hello", 2), (tutorial.PopupData[0].LocalizationId, tutorial.PopupData[0].PopupFace));
        // The segments were authored as two empty objects, so only their number can be compared.
        Assert.Equal(2, tutorial.SegmentToAddAtLvlStart.Length);
    }

    [Fact]
    public void Only_the_first_entry_of_the_ability_tutorials_counts() => Assert.False(AbilityTutorialsData.HasAbilityTutorial(6));

    // OnStart splits the bundles into two separate lists, so each call returns exactly one of the
    // two entries. The file path is built from the packed folder, the bundle's name and the
    // platform.
    [Fact]
    public void Bundles_of_the_program_are_listed_by_when_they_are_needed()
    {
        var start = Assert.Single(LocalAssetBundleData.GetData(onStart: true));
        Assert.Equal(("start", $"{Folders.Packed}/start_Android.bundle"), (start.Name, start.FilePath));
        Assert.Equal("common", Assert.Single(LocalAssetBundleData.GetData(onStart: false)).Name);
    }

    [Fact]
    public void Road_type_settings_are_read_again_after_they_were_cleared()
    {
        var first = RoadTypeSettings.GetSubEnvironmentSettings(GameEnvironmentType.Venice)!;
        // Repeated reads return the same object, so callers share one cached list for an
        // environment.
        Assert.Same(first, RoadTypeSettings.GetSubEnvironmentSettings(GameEnvironmentType.Venice));
        Assert.Null(RoadTypeSettings.GetSubEnvironmentSettings(GameEnvironmentType.Mayan));

        RoadTypeSettings.Clear();

        var second = RoadTypeSettings.GetSubEnvironmentSettings(GameEnvironmentType.Venice)!;
        // Clear drops the cached object, and the next read builds a new one with the same content.
        // Anyone still holding the first list keeps the old object.
        Assert.NotSame(first, second);
        Assert.Equal(RoadType.Gap1, Assert.Single(second).roadType);
    }
}
