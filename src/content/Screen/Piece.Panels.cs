using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

internal sealed partial class Piece
{
    /// <summary>The background panel of a dialog.</summary>
    public Piece Panel(Place place)
    {
        var panel = Picture("Panel", Parts.Panel, place);
        panel.Picture("Gleam", Parts.PanelGleam, Place.Left(5, 0, place.Size.X * 0.6f, place.Size.Y - 10));
        return panel;
    }

    /// <summary>A dark inset area, inside a panel or directly over the 3D scene.</summary>
    public Piece Well(Place place) => Picture("Well", Parts.Well, place);

    /// <summary>A red title ribbon. Its tails extend beyond the rectangle.</summary>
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
