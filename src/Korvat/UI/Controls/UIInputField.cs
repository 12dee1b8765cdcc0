using Korvat.GUIEngine.Components;

namespace Korvat.UI;

/// <summary>
/// A one-line text field. A click gives it the focus. Enter or a press of the pointer ends the edit; Escape ends it and restores the text.
/// </summary>
public sealed class UIInputField : UIControl
{
    private const float CaretWidth = 2;

    private TextEntry? _entry;
    private string _textBeforeEdit = "";
    private UIImage? _caret;

    /// <summary>Holds the text, left-aligned and without markup. It moves left as far as is needed to keep the caret in view.</summary>
    public UIText TextComponent { get; set; } = null!;

    /// <summary>Active while the text is empty.</summary>
    public UIText? Placeholder { get; set; }

    /// <summary>Restricts the characters that can be typed.</summary>
    public TextEntryKind Kind { get; set; }
    public Dispatch<string> OnValueChanged { get; } = new();
    public Dispatch<string> OnEndEdit { get; } = new();
    public bool IsFocused => _entry != null;

    /// <summary>Setting it moves the caret to the end.</summary>
    public string Text
    {
        get => TextComponent.Text;
        set
        {
            if (_entry != null)
                (_entry.Text, _entry.Caret) = (value, value.Length);
            Show(value);
        }
    }

    public void Focus()
    {
        if (IsFocused)
            return;
        _textBeforeEdit = Text;
        _entry = TextEntry.Open(Text, Kind);
    }

    /// <summary>Keeps the text and does not raise <see cref="OnEndEdit"/>.</summary>
    public void Unfocus()
    {
        _entry?.Close();
        _entry = null;
    }

    internal override void OnClicked() => Focus();

    protected override void OnFrame()
    {
        if (_entry is not { } entry)
            return;
        Show(entry.State == TextEntryState.Canceled ? _textBeforeEdit : entry.Text);
        if (entry.State == TextEntryState.Open)
            return;
        Unfocus();
        OnEndEdit.Raise(Text);
    }

    protected override void OnLateFrame()
    {
        Placeholder?.SceneObject.IsActive = Text == "";
        var (label, area) = (TextComponent.Label, TextComponent.RectTransform);
        var before = Math.Min(_entry?.Caret ?? 0, label.CharacterCount);
        var caretX = before == 0 ? 0 : label.GetCharacter(before - 1).BottomRight.X - area.Rect.X;
        area.AnchoredPosition = area.AnchoredPosition with { X = MathF.Min(0, area.Rect.Width - caretX) };

        _caret ??= CreateCaret();
        _caret.Color = TextComponent.Color with { A = IsFocused && TextEntryDisplay.IsCaretVisible ? 1 : 0 };
        (_caret.RectTransform.AnchoredPosition, _caret.RectTransform.SizeDelta) = (new(caretX, 0), new(CaretWidth, label.EmSize));
    }

    protected override void OnDisabled() => Unfocus();

    private void Show(string text)
    {
        if (text == Text)
            return;
        TextComponent.Text = text;
        OnValueChanged.Raise(text);
    }

    private UIImage CreateCaret()
    {
        var caret = new SceneObject("Caret", TextComponent.Transform, isLayout: true).Add<UIImage>();
        caret.RectTransform.AnchorMin = caret.RectTransform.AnchorMax = new(0, 0.5f);
        return caret;
    }
}
