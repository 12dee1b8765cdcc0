using Korvat.GUIEngine;
using Korvat.GUIEngine.Progressbar;
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Widgets of the in-run HUD and the player's status.</content>
internal sealed partial class Widget
{
    /// <summary>The gadget's icon in a charge ring, 248 wide.</summary>
    public Widget GadgetRing(ImageSource icon, DataField charge, Placement place) =>
        Ring(ScreenSprite.Gadget, ScreenSprite.GadgetCharge, icon, charge, place);

    /// <summary>A helper's icon in a timer ring, 116 wide.</summary>
    public Widget TimerRing(ImageSource icon, DataField remaining, Placement place) =>
        Ring(ScreenSprite.Clock, ScreenSprite.ClockCharge, icon, remaining, place);

    /// <summary>The tilted plate of the score multiplier, 72 high.</summary>
    public Widget Multiplier(LabelText text, Placement place)
    {
        var plate = Sprite(ScreenSprite.Multiplier, place).Tilted(6);
        var style = kit.Texts.Button(ButtonColor.Red) with { Size = plate.Height * 0.75f };
        plate.Label(style, text, Placement.Center(0, 0, plate.Width * 0.86f, plate.Height), HorizontalAlign.Center);
        return plate;
    }

    /// <summary>The shield that shows the player's level.</summary>
    public Widget Shield(LabelText level, Placement place)
    {
        var shield = Sprite(ScreenSprite.Shield, place);
        shield
            .Outlined(level, Placement.Center(0, shield.Height * 0.03f, shield.Width * 0.76f, shield.Height))
            .Sized(shield.Height * 0.42f);
        return shield;
    }

    /// <summary>A sprite that is revealed clockwise from the top as the field's value goes from 0 to 1.</summary>
    public Widget RadialFill(ScreenSprite sprite, DataField progress, Placement place)
    {
        var fill = Sprite(sprite, place);
        fill.Get<SpriteRenderer>().SharedMaterial = kit.Ring;
        fill.Bind<GUIProgressbar>(progress);
        return fill;
    }

    /// <summary>Reveals this widget's sprite from the left as the field's value goes from 0 to 1.</summary>
    public Widget FilledBy(DataField progress)
    {
        Get<SpriteRenderer>().SharedMaterial = kit.Progress;
        Bind<GUIProgressbar>(progress);
        return this;
    }

    /// <summary>A slanted ink strip with an icon and up to two lines of text, for announcements over the run.</summary>
    public Widget Banner(ImageSource icon, LabelText text, Placement place)
    {
        var holder = Group(place).Named("Banner").Tilted(3);
        var banner = holder.Sprite(ScreenSprite.Banner, holder.Area).Named("Strip");
        var iconSize = banner.Height * 1.05f;
        banner.Image(icon, Placement.Left(66, 6, iconSize, iconSize)).Pulsing(scale: 1.1f, seconds: 0.8f);
        banner.Title(text, Placement.Right(72, 0, banner.Width - iconSize - 150, banner.Height - 24)).Sized(60).Wrapped();
        return holder;
    }

    /// <summary>Hosts a skill tile, scaled to the rectangle. Code passes it a model.</summary>
    public SkillDisplaySlot SkillSlot(Placement place) =>
        Fixed(place with { Size = new(Places.SkillTileSize) })
            .Scaled(place.Size.X / Places.SkillTileSize)
            .Named("SkillSlot")
            .Add<SkillDisplaySlot>();

    private Widget Ring(ScreenSprite disc, ScreenSprite fill, ImageSource icon, DataField progress, Placement place)
    {
        var ring = Sprite(disc, place);
        ring.RadialFill(fill, progress, ring.Area);
        ring.Image(icon, Placement.Center(0, 0, ring.Width * 0.62f, ring.Height * 0.62f));
        return ring;
    }
}
