using System.Numerics;

namespace Stage;

/// <summary>One laid-out character: a glyph, an icon or white space.</summary>
internal struct TextElement
{
    public char Character;
    public Glyph Glyph;

    /// <summary>Index in the icon atlas, or -1.</summary>
    public int Icon;

    /// <summary>Colour from markup; null uses the label's colour.</summary>
    public Color? Color;

    /// <summary>Index in the source text at which the link id starts, or 0.</summary>
    public int Link;

    /// <summary>In ems.</summary>
    public float Advance;

    /// <summary>Start position on the baseline, in the label's local space.</summary>
    public Vector2 Pen;

    public readonly bool IsSpace => Icon < 0 && Character is ' ' or '\t' or '\n' or '\u200B' or '\u3000';
}
