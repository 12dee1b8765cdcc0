/*
 * Checks how server options, delivered as a JSON list of keys and text values, are converted when
 * a caller reads them. The constructor parses one list that mixes usable and unusable entries.
 */
using Korvat.Json;

namespace Talvo.Tests.App;

public class GlobalOptionsTests
{
    private readonly GlobalOptionsService _options = new();

    /// <summary>
    /// "size" occurs twice and the first value wins. The list also holds a number instead of a
    /// text, an empty key and a null, none of which may stop the parsing.
    /// </summary>
    public GlobalOptionsTests() =>
        _options.ParseOptions(
            JsonParser.ParseArray(
                """
                [{"key": "size", "value": "1"}, {"key": "size", "value": "2"}, {"key": "number", "value": 5}, {"key": "", "value": "x"},
                 {"key": "reset", "value": "07:30:00"}, {"key": "day", "value": "2025-03-04"}, {"key": "on", "value": "TRUE"}, null]
                """
            )
        );

    [Fact]
    public void Values_are_read_as_the_caller_needs_them()
    {
        Assert.Equal(1, _options.GetIntValue("size", 200));
        Assert.Equal("1", _options.GetStringValue("size", ""));
        Assert.True(_options.GetBoolValue("on", false));
        Assert.Equal(new TimeSpan(7, 30, 0), _options.GetTimeSpanValue("reset"));
        Assert.Equal(new DateTime(2025, 3, 4), _options.GetDateTimeValue("day"));
    }

    [Fact]
    public void A_missing_or_invalid_option_returns_its_default()
    {
        // The value 5 is not a text, so the entry counts as missing.
        Assert.False(_options.ContainsKey("number"));
        Assert.Equal(200, _options.GetIntValue("number", 200));
        // A value of the wrong form behaves like a missing one: "07:30:00" is no number and "1" is
        // no boolean. Times and dates take no default from the caller and fall back to zero and
        // the minimum date.
        Assert.Equal(3.5f, _options.GetFloatValue("reset", 3.5f));
        Assert.True(_options.GetBoolValue("size", true));
        Assert.Equal(TimeSpan.Zero, _options.GetTimeSpanValue("on"));
        Assert.Equal(DateTime.MinValue, _options.GetDateTimeValue("nowhere"));
    }
}
