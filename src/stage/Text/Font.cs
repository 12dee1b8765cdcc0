using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage;

/// <summary>
/// Regular and bold glyphs in one atlas, so that all labels of a screen can be batched. Missing glyphs are rasterized from the system fonts
/// on first use.
/// </summary>
public sealed class Font : DataAsset
{
    /// <summary>Metrics in ems from the baseline. The line height is ascent plus descent.</summary>
    internal const float Ascent = 0.97f;
    internal const float Descent = 0.24f;
    internal const float CapHeight = 0.727f;

    /// <summary>Code point of the placeholder box for characters that no font has.</summary>
    internal const int NoLetter = 0;

    private static Font? _bare;

    /// <summary>The prebuilt glyphs as raw bytes; thousands of serialized records would load slowly.</summary>
    [Authored]
    private readonly byte[] _letters = [];

    private readonly Dictionary<(int Code, bool IsBold), Letter> _packed = [];
    private readonly Dictionary<int, Letter> _added = [];
    private LetterSheet? _sheet;

    /// <param name="material">A material whose main texture is the glyph atlas.</param>
    internal Font(Material material, params ReadOnlySpan<Letter> letters)
    {
        Material = material;
        _letters = MemoryMarshal.AsBytes(letters).ToArray();
    }

    /// <summary>For deserialization.</summary>
    internal Font() => Material = null!;

    /// <summary>The game's font or, without packed resources, one that takes all glyphs from the system fonts.</summary>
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

    /// <summary>Fallback glyphs are always bold, because thinner ones look out of place next to the game's two weights.</summary>
    private Letter Make(int code, bool isBold)
    {
        _sheet ??= new(Material.MainTexture!);
        if (code == NoLetter)
            return _sheet.DrawBox(code, LetterPlane.Added) ?? default;
        using var typeface = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, code);
        return (typeface == null ? null : _sheet.Draw(typeface, code, LetterPlane.Added)) ?? GetLetter(NoLetter, isBold);
    }
}
