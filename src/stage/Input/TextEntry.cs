namespace Stage;

/// <summary>
/// A text editing session; only one is open at a time. Enter (Ctrl+Enter if multiline) or a pointer press confirms, Escape cancels. The
/// caller is responsible for displaying the text.
/// </summary>
public sealed class TextEntry
{
    private static TextEntry? _open;

    private readonly TextEntryKind _kind;
    private readonly bool _isMultiline;
    private readonly int _maxCharacters;
    private string _text;
    private int _caret;

    private TextEntry(string text, TextEntryKind kind, bool isMultiline, int maxCharacters)
    {
        (_kind, _isMultiline, _maxCharacters) = (kind, isMultiline, maxCharacters);
        _text = text;
        _caret = text.Length;
    }

    public TextEntryState State { get; private set; }

    /// <summary>Whether a key, rather than the pointer, has confirmed the text.</summary>
    public bool IsSubmitted { get; private set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = value;
            Caret = Caret;
        }
    }

    /// <summary>Index of the character after the caret.</summary>
    public int Caret
    {
        get => _caret;
        set => _caret = Math.Clamp(value, 0, _text.Length);
    }

    /// <summary>Stays true in the frame in which editing ends, so that the closing key has no other effect.</summary>
    internal static bool CapturesKeyboard { get; private set; }

    /// <summary>Closes any open session first. A limit of 0 characters means unlimited.</summary>
    public static TextEntry Open(string text, TextEntryKind kind = TextEntryKind.Any, bool isMultiline = false, int maxCharacters = 0)
    {
        _open?.Close();
        CapturesKeyboard = true;
        return _open = new(text, kind, isMultiline, maxCharacters);
    }

    public void Close() => End(TextEntryState.Done);

    internal static void Start()
    {
        _open = null;
        CapturesKeyboard = false;
    }

    internal static void Update(InputFrame input)
    {
        CapturesKeyboard = _open != null;
        _open?.Edit(input);
    }

    private void Edit(InputFrame input)
    {
        foreach (var character in input.TypedText)
            Insert(character);
        foreach (var key in input.EditKeys)
            Edit(key);
        if (input.Clicks > 0 || (input.Primary && !InputState.Previous.Primary))
            Close();
    }

    private void Edit(EditKey key)
    {
        switch (key)
        {
            case EditKey.Left:
                Caret--;
                break;
            case EditKey.Right:
                Caret++;
                break;
            case EditKey.Home:
                Caret = 0;
                break;
            case EditKey.End:
                Caret = _text.Length;
                break;
            case EditKey.Backspace when _caret > 0:
                _text = _text.Remove(--_caret, 1);
                break;
            case EditKey.Delete when _caret < _text.Length:
                _text = _text.Remove(_caret, 1);
                break;
            case EditKey.Enter when _isMultiline:
                Insert('\n');
                break;
            case EditKey.Enter or EditKey.Submit:
                IsSubmitted = true;
                Close();
                break;
            case EditKey.Cancel:
                End(TextEntryState.Canceled);
                break;
        }
    }

    private void Insert(char character)
    {
        if (!Allows(character) || (_maxCharacters > 0 && _text.Length >= _maxCharacters))
            return;
        _text = _text.Insert(_caret, character.ToString());
        _caret++;
    }

    private bool Allows(char character) =>
        character == '\n' ? _isMultiline
        : char.IsControl(character) ? false
        : _kind switch
        {
            TextEntryKind.WholeNumber => char.IsAsciiDigit(character) || (character == '-' && _caret == 0),
            TextEntryKind.Number => char.IsAsciiDigit(character)
                || (character == '-' && _caret == 0)
                || (character == '.' && !_text.Contains('.')),
            TextEntryKind.Email => !char.IsWhiteSpace(character),
            _ => true,
        };

    private void End(TextEntryState state)
    {
        if (State != TextEntryState.Open)
            return;
        State = state;
        _open = null;
    }
}
