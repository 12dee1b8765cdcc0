/*
 * Checks the texts that FormatUtil makes of numbers, prices, counts, distances and durations. The
 * constructor sets the invariant culture and binds a LocalizationService whose distance and
 * duration texts repeat their own id before the arguments, so an expected string such as
 * "time_secs 59" shows both which text was chosen and which number went into it. The language
 * tests then replace Device.Culture. Culture and service locator are shared by the whole process,
 * so Dispose puts the first back and flushes the second.
 */
using System.Globalization;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Util;
using Stage;

namespace Korvat.Tests;

public sealed class FormatUtilTests : IDisposable
{
    /// <summary>
    /// Read by the field initializer, which runs before the constructor body overwrites the
    /// culture.
    /// </summary>
    private readonly CultureInfo _deviceCulture = Device.Culture;

    public FormatUtilTests()
    {
        Device.Culture = CultureInfo.InvariantCulture;
        BindTexts("");
    }

    public void Dispose()
    {
        Device.Culture = _deviceCulture;
        ServiceLocator.Flush();
    }

    /// <summary>
    /// Only the separators vary between the rows. The word "kilometers" stays, because the bound
    /// texts do not depend on the culture.
    /// </summary>
    [Theory]
    [InlineData("en", "1,050 1.5M 0.5 4.5 kilometers 1234.5")]
    [InlineData("de", "1.050 1,5M 0,5 4,5 kilometers 1234,5")]
    [InlineData("fr", "1\u202f050 1,5M 0,5 4,5 kilometers 1234,5")]
    [InlineData("ru", "1\u00a0050 1,5M 0,5 4,5 kilometers 1234,5")]
    public void Numbers_have_the_separators_of_the_displayed_language(string language, string expected)
    {
        Device.Culture = CultureInfo.GetCultureInfo(language);

        // The mixed literals make a float array, so the float overload is used. 1050 is below the
        // limit for shortening and stays grouped, while 1.5e6 becomes 1.5M.
        var numbers = new[] { 1050, 1.5e6f, 0.5f }.Select(number => FormatUtil.FormatNumber(number, shorten: true));
        Assert.Equal(expected, string.Join(' ', [.. numbers, FormatUtil.FormatPrice(4.5f), FormatUtil.FormatDistance(1_234_500)]));
    }

    /// <summary>
    /// The counts are picked for where the languages differ: French uses the singular for 0 as
    /// well, and Russian goes by the last digits, so 21 takes the first form, 2 the second and 11
    /// the third.
    /// </summary>
    [Theory]
    [InlineData("en", "{0} {0:coin/coins}", "0 coins, 1 coin, 2 coins, 11 coins, 21 coins, 1200 coins")]
    [InlineData("fr", "{0} {0:pièce/pièces}", "0 pièce, 1 pièce, 2 pièces, 11 pièces, 21 pièces, 1200 pièces")]
    [InlineData("ru", "{0} {0:монета/монеты/монет}", "0 монет, 1 монета, 2 монеты, 11 монет, 21 монета, 1200 монет")]
    public void A_text_has_the_plural_forms_of_the_displayed_language(string language, string text, string expected)
    {
        Device.Culture = CultureInfo.GetCultureInfo(language);

        Assert.Equal(
            expected,
            string.Join(", ", new float[] { 0, 1, 2, 11, 21, 1200 }.Select(count => FormatUtil.FormatText(text, count)))
        );
    }

    /// <summary>
    /// Shortening starts at 10000, since 9999 is still written in full. Thousands have no decimals
    /// and a half goes to the even neighbour (12.5 gives 12K, 13.5 gives 14K). The unit is chosen
    /// before rounding, so 999999 is 1,000K and not 1M. Millions keep one decimal unless it is
    /// zero.
    /// </summary>
    [Theory]
    [InlineData(999.5f, false, "999.5")]
    [InlineData(1050, false, "1,050")]
    [InlineData(1234567, false, "1,234,567")]
    [InlineData(-1500, false, "-1500")]
    [InlineData(9999, true, "9,999")]
    [InlineData(10000, true, "10K")]
    [InlineData(12500, true, "12K")]
    [InlineData(13500, true, "14K")]
    [InlineData(999999, true, "1,000K")]
    [InlineData(1000000, true, "1M")]
    [InlineData(1500000, true, "1.5M")]
    [InlineData(1234567, true, "1.2M")]
    [InlineData(2000100, true, "2M")]
    [InlineData(2999900, true, "3M")]
    [InlineData(9999999, true, "10M")]
    public void Numbers_are_grouped_or_shortened(float number, bool shortens, string expected)
    {
        Assert.Equal(expected, FormatUtil.FormatNumber(number, shortens));
        // Whole numbers must read the same through the long overload. 999.5 is left out because
        // the cast would cut it to 999.
        if (number % 1 == 0)
            Assert.Equal(expected, FormatUtil.FormatNumber((long)number, shortens));
    }

