#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class TextLabel : QuadRenderer
{
    public string Text { get; set; }
    public string PlainText { get; }

    public void SetCharacters(ReadOnlySpan<char> text) => throw null!;

    public Font? Font { get; set; }
    public FontStyle Style { get; set; }
    public Color Color { get; set; }
    public float FontSize { get; set; }
    public bool AutoSize { get; set; }
    public float MaxSize { get; set; }
    public HorizontalAlign Horizontal { get; set; }
    public VerticalAlign Vertical { get; set; }
    public bool Wraps { get; set; }
    public float LineSpacing { get; set; }
    public bool HasMarkup { get; set; }
    public int LineCount { get; }
    public int CharacterCount { get; }

    public CharacterBox GetCharacter(int index) => throw null!;

    public string? LinkAt(Camera camera, Vector2 pixel) => throw null!;

    public float MinSize { get; set; }

    internal override void WriteQuads(QuadBatch batch) => throw null!;
}
