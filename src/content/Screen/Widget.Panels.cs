using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    /// <summary>The background panel of a dialog.</summary>
    public Widget Panel(Placement place)
    {
        var panel = Sprite("Panel", Parts[ScreenSprite.Panel], place);
        panel.Sprite("Gleam", Parts[ScreenSprite.PanelGleam], Placement.Left(5, 0, place.Size.X * 0.6f, place.Size.Y - 10));
        return panel;
    }

    /// <summary>A dark inset area, inside a panel or directly over the 3D scene.</summary>
    public Widget Well(Placement place) => Sprite("Well", Parts[ScreenSprite.Well], place);

    /// <summary>A red title ribbon. Its tails extend beyond the rectangle.</summary>
    public Widget Ribbon(string text, Placement place)
    {
        var ribbon = Group("Ribbon", place);
        var scale = place.Size.Y / ScreenSprites.RibbonHeight;
        var cloth = ribbon.Sprite("Cloth", Parts[ScreenSprite.Ribbon], Placement.Center(place.Size.X / scale, ScreenSprites.RibbonHeight));
        cloth.Object.Transform.LocalScale = new(scale);
        var look = kit.Texts.Headline with { Size = place.Size.Y * 0.56f };
        ribbon.Text(look, text, Placement.Center(place.Size.X * 0.88f, place.Size.Y), HorizontalAlign.Center);
        return ribbon;
    }
}
