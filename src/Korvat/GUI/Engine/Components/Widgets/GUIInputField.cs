namespace Korvat.GUIEngine.Components;

/// <summary>
/// A text field. A tap starts typing and blocks all other GUI input. Enter or a click writes the text to the bound field; Escape restores
/// the previous text.
/// </summary>
public sealed class GUIInputField : DataBinding, IInputComponent
{
    public TextLabel Label = null!;
    public TextEntryKind keyboardType;

    /// <summary>Makes Enter start a new line; Ctrl+Enter confirms then.</summary>
    public bool isMultiline = true;
    public int maxCharacters = 32;

    /// <summary>If true, the field takes keyboard focus when it appears, without a tap.</summary>
    public bool StartsEditing;

    /// <summary>The button that Enter taps after it has confirmed the text, or null.</summary>
    public GUIButtonBase? SubmitButton;

    /// <summary>Null unless the player is typing.</summary>
    private TextEntry? _keyboard;
    private string _textBeforeEdit = "";

    public static GUIInputField Create()
    {
        var created = Objects.Instantiate(ServiceLocator.Get<IGUITemplates>().InputFieldTemplate!);
        created.Name = nameof(GUIInputField);
        return created.Get<GUIInputField>()!;
    }

    public bool UseOnTap() => true;

    public void OnTap(Camera camera)
    {
        if (_keyboard == null)
            EnterEditMode();
    }

    public void OnPush(Camera camera) { }

    public void SetDataFieldValue(string value) => _field?.Set(value);

    protected override void OnDataChange(object?[]? values)
    {
        if (values is [string text, ..])
            Label.Text = text;
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (StartsEditing)
            EnterEditMode();
    }

    protected override void OnFrame()
    {
        if (_keyboard is { State: TextEntryState.Open })
            Label.Text = _keyboard.WithCaret();
        else
            ExitEditMode();
    }

    protected override void OnDisabled() => ExitEditMode();

    private void EnterEditMode()
    {
        _textBeforeEdit = Label.Text;
        _keyboard = TextEntry.Open(Label.PlainText, keyboardType, isMultiline, maxCharacters);
        Manager.SetAllInputEnabled(false);
    }

    /// <summary>An entry that is still open is discarded.</summary>
    private void ExitEditMode()
    {
        if (_keyboard is not { } entry)
            return;
        var isConfirmed = entry.State == TextEntryState.Done;
        _keyboard = null;
        entry.Close();
        Manager?.SetAllInputEnabled(true);
        Label.Text = isConfirmed ? entry.Text : _textBeforeEdit;
        if (!isConfirmed)
            return;
        SetDataFieldValue(entry.Text);
        if (entry.IsSubmitted)
            SubmitButton?.OnTap(Manager!.GUICamera);
    }
}
