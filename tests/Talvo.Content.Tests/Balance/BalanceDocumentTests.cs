/*
 * Tests how the Markdown balance tables are parsed, validated and converted to the JSON that the
 * game reads. Tables holds a small valid document; a test replaces a few of its tables through
 * Read, which builds the whole document again, and then looks at the JSON or at the error text.
 * Since validation crosses tables, a changed table can produce errors that are reported in another
 * one. Table writes the Markdown, so rows in the tests are just cells separated by bars.
 */
using Korvat.Json;
using Talvo.Content.Balance;
using Talvo.Definitions;

namespace Talvo.Content.Tests.Balance;

public class BalanceDocumentTests
{
    /// <summary>
    /// Used both as a currency row and in the price of an agent's level, so the two must keep the
    /// same name.
    /// </summary>
    private const string Card = "CharacterCardCurrencyRennikCharacterSkin1";

    /// <summary>A minimal valid version of every table.</summary>
    private static readonly Dictionary<string, string> Tables = new(
        BalanceContent.Files().Select(file => KeyValuePair.Create(file.Name, $"# {file.Name}, kind {file.Kind}"))
    )
    {
        // The indexers overwrite the heading-only text that the constructor gave to every table.
        // These tables need rows because others refer to them or validation demands them. General
        // gets one row for each enum name but the first.
        ["General"] = Table("kind 27", "id", [.. Enum.GetNames<General>().Skip(1)]),
        ["Currency"] = Table("kind 12", "id | ref", "SoftCurrency | ", "HardCurrency | ", $"{Card} | Rennik1"),
        ["XPSystem"] = Table("kind 45", "id", "45.1.1.1"),
        ["CharacterSkin"] = Table("kind 3", "id", "Rennik1"),
        ["CharacterSkinLevel"] = Table("kind 19", "id | ref | price1", $"19.3.1.1 | Rennik1 | 5 {Card}"),
        ["CharacterSkinAbility"] = Table("kind 15", "id | ref | refability", "15.3.1.1 | Rennik1 | Vacuum_01"),
        ["GadgetSkin"] = Table("kind 9", "id", "Vacuum_01"),
        ["GadgetSkinUpgrade"] = Table("kind 10", "id | ref", "10.1.1.1 | Vacuum_01"),
        ["Episode"] = Table("kind 41", "id", "41.3.1.1"),
        ["Objective"] = Table("kind 18", "id", "Distance", "Jump"),
    };

    [Fact]
    public void Cells_are_written_as_the_game_reads_them()
    {
        // Covers the shorthands of a cell. The heading objective1value1..3 spreads one cell over
        // three columns, "50 SoftCurrency" becomes a reference and an amount, and a name in braces
        // is replaced by its numeric id.
        var level = Table(
            "kind 14",
            "id | ref | order | set | startspeedmultiplier | objective1value1..3 | firstreward | levelnameid",
            "14.1.1.1 | 41.3.1.1 | 1 | Campaign | 1.5 | 100, 200, 300 | 50 SoftCurrency | lagoon {SoftCurrency}"
        );
        // A second table in the same file adds columns to a row with the same id, so energy ends
        // up in the JSON of 14.1.1.1.
        var continued = Table("More", "id | energy", "14.1.1.1 | 2");
        // A list of prices becomes two parallel arrays, types and values, in the order of the
        // cell.
        var bundle = Table("kind 16", "id | price1", "SoftCurrencyPack1 | 3 SoftCurrency, 1 HardCurrency");
        var inside = Table("kind 17", "id | ref", "17.1.1.1 | SoftCurrencyPack1");
        // A date without a time means midnight. The output has the month first and no leading
        // zeros in day and month.
        var deals = Table("kind 56", "id | startdate | enddate", "56.1.1.1 | 2025-12-31 | 2026-01-02 18:30");

        var document = Read(
            ("Level", $"{level}\n\n{continued}"),
            ("Bundle", bundle),
            ("BundleContent", inside),
            ("DailyDealLiveOps", deals)
        );

        Assert.Equal(
            """
            {"id":234946817,"ref":688062721,"order":1,"set":7,"startspeedmultiplier":1.5,"objective1value1":100,"objective1value2":200,"objective1value3":300,"reffirstreward":201392386,"firstrewardamount":50,"levelnameid":"lagoon 201392386","energy":2}
            """,
            Row("Level")
        );
        Assert.Equal("""{"id":268501249,"refprice1types":[201392386,201392385],"price1values":[3,1]}""", Row("Bundle"));
        Assert.Equal("""{"id":939589889,"startdate":"12/31/2025 0:00:00","enddate":"1/2/2026 18:30:00"}""", Row("DailyDealLiveOps"));

        string Row(string table) => document[table]["prototypes"][0].ToJson();
    }

