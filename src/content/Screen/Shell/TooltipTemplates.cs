/*
 * Builds the tooltips for plain texts, skills and items on a shared pale card. The base class
 * supplies Card, which makes the animated bubble, and AddTexts, which lays out the name and
 * description on it. A derived template sets its Size, which Card reads through the root, and
 * calls Card before AddTexts. The item tooltip also leaves room for an icon and two short lines.
 */
using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

/// <summary>A pale card with a name above a description.</summary>
internal abstract class TooltipCardTemplate<TView> : ViewTemplate<TView>
    where TView : GUITooltipBase, new()
{
    /// <summary>
    /// Used twice: between the root and the card, and between the card and its texts.
    /// </summary>
    protected const float Margin = 36;

    /// <summary>A tooltip may touch the edges of the narrowest window; its card is narrower, and so stays within the column.</summary>
    protected Widget Card() =>
        Overlay()
            .Sprite(ScreenSprite.Bubble, Center(0, 0, Root.Width - 2 * Margin, Root.Height))
            .Entering(0.14f, scale: 0.86f, overshoots: true);

    /// <param name="indent">The width that the name leaves free on the left.</param>
    /// <param name="textTop">The description's distance from the card's top edge.</param>
    protected static void AddTexts(Widget card, DataField name, DataField description, float indent = 0, float textTop = 96)
    {
        // For the plain tooltip, the root's 732 gives a card of 660 and texts 588 wide. The
        // description gets what is left of the height above a rim of 24: 252 - 96 - 24 = 132.
        var width = card.Width - 2 * Margin;
        // The name is anchored at the right, so an indent takes its width from the left side,
        // where the icon is.
        card.Value(name, TopRight(Margin, 24, width - indent, 66)).Sized(52).Tinted(ScreenColors.Ink8);
        card.Body(description, Top(0, textTop, width, card.Height - textTop - 24), HorizontalAlign.Left)
            .Wrapped(VerticalAlign.Top)
            .Sized(40)
            .Tinted(ScreenColors.Ink7);
    }
}

internal sealed class TooltipTemplate : TooltipCardTemplate<GUITooltip>
{
    protected override Vector2? Size => new(732, 252);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        AddTexts(Card(), fields.Name, fields.Description);
    }
}

internal sealed class SkillTooltipTemplate : TooltipCardTemplate<GUITooltipSkill>
{
    protected override Vector2? Size => new(792, 300);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        AddTexts(Card(), fields.Name, fields.Description);
    }
}

internal sealed class ItemTooltipTemplate : TooltipCardTemplate<GUITooltipItem>
{
    private const float IconSize = 168;
    /// <summary>
    /// The space that the icon and the gap after it take from the name, the type and the rarity.
    /// </summary>
    private const float Indent = IconSize + Places.Gap;

    protected override Vector2? Size => new(852, 372);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var card = Card();
        // The icon's plate ends 196 below the card's top, so the description, which uses the full
        // width, starts at 216 to pass under it.
        card.Plate(ScreenColors.Ink6, TopLeft(Margin, 28, IconSize, IconSize)).Image(fields.Icon, Center(0, 0, 138, 138));
        AddTexts(card, fields.Name, fields.Description, Indent, textTop: 216);
        AddLine(fields.TypeName, top: 96);
        AddLine(fields.Rarity, top: 144);

        // Uses the same right margin and indent as the name, so the three lines align. Their boxes
        // follow one another: the name ends at 90, the type runs from 96 to 144 and the rarity
        // from 144 to 192.
        void AddLine(DataField line, float top) =>
            card.Value(line, TopRight(Margin, top, card.Width - 2 * Margin - Indent, 48)).Sized(36).Tinted(ScreenColors.Ink6);
    }
}
