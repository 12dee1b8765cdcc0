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
    internal static bool TakesKeys { get; private set; }

    /// <summary>Closes any open session first. A limit of 0 characters means unlimited.</summary>
    public static TextEntry Open(string text, TextEntryKind kind = TextEntryKind.Any, bool isMultiline = false, int maxCharacters = 0)
    {
        _open?.Close();
        TakesKeys = true;
        return _open = new(text, kind, isMultiline, maxCharacters);
    }

    public void Close() => End(TextEntryState.Done);

    internal static void Start()
    {
        _open = null;
        TakesKeys = false;
    }

    internal static void Take(InputFrame input)
    {
        TakesKeys = _open != null;
        _open?.Edit(input);
    }

    private void Edit(InputFrame input)
    {
        foreach (var letter in input.TypedText)
            Insert(letter);
        foreach (var key in input.EditKeys)
            Edit(key);
        if (input.Clicks > 0 || (input.Primary && !InputState.Before.Primary))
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
                Close();
                break;
            case EditKey.Cancel:
                End(TextEntryState.Canceled);
                break;
        }
    }

    private void Insert(char letter)
    {
        if (!Allows(letter) || (_maxCharacters > 0 && _text.Length >= _maxCharacters))
            return;
        _text = _text.Insert(_caret, letter.ToString());
        _caret++;
    }

    private bool Allows(char letter) =>
        letter == '\n' ? _isMultiline
        : char.IsControl(letter) ? false
        : _kind switch
        {
            TextEntryKind.WholeNumber => char.IsAsciiDigit(letter) || (letter == '-' && _caret == 0),
            TextEntryKind.Number => char.IsAsciiDigit(letter) || (letter == '-' && _caret == 0) || (letter == '.' && !_text.Contains('.')),
            TextEntryKind.Email => !char.IsWhiteSpace(letter),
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
