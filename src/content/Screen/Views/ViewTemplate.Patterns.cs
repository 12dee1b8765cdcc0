using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen;

/// <content>The patterns that every view starts with. Each sets the view's flags and its opening and closing animations.</content>
internal abstract partial class ViewTemplate<TView>
{
    private const float PopupFadeOut = 0.14f;
    private const float PopupEntrance = 0.22f;
    private const float BackButtonSpace = 112 + Places.Gap;

    /// <summary>A menu page between the top bar and the tab bar. Returns its column, whose centre is that of the screen.</summary>
    protected Widget Page(LabelText? title = null, EventField? onBack = null)
    {
        View.NeedFullscreenBg = View.NeedTopbar = View.NeedBottombar = true;
        var page = InnerPage();
        var indent = onBack == null ? 0 : BackButtonSpace;
        if (onBack != null)
            page.SquareButton(ScreenIcon.Back, onBack, Left(0, Places.PageHead.Position.Y, 112, 112));
        if (title != null)
            page.Headline(
                    title.Value,
                    Left(indent, Places.PageHead.Position.Y, Places.ColumnWidth - indent - BackButtonSpace, 130),
                    HorizontalAlign.Left
                )
                .Sized(84)
                .UpperCase();
        return page;
    }

    /// <summary>
    /// A page of a <see cref="GUITabScreen"/> whose head is a tab strip. The first tab opens by itself. Returns the tabs.
    /// </summary>
    protected Widget[] TabPage(EventField? onBack, params Tab[] tabs)
    {
        var screen = View as GUITabScreen ?? throw new InvalidOperationException($"{ViewName} is not a {nameof(GUITabScreen)}.");
        screen.tabContainer = Root.Group(Stretch).Named("Pages").Object;
        var width = Places.ColumnWidth - (onBack == null ? 0 : BackButtonSpace);
        var buttons = Page(onBack: onBack).TabStrip(Right(0, Places.PageHead.Position.Y, width, 130), tabs);
        screen.DefaultButton = buttons[0].Get<GUIButton>();
        return buttons;
    }

    /// <summary>The content of one tab of a tab page. Returns its column.</summary>
    protected Widget InnerPage()
    {
        Root.Add<GUIFadeOut>().Duration = 0.09f;
        return Column(Root).Rising();
    }

    /// <summary>A panel 1008 wide over the blurred screen. Returns the panel.</summary>
    /// <param name="picture">Sits on the top edge in place of the title's ribbon.</param>
    protected Widget Dialog(float height, LabelText? title = null, EventField? onClose = null, ImageSource? picture = null)
    {
        Popup();
        var panel = DialogPanel(Root, height);
        if (picture != null)
            panel.Image(picture.Value, Top(0, -120, 240, 240));
        return Headed(panel, title, onClose, closeInset: 24);
    }

    /// <summary>A centred dialog panel without a header. The controller sets its size. Returns the panel.</summary>
    protected Widget ResizableDialog(float width, float height)
    {
        Popup();
        var panel = Root.Group(Center(0, 0, width, height)).Entering(PopupEntrance, scale: 0.86f, overshoots: true);
        panel.Sprite(ScreenSprite.Panel, Stretch);
        return panel;
    }

    /// <summary>The bare panel of a <see cref="Dialog"/>, for a view that is a dialog only at times.</summary>
    protected static Widget DialogPanel(Widget parent, float height) =>
        parent.Panel(Center(0, height / 2 - 408, 1008, height)).Entering(PopupEntrance, scale: 0.86f, overshoots: true);

    /// <summary>A panel 1056 wide that rises from the bottom. Returns the panel.</summary>
    protected Widget Sheet(float height, LabelText title, EventField? onClose = null, bool blursScreen = true)
    {
        Popup(blursScreen);
        return SheetPanel(Root, height, title, onClose);
    }

