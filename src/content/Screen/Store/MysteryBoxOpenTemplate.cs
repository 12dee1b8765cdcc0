/*
 * Builds the screen where a mystery box is offered, opened and emptied. AddTo fetches the platform
 * sprites before the base class runs, because Build draws with them. Build then stacks layers from
 * back to front: the wall, the room, the stage with the case, a second wall, the page and the
 * sheet of chances. The page holds three overlapping groups for offer, opening and result, and
 * fields of the view decide which is shown. The room's light effects are clips that the view can
 * start by name.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Sprites;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Screen.Agents;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>The briefcase tutorial finds "ButtonOk", "Opening" and "Opened" by name.</summary>
internal sealed partial class MysteryBoxOpenTemplate : StoreViewTemplate<GUIMysteryBoxOpen>
{
    /// <summary>The height of the platform's top.</summary>
    private const float FloorY = -90;

    /// <summary>
    /// The shared tint of the halo, the beam and the flare behind the final box icon, so the light
    /// keeps one colour from the reveal to the summary.
    /// </summary>
    private static readonly Color WarmLight = Color.Hex("FFE9A0");

    /// <summary>
    /// Empty until AddTo has run; Build reads it without a check.
    /// </summary>
    private PlatformSprites _platform = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        // This has to be finished before base.AddTo, or Build would find no platform to draw.
        _platform = (await content.Of<AgentStage>()).Platform;
        await base.AddTo(content);
    }

    /// <summary>
    /// The order of the calls is the drawing order, so moving one changes what covers what. The
    /// halo comes before the platform and the case for that reason, and ends up behind both.
    /// </summary>
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        AddWall();
        AddRoom(Root.Group(Stretch).Named("Room").Entering(0.2f));
        var stage = Root.Group(Stretch).Rising();
        AddHalo(stage);
        stage.Sprite(_platform.Body, Center(0, FloorY, PlatformSprites.Width, PlatformSprites.Height));
        // The view is centred FloorDrop above FloorY, so the point that lies FloorDrop below the
        // centre of the model's view lands exactly on FloorY.
        stage.Slot<MysteryBox3DSlot>(
            fields.MysteryBox3D,
            Center(0, FloorY + BriefcaseModels.FloorDrop, BriefcaseModels.ViewSize, BriefcaseModels.ViewSize)
        );

        // A second wall hides the stage behind the list of rewards.
        AddWall().ShownBy(fields.OpenedComponent).Hidden();

        var page = Page();
        AddOffer(page.Group(page.Area).ShownBy(fields.OpenComponent), fields);
        // Hidden sets the state before the bound field has a value. The offer group lacks it, so
        // the screen starts with the offer.
        AddReveal(page.Group(page.Area).ShownBy(fields.OpeningComponent).Named("Opening").Hidden(), fields);
        AddSummary(page.Group(page.Area).ShownBy(fields.OpenedComponent).Named("Opened").Hidden(), fields);
        // The sheet hangs on the root and not on the page, so its veil can cover the whole window.
        AddChances(Root.Group(Stretch).ShownBy(fields.ChancePopup).Hidden(), fields);
    }

    /// <summary>
    /// Both clips look up "Spotlight", "Dark" and "Glow" from the room, which holds their player.
    /// Renaming one of these widgets, or moving it into another group, breaks its track.
    /// </summary>
    private void AddRoom(Widget room)
    {
        room.Sprite(Art.Door, Center(0, 300, 1080, 1080)).Tinted(Color.Hex("4A5690"));
        // The strip begins Overscan below the bottom edge and is taller by the same amount, so its
        // top stays 1550 above that edge.
        room.Fade(ScreenColors.Ink9.Fade(0.9f), BottomStrip(-Overscan, Overscan + 1550));
        // The slow shimmer acts on the sprite and the opening clip acts on the group around it, so
        // the two opacities combine instead of overwriting each other.
        room.Group(room.Area)
            .Named("Spotlight")
            .Sprite(Art.Spotlight, Center(0, 480, 1400, 1800))
            .Tinted(Color.Hex("9CD4FF"))
            .Shimmering(from: 0.8f, to: 0.6f, seconds: 3);
        // Hidden until the full-screen clip activates it at time 0, which sets off its fade and
        // the sound of the case. It is added before the glow, so the glow is not darkened.
        room.Fill(ScreenColors.Ink9.Fade(0.75f), Window).Named("Dark").Hidden().Entering(0.4f).Sounding(GameSound.CaseOpen);
        room.Sprite(Art.Flare, Center(0, FloorY + 270, 1500, 1500)).Tinted(ScreenColors.Gold).Dimmed(0).Named("Glow");

        View.VfxAnim = room.Add<ClipPlayer>();
        // The spotlight flickers: it is out at 0.1 seconds, flares to 0.9 at 0.16, drops to 0.3 at
        // 0.24 and is back at full strength from 0.4.
        View.VfxAnim.Add(
            new()
            {
                Name = GUIAnimationStrings.LOOTBOX_OPEN_VIGNETTE,
                Length = 0.5f,
                Tracks = { WidgetTracks.Opacity("Spotlight", Curve.Linear((0.1f, 0), (0.16f, 0.9f), (0.24f, 0.3f), (0.4f, 1))) },
            }
        );
        // The length equals LidSeconds, so the glow reaches its full size and its opacity of 0.7
        // just as that time ends.
        View.VfxAnim.Add(
            new()
            {
                Name = GUIAnimationStrings.LOOTBOX_OPEN_FULLSCREEN,
                Length = BriefcaseModels.LidSeconds,
                Tracks =
                {
                    WidgetTracks.Activation("Dark", at: 0),
                    WidgetTracks.Opacity("Glow", Curve.Linear((0, 0.15f), (BriefcaseModels.LidSeconds, 0.7f))),
                    WidgetTracks.Scale("Glow", Curve.Linear((0, 0.6f), (BriefcaseModels.LidSeconds, 1))),
                },
            }
        );
    }

    private static void AddOffer(Widget offer, MysteryBoxOpenFields fields)
    {
        offer.SquareButton(ScreenIcon.Back, fields.OnClose, Left(0, Places.PageHead.Position.Y, 112, 112));
        offer.Headline(fields.MysterBoxName, Center(0, Places.PageHead.Position.Y, 790, 130)).Sized(76).UpperCase();
        offer.SquareButton(ScreenIcon.Info, fields.OnShowChances, Places.PageAction);

        var previews = offer.Well(Center(0, -470, 816, 372));
        previews.Title("MysteryBox_MayContain", Top(0, 12, 768, 72)).Sized(48);
        // Subtracting 1 from the index centres the row: the slots are at -252, 0 and 252, with
        // gaps of 42 between cards 210 wide. They pop in after 0.15, 0.24 and 0.33 seconds.
        foreach (var (index, slot) in new[] { fields.PreviewItemSlot1, fields.PreviewItemSlot2, fields.PreviewItemSlot3 }.Index())
            previews.ItemSlot(slot, Bottom((index - 1) * 252, 24, 210, 252)).Popping(delay: 0.15f + index * 0.09f);
        // Every briefcase has more kinds of items than it previews.
        previews.Title(LabelText.Literal("…"), Right(3, -60, 48, 90));

        // A lone button is moved to (0, -909) within this group.
        var buttons = offer.Group(Center(0, 124, 0, 0));
        // The buttons cover -504 to -12 and 12 to 504, which leaves a gap of 24. With the group's
        // offset, their height on the page is 124 - 909 = -785.
        buttons.PriceButton(fields.PriceValue, fields.OnBuy, Center(-258, -909, 492, 160)).Named("ButtonOk");
        buttons
            .PriceButton(fields.PriceValue10x, fields.OnBuyMultiple, Center(258, -909, 492, 160))
            .Multiplier(fields.Multipler, TopRight(-6, -48, 132, 72));
    }

    private static void AddChances(Widget popup, MysteryBoxOpenFields fields)
    {
        // This sheet is drawn in front of the navigator's bars and behind other popups.
        popup.Rect.LocalPosition = new(0, 0, -10);
        popup.Fill(ScreenColors.Ink9.Fade(0.8f), Window).Entering(0.22f).Tappable(fields.OnCloseChances).Named("Veil");
        // The panel has a tap target of its own above the veil, so a tap on the sheet does not
        // count as a tap beside it.
        var panel = SheetPanel(popup, 1260, "MysteryBox_MayContain", fields.OnCloseChances).Tappable(fields.ChancePopup);

        var head = panel.Group(Top(0, 96, 960, 216));
        head.Image(fields.MysteryBoxIcon1, Left(24, 0, 204, 204));
        head.Title(fields.MysterBoxName, TopRight(0, 18, 690, 78), HorizontalAlign.Left).Sized(60);
        // This text and the next occupy the same place and start hidden. Their two fields should
        // not be on together, or the texts would overlap.
        head.Body("MysteryBox_ChanceCommon", BottomRight(170, 12, 520, 108), HorizontalAlign.Left)
            .ShownBy(fields.Open_ChanceCommonComponent)
            .Hidden();
        head.Body("MysteryBox_ChanceLegendary", BottomRight(170, 12, 520, 108), HorizontalAlign.Left)
            .ShownBy(fields.Open_ChanceLegendaryComponent)
            .Hidden();
        head.Well(BottomRight(0, 24, 156, 84)).Outlined(fields.Open_ChanceValue, Center(0, 0, 132, 72)).Tinted(ScreenColors.Gold);

        // The condition is on the well, so the list disappears together with its background.
        panel
            .Well(Bottom(0, 48, 960, 876))
            .ShownBy(fields.Open_OtherData)
            .VerticalList(Model(view => view.ChanceItemList), Inset(24, 4))
            .Entry(210, 252, (entry, row) => entry.ItemSlot(row.ItemSlot, entry.Area))
            .Container.CentersLines = true;
    }
}