    /// <summary>
    /// Each case replaces one table with an id column, the given columns and the given rows, which
    /// are separated by semicolons. The optional last value names the table that reports the error
    /// where it is not the changed one: an upgrade without a usable reference shows up as an
    /// ability that has no levels.
    /// </summary>
    [Theory]
    [InlineData("Bundle", "order", "SoftCurrencyPack1 | x", "'x' is not an id or an id's name")]
    [InlineData("Bundle", "color", "SoftCurrencyPack1 | 1", "no column 'color'")]
    [InlineData("Bundle", "order", "SoftCurrencyPack1 | 1 | 2", "3 cells for 2 columns")]
    [InlineData("Bundle", "order", "16.1.1.1 | 1; 16.1.1.1 | 2", "16.1.1.1 is defined twice")]
    [InlineData("Bundle", "order", "17.1.1.1 | 1", "not of kind 16")]
    [InlineData("Bundle", "order", "SoftCurrencyPack1 | 256", "'order' is 256")]
    [InlineData("Bundle", "price1", "SoftCurrencyPack1 | SoftCurrency", "an amount and an item")]
    [InlineData("Bundle", "price1", "SoftCurrencyPack1 | 0 SoftCurrency", "amount of 0")]
    [InlineData("Bundle", "price1", "SoftCurrencyPack1 | 5 VideoCurrency", "references the missing row 12.3.1.1")]
    [InlineData("Bundle", "price1", "SoftCurrencyPack1 | 5 Jetpack_01", "GadgetType.Jetpack_01 or VehicleType.Jetpack_01")]
    [InlineData("Bundle", "ref", "16.1.1.1 | 16.1.1.2; 16.1.1.2 | 16.1.1.1", "forms a cycle")]
    [InlineData("DailyDealLiveOps", "startdate", "56.1.1.1 | 2025-01-01", "\"enddate\" is ''")]
    [InlineData("DailyDealLiveOps", "startdate", "56.1.1.1 | 1/1/2025", "not a date like")]
    [InlineData("VehicleSkin", "vehicleclass", "Car_01 | Bicycle", "none of Jetpack, Car")]
    [InlineData("GadgetSkinUpgrade", "ref", "10.1.1.1 | Vacuum_01; 10.1.1.2 | Vacuum_01", "needs 'upgradelevel' 1")]
    [InlineData("GadgetSkinUpgrade", "ref", "10.1.1.1 | 0", "has no levels", "CharacterSkinAbility")]
    [InlineData(
        "GadgetSkinUpgrade",
        "ref | upgradelevel | price1",
        "10.1.1.1 | Vacuum_01 | 0 | ; 10.1.1.2 | Vacuum_01 | 1 | 9 SoftCurrency; 10.1.1.3 | Vacuum_01 | 2 | 8 SoftCurrency",
        "fewer coins"
    )]
    [InlineData("CharacterSkinLevel", "ref | price1", "19.3.1.1 | Rennik1 | 5 SoftCurrency", "needs cards")]
    [InlineData(
        "CharacterSkinAbility",
        "ref | refability",
        "15.3.1.1 | Rennik1 | Vacuum_01; 15.2.1.1 | Dravel1 | Vacuum_01",
        "another agent"
    )]
    [InlineData("CharacterSkin", "order", "Dravel1 | 1; Rennik1 | 2", "needs ranks")]
    [InlineData("Level", "startspeedmultiplier", "14.1.1.1 | 1", "needs its episode")]
    [InlineData("Level", "ref", "14.1.1.1 | 41.3.1.1", "stands still")]
    [InlineData(
        "Episode",
        "levels | stars | rewards",
        "41.3.1.1 | 14.1.1.1 | 1, 2 | 1 SoftCurrency, 2 SoftCurrency",
        "needs 4 rising 'stars'"
    )]
    [InlineData("DailyTask", "refobjective | objectivevalue", "51.1.1.1 | BeatBigBoss | 5", "which nothing counts")]
    [InlineData("Achievement", "rewards1", "42.1.1.1 | 5 HardCurrency, 9 SoftCurrency", "shown only the first")]
    [InlineData("DailyTaskSettings", "count", "53.1.1.1 | 2", "needs 2 tasks")]
    [InlineData("MysteryBox", "order", "CommonBox | 1", "needs contents")]
    [InlineData("Currency", "sku", "SoftCurrency | ; IAPStoreHCPack1Currency | diamonds", "pays for 0 items")]
    [InlineData("EndlessLeague", "order", "44.0.1.6 | 1", "leagues end with 1 to 5")]
    [InlineData("EndlessLeague", "rewardplayercounts", "44.0.1.1 | 3, 10", "needs a reward")]
    [InlineData("General", "stringvalue", "DailyDealGroups | 1,2; DailyDealResetPeriod | 24,7", "slot 2 must divide 24")]
    [InlineData("General", "value", "XP | 10", "needs a row for CollectableCurrency")]
    public void An_error_is_reported_with_its_location(string table, string column, string rows, string error, string? location = null)
    {
        // The kind is looked up by table name, so the cases need not repeat it.
        var text = Table($"kind {BalanceContent.Files().First(file => file.Name == table).Kind}", $"id | {column}", rows.Split("; "));

        var errors = Assert.Throws<InvalidDataException>(() => Read((table, text))).Message;

        // Path and message must be in the same line. Other lines are allowed, since one change can
        // break several rules at once.
        Assert.Contains(
            errors.Split('\n'),
            line => line.StartsWith($"src/content/Balance/{location ?? table}.md(") && line.Contains(error)
        );
    }

