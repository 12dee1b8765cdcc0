/*
 * Checks small helpers for reset times, seeded choice, parameter checks, language codes and pigeon
 * objectives. Times and seeds are passed in as arguments, so the results do not depend on the
 * clock or on chance.
 */
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.Tests.Data;

public class GameUtilityTests
{
    /// <summary>
    /// Counting from 2 in steps of 6 gives resets at 2, 8, 14 and 20. The whole hour counts, so
    /// 14:30 still matches, while hour 0 lies before the start.
    /// </summary>
    [Theory]
    [InlineData(14, true)]
    [InlineData(13, false)]
    [InlineData(0, false)]
    [InlineData(2, true)]
    public void A_six_hour_period_starting_at_two_resets_at_eight_and_fourteen(int hour, bool changes) =>
        Assert.Equal(changes, Utils.RequireResetInTime(6, 2, new(2025, 1, 1, hour, 30, 0)));

    [Fact]
    public void The_time_left_counts_to_the_full_hour_and_to_midnight()
    {
        // On the full hour the answer is a whole hour, 3600 seconds, and not 0.
        Assert.Equal([30, 3600], new[] { "10:59:30", "10:00:00" }.Select(time => Utils.GetRemainingSecForNextHour(DateTime.Parse(time))));
        // The next midnight here falls into another year.
        Assert.Equal(3600, Utils.GetRemainingSecForNextMidnight(new(2024, 12, 31, 23, 0, 0)));
    }

    [Fact]
    public void The_same_seed_picks_the_same_item()
    {
        string[] items = ["a", "b", "c", "d"];
        List<string?> Pick() => [.. Enumerable.Range(0, 50).Select(seed => Utils.GetRandom(items, seed))];

        Assert.Equal(Pick(), Pick());
        // Fifty seeds are enough to reach all four items, so the choice is not stuck on some of
        // them.
        Assert.Equal(items, Pick().Distinct().Order());
        // Nothing to choose from gives null instead of an exception.
        Assert.Null(Utils.GetRandom(Array.Empty<string>(), 1));
    }

    [Fact]
    public void Missing_parameters_are_refused_by_name()
    {
        Dictionary<string, string> map = new() { ["b"] = "7", ["text"] = "x" };

        // With getAllMissingKeys the search goes on after the first gap and joins the names with
        // commas.
        Assert.False(CollectionUtils.ContainsAllKey(map, ["a", "b", "c"], out var missing, getAllMissingKeys: true));
        Assert.Equal("a, c", missing);
        // Here c and d are both absent, but the refusal names just the first.
        var refusal = Assert.Throws<TalvoException>(() => ParameterChecker.Check(BalanceDocuments.Read("""{"b": 1}"""), ["b", "c", "d"]));
        Assert.Equal(("Missing parameter(s) : c", TalvoServerErrorCode.MissingParameter), (refusal.Message, refusal.ErrorCode));
        ParameterChecker.Check(map, ["b"]);

        // The tuple is evaluated from left to right, so value is already set when it is read.
        Assert.Equal((true, 7), (CollectionUtils.TryGetInt(map, "b", out var value), value));
        Assert.False(CollectionUtils.TryGetInt(map, "text", out _));
        Assert.False(CollectionUtils.TryGetInt(map, "a", out _));
    }

    /// <summary>
    /// Codes are case sensitive: ja is not recognised and falls back to English, as null does.
    /// </summary>
    [Theory]
    [InlineData("EN", Language.English)]
    [InlineData("JA", Language.Japanese)]
    [InlineData("DEF", Language.Default)]
    [InlineData("ja", Language.English)]
    [InlineData(null, Language.English)]
    public void Languages_have_codes_in_capital_letters(string? code, Language language) =>
        Assert.Equal(language, LanguageHelper.GetEnum(code));

    [Fact]
    public void A_language_without_a_code_goes_by_that_of_English()
    {
        // DEF is read as Default, but Default is written as EN, so the two conversions are not
        // inverse for it.
        Assert.Equal(
            ["JA", "EN", "EN"],
            new[] { Language.Japanese, Language.Default, Language.ChineseSimplified }.Select(LanguageHelper.Get2LetterISOCode)
        );
    }

    [Fact]
    public void Each_pigeon_has_an_objective_for_its_time()
    {
        Assert.All(
            Enum.GetValues<PigeonType>(),
            pigeon =>
            {
                // The name of the key must be that of the pigeon with Time added, which catches a
                // member that is mapped to its neighbour. The way back must lead to the same
                // pigeon.
                var key = PigeonEnumFactory.Get(pigeon);
                Assert.Equal($"{pigeon}", $"{key}".Replace("Time", ""));
                Assert.Equal(pigeon, PigeonEnumFactory.Get(key));
            }
        );
        // A number without an objective gives the default key and does not throw.
        Assert.Equal(default, PigeonEnumFactory.Get((PigeonType)1));
    }
}
