using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>
/// The GUI's text styles. Their materials are packed resources: "text/plain", "text/headline", "text/edged", and one per button colour.
/// </summary>
internal sealed class TextStyles
{
    private readonly Dictionary<ButtonColor, TextStyle> _buttons = [];

    public TextStyles(Font font)
    {
        Font = font;

        var headline = CreateMaterial("text/headline", fatness: 0.018f, edge: 0.075f, drop: 0.07f);
        Headline = new(100, FontStyle.Bold | FontStyle.Italic, Color.White, headline);
        Title = Headline with { Size = 54 };
        Value = new(42, FontStyle.Bold, Color.White, Plain);
        Body = new(42, FontStyle.Normal, ScreenColors.BodyText, Plain);
        Small = new(34, FontStyle.Normal, ScreenColors.SecondText, Plain);
        Outlined = Value with { Material = CreateMaterial("text/edged", fatness: 0, edge: 0.11f, drop: 0.06f) };
        foreach (var color in Enum.GetValues<ButtonColor>())
            _buttons[color] = new(40, FontStyle.Bold | FontStyle.Italic, ButtonPalette.Of(color).Text, ButtonMaterial(color));
    }

    public Font Font { get; }
    public Material Plain => Font.Material;

    /// <summary>For screen titles and scores; sizes 84 to 108.</summary>
    public TextStyle Headline { get; }
    public TextStyle Title { get; }
    public TextStyle Value { get; }
    public TextStyle Body { get; }

    /// <summary>The smallest text size in the GUI.</summary>
    public TextStyle Small { get; }

    /// <summary>Outlined text, for use over the 3D scene or an image.</summary>
    public TextStyle Outlined { get; }

    public IEnumerable<Material> Materials =>
        [Plain, Headline.Material, Outlined.Material, .. _buttons.Values.Select(look => look.Material)];

    public TextStyle Button(ButtonColor color) => _buttons[color];

    /// <summary>White labels are outlined in the colour of the button's lip; dark and disabled labels have no outline.</summary>
    private Material ButtonMaterial(ButtonColor color)
    {
        var hasEdge = color is not (ButtonColor.Gold or ButtonColor.Disabled);
        var ink = CreateMaterial($"text/button {color}", 0.014f, hasEdge ? 0.05f : 0, hasEdge ? 0.06f : 0);
        ink.Values.Set("_EdgeColor", ButtonPalette.Of(color).Lip);
        return ink;
    }

    private Material CreateMaterial(string name, float fatness, float edge, float drop)
    {
        var ink = Objects.Instantiate(Plain);
        ink.Name = name;
        ink.Values.Set("_Fatness", fatness);
        ink.Values.Set("_EdgeWidth", edge);
        ink.Values.Set("_EdgeDrop", drop);
        return ink;
    }
}
