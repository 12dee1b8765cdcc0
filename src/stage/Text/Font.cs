using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Letters in two weights on one sheet, so that all texts of a screen can be drawn together.
/// A letter that it came without is drawn at its first use, from the fonts of the system.
/// </summary>
public sealed class Font : StageObject
{
    /// <summary>Lengths in ems from the baseline; lines are as far apart as the two together.</summary>
    internal const float Ascent = 0.97f;
    internal const float Descent = 0.24f;
    internal const float CapHeight = 0.727f;

    /// <summary>The code of the box that stands for a letter that nobody has.</summary>
    internal const int NoLetter = 0;

    private static Font? _bare;

    [Authored]
    private readonly byte[] _letters = [];

    private readonly Dictionary<(int Code, bool IsBold), Letter> _known = [];
    private LetterSheet? _sheet;

    /// <param name="material">With the sheet that the letters lie on as its main texture.</param>
    internal Font(Material material, ReadOnlySpan<Letter> letters = default)
    {
        Material = material;
        _letters = MemoryMarshal.AsBytes(letters).ToArray();
    }

    /// <summary>For loading, which writes the material right after.</summary>
    internal Font() => Material = null!;

    /// <summary>The game's own; without packed resources one that takes all letters from the system.</summary>
    public static Font Default => PackedResources.Load<Font>("text/font") ?? (_bare ??= new(new(new()) { MainTexture = new(1024, 1024) }));

    [field: Authored]
    public Material Material { get; }

    internal Letter GetLetter(int code, bool isBold)
    {
        if (_known.Count == 0)
            foreach (var packed in MemoryMarshal.Cast<byte, Letter>(_letters))
                _known.Add((packed.Code, packed.Plane == LetterPlane.Bold), packed);
        return _known.TryGetValue((code, isBold), out var letter) ? letter : _known[(code, isBold)] = Make(code, isBold);
    }

    private Letter Make(int code, bool isBold)
    {
        _sheet ??= new(Material.MainTexture!);
        if (code == NoLetter)
            return _sheet.DrawBox(code, LetterPlane.Added) ?? default;
        using var typeface = SKFontManager.Default.MatchCharacter(null, isBold ? SKFontStyle.Bold : SKFontStyle.Normal, null, code);
        return (typeface == null ? null : _sheet.Draw(typeface, code, LetterPlane.Added)) ?? GetLetter(NoLetter, isBold);
    }
}
