using System.Text.RegularExpressions;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// The older label, whose text is set by code. It fits the <see cref="TextLabel"/> on its object into a box by breaking lines and
/// shrinking. New views use <see cref="DatabindingSdfText"/>.
/// </summary>
public sealed partial class GUILabel : GUIComponent
{
    private const string SPACE = " ";
    private const string NEW_LINE = "\n";
    private const float MinCharacterSize = 1;
    private const float ShrinkStep = 0.25f;
    private const float FontSizePerCharacterSize = 40;

    public string text = "New Text";
    public float maxCharacterSize = 5;
    public float width = 200;
    public float height = 30;

    /// <summary>Widens the box on windows that are wider than the reference.</summary>
    public bool scaleWidth;
    public FontManager.eFontID font = FontManager.eFontID.Font1;

    /// <summary>The text of the outline and shadow copies.</summary>
    private string pureText = "";

    private TextLabel textMesh => field ??= SceneObject.Get<TextLabel>()!;

    public static string RemoveColorTags(string? text) => ColorTags().Replace(text ?? "", "").Trim();

    /// <param name="checkFont">Also applies <see cref="font"/> and its material.</param>
    public void SetText(string newText, bool checkFont)
    {
        if (textMesh.Text == newText)
            return;
        text = newText;
        if (checkFont)
            (textMesh.Font, textMesh.SharedMaterial) = (FontManager.GetFont(font), FontManager.GetMaterial(font));
        pureText = FitToSize(newText);
        if (textMesh.HasMarkup)
            pureText = RemoveColorTags(pureText);
        UpdateEffects();
    }

    public void SetSize(float x, float y) => (width, height) = ((int)x, (int)y);

    public int GetLineCount() => textMesh.Text.AsSpan().Count(NEW_LINE) + 1;

    /// <summary>Shows the text at the largest character size at which it fits, and returns it with its line breaks.</summary>
    public string FitToSize(string unbroken)
    {
        textMesh.FontSize = maxCharacterSize * FontSizePerCharacterSize;
        if (Fits(unbroken))
            return unbroken;
        for (var size = maxCharacterSize; ; size -= ShrinkStep)
        {
            textMesh.FontSize = MathF.Max(size, MinCharacterSize) * FontSizePerCharacterSize;
            var fitted = BreakLines(unbroken);
            if (Fits(fitted) || size <= MinCharacterSize)
                return fitted;
        }
    }

    protected override void OnAwake()
    {
        if (scaleWidth)
            width *= Manager.GetWidthAspectScale();
    }

    protected override void OnStart()
    {
        UpdateGradient();
        UpdateTexture();
    }

    [GeneratedRegex(@"<color=#[a-fA-F0-9]+>|#([a-fA-F0-9]{6}|[a-fA-F0-9]{3})|<color=|</color>|\[|\]")]
    private static partial Regex ColorTags();

    private string BreakLines(string unbroken) =>
        unbroken
            .Split(' ', '\t')
            .Aggregate((broken, word) => broken + (Measure(broken + SPACE + word).X > width ? NEW_LINE : SPACE) + word);

    private bool Fits(string candidate) => Vector2.LessThanOrEqualAll(Measure(candidate), new(width, height));

    /// <summary>Leaves the candidate in the label.</summary>
    private Vector2 Measure(string candidate)
    {
        textMesh.Text = candidate;
        return textMesh.Bounds.Extents.AsVector2() * 2;
    }
}
