using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Widgets of the in-run HUD.</summary>
internal sealed partial class Widget
{
    /// <summary>The gadget icon in a charge ring, 248 units wide. The material of the child "Charge" takes "_Progress".</summary>
    public Widget Gadget(ScreenIcon icon, Placement place) =>
        Ring("Gadget", Parts[ScreenSprite.Gadget], Parts[ScreenSprite.GadgetCharge], icon, 0.6f, place);

    /// <summary>A helper's timer ring, 116 units wide, with the same structure as the gadget ring.</summary>
    public Widget Clock(ScreenIcon icon, Placement place) =>
        Ring("Clock", Parts[ScreenSprite.Clock], Parts[ScreenSprite.ClockCharge], icon, 0.64f, place);

    public Widget Multiplier(string text, Placement place)
    {
        var plate = Sprite("Multiplier", Parts[ScreenSprite.Multiplier], place);
        plate.Object.Transform.LocalEulerAngles = new(0, 0, 6);
        var look = kit.Texts.Button(ButtonColor.Red) with { Size = place.Size.Y * 0.75f };
        plate.Text(look, text, Placement.Center(place.Size.X * 0.86f, place.Size.Y), HorizontalAlign.Center);
        return plate;
    }

    private Widget Ring(string name, PaddedSprite disc, PaddedSprite charge, ScreenIcon icon, float share, Placement place)
    {
        var ring = Sprite(name, disc, place);
        var light = ring.Sprite("Charge", charge, Placement.Center(place.Size.X, place.Size.Y));
        light.Object.Get<SpriteRenderer>()!.SharedMaterial = kit.Ring;
        ring.Icon(icon, Placement.Center(place.Size.X * share, place.Size.Y * share));
        return ring;
    }
}
