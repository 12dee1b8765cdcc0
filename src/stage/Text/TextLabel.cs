namespace Stage;

/// <summary>Draws text inside its <see cref="RectTransform"/> or, without one, around its origin.</summary>
public sealed partial class TextLabel : QuadRenderer
{
    private const float UnitsPerFontSize = 0.1f;

    [Authored]
    private string _text = "";

    /// <summary>Null-terminated buffer that replaces the string while it is set.</summary>
    [Authored]
    private char[]? _characters;

    private readonly TextLayout _layout = new();
    private TextSettings _settings;
    private bool _isChanged = true;

    /// <summary>The text, including markup.</summary>
    public string Text
    {
        get => _characters == null ? _text : Characters.ToString();
        set
        {
            _text = value ?? "";
            _characters = null;
            _isChanged = true;
        }
    }

    public string PlainText
    {
        get
        {
            var elements = Layout.Elements;
            var plain = new System.Text.StringBuilder(elements.Length);
            foreach (ref readonly var element in elements)
                if (element.Icon < 0)
                    plain.Append(element.Character);
            return plain.ToString();
        }
    }

    /// <summary>Null uses <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set; }
    public FontStyle Style { get; set; }
    public Color Color { get; set; } = new(1, 1, 1);

    /// <summary>In tenths of a unit: 300 is an em of 30 units.</summary>
    public float FontSize { get; set; } = 360;

    /// <summary>Uses the largest size between <see cref="MinSize"/> and <see cref="MaxSize"/> at which the text fits.</summary>
    public bool AutoSize { get; set; }
    public float MinSize { get; set; } = 100;
    public float MaxSize { get; set; } = 720;
    public HorizontalAlign Horizontal { get; set; }
    public VerticalAlign Vertical { get; set; }
    public bool Wraps { get; set; }

    /// <summary>A multiple of the line height.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>If false, tags are drawn as plain text.</summary>
    public bool HasMarkup { get; set; } = true;

    public int LineCount => Layout.Lines.Length;

    /// <summary>The height of all lines in local units.</summary>
    public float PreferredHeight => (Font.Ascent + Font.Descent) * EmSize * (1 + (LineCount - 1) * LineSpacing);

    /// <summary>Excludes tags; an icon counts as one character.</summary>
    public int CharacterCount => Layout.Elements.Length;

    /// <summary>The size of an em in local units, after auto-sizing.</summary>
    public float EmSize => Layout.Size;

    /// <summary>True if the text does not fit its rectangle even at the smallest size.</summary>
    public bool Overflows => Layout.Overflows;

    /// <summary>The bounds of the glyphs and icons in local space.</summary>
    public Rect Extent => Layout.Extent;

    /// <summary>True if a character is drawn as a box because no font has it.</summary>
    public bool HasMissingGlyph
    {
        get
        {
            foreach (ref readonly var element in Layout.Elements)
                if (element.Glyph is { Code: Font.MissingGlyph, Width: > 0 })
                    return true;
            return false;
        }
    }

    internal override Material? DefaultMaterial => EffectiveFont.Material;

    private Font EffectiveFont => Font.Exists() ? Font : Font.Default;

    private ReadOnlySpan<char> Characters =>
        _characters == null ? _text
        : _characters.AsSpan().IndexOf('\0') is var end and >= 0 ? _characters.AsSpan(0, end)
        : _characters;

    /// <summary>The current layout, rebuilt if the text or a setting has changed.</summary>
    private TextLayout Layout
    {
        get
        {
            var settings = new TextSettings(
                EffectiveFont,
                Style,
                (AutoSize ? MinSize : FontSize) * UnitsPerFontSize,
                (AutoSize ? MaxSize : FontSize) * UnitsPerFontSize,
                Horizontal,
                Vertical,
                Wraps,
                LineSpacing,
                HasMarkup,
                (Transform as RectTransform)?.Rect
            );
            if (!_isChanged && settings == _settings)
                return _layout;
            _isChanged = false;
            _settings = settings;
            _layout.Set(Characters, settings);
            return _layout;
        }
    }

    /// <summary>Sets the text from the characters up to the first null character, without allocating a string.</summary>
    public void SetCharacters(ReadOnlySpan<char> text)
    {
        if (text.IndexOf('\0') is var end and >= 0)
            text = text[..end];
        if (text.SequenceEqual(Characters))
            return;
        if (_characters == null || _characters.Length < text.Length)
            _characters = new char[Math.Max(text.Length, 16)];
        text.CopyTo(_characters);
        _characters.AsSpan(text.Length).Clear();
        _isChanged = true;
    }
}
