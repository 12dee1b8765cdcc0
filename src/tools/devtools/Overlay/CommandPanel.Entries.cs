/*
 * Fills a column of the developer menu from its CommandGroup. Setup creates _content and then
 * calls AddSubGroups, AddCommands and AddProperties, and that order is the order on screen,
 * because each takes its space through AddRow. Commands become a plain button or a form, and
 * properties become a toggle or a text field with a Set button. Typed text turns into a value only
 * in ReadInput, when a button is clicked.
 */
using Korvat.UI;
using Stage;
using static Talvo.DevTools.OverlayBuilder;

namespace Talvo.DevTools;

/// <content>
/// Builds the buttons, forms and editors. The engine logs the exceptions of commands and of numbers that do not parse.
/// </content>
public sealed partial class CommandPanel
{
    private const float RowHeight = 45;
    private const float FontSize = 22;
    private const float FormMargin = 10;
    private const float Padding = 4;
    private const float PropertyLabelHeight = 28;
    private const float EditorHeight = 30;
    private const float SetButtonWidth = 50;

    /// <summary>The spacing between neighbouring controls.</summary>
    private const float Gap = 2;

    private static readonly Color StoredText = Grey(0);
    private static readonly Color EditedText = new(1, 0, 0);

    private SceneObject _content = null!;
    /// <summary>
    /// The top of the next row, measured down from the top of _content. Only AddRow advances it.
    /// </summary>
    private float _contentHeight;

    public static void ExecuteItem(BaseCommandItem item) => ExecuteItemWithParameters(item, item.Parameters ?? []);

    public static void ExecuteItemWithParameters(BaseCommandItem item, List<object?> parameters) => item.Invoke(parameters);

    private void AddSubGroups()
    {
        foreach (var group in Group.Groups)
            AddSimpleButton(AddRow(group.Name, RowHeight), () => OpenGroup(group));
    }

    private void AddCommands()
    {
        foreach (var item in Group.Items)
        {
            // A plain button suffices if the command takes no parameters or already carries a
            // non-empty parameter list, which ExecuteItem passes on. Otherwise the user has to
            // supply the values in a form.
            if (item.NumParams == 0 || item.Parameters is [_, ..])
                AddSimpleButton(AddRow(item.Name, RowHeight), () => ExecuteItem(item));
            else
                AddLessSimpleButton(item);
        }
    }

    /// <summary>Adds a form with a field for each parameter and a button that runs the command.</summary>
    private void AddLessSimpleButton(BaseCommandItem item)
    {
        // One row per parameter plus one for the button. With two parameters the form takes 3 * 45
        // = 135 units: the fields start at 0 and 45, the button at 90.
        var form = AddRow(item.Name, (item.NumParams + 1) * RowHeight);
        // ToList builds the fields now and once, in parameter order. The resulting readers run on
        // each click, so the command gets what the controls hold at that time.
        var readers = Enumerable.Range(0, item.NumParams).Select(AddField).ToList();
        AddSimpleButton(FormRow(item.Name, item.NumParams), () => ExecuteItemWithParameters(item, readers.ConvertAll(read => read())));

        SceneObject FormRow(string name, int index) => form.Child(name).Row(index * RowHeight, RowHeight - Gap, FormMargin);

        Func<object?> AddField(int index)
        {
            var (row, type) = (FormRow($"p{index}", index), item.GetParameterType(index));
            if (type == typeof(bool))
            {
                var toggle = CreateToggle(row, row.Name);
                return () => toggle.IsOn;
            }
            var input = CreateInput(row, row.Name, type);
            return () => ReadInput(input);
        }
    }

    private void AddProperties()
    {
        foreach (var property in Group.Properties)
        {
            // The label takes 28 units and the editor the next 30. The last 4 cover the gap that
            // AddRow cuts off and leave 2 units below the editor.
            var row = AddRow(property.Name, PropertyLabelHeight + EditorHeight + Padding);
            row.Child("label").Row(top: 0, PropertyLabelHeight, Padding).AddCaption(property.Name, FontSize);
            var editor = row.Child(property.Name).Row(PropertyLabelHeight, EditorHeight, Padding);
            if (property.PropertyType == typeof(bool))
                AddToggleEditor(editor, property);
            else
                AddTextEditor(editor, property);
        }
    }

