using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Sounds;

namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    private const float MinTouchSize = 100;

    /// <summary>The group that sinks with a button's face. Its first child is the label or the icon.</summary>
    public Widget ButtonContent => Child(0).Child(0);

    /// <summary>
    /// A push button. Heights are 100, 130, 160, and 212 for the play button. The gold one is the <see cref="Main"/> button of its page.
    /// </summary>
    public Widget Button(ButtonColor color, LabelText text, EventField onClick, Placement place, ImageSource? icon = null)
    {
        var widget = ButtonFace(color, text, place, icon);
        var button = widget.Skinned(onClick, SoundOf(color), pressDepth: widget.Height * 0.068f);
        button.Label = widget.Get<TextLabel>();
        button.IsMain = color == ButtonColor.Gold;
        (button.NormalSkin, button.DisabledSkin) = (widget.ButtonSkin(color), widget.ButtonSkin(ButtonColor.Disabled));
        return widget;
    }

    /// <summary>The skin of a push button as high as this widget. A disabled button has no pressed face.</summary>
    public GUISkinnedButton.Skin ButtonSkin(ButtonColor color) =>
        new()
        {
            Face = Sprites.Button(color, Height).Sprite,
            PressedFace = color == ButtonColor.Disabled ? null : Sprites.Button(color, Height, isPressed: true).Sprite,
            TextColor = kit.Texts.Button(color).Color,
            TextMaterial = kit.Texts.Button(color).Material,
        };

    /// <summary>A button whose label receives a price, with the currency's icon inside the text.</summary>
    public Widget PriceButton(DataField price, EventField onClick, Placement place, ButtonColor color = ButtonColor.Green) =>
        Button(color, LabelText.Localized(price), onClick, place);

    /// <summary>A square icon button. Its sprite is painted for widths of 112 and 164.</summary>
    public Widget SquareButton(ImageSource icon, EventField onClick, Placement place) =>
        IconButton(
            Sprites.SquareButton(place.Size.X),
            Sprites.SquareButton(place.Size.X, isPressed: true),
            icon,
            icon == ScreenIcon.Back ? GUISoundGroup.BACK : GUISoundGroup.DEFAULT,
            onClick,
            place
        );

    /// <summary>A round icon button: blue for pause, red for close.</summary>
    public Widget RoundButton(ButtonColor color, ImageSource icon, EventField onClick, Placement place) =>
        IconButton(Sprites.RoundButton(color), Sprites.RoundButton(color, isPressed: true), icon, SoundOf(color), onClick, place);

    /// <summary>Shows the energy that a run costs at the right end of this push button.</summary>
    public Widget EnergyCost(DataField icon, DataField value)
    {
        var unit = Height / 100;
        var cost = ButtonContent.Plate(Color.Hex("3A1E00").Fade(0.75f), Placement.Right(20 * unit, 3 * unit, 85 * unit, 53 * unit));
        cost.Image(icon, Placement.Left(7 * unit, 0, 40 * unit, 40 * unit));
        cost.Title(value, Placement.Right(7 * unit, 0, 34 * unit, 40 * unit)).Sized(31 * unit);
        return cost;
    }

    /// <summary>The look of a push button without its behaviour.</summary>
    public Widget ButtonFace(ButtonColor color, LabelText text, Placement place, ImageSource? icon = null)
    {
        var button = Group(place);
        var height = button.Height;
        var content = button.Face(Sprites.Button(color, height));
        var style = kit.Texts.Button(color) with { Size = height * (height > 200 ? 0.51f : 0.4f) };
        // The face's centre lies half the lip above the button's.
        var room = Placement.Center(0, height * 0.042f, button.Width - height * 0.3f, height * 0.8f);
        content.IconLabel(style, icon, text, room, HorizontalAlign.Center).UpperCase();
        return button;
    }

    /// <summary>Makes this whole widget a button without a pressed look, such as a row or a card.</summary>
    public Widget Tappable(EventField onClick)
    {
        Clickable<GUIButton>(onClick);
        return this;
    }

    /// <summary>Lets the Enter key press this button, on a page without a gold one.</summary>
    public Widget Main()
    {
        Get<GUIButton>().IsMain = true;
        return this;
    }

    private static GUISoundGroup SoundOf(ButtonColor color) =>
        color switch
        {
            ButtonColor.Gold => GUISoundGroup.FORWARD,
            ButtonColor.Red => GUISoundGroup.BACK,
            _ => GUISoundGroup.DEFAULT,
        };

    private Widget IconButton(
        PaddedSprite face,
        PaddedSprite pressedFace,
        ImageSource icon,
        GUISoundGroup sound,
        EventField onClick,
        Placement place
    )
    {
        var widget = Fixed(place);
        widget.Face(face).Image(icon, Placement.Center(0, 0, widget.Width * 0.62f, widget.Height * 0.62f));
        widget.Skinned(onClick, sound, pressDepth: widget.Height * 0.04f).NormalSkin = new()
        {
            Face = face.Sprite,
            PressedFace = pressedFace.Sprite,
        };
        return widget;
    }

    /// <summary>Adds a button's face and returns the group for its label and icon.</summary>
    private Widget Face(PaddedSprite sprite) => Sprite(sprite, Area).Named("Face").Group(Area).Named("Content");

    private GUISkinnedButton Skinned(EventField onClick, GUISoundGroup sound, float pressDepth)
    {
        if (sound != GUISoundGroup.DEFAULT)
            Add<OnClickSound>()._group = sound;
        var button = Clickable<GUISkinnedButton>(onClick);
        button.Face = Get<SpriteRenderer>();
        button.Content = (RectTransform)button.Face.Transform.Children[0];
        button.PressDepth = pressDepth;
        return button;
    }

    private TButton Clickable<TButton>(EventField onClick)
        where TButton : GUIButton, new()
    {
        AddTouchArea();
        return Bind<TButton>(onClick);
    }

    private void AddTouchArea()
    {
        var collider = Add<BoxCollider2D>();
        collider.FillsRect = Width >= MinTouchSize && Height >= MinTouchSize;
        collider.Size = Vector2.Max(Rect.Rect.Size, new(MinTouchSize));
    }
}
