using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Widgets of the in-run HUD.</summary>
internal sealed partial class Piece
{
    /// <summary>The gadget icon in a charge ring, 248 units wide. The material of the child "Charge" takes "_Progress".</summary>
    public Piece Gadget(ScreenIcon icon, Place place) => Ring("Gadget", Parts.Gadget, Parts.GadgetCharge, icon, 0.6f, place);

    /// <summary>A helper's timer ring, 116 units wide, with the same structure as the gadget ring.</summary>
    public Piece Clock(ScreenIcon icon, Place place) => Ring("Clock", Parts.Clock, Parts.ClockCharge, icon, 0.64f, place);

    public Piece Multiplier(string text, Place place)
    {
        var plate = Picture("Multiplier", Parts.Multiplier, place);
        plate.Object.Transform.LocalEulerAngles = new(0, 0, 6);
        var look = kit.Texts.Button(ButtonColor.Red) with { Size = place.Size.Y * 0.75f };
        plate.Text(look, text, Place.Center(place.Size.X * 0.86f, place.Size.Y), HorizontalAlign.Center);
        return plate;
    }

    private Piece Ring(string name, PartSprite disc, PartSprite charge, ScreenIcon icon, float share, Place place)
    {
        var ring = Picture(name, disc, place);
        var light = ring.Picture("Charge", charge, Place.Center(place.Size.X, place.Size.Y));
        light.Object.Get<SpriteRenderer>()!.SharedMaterial = kit.Ring;
        ring.Icon(icon, Place.Center(place.Size.X * share, place.Size.Y * share));
        return ring;
    }
}
