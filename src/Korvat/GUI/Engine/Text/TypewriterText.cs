namespace Korvat.GUIEngine;

/// <summary>A text that is revealed character by character. The hidden rest is transparent, so the layout never changes.</summary>
public sealed class TypewriterText
{
    public const string ALPHA_TAG_ZERO = "<color=#0000>";
    public const string ALPHA_TAG_END = "</color>";

    private readonly string _text;
    private readonly char[] _buff;
    private int _hideTagIdx;

    public TypewriterText(string? text)
    {
        _text = text ?? "";
        _buff = [.. ALPHA_TAG_ZERO, .. _text, .. ALPHA_TAG_END, '\0'];
    }

    /// <summary>Takes the characters up to the first null character.</summary>
    public TypewriterText(char[] text)
        : this(new string(text).Split('\0')[0]) { }

    public char this[int index] => _buff[index];

    public static implicit operator TypewriterText(string? text) => new(text);

    public static implicit operator string(TypewriterText text) => text.ToString();

    /// <summary>Reveals a fraction of the text. Returns true if the buffer has changed and must be shown again.</summary>
    public bool SetVisibilityRate(float rate)
    {
        var visible = (int)(Math.Clamp(rate, 0, 1) * _text.Length);
        if (visible == _hideTagIdx)
            return false;
        _hideTagIdx = visible;
        _text.AsSpan(0, visible).CopyTo(_buff);
        ALPHA_TAG_ZERO.CopyTo(_buff.AsSpan(visible));
        _text.AsSpan(visible).CopyTo(_buff.AsSpan(visible + ALPHA_TAG_ZERO.Length));
        return true;
    }

    public int GetVisibleCharacterCount() => _hideTagIdx;

    /// <summary>Returns the null-terminated text, including both tags.</summary>
    public char[] GetBuffer() => _buff;

    public int GetCapacity() => _buff.Length;

    public int GetLength() => _buff.Length - 1;

    public override string ToString() => new(_buff, 0, GetLength());
}
