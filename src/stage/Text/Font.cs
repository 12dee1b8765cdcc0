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
    internal const int MissingGlyph = 0;

    private static Font? _systemFont;

    /// <summary>The prebuilt glyphs as raw bytes; thousands of serialized records would load slowly.</summary>
    [Authored]
    private readonly byte[] _glyphs = [];

    private readonly Dictionary<(int Code, bool IsBold), Glyph> _packed = [];
    private readonly Dictionary<int, Glyph> _added = [];
    private GlyphAtlas? _atlas;

    /// <param name="material">A material whose main texture is the glyph atlas.</param>
    internal Font(Material material, params ReadOnlySpan<Glyph> glyphs)
    {
        Material = material;
        _glyphs = MemoryMarshal.AsBytes(glyphs).ToArray();
    }

    /// <summary>For deserialization.</summary>
    internal Font() => Material = null!;

    /// <summary>The game's font or, without packed resources, one that takes all glyphs from the system fonts.</summary>
    public static Font Default =>
        PackedResources.Load<Font>("text/font") ?? (_systemFont ??= new(new(new()) { MainTexture = new(1024, 1024) }));

    [field: Authored]
    public Material Material { get; }

    /// <summary>Adds the fallback glyphs of a text ahead of their use, one per frame, so that showing the text drops no frames.</summary>
    public async Task PrepareFallback(string text)
    {
        var characters = text.Where(character => !char.IsAscii(character)).ToList();
        await Task.WhenAll(
            Material.MainTexture!.PrepareCpuPixels(),
            MainThread.Track(Task.Run(() => characters.ForEach(character => HasSystemTypeface(character))))
        );
        foreach (var character in characters)
        {
            GetGlyph(character, isBold: true);
            await Wait.NextFrame;
        }
    }

    /// <summary>Returns false if the atlas lacks one of the characters and no system font has it.</summary>
    public bool CanShow(string text) => text.All(character => TryGetPacked(character, isBold: true, out _) || HasSystemTypeface(character));

    internal Glyph GetGlyph(int code, bool isBold)
    {
        if (TryGetPacked(code, isBold, out var glyph) || _added.TryGetValue(code, out glyph))
            return glyph;
        return _added[code] = CreateFallback(code, isBold);
    }

    private bool TryGetPacked(int code, bool isBold, out Glyph glyph)
    {
        if (_packed.Count == 0)
            foreach (var packed in MemoryMarshal.Cast<byte, Glyph>(_glyphs))
                _packed.Add((packed.Code, packed.Channel == GlyphChannel.Bold), packed);
        return _packed.TryGetValue((code, isBold), out glyph);
    }

    private static bool IsHangul(int code) => code is >= 0xAC00 and <= 0xD7AF;

    /// <summary>Finds a system typeface for a character. Korean fonts have some kana and kanji too, so the language matters.</summary>
    private static SKTypeface? FindSystemTypeface(int code) =>
        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [IsHangul(code) ? "ko" : "ja"], code);

    private static bool HasSystemTypeface(int code)
    {
        using var typeface = FindSystemTypeface(code);
        return typeface != null;
    }

    /// <summary>Fallback glyphs are always bold, because thinner ones look out of place next to the game's two weights.</summary>
    private Glyph CreateFallback(int code, bool isBold)
    {
        _atlas ??= new(Material.MainTexture!);
        if (code == MissingGlyph)
            return _atlas.DrawBox(code, GlyphChannel.Fallback) ?? default;
        var channel = IsHangul(code) ? GlyphChannel.Hangul : GlyphChannel.Fallback;
        using var typeface = FindSystemTypeface(code);
        return (typeface == null ? null : _atlas.Draw(typeface, code, channel)) ?? GetGlyph(MissingGlyph, isBold);
    }
}
