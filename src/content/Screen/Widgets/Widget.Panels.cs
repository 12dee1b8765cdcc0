using Korvat.GUIEngine;
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <content>Backgrounds and headings.</content>
internal sealed partial class Widget
{
    /// <summary>The background panel of a dialog.</summary>
    public Widget Panel(Placement place)
    {
        var panel = Sprite(ScreenSprite.Panel, place);
        panel.Sprite(ScreenSprite.PanelGleam, Placement.Left(5, 0, panel.Width * 0.6f, panel.Height - 10));
        return panel;
    }

    /// <summary>A dark inset area, inside a panel or directly over the 3D scene.</summary>
    public Widget Well(Placement place) => Sprite(ScreenSprite.Well, place);

    /// <summary>A red title ribbon. Its tails extend beyond the rectangle.</summary>
    public Widget Ribbon(LabelText text, Placement place)
    {
        var ribbon = Group(place).Named("Ribbon");
        var scale = ribbon.Height / ScreenSprites.RibbonHeight;
        ribbon.Sprite(ScreenSprite.Ribbon, Placement.Center(0, 0, ribbon.Width / scale, ScreenSprites.RibbonHeight)).Scaled(scale);
        ribbon.Headline(text, Placement.Center(0, 0, ribbon.Width * 0.88f, ribbon.Height)).Sized(ribbon.Height * 0.56f).UpperCase();
        return ribbon;
    }

    /// <summary>A tinted plate, 96 high, with a title on the left and an optional countdown on the right.</summary>
    public Widget SectionHeader(LabelText title, Color color, Placement place, LabelText? countdown = null)
    {
        const float countdownWidth = 330;
        var header = Plate(color, place);
        header
            .Title(title, Placement.Left(30, 0, header.Width - 72 - (countdown == null ? 0 : countdownWidth), 72), HorizontalAlign.Left)
            .UpperCase();
        if (countdown != null)
            header.Countdown(countdown.Value, Placement.Right(36, 0, countdownWidth, 60), HorizontalAlign.Right);
        return header;
    }

    /// <summary>The placeholder for an empty list, 600 units high. On a page, put it on a panel.</summary>
    public Widget EmptyState(ImageSource image, LabelText title, LabelText line, Placement place)
    {
        var state = Group(place).Named("EmptyState");
        state.Rays(ScreenColors.Line.Fade(0.45f), Placement.Center(0, 120, 840, 840));
        state.Image(image, Placement.Center(0, 120, 360, 360));
        state.Title(title, Placement.Center(0, -120, state.Width, 96)).Sized(72);
        state
            .Outlined(line, Placement.Center(0, -240, state.Width, 120))
            .Sized(48)
            .Wrapped(VerticalAlign.Top)
            .Tinted(ScreenColors.BodyText);
        return state;
    }

    /// <summary>An <see cref="EmptyState"/> on a panel. It follows the field's visibility.</summary>
    public Widget EmptyPanel(DataField shownBy, ImageSource image, LabelText title, LabelText line, Placement place) =>
        Panel(place).ShownBy(shownBy).Hidden().EmptyState(image, title, line, Placement.Center(0, 0, 912, 600));

    /// <summary>A speaker's bust on a round badge, 240 wide, and a pale card with the text to its right.</summary>
    /// <param name="footer">Height that the text leaves free at the bottom, for a button.</param>
    public Widget SpeechBubble(ImageSource speaker, LabelText text, Placement place, float footer = 0)
    {
        const float bust = 240;
        var bubble = Group(place).Named("SpeechBubble");
        var badge = bubble.Image(ScreenIllustration.SpeakerBadge, Placement.BottomLeft(0, 0, bust, bust));
        badge.Image(speaker, Placement.Bottom(0, 0, bust, bust));
        var card = bubble.Sprite(ScreenSprite.Bubble, Placement.Right(0, 0, bubble.Width - bust - 42, bubble.Height));
        card.Sprite(ScreenSprite.BubbleTail, Placement.BottomLeft(-36, 72, 48, 60));
        card.Body(text, Placement.Top(0, 18, card.Width - 72, card.Height - 42 - footer), HorizontalAlign.Left).Tinted(ScreenColors.Ink8);
        return bubble;
    }
}
