/*
 * Checks how GuiText writes numbers, time spans, placeholders and distances into its reusable
 * character buffer, and how TypewriterText hides the rest of a line. Appending calls can be
 * chained and may take a start index, from which the old content is overwritten. The used part of
 * the buffer ends with a zero character, which some expectations include.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class TextBufferTests : StageTest
{
    /// <summary>
    /// Digits are cut off, not rounded: 999,999 becomes 999.9K and 3.99 becomes 3.9. Shortening
    /// leaves 9,999 alone but applies to 10,200. The smallest int has no positive counterpart in
    /// its type, and -0.05 must not appear as "-0".
    /// </summary>
    [Theory]
    [InlineData(1234567, "1234567", "1,234,567", "1.2M")]
    [InlineData(9999, "9999", "9,999", "9,999")]
    [InlineData(10_200, "10200", "10,200", "10.2K")]
    [InlineData(999_999, "999999", "999,999", "999.9K")]
    [InlineData(-12_500L, "-12500", "-12,500", "-12.5K")]
    [InlineData(int.MinValue, "-2147483648", "-2,147,483,648", "-2,147.4M")]
    [InlineData(12345.67f, "12345.6", "12,345.6", "12.3K")]
    [InlineData(3.99f, "3.9", "3.9", "3.9")]
    [InlineData(-0.05f, "0", "0", "0")]
    [InlineData(-0.5f, "-0.5", "-0.5", "-0.5")]
    public void Numbers_are_written_plain_grouped_or_shortened(object number, string plain, string grouped, string shortened)
    {
        string Format(bool shorten) =>
            number switch
            {
                int value => new GuiText().AppendFormat(value, shorten),
                long value => new GuiText().AppendFormat(value, shorten),
                _ => new GuiText().AppendFormat((float)number, shorten),
            };

        Assert.Equal((plain, grouped, shortened), (new GuiText().Set(number).ToString(), Format(false), Format(true)));
    }

    /// <summary>
    /// The second unit is padded to two digits and kept even when zero, as in "1h 00m". Smaller
    /// units are dropped.
    /// </summary>
    [Theory]
    [InlineData("2.05:03:00", "2d 05h")]
    [InlineData("01:00:00", "1h 00m")]
    [InlineData("00:05:09", "5m 09s")]
    [InlineData("00:00:00", "0s")]
    public void A_time_span_shows_its_two_largest_units(string span, string expected) =>
        Assert.Equal(expected, new GuiText().Set(TimeSpan.Parse(span)).ToString());

    [Theory]
    [InlineData("Score {0} of {1}", "Score 5 of ten", 5, "ten")]
    [InlineData("{2} {a} {0:N} {{0} {1}{", "{2} {a} {0:N} {5 {", 5, null)]
    [InlineData("no arguments", "")]
    public void Only_valid_placeholders_are_replaced(string format, string expected, params object?[] args) =>
        Assert.Equal(expected, GuiText.Format(format, args).ToString());

    [Fact]
    public void A_start_index_rewrites_the_tail_and_the_buffer_grows_as_needed()
    {
        var text = new GuiText("hello", capacity: 2);

        // Index 1 keeps the "h" and overwrites the rest. Index 99 lies past the end, so the 7
        // simply follows the text. The capacity of 2 forces the buffer to grow.
        text.Append("xyz", 1).Append(7, 99).Append('!').AppendDistance(12345, " km");

        Assert.Equal("hxyz7!12,34 km\0", new string(text.GetBuffer()));
        // The buffer is still longer than the new text, so only the five characters up to the
        // terminator are compared.
        Assert.Equal("0,00\0", new string(text.AppendDistance(5, 0, null).GetBuffer(), 0, 5));
    }

    [Fact]
    public void Rewriting_a_counter_allocates_nothing()
    {
        var text = new GuiText();
        void Write(int i) => text.AppendFormat(i * 9999, 0, shorten: true).Append(TimeSpan.FromSeconds(i)).Append(i / 3f);
        // Lets the buffer reach its full length before measuring. Write starts at index 0, so
        // later calls reuse that space.
        Write(100);
        var before = GC.GetAllocatedBytesForCurrentThread();

        for (var i = 0; i < 200; i++)
            Write(i);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_typewriter_moves_its_hiding_tag_both_ways()
    {
        TypewriterText text = "Hello";

        // A rate above 1 counts as fully visible. True reports that the tag has moved.
        Assert.True(text.SetVisibilityRate(9));
        Assert.Equal("Hello<color=#0000></color>", text.ToString());
        // Half of five letters is 2.5, which shows two. Setting the same rate again moves nothing
        // and returns false.
        Assert.True(text.SetVisibilityRate(0.5f));
        Assert.False(text.SetVisibilityRate(0.5f));
        Assert.Equal("He<color=#0000>llo</color>\0", new string(text.GetBuffer()));
    }
}
