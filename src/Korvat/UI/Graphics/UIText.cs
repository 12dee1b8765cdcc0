namespace Korvat.UI;

/// <summary>Text on a canvas.</summary>
public sealed class UIText : UIGraphic
{
    /// <summary>Holds the font, the size and the alignment. It is added on first use.</summary>
    public TextLabel Label => field ??= SceneObject.Get<TextLabel>() ?? SceneObject.Add<TextLabel>();

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    protected override Renderer UpdateRenderer(Color color)
    {
        Label.Color = color;
        return Label;
    }
}
