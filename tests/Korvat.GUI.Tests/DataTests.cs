/*
 * Checks fields, rows and models as plain data, without opening a view. The nested row classes at
 * the end declare members that the base class DataRow fills in through reflection while a row is
 * being constructed. Listeners write what they hear into a list, which is then compared as a
 * whole, so the order of the events is part of the test.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class DataTests
{
    /// <summary>
    /// An unset field gives the default of the type asked for. A long is neither widened to float
    /// nor narrowed to int, so both read as 0, and only the text form accepts it.
    /// </summary>
    [Fact]
    public void Conversions_accept_only_their_exact_type()
    {
        var field = new TestRow().Value;
        Assert.Equal((0, 0f, false, ""), (field.AsInt(), field.AsFloat(), field.AsBool(), field.AsString()));

        field.Set(5L);

        Assert.Equal((0, 5L, 0f, "5"), (field.AsInt(), field.AsLong(), field.AsFloat(), field.AsString()));
    }

    [Fact]
    public void Every_write_raises_but_visibility_only_on_a_change()
    {
        // Both listeners write to one list. Writing the same value again raises OnChange a second
        // time, but the repeated SetVisible adds nothing. Once the state check is off, a click
        // calls only its handler.
        var (field, events) = (new TestRow().OnOk, new List<object?>());
        field.OnChange.AddListener(values => events.Add(values![0]));
        field.OnVisibleChange.AddListener(visible => events.Add(visible));

        field.Set(1, 2);
        field.SetSingleValue(1);
        field.SetVisible(true);
        field.SetVisible(true);
        field.SetOnClick(sender => events.Add(sender));
        _ = field.OnClick("checked click");
        field.SetStateCheck(false);
        _ = field.OnClick("plain click");

        Assert.Equal([1, 1, true, "checked click", 1, "plain click"], events);
        Assert.Equal([1], field.Get()!);
    }

    [Fact]
    public void A_row_creates_its_fields_in_member_order_and_registers_its_nested_models()
    {
        var row = new DerivedRow();

        // Fields of the base class come before those of the derived one. The nested model is not
        // among them, as it is registered separately.
        Assert.Equal(["First", "Second"], row.Fields);
        Assert.Same(row.Second, row["Second"]);
        Assert.NotSame(row.First, new DerivedRow().First);
        Assert.Same(row.Items, row.GetDataModels()["Items"]);
        Assert.Equal("Field not exists", Assert.Throws<KeyNotFoundException>(() => row["Third"] = row.First).Message);
        Assert.Equal(
            "Specified constructor not found for type: OddField",
            Assert.Throws<MissingMethodException>(() => new OddRow()).Message
        );
    }

    [Fact]
    public void A_model_reports_its_changes_and_moves_its_cursor()
    {
        var (model, events) = (new DataModel<TestRow>(), new List<string>());
        model.AddAppendAction(type => events.Add($"append {type} of {model.Count}"));
        model.AddRemoveAction(index => events.Add($"remove {index} of {model.Count}"));
        model.AddClearAction(() => events.Add("clear"));

        model.Clear();
        // Clearing an empty model is still reported. The appended row becomes the current one.
        Assert.Same(model.Append(3), model.DataRow);
        // Reading one past the end appends a row of type 0, while index 2 on a single row, further
        // down, throws. Removing a row that does not exist is ignored without an event.
        var second = model[1];
        model.Remove(2);
        model.Remove(0);

        Assert.Equal(["clear", "append 3 of 1", "append 0 of 2", "remove 0 of 1"], events);
        Assert.Null(model.GetFieldByName("Value", -1));
        Assert.Same(second.Value, model.GetFieldByName("Value", 0));
        Assert.Throws<ArgumentOutOfRangeException>(() => model[2]);
    }

    private class BaseRow : DataRow
    {
        public readonly AsyncField First = null!;
    }

    private sealed class DerivedRow : BaseRow
    {
        /// <summary>
        /// Field initializers of a derived class run before the base constructor. The model
        /// therefore exists when DataRow registers it, and the null given to the other fields is
        /// set before DataRow replaces it.
        /// </summary>
        public readonly DataModel<TestRow> Items = new();
        public readonly EventField Second = null!;
    }

    /// <summary>
    /// Its only constructor asks for an OddRow, which does not match the one that DataRow looks
    /// for.
    /// </summary>
    private sealed class OddField(OddRow row) : DataField(row);

    private sealed class OddRow : DataRow
    {
        public OddField Odd { get; } = null!;
    }
}
