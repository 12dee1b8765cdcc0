using System.Numerics;

namespace Stage;

/// <summary>A text, set inside the rectangle of its object, or around its origin where there is none.</summary>
public sealed partial class TextLabel : QuadRenderer
{
    private const float UnitsOfASize = 0.1f;

    [Authored]
    private string _text = "";

    /// <summary>Up to the first 0. In force instead of the text while it is there.</summary>
    [Authored]
    private char[]? _characters;

    private readonly TextLayout _layout = new();
    private TextSettings _settings;
    private bool _isChanged = true;

    /// <summary>With its markup.</summary>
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
            var marks = Layout.Marks;
            var plain = new System.Text.StringBuilder(marks.Length);
            foreach (ref readonly var mark in marks)
                if (mark.Icon < 0)
                    plain.Append(mark.Character);
            return plain.ToString();
        }
    }

    /// <summary>Null: <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set; }
    public FontStyle Style { get; set; }
    public Color Color { get; set; } = new(1, 1, 1);

    /// <summary>In tenths of a unit: 300 is an em of 30 units.</summary>
    public float FontSize { get; set; } = 360;

    /// <summary>Takes the largest size from <see cref="MinSize"/> to <see cref="MaxSize"/> with which the text fits.</summary>
    public bool AutoSize { get; set; }
    public float MinSize { get; set; } = 100;
    public float MaxSize { get; set; } = 720;
    public HorizontalAlign Horizontal { get; set; }
    public VerticalAlign Vertical { get; set; }
    public bool Wraps { get; set; }

    /// <summary>Times the height of a line.</summary>
    public float LineSpacing { get; set; } = 1;

    /// <summary>When it is false, tags are drawn as text.</summary>
    public bool HasMarkup { get; set; } = true;

    public int LineCount => Layout.Lines.Length;

    /// <summary>Without tags; an icon counts as one.</summary>
    public int CharacterCount => Layout.Marks.Length;

    internal override Material? DefaultMaterial => UsedFont.Material;

    private Font UsedFont => Font.Exists() ? Font : Font.Default;

    private ReadOnlySpan<char> Characters =>
        _characters == null ? _text
        : _characters.AsSpan().IndexOf('\0') is var end and >= 0 ? _characters.AsSpan(0, end)
        : _characters;

    /// <summary>The text as it stands now: set anew when something has changed since the last look.</summary>
    private TextLayout Layout
    {
        get
        {
            var settings = new TextSettings(
                UsedFont,
                Style,
                (AutoSize ? MinSize : FontSize) * UnitsOfASize,
                (AutoSize ? MaxSize : FontSize) * UnitsOfASize,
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

    /// <summary>Takes the characters up to the first 0 and copies them at once; no string is made.</summary>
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