    [Fact]
    public void Large_integers_keep_all_digits()
    {
        // A float cannot hold this number, the nearest one being 1234567936, so the digits survive
        // only if the integer is never converted to float.
        Assert.Equal("1,234,567,891", FormatUtil.FormatNumber(1234567891, shorten: false));
        Assert.Equal("4.5", FormatUtil.FormatPrice(4.5f));
        Assert.Equal("5", FormatUtil.FormatPrice(5));
    }

    /// <summary>
    /// The float sum is 3.3000002, which the plain placeholder must show as 3.3. An index without
    /// an argument or an unclosed brace returns the text as it is, and null becomes an empty
    /// string.
    /// </summary>
    [Theory]
    [InlineData("{0} s", "3.3 s")]
    [InlineData("{0:F2} s", "3.30 s")]
    [InlineData("{1} s", "{1} s")]
    [InlineData("{0 s", "{0 s")]
    [InlineData(null, "")]
    public void A_translation_with_invalid_placeholders_is_shown_unformatted(string? text, string expected) =>
        Assert.Equal(expected, FormatUtil.FormatText(text, 1.1f + 2.2f));

    /// <summary>
    /// Below 1,000,000 the number is shown unchanged with the meters text. From there on it is
    /// divided by 1000, so 1,234,500 gives 1234.5.
    /// </summary>
    [Theory]
    [InlineData(999_999, "meters 999999")]
    [InlineData(1_000_000, "kilometers 1000")]
    [InlineData(1_234_500, "kilometers 1234.5")]
    public void Distances_are_given_in_meters_or_kilometers(int distance, string expected) =>
        Assert.Equal(expected, FormatUtil.FormatDistance(distance));

    /// <summary>
    /// The largest unit that is not zero picks the text, and what lies below its second unit is
    /// dropped: one day and 30 minutes is "1 0". A negative duration falls through to the seconds
    /// and keeps its sign.
    /// </summary>
    [Theory]
    [InlineData("1.00:30:00", "time_days_hours 1 0")]
    [InlineData("23:59:59", "time_hours_mins 23 59")]
    [InlineData("00:01:02", "time_mins_secs 1 2")]
    [InlineData("00:00:59", "time_secs 59")]
    [InlineData("-00:00:05", "time_secs -5")]
    public void Durations_are_given_in_their_two_largest_units(string duration, string expected) =>
        Assert.Equal(expected, FormatUtil.FormatTimeSpan(TimeSpan.Parse(duration)));

    [Fact]
    public void The_time_left_goes_by_the_clock_of_the_server_and_is_never_negative()
    {
        var now = new DateTime(2025, 1, 1, 12, 0, 0);

        // The third argument moves the clock forward: 12:00 plus 3 minutes leaves 2 minutes until
        // 12:05. In the next case the end at 12:02 has already passed, and the result stops at 0.
        Assert.Equal("time_mins_secs 2 0", FormatUtil.FormatRemainingTime(now, now.AddMinutes(5), TimeSpan.FromMinutes(3)));
        Assert.Equal("time_secs 0", FormatUtil.FormatRemainingTime(now, now.AddMinutes(2), TimeSpan.FromMinutes(3)));
    }

    [Fact]
    public void After_a_restart_the_texts_are_those_of_the_new_service()
    {
        // This first call gives FormatUtil the chance to hold on to texts of the old service. If
        // it kept them past the flush, the last line would read "meters 1".
        FormatUtil.FormatDistance(1);
        ServiceLocator.Flush();
        BindTexts("new ");

        Assert.Equal("new meters 1", FormatUtil.FormatDistance(1));
    }

    /// <summary>
    /// The parameter is a prefix for the texts. Doubled braces leave a placeholder in the result,
    /// so "new " and "meters" give "new meters {0}".
    /// </summary>
    private static void BindTexts(string language)
    {
        var texts = new JObject();
        foreach (var id in (string[])["meters", "kilometers", "time_secs"])
            texts[id] = $"{language}{id} {{0}}";
        foreach (var id in (string[])["time_days_hours", "time_hours_mins", "time_mins_secs"])
            texts[id] = $"{language}{id} {{0}} {{1}}";
        texts["Multiplier_Thousand"] = "K";
        texts["Multiplier_Million"] = "M";
        ServiceLocator.Bind(new LocalizationService { DefaultTexts = texts });
    }
}
