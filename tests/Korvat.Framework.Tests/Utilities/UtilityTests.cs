/*
 * Pins down the edge cases of the small static helpers for names, times, random numbers, lists,
 * hex, reflection and pairs. The tests call the helpers directly and share no state, so they can
 * be changed one by one.
 */
using Korvat.Utils;

namespace Korvat.Tests;

public class UtilityTests
{
    [Fact]
    public void Names_change_their_case()
    {
        // A capital always begins a new word, which is why ABC becomes three. On the way back, the
        // empty part between two underscores is skipped.
        Assert.Equal("max_history", StringUtils.ToSnakeCase("MaxHistory"));
        Assert.Equal("a_b_c", StringUtils.ToSnakeCase("ABC"));
        Assert.Equal("MaxHistory", StringUtils.ToCamelCase("max__history"));
    }

    [Fact]
    public void Unix_time_is_rounded_to_the_nearest_even_second()
    {
        // Halves go to the even second: 0.5 gives 0 and 1.5 gives 2. The second value is passed as
        // local time, so it must be converted to UTC first.
        Assert.Equal(0, DateTimeUtils.ToUnixTimestamp(DateTime.UnixEpoch.AddSeconds(0.5)));
        Assert.Equal(2, DateTimeUtils.ToUnixTimestamp(DateTime.UnixEpoch.AddSeconds(1.5).ToLocalTime()));
        Assert.Equal(1500, DateTimeUtils.ToUnixTimestampMS(DateTimeUtils.FromUnixTimestampMS(1500)));
    }

    /// <summary>
    /// The minimum is included and the maximum is not. An excluded value outside the range (9 in 3
    /// to 5) changes nothing, and a range whose only value is excluded still returns that value.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 2, "0 1 3 4")]
    [InlineData(3, 5, 9, "3 4")]
    [InlineData(0, 1, 0, "0")]
    [InlineData(0, 2, 1, "0")]
    public void A_random_range_excludes_one_value_and_is_otherwise_uniform(int min, int max, int without, string expected)
    {
        // The fixed seed makes the draws, and so the counts below, repeatable.
        var random = new Random(1);
        var draws = Enumerable.Range(0, 8000).Select(_ => RandomUtils.Range(random, min, max, without)).CountBy(drawn => drawn).ToList();

        Assert.Equal(expected, string.Join(' ', draws.Select(draw => draw.Key).Order()));
        // With four possible values 2000 draws are expected for each, and 1800 to 2200 are
        // accepted.
        Assert.All(draws, draw => Assert.Equal(8000 / draws.Count, draw.Value, 200d));
    }

    [Fact]
    public void Lists_are_changed_in_place()
    {
        List<string> list = ["a", "b", "c", "d"];
        // The last item moves into the gap, giving a, d, c, so the order is not kept. Removing a
        // missing item and adding a present one change nothing.
        list.RemoveFast("b");
        list.RemoveFast("x");
        list.AddUnique("c");
        Assert.Equal(["a", "d", "c"], list);

        var numbers = Enumerable.Range(0, 100).ToList();
        // The shuffle takes no seed, but the chance that 100 items come out in order is
        // negligible. Sorting them again shows that none was lost or doubled.
        numbers.Shuffle();
        Assert.NotEqual(Enumerable.Range(0, 100), numbers);
        Assert.Equal(Enumerable.Range(0, 100), numbers.Order());
    }

    [Fact]
    public void Bytes_convert_to_and_from_hex()
    {
        Assert.Equal("00ff1a", ByteArrayUtils.Encode([0, 255, 26]));
        // Both cases of the digits are read, whereas encoding writes lower case. Empty input gives
        // null, and an odd number of digits throws.
        Assert.Equal([0, 255, 26], ByteArrayUtils.Decode("00fF1a")!);
        Assert.Null(ByteArrayUtils.Decode(""));
        Assert.Throws<FormatException>(() => ByteArrayUtils.Decode("abc"));
    }

    [Fact]
    public void A_method_is_found_by_its_call()
    {
        // The lambda must consist of a method call. Reading a property such as Length is rejected.
        Assert.Equal("Trim", SymbolUtils.GetMethodInfo<string, string>(text => text.Trim()).Name);
        Assert.Throws<ArgumentException>(() => SymbolUtils.GetMethodInfo<string, int>(text => text.Length));
    }

    [Fact]
    public void Pairs_are_equal_when_their_items_are()
    {
        // The namespace is written out because System has a Tuple with two type parameters too. A
        // null item must not break the comparison.
        Assert.Equal(new Korvat.Utils.Tuple<int, string?>(1, null), new Korvat.Utils.Tuple<int, string?>(1, null));
        Assert.NotEqual(new Korvat.Utils.Tuple<int, int>(1, 2), new Korvat.Utils.Tuple<int, int>(2, 1));
        Assert.True(DayOfWeek.Monday.IsOneOf(DayOfWeek.Sunday, DayOfWeek.Monday));
        Assert.False(DayOfWeek.Monday.IsOneOf());
    }
}
