using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>
/// The GUI's text styles. Their materials are packed resources: "text/plain", "text/headline", "text/edged", and one per button colour.
/// </summary>
internal sealed class TextLooks
{
    private readonly Dictionary<ButtonColor, TextLook> _buttons = [];

    public TextLooks(Font font)
    {
        Font = font;

        var headline = Ink("text/headline", fatness: 0.018f, edge: 0.075f, drop: 0.07f);
        Headline = new(100, FontStyle.Bold | FontStyle.Italic, Color.White, headline);
        Title = Headline with { Size = 54 };
        Value = new(42, FontStyle.Bold, Color.White, Plain);
        Body = new(42, FontStyle.Normal, ScreenColors.BodyText, Plain);
        Small = new(34, FontStyle.Normal, ScreenColors.SecondText, Plain);
        Edged = Value with { Material = Ink("text/edged", fatness: 0, edge: 0.11f, drop: 0.06f) };
        foreach (var color in Enum.GetValues<ButtonColor>())
            _buttons[color] = new(40, FontStyle.Bold | FontStyle.Italic, ButtonShades.Of(color).Text, ButtonInk(color));
    }

    public Font Font { get; }
    public Material Plain => Font.Material;

    /// <summary>For screen titles and scores; sizes 84 to 108.</summary>
    public TextLook Headline { get; }
    public TextLook Title { get; }
    public TextLook Value { get; }
    public TextLook Body { get; }

    /// <summary>The smallest text size in the GUI.</summary>
    public TextLook Small { get; }

    /// <summary>Outlined text, for use over the 3D scene or an image.</summary>
    public TextLook Edged { get; }

    public IEnumerable<Material> Materials => [Plain, Headline.Material, Edged.Material, .. _buttons.Values.Select(look => look.Material)];

    public TextLook Button(ButtonColor color) => _buttons[color];

    /// <summary>White labels are outlined in the colour of the button's lip; dark and disabled labels have no outline.</summary>
    private Material ButtonInk(ButtonColor color)
    {
        var hasEdge = color is not (ButtonColor.Gold or ButtonColor.Off);
        var ink = Ink($"text/button {color}", 0.014f, hasEdge ? 0.05f : 0, hasEdge ? 0.06f : 0);
        ink.Values.Set("_EdgeColor", ButtonShades.Of(color).Lip);
        return ink;
    }

    private Material Ink(string name, float fatness, float edge, float drop)
    {
        var ink = Objects.Copy(Plain);
        ink.Name = name;
        ink.Values.Set("_Fatness", fatness);
        ink.Values.Set("_EdgeWidth", edge);
        ink.Values.Set("_EdgeDrop", drop);
        return ink;
    }
}
