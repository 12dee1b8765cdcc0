/*
 * Checks how balance tables index, sort and reject rows, and how a buyable row reads its prices
 * and rewards. Table and Content wrap a list of rows into a document of kind 17, named Fixture in
 * error messages. Ids turns the resulting rows back into dotted text, so an assertion compares
 * both the rows and their order.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Data;

public class BalanceTableTests
{
    [Fact]
    public void Rows_are_found_by_id_and_by_reference()
    {
        // Two rows share a reference, the third has none and the fourth refers to 0 explicitly.
        var table = Table(
            """
            {"id": 17.1.1.2, "ref": 16.1.1.1}, {"id": 17.1.1.1, "ref": 16.1.1.1}, {"id": 17.2.1.3}, {"id": 17.2.1.4, "ref": 0}
            """
        );

        // Rows keep the order of the document, while the rows of a reference are sorted by id.
        Assert.Equal(["17.1.1.2", "17.1.1.1", "17.2.1.3", "17.2.1.4"], Ids(table.Rows.Values));
        Assert.Equal(["17.1.1.1", "17.1.1.2"], Ids(table.GetDataByReference(Id("16.1.1.1"))!));
        // Only an explicit 0 is indexed; the row without a ref is not found under it.
        Assert.Equal(["17.2.1.4"], Ids(table.GetDataByReference(0)!));
        Assert.Null(table.GetDataByReference(Id("16.1.1.2")));
        Assert.Equal(["17.2.1.3", "17.2.1.4"], Ids(table.GetBySubKind(2)));
        // The result follows the order of the wanted ids and skips 5, which has no row.
        Assert.Equal(["17.2.1.3", "17.1.1.2"], Ids(table.GetDataByIds([Id("17.2.1.3"), 5, Id("17.1.1.2")])));
        Assert.Null(table[5]);
        // The indexer answers null for a missing row, but Get throws and writes the id in dotted
        // form: 5 becomes 0.0.0.5.
        Assert.Contains("0.0.0.5", Assert.Throws<KeyNotFoundException>(() => table.Get(5)).Message);
    }

    /// <summary>
    /// The marks true and null count as 0 and remove the row, text is read as a number, and 2 keeps
    /// the row but makes it unavailable.
    /// </summary>
    [Theory]
    [InlineData("0", false, false)]
    [InlineData("true", false, false)]
    [InlineData("null", false, false)]
    [InlineData("\"1\"", true, true)]
    [InlineData("2", true, false)]
    public void A_row_that_is_marked_with_0_is_not_there_at_all(string mark, bool isThere, bool isAvailable)
    {
        var table = Table($$"""{"id": 17.1.1.1, "ref": 16.1.1.1, "isavailable": {{mark}}}""");

        Assert.Equal(isThere, table.TryGet(Id("17.1.1.1"), out var row));
        // A removed row must be gone from the reference index too, not just from the lookup by id.
        Assert.Equal(isThere, table.GetDataByReference(Id("16.1.1.1")) != null);
        Assert.Equal(isAvailable, row?.IsAvailable ?? false);
    }

    /// <summary>
    /// A duplicate is reported by its id. The 5 is no object and has no id, so its message names
    /// the table instead.
    /// </summary>
    [Theory]
    [InlineData("""{"id": 17.1.1.1}, {"id": 17.1.1.1}""", "17.1.1.1")]
    [InlineData("""{"id": 17.1.1.1}, 5""", "Fixture")]
    public void An_invalid_row_is_rejected_with_its_location(string rows, string location) =>
        Assert.Contains(location, Assert.ThrowsAny<Exception>(() => Table(rows)).Message);

    [Fact]
    public void Sorted_rows_follow_one_another_by_sub_kind_type_and_order()
    {
        var table = new SortedBalanceTable<SortedBalanceData>(
            Content(
                """
                {"id": 14.1.2.1, "order": 0, "ref": 8}, {"id": 14.1.1.2, "order": 2, "ref": 8}, {"id": 14.1.1.3, "order": 1, "ref": 7}
                """
            ),
            "Fixture",
            row => new SortedBalanceData(row)
        );
        var (first, second, third) = (table.SortedData[0], table.SortedData[1], table.SortedData[2]);

        Assert.Equal(["14.1.1.3", "14.1.1.2", "14.1.2.1"], Ids(table.SortedData));
        Assert.Equal((first, third), (table.GetFirst(), table.GetLast()));
        Assert.Equal((second, null), (table.GetNext(first), table.GetNext(third)));
        // GetPrevious stops where the reference changes: the second row has ref 8 and the first
        // has 7, so the second has no predecessor, unlike the third, which shares ref 8.
        Assert.Equal((null, null, second), (table.GetPrevious(first), table.GetPrevious(second), table.GetPrevious(third)));
        // This variant ignores the reference, as GetNext does above.
        Assert.Equal((null, first), (table.GetPreviousWithoutReference(first), table.GetPreviousWithoutReference(second)));
        Assert.Null(table.GetNext(null));
    }

    [Fact]
    public void A_price_counts_with_a_currency_and_an_amount()
    {
        var row = new BuyableBalanceData(
            Read(
                """
                {"refprice1types": [12.1.1.1, 0, 12.1.1.2, 12.1.1.2], "price1values": [0, 5, 7],
                 "refprice2types": [12.1.1.1], "price2values": [-5], "refreward1types": [12.7.1.1], "reward1values": ["40"]}
                """
            )
        );

        // Index 0 has no amount, 1 no currency, 3 a currency without a value, and 4 lies beyond
        // both lists, which gives false instead of an exception.
        Assert.Equal([false, false, true, false, false], Enumerable.Range(0, 5).Select(index => row.IsValidPrice(0, index)));
        Assert.False(row.IsValidPrice(1, 0));
        // A listed currency is enough for HasPrice2, although the amount of -5 is not a valid
        // price.
        Assert.True(row.HasPrice2());
        Assert.False(row.IsFree());
        // The second argument selects the price list, and the negative amount in the second one
        // reads as 0.
        Assert.Equal((7, 0), (row.GetPricevalue(Id("12.1.1.2"), 0), row.GetPricevalue(Id("12.1.1.1"), 1)));
        Assert.Equal(40, row.GetRewardValue(Id("12.7.1.1"), 0));

        var free = new BuyableBalanceData(Read("""{"refprice1types": [12.1.1.2], "price1values": [-5]}"""));
        // A currency with a negative amount leaves no valid price, which makes the row free.
        Assert.True(free.IsFree());
        Assert.False(free.HasPrice2());
        // A missing list reads as one entry of 0, so callers can rely on a first element.
        Assert.Equal([0u], free.Reward1Types);
    }

    private static BalanceTable<BalanceData> Table(string rows) => new(Content(rows), "Fixture", row => new(row));

    private static JObject Content(string rows) => Read($$"""{"kind": 17, "prototypes": [{{rows}}]}""");

    private static IEnumerable<string> Ids(IEnumerable<BalanceData> rows) =>
        rows.Select(row => $"{row.Kind}.{row.SubKind}.{row.Type}.{row.SubID}");
}