    /// <summary>
    /// Reserves the full height but makes the row shorter by Gap, which leaves the space before the
    /// next one. Two rows of 45 start at 0 and 45 and are 43 high.
    /// </summary>
    private SceneObject AddRow(string name, float height)
    {
        var row = _content.Child(name).Row(_contentHeight, height - Gap);
        _contentHeight += height;
        return row;
    }

    private static void AddToggleEditor(SceneObject editor, BasePropertyItem property)
    {
        var toggle = CreateToggle(editor, property.Name);
        // Set before the listener is added, so that showing the initial value does not write it
        // back to the property. A value of null shows as off.
        toggle.IsOn = property.Value is true;
        toggle.OnValueChanged.AddListener(isOn => property.Value = isOn);
    }

    private static void AddTextEditor(SceneObject editor, BasePropertyItem property)
    {
        var input = CreateInput(editor.Child("Input").Inset(right: SetButtonWidth + Gap), property.Name, property.PropertyType);
        input.Text = BaseCommandItem.ToText(property.Value) ?? "";
        // Added after the initial text is set, so that only later changes turn it red. Red means
        // that the text has not been stored yet.
        input.OnValueChanged.AddListener(_ => input.TextComponent.Color = EditedText);
        AddSimpleButton(editor.Child("Set").Span(new(1, 0), new(1, 1), min: new(-SetButtonWidth, 0)), Store);

        void Store()
        {
            // If reading or storing throws, the next line is skipped and the text stays red.
            property.Value = ReadInput(input);
            input.TextComponent.Color = StoredText;
        }
    }

    /// <summary>A decimal number is read as a float, also for a parameter or property of type double.</summary>
    private static object? ReadInput(UIInputField input) =>
        input.Kind switch
        {
            TextEntryKind.Number => BaseCommandItem.ChangeType(input.Text, typeof(float)),
            TextEntryKind.WholeNumber => BaseCommandItem.ChangeType(input.Text, typeof(int)),
            _ => input.Text,
        };

    /// <summary>The caption is the object's name.</summary>
    private static void AddSimpleButton(SceneObject target, Action action)
    {
        target.AddButton(target.AddFill(Grey(0.6f)), action);
        target.Child("label").Inset(left: Padding, right: Padding).AddCaption(target.Name, FontSize, HorizontalAlign.Center);
    }

    private static UIToggle CreateToggle(SceneObject target, string buttonName)
    {
        var toggle = target.Add<UIToggle>();
        // The box is 20 by 20 units, centred vertically at the left edge. The label's inset of 23
        // keeps it clear of the box.
        var box = target.Child("Background").Pin(anchor: new(0, 0.5f), min: new(0, -10), max: new(20, 10));
        toggle.TargetGraphic = box.AddFill(Grey(1));
        toggle.Checkmark = box.Child("Checkmark").AddText("X", size: 14, HorizontalAlign.Center);
        toggle.Checkmark.Color = StoredText;
        target.Child("label").Inset(left: 23, bottom: 1, right: 5, top: 2).AddCaption(buttonName, FontSize);
        return toggle;
    }

    private static UIInputField CreateInput(SceneObject target, string placeholderText, Type type)
    {
        var input = target.AddInput(background: Grey(1), StoredText, FontSize);
        input.Placeholder = target.InputText("Placeholder", placeholderText, Grey(0.3f, alpha: 0.5f), FontSize);
        // ReadInput relies on this choice to convert the text. Any other type, an enum for
        // instance, gets a free text field whose content is passed on as a string.
        input.Kind =
            type == typeof(float) || type == typeof(double) ? TextEntryKind.Number
            : type == typeof(int) ? TextEntryKind.WholeNumber
            : TextEntryKind.Any;
        return input;
    }
}
