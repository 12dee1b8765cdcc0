/*
 * Checks how developer commands convert and fill in their arguments, and how the console and test
 * instructions read text. ChangeType converts single values, and the two kinds of command item use
 * different rules for arguments that are left out. The console conversion is more lenient and
 * returns text that it cannot convert unchanged.
 */
using Korvat.Json;
using Talvo.DevTools;

namespace Talvo.Tests.DevTools;

public sealed class CommandItemTests
{
    /// <summary>
    /// The type of the expected value selects the target type. Text for a bool may have spaces
    /// around it and any case.
    /// </summary>
    [Theory]
    [InlineData("42", 42)]
    [InlineData("2.5", 2.5)]
    [InlineData(" TRUE ", true)]
    [InlineData(2.5f, "2.5")]
    [InlineData(3, 3f)]
    public void An_argument_is_converted_to_the_parameter_type(object value, object expected) =>
        Assert.Equal(expected, BaseCommandItem.ChangeType(value, expected.GetType()));

    /// <summary>
    /// Text of the wrong form is a FormatException, while a pair of types without a conversion, or
    /// null for a value type, is an InvalidCastException.
    /// </summary>
    [Theory]
    [InlineData("yes", typeof(bool), typeof(FormatException))]
    [InlineData("1", typeof(DayOfWeek), typeof(InvalidCastException))]
    [InlineData(null, typeof(int), typeof(InvalidCastException))]
    public void An_argument_without_a_conversion_throws(object? value, Type type, Type exception) =>
        Assert.Throws(exception, () => BaseCommandItem.ChangeType(value, type));

    [Fact]
    public void A_delegate_command_gets_defaults_for_missing_arguments_and_ignores_surplus_ones()
    {
        CommandItemReturn<string?, int, string> command = new((text, number) => $"{text}:{number}", "", 0);

        // The missing string becomes null, which prints as nothing, and the missing int becomes 0.
        Assert.Equal(":0", command.Invoke([]));
        // Given arguments are converted both ways, 1 to text and the text 2 to a number, and the
        // third is dropped.
        Assert.Equal("1:2", command.Invoke([1, "2", "surplus"]));
        // An index past the last parameter gives void and does not throw.
        Assert.Equal([typeof(string), typeof(int), typeof(void)], Enumerable.Range(0, 3).Select(command.GetParameterType));
    }

    [Fact]
    public void A_reflected_command_may_lack_only_arguments_of_reference_types()
    {
        // A missing argument is passed as null, which a string parameter accepts.
        Assert.Equal(true, Reflect<string?, bool>(string.IsNullOrEmpty).Invoke([]));
        // An int cannot be null, and a reflected command does not put in a default as a delegate
        // command does.
        Assert.Throws<InvalidCastException>(() => Reflect<int, bool>(int.IsPositive).Invoke([]));

        static ReflectedCommandItem Reflect<T, TResult>(Func<T, TResult> function) => new(function.Method, "", 0);
    }

    /// <summary>
    /// Enum names match in any case and may carry the type name in front. A number is not accepted
    /// for an enum, and a long is not converted, so both stay text.
    /// </summary>
    [Theory]
    [InlineData("monday", typeof(DayOfWeek), DayOfWeek.Monday)]
    [InlineData("dayofweek.FRIDAY", typeof(DayOfWeek), DayOfWeek.Friday)]
    [InlineData("1", typeof(DayOfWeek), "1")]
    [InlineData("7", typeof(int), 7)]
    [InlineData("7", typeof(long), "7")]
    public void The_console_converts_numbers_and_enum_names(string text, Type type, object expected) =>
        Assert.Equal(expected, CommandConsole.ConvertValue(text, type));

    /// <summary>
    /// Without an expected value the second target takes its place, as with a and b. The result is
    /// checked unless the expected value is NULL. A timeout that is not a number falls back to 5,
    /// and active stays true unless it is false.
    /// </summary>
    [Theory]
    [InlineData("""{"command":"Tap"}""", null, "NULL", false, 5, true)]
    [InlineData("""{"targets":["a","b"],"timeout":9,"active":false}""", "a", "b", true, 9, false)]
    [InlineData("""{"targets":["a"],"expected":"NULL","timeout":"soon"}""", "a", "NULL", false, 5, true)]
    [InlineData("""{"targets":[],"expected":12,"active":1}""", null, "12", true, 5, true)]
    public void A_test_instruction_fills_in_what_its_json_leaves_out(
        string json,
        string? target,
        string expected,
        bool isChecked,
        int timeOut,
        bool isActive
    )
    {
        InstructionData read = new(JsonParser.ParseObject(json));

        Assert.Equal(
            (target, expected, isChecked, timeOut, isActive),
            (read.Target, read.ExpectedResult, read.CheckResult, read.TimeOut, read.Active)
        );
    }
}
