namespace Korvat.GUIEngine;

/// <summary>
/// The fonts of <see cref="Components.GUILabel"/>, loaded on first use. A font that is not packed is replaced by the default font.
/// </summary>
public static class FontManager
{
    private static readonly FontData[] fonts =
    [
        new(eFontID.Font1, "font_general", "font_general_m"),
        new(eFontID.Font2, "font_general_2", "font_general_2_m"),
    ];

    public enum eFontID
    {
        None,
        Font1,
        Font2,
    }

    public static FontData? Find(eFontID id) => Array.Find(fonts, data => data.id == id);

    public static Font? GetFont(eFontID id) => Find(id)?.LoadResource().font;

    public static Material? GetMaterial(eFontID id) => Find(id)?.LoadResource().material;

    /// <summary>Forgets the loaded resources.</summary>
    public static void Reset()
    {
        foreach (var data in fonts)
            data.resource = null;
    }

    public sealed record FontResource(Font font, Material material);

    public sealed record FontData(eFontID id, string filename, string materialname)
    {
        internal FontResource? resource;

        public FontResource LoadResource()
        {
            if (resource != null && resource.font.Exists())
                return resource;
            var font = PackedResources.Load<Font>(filename) ?? Font.Default;
            return resource = new(font, PackedResources.Load<Material>(materialname) ?? font.Material);
        }
    }
}
