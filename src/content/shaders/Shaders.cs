using System.Text.RegularExpressions;

namespace Talvo.Content;

/// <summary>All shaders. Their sources are next to this file; the build packs them under their names.</summary>
public static partial class Shaders
{
    private static readonly List<Shader> Registered = [];

    public static IReadOnlyList<Shader> All => Registered;

    public static Shader Building { get; } = Make("Building");

    /// <summary>The shader of lane objects, which samples the ground's lightmap and makes lamps pulse.</summary>
    public static Shader LaneObject { get; } = Make("LaneObject", "building", keyword: "LANE_OBJECT");

    /// <summary>For small street props, which are only drawn near the camera.</summary>
    public static Shader Detail { get; } = Make("Detail", "building", keyword: "DETAIL");

    /// <summary>Mirrored geometry below the water surface. Drawn late, because streets occlude most of it.</summary>
    public static Shader Mirror { get; } = Make("Mirror", "building", keyword: "MIRROR", culling: Culling.None, order: 1);
    public static Shader Ground { get; } = Make("Ground");
    public static Shader Figure { get; } = Make("Figure");
    public static Shader Metal { get; } = Make("Metal");
    public static Shader Sky { get; } = Make("Sky", culling: Culling.None);
    public static Shader Water { get; } = Make("Water", blending: Blending.Alpha, order: -1);
    public static Shader Card { get; } = Make("Card", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Cloud { get; } = Make("Cloud", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Fire { get; } = Make("Fire", "cloud", keyword: "FIRE", blending: Blending.Alpha, culling: Culling.None);

    /// <summary>Additive quads: beams, sparks and glows.</summary>
    public static Shader Glow { get; } = Make("Glow", "card", blending: Blending.Additive, culling: Culling.None);
    public static Shader Shadow { get; } = Make("Shadow", blending: Blending.Alpha);

    /// <summary>A shadow that stays on the ground below its object and fades as the object rises.</summary>
    public static Shader ObjectShadow { get; } = Make("ObjectShadow", "shadow", keyword: "OBJECT", blending: Blending.Alpha);
    public static Shader CharacterShadow { get; } = Make("CharacterShadow", "shadow", keyword: "CHARACTER", blending: Blending.Alpha);
    public static Shader Vehicle { get; } = Make("Vehicle");

    /// <summary>The globe of the mission briefing, which has its own light.</summary>
    public static Shader Globe { get; } = Make("Globe");

    /// <summary>Shows a render texture in the GUI, and can scan it with a laser line.</summary>
    public static Shader Laser { get; } = Make("Laser", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Sprite { get; } = Make("Sprite", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Progress { get; } =
        Make("Progress", "sprite", keyword: "PROGRESS", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Ring { get; } = Make("Ring", "sprite", keyword: "RING", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Puzzle { get; } = Make("Puzzle", "sprite", keyword: "PUZZLE", blending: Blending.Alpha, culling: Culling.None);
    public static Shader Text { get; } = Make("Text", blending: Blending.Alpha, culling: Culling.None);

    /// <summary>This shader and the next two draw the gradient and texture fills of <c>GUILabel</c>.</summary>
    public static Shader TextGradient { get; } = TextFill("Gradient");
    public static Shader TextTripleGradient { get; } = TextFill("TripleGradient");
    public static Shader TextTextured { get; } = TextFill("Textured");
    public static Shader PuzzleBlit { get; } = Make("Unlit/PuzzleBlit", "puzzle-blit", passes: 2);
    public static Shader Final { get; } = Make("Final", passes: 3);

    /// <summary>Also draws the outline of figures, in a part of the screen.</summary>
    public static Shader FinalOutline { get; } = Make("FinalOutline", "final", keyword: "OUTLINE", passes: 3);
    public static Shader BackgroundBlur { get; } = Make("Hidden/BackgroundBlur", "blur");

    /// <summary>Callers use the fourth pass.</summary>
    public static Shader PostEffect { get; } = Make("Hidden/Talvo/PostEffect", "distortion", passes: 4);

    private static Shader TextFill(string fill) =>
        Make($"Custom/Custom Text {fill}", "text", keyword: fill.ToUpperInvariant(), blending: Blending.Alpha, culling: Culling.None);

    private static Shader Make(
        string name,
        string? source = null,
        string? keyword = null,
        Blending blending = Blending.None,
        Culling culling = Culling.Back,
        int order = 0,
        int passes = 1
    )
    {
        var shader = new Shader { Name = name, Order = order };
        var text = Read((source ?? name.ToLowerInvariant()) + ".glsl");
        if (keyword != null)
            text = $"#define {keyword}\n{text}";
        while (shader.Passes.Count < passes)
            shader.Passes.Add(
                new()
                {
                    Source = $"#define PASS {shader.Passes.Count}\n{text}",
                    Blending = blending,
                    Culling = culling,
                }
            );
        Registered.Add(shader);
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