    /// <summary>
    /// The cells are the objective, its targets in two groups of three, and a second objective.
    /// Targets must rise strictly within a group, so 100, 200, 200 fails, and 0, 3, 4 fails
    /// although it rises, because of the zero.
    /// </summary>
    [Theory]
    [InlineData("Distance | 100, 200, 300 | 200, 300, 400 | ", null)]
    [InlineData("Distance | 100, 200, 200 | 200, 300, 400 | ", "three rising targets for 'Distance'")]
    [InlineData("Jump | 1, 2, 3 | 0, 3, 4 | ", "three rising targets for 'Jump'")]
    [InlineData("Revive | 1, 2, 3 | 2, 3, 4 | ", "'Revive', which no run counts")]
    [InlineData("PlayEpisode | 1, 2, 3 | 2, 3, 4 | ", "'PlayEpisode', which no run counts")]
    [InlineData("Distance | 100, 200, 300 | 200, 300, 400 | Jump", "a second objective")]
    public void The_stars_of_a_level_can_be_reached(string objectives, string? error)
    {
        const string Columns = "refobjective1type | objective1value1..3 | objective1value4..6 | refobjective2type";
        var level = Table("kind 14", $"id | ref | startspeedmultiplier | {Columns}", $"14.1.1.1 | 41.3.1.1 | 1 | {objectives}");
        var rewards = string.Join(", ", Enumerable.Repeat("1 SoftCurrency", 4));
        // One level with four star thresholds and four rewards keeps the episode valid, so an
        // error can only come from the level's objectives.
        var episode = Table("kind 41", "id | levels | stars | rewards", $"41.3.1.1 | 14.1.1.1 | 1, 2, 4, 6 | {rewards}");

        var thrown = Record.Exception(() => Read(("Level", level), ("Episode", episode)));

        // Every string contains the empty one, so this passes for a valid case whatever was
        // thrown; the next assertion is what requires that nothing was.
        Assert.Contains(error ?? "", thrown?.Message ?? "");
        Assert.Equal(error == null, thrown == null);
    }

    /// <summary>
    /// The bundle sells 100 HardCurrency for 60, which saves 40 percent. A stated discount of 40 is
    /// accepted and one of 60 is not.
    /// </summary>
    [Theory]
    [InlineData(40, null)]
    [InlineData(60, "the bundle saves 40 percent")]
    public void An_offer_saves_what_it_says(int discount, string? error)
    {
        var offer = Table("kind 58", "id | discount", $"58.1.1.1 | {discount}");
        // Links the three tables: the bundle refers to the offer, and the content refers to the
        // bundle.
        var bundle = Table("kind 16", "id | price1 | refspecialoffer", "16.5.1.1 | 60 HardCurrency | 58.1.1.1");
        var content = Table("kind 17", "id | ref | reward", "17.5.1.1 | 16.5.1.1 | 100 HardCurrency");

        var thrown = Record.Exception(() => Read(("SpecialOffer", offer), ("Bundle", bundle), ("BundleContent", content)));

        Assert.Contains(error ?? "", thrown?.Message ?? "");
        Assert.Equal(error == null, thrown == null);
    }

    [Fact]
    public void A_missing_or_unknown_table_is_an_error()
    {
        // Renaming a table breaks two rules, as Boss is now missing and Bosses is unknown. Both
        // must appear in one exception, so reading has to collect errors instead of stopping at
        // the first.
        var files = BalanceContent.Files().Where(file => file.Name != "Boss").Append(new("Bosses", "# Bosses, kind 34")).ToList();

        var errors = Assert.Throws<InvalidDataException>(() => BalanceDocument.Read(files)).Message;

        Assert.Contains("no file has the table for BalanceService.Bosses", errors);
        Assert.Contains("Bosses.md(1): error : the game has no table of this name", errors);
    }

    /// <summary>
    /// Copies the shared tables before changing them, so that no test sees the changes of another.
    /// A given text replaces the whole table and is not merged with the minimal one.
    /// </summary>
    private static JObject Read(params (string Name, string Text)[] changes)
    {
        var tables = new Dictionary<string, string>(Tables);
        foreach (var (name, text) in changes)
            tables[name] = text;
        return BalanceDocument.Read([.. tables.Select(table => new TableFile(table.Key, table.Value))]);
    }

    private static string Table(string title, string headings, params string[] rows) =>
        $"# A table, {title}\n\n| {headings} |\n| - |\n{string.Join('\n', rows.Select(row => $"| {row} |"))}\n";
}
