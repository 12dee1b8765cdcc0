/*
 * Builds the inbox as two views: a page that lists the messages as envelopes, and a popup that
 * shows one message as a letter with its attachments. Both lists take a method or lambda that
 * builds the entry and binds it to its row. In the popup the claim and delete events also steer
 * what is visible: the plate under the cards goes with claiming, the stamp with deleting.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class MessagesTemplate : ViewTemplate<GUIMessages>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Inbox_Title", fields.OnClose);
        page.SquareButton(ScreenIcon.Refresh, fields.OnRefresh, Places.PageAction);
        View.Container = page.PageList(Model(view => view.MessageList)).Entry(Places.ColumnWidth, 240, Envelope).Container;
        page.EmptyPanel(
            fields.NoMessage,
            ScreenIllustration.Envelope,
            "Inbox_Empty",
            "Inbox_EmptyHint",
            Center(0, 60, Places.ColumnWidth, 900)
        );
    }

    private static void Envelope(Widget entry, MessageData row)
    {
        const float left = 210;
        const float textWidth = 624;
        var envelope = entry.Sprite(ScreenSprite.Paper, entry.Area).Tappable(row.OnRead);
        var icon = envelope.Image(ScreenIllustration.Envelope, Left(24, 0, 162, 162));
        icon.Sprite(ScreenSprite.Badge, TopRight(0, 12, 54, 54)).ShownBy(row.Status);
        envelope.Value(row.Title, TopLeft(left, 24, textWidth, 60)).Sized(46).Tinted(ScreenColors.Ink8);
        // The label itself starts empty, because the message text is bound to the TextExcerpt on
        // it and not to the label.
        envelope
            .Small(LabelText.Literal(""), TopLeft(left, 84, textWidth, 88))
            .Wrapped(VerticalAlign.Top)
            .Tinted(ScreenColors.Ink6)
            .Bind<TextExcerpt>(row.Text);
        envelope.Small(row.SentDate, BottomLeft(left, 18, textWidth, 48)).Tinted(ScreenColors.StampRed);
        envelope.Image(ScreenIcon.Next, Right(84, 0, 72, 72)).Tinted(ScreenColors.Ink6);
        // Added after the arrow and covers it: the slot spans 42 to 198 from the right edge, the
        // arrow 84 to 156. The arrow is therefore seen where the slot shows no item.
        envelope.ItemSlot(row.Attachments, Right(42, -6, 156, 187));
    }
}

internal sealed class MessagePopupTemplate : ViewTemplate<GUIMessagePopup>
{
    protected override void Build()
    {
        var methods = Row(view => view.Methods);
        var message = Row(view => view.MessageData);
        var panel = Sheet(1560, "Inbox_Letter", methods.OnOk);

        var paper = panel.Sprite(ScreenSprite.Paper, Top(0, 120, 960, 1200));
        paper.Image(ScreenIllustration.Seal, TopLeft(42, 36, 156, 156));
        paper.Value(message.Titile, TopLeft(222, 36, 660, 156)).Sized(60).Wrapped().Tinted(ScreenColors.Ink8);
        paper.Fill(ScreenColors.StampRed, Top(0, 216, 864, 6));
        paper
            .Body(message.Message, Top(0, 258, 864, 660), HorizontalAlign.Left)
            .Sized(54)
            .Wrapped(VerticalAlign.Top)
            .Tinted(ScreenColors.Ink7);

        // A letter without items is stamped where the cards would be.
        paper.Stamp("Inbox_Read", Color.Hex("FF8078"), BottomRight(72, 84, 360, 130)).ShownBy(methods.OnDelete);
        // The plate begins 1200 - 24 - 240 = 936 below the paper's top, and the box of the
        // letter's text ends at 258 + 660 = 918, so the two do not overlap.
        paper.Plate(ScreenColors.Ink7.Fade(0.12f), Bottom(0, 24, 912, 240)).ShownBy(methods.OnClaim);
        // Both the list's height and the entry size come from this scaled card, so a change of
        // SmallCard keeps them in step.
        var card = Places.CardSize * Places.SmallCard;
        var attachments = paper
            .HorizontalList(Model(view => view.Attachments), Bottom(0, 50, 864, card.Y), gap: 18)
            .Entry(card.X, card.Y, (entry, row) => entry.ItemSlot(row.Attachment, entry.Area).Popping(delay: 0.15f));
        (View.AttachmentScrollList, View.Container) = (attachments.Scroll, attachments.Container);

        panel.Button(ButtonColor.Gold, "Button_Claim", methods.OnClaim, Places.SheetButton);
        // Lies in the same place as the claim button and starts hidden, so the two have to
        // alternate.
        panel.Button(ButtonColor.Red, "Inbox_Delete", methods.OnDelete, Places.SheetButton, ScreenIcon.Bin).Hidden();
    }
}
