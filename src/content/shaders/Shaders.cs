using System.Text.RegularExpressions;
using Stage;

namespace Talvo.Content;

/// <summary>All shaders. Their sources lie beside this file; the build packs them under their names.</summary>
public static partial class Shaders
{
    private static readonly List<Shader> Made = [];

    public static IReadOnlyList<Shader> All => Made;

    public static Shader Building { get; } = Make("Building");

    /// <summary>A copy below the water, seen through it.</summary>
    public static Shader Mirror { get; } = Make("Mirror", "building", keyword: "MIRROR", culling: Culling.None);
    public static Shader Ground { get; } = Make("Ground");
    public static Shader Figure { get; } = Make("Figure");
    public static Shader Metal { get; } = Make("Metal");
    public static Shader Sky { get; } = Make("Sky", culling: Culling.None);
    public static Shader Water { get; } = Make("Water", blending: Blending.Alpha, order: -1);
    public static Shader Card { get; } = Make("Card", blending: Blending.Alpha, culling: Culling.None);

    /// <summary>A card that stays on the ground below its object and grows fainter while that rises.</summary>
    public static Shader Shadow { get; } = Make("Shadow", "card", keyword: "SHADOW", blending: Blending.Alpha);
    public static Shader Sprite { get; } = Make("Sprite", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Final { get; } = Make("Final");

    private static Shader Make(
        string name,
        string? source = null,
        string? keyword = null,
        Blending blending = Blending.None,
        Culling culling = Culling.Back,
        int order = 0
    )
    {
        var shader = new Shader { Name = name, Order = order };
        var text = Read((source ?? name.ToLowerInvariant()) + ".glsl");
        shader.Passes.Add(
            new()
            {
                Source = keyword == null ? text : $"#define {keyword}\n{text}",
                Blending = blending,
                Culling = culling,
            }
        );
        Made.Add(shader);
        return shader;
    }

    private static string Read(string file)
    {
        using var stream =
            typeof(Shaders).Assembly.GetManifestResourceStream("shaders/" + file)
            ?? throw new FileNotFoundException($"There is no shader source '{file}'.");
        using var reader = new StreamReader(stream);
        return Includes().Replace(reader.ReadToEnd(), include => Read(include.Groups[1].Value));
    }

    [GeneratedRegex("""^#include "(.+)"$""", RegexOptions.Multiline)]
    private static partial Regex Includes();
}
