using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Letters in two weights on one sheet, so that all texts of a screen can be drawn together.
/// A letter that it came without is drawn at its first use, from the fonts of the system.
/// </summary>
public sealed class Font : DataAsset
{
    /// <summary>Lengths in ems from the baseline; lines are as far apart as the two together.</summary>
    internal const float Ascent = 0.97f;
    internal const float Descent = 0.24f;
    internal const float CapHeight = 0.727f;

    /// <summary>The code of the box that stands for a letter that nobody has.</summary>
    internal const int NoLetter = 0;

    private static Font? _bare;

    /// <summary>Those on the sheet, as bytes: a list of thousands of records would be slow to read.</summary>
    [Authored]
    private readonly byte[] _letters = [];

    private readonly Dictionary<(int Code, bool IsBold), Letter> _packed = [];
    private readonly Dictionary<int, Letter> _added = [];
    private LetterSheet? _sheet;

    /// <param name="material">With the sheet that the letters lie on as its main texture.</param>
    internal Font(Material material, params ReadOnlySpan<Letter> letters)
    {
        Material = material;
        _letters = MemoryMarshal.AsBytes(letters).ToArray();
    }

    /// <summary>For loading, which writes the rest right after.</summary>
    internal Font() => Material = null!;

    /// <summary>The game's own; without packed resources one that takes all letters from the system.</summary>
    public static Font Default => PackedResources.Load<Font>("text/font") ?? (_bare ??= new(new(new()) { MainTexture = new(1024, 1024) }));

    [field: Authored]
    public Material Material { get; }

    internal Letter GetLetter(int code, bool isBold)
    {
        if (_packed.Count == 0)
            foreach (var packed in MemoryMarshal.Cast<byte, Letter>(_letters))
                _packed.Add((packed.Code, packed.Plane == LetterPlane.Bold), packed);
        if (_packed.TryGetValue((code, isBold), out var letter) || _added.TryGetValue(code, out letter))
            return letter;
        return _added[code] = Make(code, isBold);
    }

    /// <summary>Bold, for beside both of the game's weights thinner letters look lost.</summary>
    private Letter Make(int code, bool isBold)
    {
        _sheet ??= new(Material.MainTexture!);
        if (code == NoLetter)
            return _sheet.DrawBox(code, LetterPlane.Added) ?? default;
        using var typeface = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, code);
        return (typeface == null ? null : _sheet.Draw(typeface, code, LetterPlane.Added)) ?? GetLetter(NoLetter, isBold);
    }
}