    /// <summary>The panel of a <see cref="Sheet"/>, for a sheet that is part of another view.</summary>
    protected static Widget SheetPanel(Widget parent, float height, LabelText title, EventField? onClose)
    {
        var place = parent.Group(Center(0, height / 2 - 913, Places.ColumnWidth, height)).Widening();
        var panel = place.Panel(place.Area).Entering(PopupEntrance, offset: new(0, -120));
        return Headed(panel, title, onClose, closeInset: 48);
    }

    /// <summary>A reward on turning rays. Returns the 576 square for the hero, and two columns that appear one after the other.</summary>
    protected (Widget Hero, Widget Details, Widget Buttons) Celebration(LabelText title)
    {
        Popup();
        return CelebrationIn(Root, title);
    }

    /// <summary>The widgets of a <see cref="Celebration"/>, for a view that reveals them later.</summary>
    protected static (Widget Hero, Widget Details, Widget Buttons) CelebrationIn(Widget parent, LabelText title)
    {
        const float beat = 0.15f;
        var heroPlace = Center(0, 300, 576, 576);
        parent.Rays(ScreenColors.Gold.Fade(0.75f), heroPlace with { Size = new(2200) }).Entering(0.4f, scale: 0.3f);
        parent.Confetti(heroPlace);
        var hero = parent.Group(heroPlace).Named("Hero").Popping();
        parent.Ribbon(title, Center(0, 800, 900, 168)).Popping(delay: beat);
        return (hero, Column(parent).Rising(delay: 2 * beat), Column(parent).Fading(delay: 3 * beat));
    }

    /// <summary>A picture that fills the window and fades to ink at the bottom. Returns the column above it.</summary>
    /// <param name="fadesIn">False covers the previous screen at once.</param>
    protected Widget StageScreen(ImageSource picture, bool fadesIn = true)
    {
        const float seconds = 0.2f;
        Root.Add<GUIFadeOut>().Duration = seconds;
        var stage = Root.Group(Stretch);
        if (fadesIn)
            stage.Entering(seconds);
        else
            // A closing tab can be at the same depth, and its slots have parts in front of their own widgets.
            stage.InFrontOfSlots().InFrontOfSlots();
        stage.Backdrop(picture);
        stage.Fade(ScreenColors.Ink9, BottomStrip(0, 700));
        stage.Fill(ScreenColors.Ink9, BottomStrip(-Overscan, Overscan + 4));
        return Column(stage);
    }

    /// <summary>
    /// Widgets over whatever lies behind. Returns the root; anchor each widget to an edge and make it <see cref="Widget.SlidingIn"/>.
    /// </summary>
    protected Widget Overlay()
    {
        Root.Add<GUIFadeOut>().Duration = 0.18f;
        return Root;
    }

    /// <summary>Adds the close button in the upper right corner of a dialog.</summary>
    protected static Widget CloseCross(Widget panel, EventField onClose, float inset = 24)
    {
        const float size = 120;
        return panel.RoundButton(ButtonColor.Red, ScreenIcon.Cross, onClose, TopRight(inset - size / 2, 24 - size / 2, size, size));
    }

    private static Widget Headed(Widget panel, LabelText? title, EventField? onClose, float closeInset)
    {
        if (title != null)
            panel.Ribbon(title.Value, Top(0, -72, 720, 144));
        if (onClose != null)
            CloseCross(panel, onClose, closeInset);
        return panel;
    }

    private static Widget Column(Widget parent) => parent.Group(Center(0, 0, Places.ColumnWidth, parent.Height)).Named("Column").Widening();

    private void Popup(bool blursScreen = true)
    {
        Root.Add<GUIFadeOut>().Duration = PopupFadeOut;
        View.NeedFullscreenPopupBg = blursScreen;
        if (blursScreen)
            Root.Fill(ScreenColors.Ink9.Fade(0.6f), Window).Named("Veil").Entering(PopupEntrance);
    }
}
