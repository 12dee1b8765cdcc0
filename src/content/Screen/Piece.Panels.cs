using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Piece
{
    /// <summary>What a screen lies on.</summary>
    public Piece Panel(Place place)
    {
        var panel = Picture("Panel", Parts.Panel, place);
        panel.Picture("Gleam", Parts.PanelGleam, Place.Left(5, 0, place.Size.X * 0.6f, place.Size.Y - 10));
        return panel;
    }

    /// <summary>A darker area inside a panel, or on its own over the world.</summary>
    public Piece Well(Place place) => Picture("Well", Parts.Well, place);

    /// <summary>A red ribbon with the screen's name. Its tails reach beyond the place.</summary>
    public Piece Ribbon(string text, Place place)
    {
        var ribbon = Group("Ribbon", place);
        var scale = place.Size.Y / ScreenParts.RibbonHeight;
        var cloth = ribbon.Picture("Cloth", Parts.Ribbon, Place.Center(place.Size.X / scale, ScreenParts.RibbonHeight));
        cloth.Object.Transform.LocalScale = new(scale);
        var look = kit.Texts.Headline with { Size = place.Size.Y * 0.56f };
        ribbon.Text(look, text, Place.Center(place.Size.X * 0.88f, place.Size.Y), HorizontalAlign.Center);
        return ribbon;
    }
}
