/*
 * Keeps a small set of balance tables as text and writes it out as the balance.json of a test
 * server. The constructor of SmallBalanceTest calls WriteTo for a folder of its own and then
 * points Packed there, which happens before ServerTest starts the server in InitializeAsync. Tests
 * built on that class see these prices, limits and rewards instead of the packed ones, so a number
 * changed here can change what they have to expect.
 */
namespace Talvo.Server.Tests;

/// <summary>A complete balance with round numbers that is unaffected by tuning of the real one.</summary>
internal static class SmallBalance
{
    private const string Text = """
        {
            "General": {"kind": 27, "prototypes": [
                {"id": 27.1.1.1, "ref": 12.1.1.2},
                {"id": 27.1.1.2, "ref": 3.3.1.1},
                {"id": 27.1.1.3, "value": 50},
                {"id": 27.1.1.4, "value": 50},
                {"id": 27.1.1.5, "value": 40},
                {"id": 27.1.1.6, "value": 60},
                {"id": 27.1.1.7, "ref": 12.14.1.1},
                {"id": 27.1.1.8, "ref": 12.13.1.1},
                {"id": 27.2.1.21, "value": 18},
                {"id": 27.2.1.27, "value": 100},
                {"id": 27.3.1.2, "intvalue": 4095},
                {"id": 27.3.1.3, "ref": 16.5.1.8},
                {"id": 27.3.1.4, "ref": 42.1.1.1},
                {"id": 27.5.1.1, "ref": 16.7.1.1},
                {"id": 27.6.1.2, "stringvalue": "32.3.1.1,32.3.1.2"},
                {"id": 27.7.1.1, "stringvalue": ""},
                {"id": 27.7.1.2, "stringvalue": ""},
                {"id": 27.10.1.1, "value": 150, "ref": 12.1.1.2},
                {"id": 27.11.1.1, "intvalue": 3600}]},
            "Currency": {"kind": 12, "prototypes": [
                {"id": 12.1.1.1}, {"id": 12.1.1.2}, {"id": 12.2.1.1}, {"id": 12.3.1.1}, {"id": 12.4.1.1}, {"id": 12.7.1.1},
                {"id": 12.8.1.1}, {"id": 12.9.1.1}, {"id": 12.13.1.1}, {"id": 12.13.1.2}, {"id": 12.14.1.1}, {"id": 12.14.1.2}, {"id": 12.10.1.27}]},
            "Bundle": {"kind": 16, "prototypes": [
                {"id": 16.1.1.1, "refprice1types": [12.1.1.1], "price1values": [20]},
                {"id": 16.2.1.1, "refprice1types": [12.4.1.1], "price1values": [1]},
                {"id": 16.5.1.1, "refspecialoffer": 58.1.1.1, "refprice1types": [12.1.1.1], "price1values": [10]},
                {"id": 16.5.1.2, "refspecialoffer": 58.1.1.2, "refprice1types": [12.1.1.1], "price1values": [10]},
                {"id": 16.5.1.8, "refspecialoffer": 58.1.1.10},
                {"id": 16.7.1.1}]},
            "DailyDeal": {"kind": 50},
            "BundleContent": {"kind": 17, "prototypes": [
                {"id": 17.1.1.1, "ref": 16.1.1.1, "refreward1": 12.1.1.2, "rewardamount1": 700},
                {"id": 17.5.1.1, "ref": 16.5.1.1, "refreward1": 12.2.1.1, "rewardamount1": 30},
                {"id": 17.5.1.8, "ref": 16.5.1.8, "refreward1": 12.2.1.1, "rewardamount1": 5},
                {"id": 17.7.1.1, "ref": 16.7.1.1, "refreward1": 12.1.1.1, "rewardamount1": 100},
                {"id": 17.7.1.2, "ref": 16.7.1.1, "refreward1": 12.1.1.2, "rewardamount1": 1000},
                {"id": 17.7.1.3, "ref": 16.7.1.1, "refreward1": 12.9.1.1, "rewardamount1": 1},
                {"id": 17.7.1.4, "ref": 16.7.1.1, "refreward1": 12.13.1.1, "rewardamount1": 1},
                {"id": 17.7.1.5, "ref": 16.7.1.1, "refreward1": 12.14.1.1, "rewardamount1": 1}]},
            "CharacterSkin": {"kind": 3, "prototypes": [{"id": 3.3.1.1}, {"id": 3.2.1.1}]},
            "CharacterSkinLevel": {"kind": 19, "prototypes": [
                {"id": 19.3.1.1, "ref": 3.3.1.1, "upgradelevel": 0, "refprice1types": [12.1.1.2], "price1values": [2000]},
                {"id": 19.3.1.2, "ref": 3.3.1.1, "upgradelevel": 1, "refprice1types": [12.1.1.2], "price1values": [3000]},
                {"id": 19.2.1.1, "ref": 3.2.1.1, "upgradelevel": 0, "refprice1types": [12.1.1.2], "price1values": [100]},
                {"id": 19.2.1.2, "ref": 3.2.1.1, "upgradelevel": 1, "refprice1types": [12.1.1.2], "price1values": [200]}]},
            "CharacterSkinAbility": {"kind": 15, "prototypes": [
                {"id": 15.3.1.1, "ref": 3.3.1.1, "refability": 1.3.1.1},
                {"id": 15.3.1.2, "ref": 3.3.1.1, "refability": 1.3.1.2},
                {"id": 15.3.1.3, "ref": 3.3.1.1, "refability": 1.3.1.3},
                {"id": 15.2.1.1, "ref": 3.2.1.1, "refability": 1.2.1.1},
                {"id": 15.2.1.2, "ref": 3.2.1.1, "refability": 1.2.1.2},
                {"id": 15.2.1.3, "ref": 3.2.1.1, "refability": 1.2.1.3}]},
            "PassiveAbility": {"kind": 1, "prototypes": [
                {"id": 1.3.1.1}, {"id": 1.3.1.2}, {"id": 1.3.1.3}, {"id": 1.2.1.1, "refability": 11.1.1.4, "abilityvalue": 20}, {"id": 1.2.1.2}, {"id": 1.2.1.3}]},
            "PassiveAbilityUpgrade": {"kind": 2, "prototypes": [
                {"id": 2.3.3.1, "ref": 1.3.1.3, "upgradelevel": 0, "refprice1types": [12.2.1.1], "price1values": [40]},
                {"id": 2.3.3.2, "ref": 1.3.1.3, "upgradelevel": 1, "refprice1types": [12.2.1.1, 12.1.1.2], "price1values": [60, 500]},
                {"id": 2.2.3.1, "ref": 1.2.1.3, "upgradelevel": 0, "refprice1types": [12.1.1.2], "price1values": [10]},
                {"id": 2.2.3.2, "ref": 1.2.1.3, "upgradelevel": 1, "refprice1types": [12.1.1.2], "price1values": [20]}]},
            "XPSystem": {"kind": 45, "prototypes": [{"id": 45.1.1.1, "xplevel": 1}, {"id": 45.1.1.2, "xplevel": 2, "xp": 100}]},
            "Episode": {"kind": 41, "prototypes": [
                {"id": 41.3.1.1, "refenergy": 12.8.1.1, "maxenergy": 5, "levels": [14.1.3.1],
                    "stars": [2, 3, 6], "refrewards": [12.1.1.1, 12.1.1.2, 12.1.1.1], "rewardamounts": [20, 300, 60]},
                {"id": 41.2.1.1, "startdate": "1/1/2024 0:00:00", "enddate": "1/1/2024 0:00:00"},
                {"id": 41.2.1.2, "startdate": "1/1/2024 0:00:00", "enddate": "1/1/2024 0:00:00"},
                {"id": 41.2.1.3, "startdate": "1/1/2024 0:00:00", "enddate": "1/1/2024 0:00:00"}]},
            "Level": {"kind": 14, "prototypes": [
                {"id": 14.1.3.1, "ref": 41.3.1.1, "refobjective1type": 18.1.1.1,
                    "objective1value1": 100, "objective1value2": 200, "objective1value3": 300,
                    "objective1value4": 100, "objective1value5": 200, "objective1value6": 300,
                    "refdropchance": 12.2.1.1, "dropchance": 100, "refdropchancehard": 12.2.1.1, "dropchancehard": 100, "dcamount": 3},
                {"id": 14.1.3.2, "refcharacterrestriction": 3.2.1.1, "refobjective1type": 18.1.1.1,
                    "objective1value1": 100, "objective1value2": 200, "objective1value3": 300}]},
            "LiveOpsEndless": {"kind": 40, "prototypes": [
                {"id": 40.1.1.1, "moods": [1], "startdate": "1/1/2024 0:00:00", "enddate": "1/8/2024 0:00:00",
                    "refs": [44.0.1.1, 44.0.1.2, 44.0.1.3, 44.0.1.4, 44.0.1.5]},
                {"id": 40.1.1.2, "moods": [2], "startdate": "1/1/2024 0:00:00", "enddate": "1/8/2024 0:00:00",
                    "refs": [44.0.1.1, 44.0.1.2, 44.0.1.3, 44.0.1.4, 44.0.1.5]}]},
            "EndlessLeague": {"kind": 44, "prototypes": [
                {"id": 44.0.1.1, "order": 1, "promotescore": 2000,
                    "rewardplayercounts": [1, 10, 25], "refrewards": [12.1.1.1, 12.1.1.2, 12.1.1.2], "rewardamounts": [50, 1000, 300]},
                {"id": 44.0.1.2, "order": 2, "minscore": 2000, "promotescore": 5000,
                    "rewardplayercounts": [1, 10, 25], "refrewards": [12.1.1.1, 12.1.1.2, 12.1.1.2], "rewardamounts": [60, 1500, 400]},
                {"id": 44.0.1.3, "order": 3, "minscore": 5000, "promotescore": 10000},
                {"id": 44.0.1.4, "order": 4, "minscore": 10000, "promotescore": 20000},
                {"id": 44.0.1.5, "order": 5, "minscore": 20000, "promotescore": 40000}]},
            "ReviveItem": {"kind": 26, "prototypes": [
                {"id": 26.1.1.1, "refprice1types": [12.1.1.1], "price1values": [10], "refprice2types": [12.1.1.2], "price2values": [300]},
                {"id": 26.1.1.2, "refprice1types": [12.4.1.1], "price1values": [1]},
                {"id": 26.1.1.3, "refprice1types": [12.3.1.1], "price1values": [1], "userlevelrequirement": 2},
                {"id": 26.1.1.4, "refprice2types": [12.1.1.2], "price2values": [300]}]},
            "MysteryBox": {"kind": 32, "prototypes": [
                {"id": 32.2.3.1, "refprice1types": [12.1.1.1], "price1values": [30], "refprice2types": [12.10.1.27], "price2values": [1]},
                {"id": 32.3.1.1}, {"id": 32.3.1.2}]},
            "MysteryBoxContent": {"kind": 33, "prototypes": [
                {"id": 33.2.3.1, "ref": 32.2.3.1, "mincount": 1, "maxcount": 1},
                {"id": 33.3.1.1, "ref": 32.3.1.1, "mincount": 1, "maxcount": 1},
                {"id": 33.3.1.2, "ref": 32.3.1.2, "mincount": 1, "maxcount": 1}]},
            "MysteryBoxReward": {"kind": 48, "prototypes": [
                {"id": 48.2.3.1, "ref": 33.2.3.1, "refreward1": 12.1.1.2, "rewardamount1": 50},
                {"id": 48.3.1.1, "ref": 33.3.1.1, "refreward1": 12.1.1.2, "rewardamount1": 100},
                {"id": 48.3.1.2, "ref": 33.3.1.2, "refreward1": 12.1.1.2, "rewardamount1": 10}]},
            "SpecialOffer": {"kind": 58, "prototypes": [
                {"id": 58.1.1.10, "order": 1, "limit": 1},
                {"id": 58.1.1.1, "order": 2, "limit": 2, "duration": 48, "isskinunlocked": 3.2.1.1, "ownedcharacterlvl": 2},
                {"id": 58.1.1.2, "order": 3, "regtimemoreday": 2, "regtimelessday": 4}]},
            "DailyTaskSettings": {"kind": 53, "prototypes": [
                {"id": 53.1.1.1, "count": 1, "point": 10}, {"id": 53.1.2.1, "count": 1, "point": 20}]},
            "DailyTask": {"kind": 51, "prototypes": [
                {"id": 51.1.1.1, "ref": 53.1.1.1, "order": 1, "objectivevalue": 100},
                {"id": 51.1.1.2, "ref": 53.1.1.1, "order": 2, "objectivevalue": 100},
                {"id": 51.1.2.1, "ref": 53.1.2.1, "order": 3, "objectivevalue": 100, "objectiveonerun": 1}]},
            "DailyTaskReward": {"kind": 52, "prototypes": [
                {"id": 52.1.1.1, "point": 10, "refreward1types": [12.1.1.2, 12.1.1.1], "reward1values": [300, 5]},
                {"id": 52.1.2.1, "point": 30, "refreward1types": [12.1.1.1], "reward1values": [20]}]},
            "Achievement": {"kind": 42, "prototypes": [
                {"id": 42.1.1.1, "objectivevalue": 500, "refreward1types": [12.1.1.1], "reward1values": [25]},
                {"id": 42.1.1.2, "objectivevalue": 9000},
                {"id": 42.2.1.1, "refobjective": 18.1.2.2}, {"id": 42.2.1.2, "refobjective": 18.1.2.3},
                {"id": 42.2.1.3, "refobjective": 18.1.2.4}, {"id": 42.2.1.4, "refobjective": 18.1.2.5},
                {"id": 42.2.1.5, "refobjective": 18.1.2.10}, {"id": 42.2.1.6, "refobjective": 18.1.2.11},
                {"id": 42.2.1.7, "refobjective": 18.1.2.13}, {"id": 42.2.1.8, "refobjective": 18.1.2.14},
                {"id": 42.2.1.9, "refobjective": 18.1.2.15}, {"id": 42.2.1.10, "refobjective": 18.1.2.16}]},
            "DailyLoginReward": {"kind": 61, "prototypes": [
                {"id": 61.1.1.3, "intvalue": 1},
                {"id": 61.2.1.1, "ref": 12.1.1.2, "intvalue": 100},
                {"id": 61.2.1.2, "ref": 12.1.1.2, "intvalue": 200}]}
        }
        """;

    /// <summary>
    /// Read takes the loose notation and ToJson gives the JSON that goes into the file. The text is
    /// parsed anew at every call, so a slip in it shows up only when a test runs, not when the
    /// project is built. The folder has to exist already, while a file of that name is overwritten.
    /// </summary>
    public static void WriteTo(string file) => File.WriteAllText(file, BalanceDocuments.Read(Text).ToJson());
}
