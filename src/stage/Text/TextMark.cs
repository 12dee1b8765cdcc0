using System.Numerics;

namespace Stage;

/// <summary>One character of a text as it is set: a letter, an icon, or mere room.</summary>
internal struct TextMark
{
    public char Character;
    public Letter Letter;

    /// <summary>Cell of the icon sheet, or -1.</summary>
    public int Icon;

    /// <summary>From its markup; null is the colour of the label.</summary>
    public Color? Color;

    /// <summary>Where in the text the name of its link begins, or 0.</summary>
    public int Link;

    /// <summary>In ems.</summary>
    public float Advance;

    /// <summary>Its start on the baseline, in the label's space.</summary>
    public Vector2 Pen;

    public readonly bool IsSpace => Icon < 0 && Character is ' ' or '\t' or '\n' or '\u200B' or '\u3000';
}
