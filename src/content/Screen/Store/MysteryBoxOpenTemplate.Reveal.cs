/*
 * Builds the later stages of opening a box: the flight of one reward card out of the case, and the
 * closing list of rewards. AddReveal creates the controls, the card and its description as hidden
 * groups inside the opening page, and AddSummary fills the opened page. The flight itself is data:
 * PopoutClip and HaloClip return clips whose tracks find their targets by path. A name given to a
 * widget in AddPopout must therefore match the path in a track, or that part stays still. The
 * clips go to players stored on View, which can then start them.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <content>The reveal of one reward, and the list of all.</content>
internal sealed partial class MysteryBoxOpenTemplate
{
    /// <summary>
    /// The resting height of the card, shared by the flight, the card's group and the halo, so the
    /// light stays centred behind the card. MouthY works out to -90 + 130 = 40, where the flight
    /// starts.
    /// </summary>
    private const float CardY = 620;
    private const float MouthY = FloorY + 130;

    /// <summary>The card shows its face from this moment of its flight on.</summary>
    private const float FlipSeconds = 0.34f;

    /// <summary>The card rises spinning, with its back to the player, and turns over at the top.</summary>
    private static AnimationClip PopoutClip() =>
        new()
        {
            Name = GUIAnimationStrings.LOOTBOX_POPOUT,
            Length = MysteryBoxOpenController.ItemVfxDelay,
            Tracks =
            {
                ClipTrack.Position(
                    "Card",
                    new(),
                    Curve.Smooth((0, MouthY), (0.16f, CardY - 120), (0.34f, CardY + 50), (0.7f, CardY)),
                    new()
                ),
                WidgetTracks.Scale(
                    "Card",
                    Curve.Smooth((0, 0.2f), (0.2f, 0.75f), (FlipSeconds, 0.95f), (FlipSeconds + 0.14f, 1.14f), (0.75f, 1))
                ),
                ClipTrack.Rotation("Card", new(), new(), Curve.Smooth((0, 200), (0.16f, 30), (0.26f, -10), (FlipSeconds, 0))),
                Turning("Card/Back", Curve.Linear((FlipSeconds - 0.12f, 1), (FlipSeconds, 0))),
                Turning("Card/Face", Curve.Linear((FlipSeconds, 0), (FlipSeconds + 0.12f, 1))),
                WidgetTracks.Opacity("Flash", Curve.Linear((0, 1), (0.45f, 0))),
                WidgetTracks.Scale("Flash", Curve.Smooth((0, 0.4f), (0.15f, 1), (0.45f, 1.3f))),
                WidgetTracks.Opacity("Beam", Curve.Linear((0, 1), (0.4f, 1), (MysteryBoxOpenController.ItemVfxDelay, 0.1f))),
            },
        };

    /// <summary>
    /// Imitates a turn about the upright axis by changing the width alone, while height and depth
    /// stay at 1. The back narrows from 1 to 0 between 0.22 and 0.34 seconds, then the face widens
    /// from 0 to 1 until 0.46, so the two sides are never visible together.
    /// </summary>
    private static ClipTrack Turning(string path, Curve width) =>
        ClipTrack.Of<Transform>(path, nameof(Transform.LocalScale), width, Curve.Linear((0, 1)), Curve.Linear((0, 1)));

    /// <summary>
    /// The keys begin at FlipSeconds, so the light grows as the face appears, provided this clip
    /// starts together with PopoutClip. The empty path targets the object that holds the player,
    /// which is the halo group itself.
    /// </summary>
    private static AnimationClip HaloClip() =>
        new()
        {
            Name = GUIAnimationStrings.LOOTBOX_ITEM_INFO,
            Length = FlipSeconds + 0.4f,
            Tracks =
            {
                WidgetTracks.Opacity("", Curve.Linear((FlipSeconds, 0), (FlipSeconds + 0.15f, 1))),
                WidgetTracks.Scale("", Curve.Smooth((FlipSeconds, 0.3f), (FlipSeconds + 0.2f, 1.1f), (FlipSeconds + 0.4f, 1))),
            },
        };

    private void AddHalo(Widget stage)
    {
        // The group has no size and serves as a centre point, so scaling it grows the rays and the
        // flare outward from the middle of the card.
        var halo = stage.Group(Center(0, CardY, 0, 0)).Named("Halo").Hidden();
        halo.Rays(ScreenColors.Gold, Center(0, 0, 1700, 1700));
        halo.Sprite(Art.Flare, Center(0, 0, 1100, 1100)).Tinted(WarmLight);
        (View.ItemAnim = halo.Add<ClipPlayer>()).Add(HaloClip());
    }

    private void AddReveal(Widget opening, MysteryBoxOpenFields fields)
    {
        // The controls are delayed, because the skip button is at the same position as the price button that the player has just clicked.
        var controls = opening.Group(opening.Area).Named("Controls").Hidden().Entering(0.2f);
        // The clip plays on the parent, because the path "Controls" is looked up from there. Its
        // length must stay above 0.6 seconds, or the activation would lie past its end.
        opening.Playing(
            new()
            {
                Name = "Controls",
                Length = 0.7f,
                Tracks = { WidgetTracks.Activation("Controls", at: 0.6f) },
            }
        );
        // The tap area spans the page from 1050 down to -960 and so includes the place of the skip
        // button. It is added first, so that the button lies on top of it.
        controls.Group(Places.PageRows(top: 1050, bottom: -960)).Tappable(fields.OnNext).Main();
        controls.Button(ButtonColor.Blue, "Button_Skip", fields.OnSkip, Left(0, -800, 444, 130));
        // The punch and the number on the badge are bound to the same field, so they react to the
        // same change.
        var remaining = controls
            .Image(fields.MysteryBoxIcon2, Right(36, -790, 192, 192))
            .Punching(fields.RemainingRewardCount, scale: 1.25f, seconds: 0.25f);
        remaining
            .Sprite(ScreenSprite.Badge, TopRight(-24, -12, 54, 54))
            .Scaled(1.6f)
            .Value(fields.RemainingRewardCount, Center(0, 0, 50, 50), HorizontalAlign.Center)
            .Sized(34);

        AddPopout(opening.Group(opening.Area).Named("Popout").Hidden().Sounding(GameSound.CardReveal), fields);

        var info = opening.Group(opening.Area).Named("ItemInfo").Hidden().Rising();
        info.Headline(fields.ItemName, Center(0, -372, Places.ColumnWidth, 120)).Sized(84);
        var owned = info.Well(Center(0, -500, 660, 100));
        // The label depends on ItemAmountTitle, but the well and the amount beside it do not.
        owned.Body("MysteryBox_Owned", Left(36, 0, 312, 84), HorizontalAlign.Left).ShownBy(fields.ItemAmountTitle);
        owned.Title(fields.UserAmount, Right(36, 0, 276, 84), HorizontalAlign.Right).Tinted(ScreenColors.Gold);
        info.Outlined("MysteryBox_TapForNext", Center(0, -626, Places.ColumnWidth, 60)).Shimmering(from: 1, to: 0.45f, seconds: 1.4f);
        // The group starts hidden, so the view needs the object to switch it on.
        View.ItemInfo = info.Object;
    }

    private void AddPopout(Widget popout, MysteryBoxOpenFields fields)
    {
        const float beamHeight = 1300;
        // The centre is at 40 - 120 + 650 = 570, so the beam reaches from -80, just above FloorY,
        // up to 1220. Turning it by 180 degrees about its centre keeps that range.
        popout
            .Sprite(Art.Spotlight, Center(0, MouthY - 120 + beamHeight / 2, 1500, beamHeight))
            .Tilted(180)
            .Tinted(WarmLight)
            .Named("Beam");

        var card = popout.Group(Center(0, CardY, 420, 504)).Named("Card");
        // The card is drawn 240 wide and scaled by 420 / 240 = 1.75, which also takes its height
        // from 288 to 504. That scale sits on the child, because the flip overwrites the scale of
        // the "Back" group.
        card.Group(card.Area)
            .Named("Back")
            .Card(CardRarity.Legend, ScreenIllustration.Seal, Center(0, 0, 240, 288))
            .Scaled(card.Width / 240);
        card.Group(card.Area).Named("Face").ItemSlot(fields.ItemSlot, card.Area);

        // Added after the card, so the flash covers it at take-off and uncovers it while fading.
        popout.Sprite(Art.Flare, Center(0, MouthY + 60, 1500, 1500)).Named("Flash");
        var burst = new AnimationClip { Name = "Burst", Length = Widget.SparkleSeconds };
        var sparkles = popout.Group(Center(0, MouthY + 120, 0, 0));
        // The clip is created without tracks; Sparkles fills it, so this call comes before the
        // clip is played.
        sparkles.Sparkles(burst, count: 16, reach: 520);
        sparkles.Playing(burst);
        (View.PopoutAnim = popout.Add<ClipPlayer>()).Add(PopoutClip());
    }

    private void AddSummary(Widget opened, MysteryBoxOpenFields fields)
    {
        // The rays, the flare, the confetti and the box icon share this centre; the first two
        // replace just the size. The delays of 0, 0.1, 0.2 and 0.3 seconds bring in the icon, the
        // ribbon, the cards and the button in turn.
        var heroPlace = Center(0, 660, 480, 480);
        opened.Sounding(GameSound.Reward);
        opened.Rays(ScreenColors.Gold.Fade(0.75f), heroPlace with { Size = new(2200) }).Entering(0.4f, scale: 0.3f);
        opened.Sprite(Art.Flare, heroPlace with { Size = new(900) }).Tinted(WarmLight);
        opened.Confetti(heroPlace);
        opened.Image(fields.MysteryBoxIcon1, heroPlace).Popping();
        opened.Ribbon("Store_YouGot", Center(0, 330, 780, 156)).Popping(delay: 0.1f);
        opened
            .VerticalList(Model(view => view.ItemList), Places.PageRows(top: 240, bottom: -690))
            .Entry(210, 252, (entry, row) => entry.ItemSlot(row.Slot, entry.Area).Popping(delay: 0.2f))
            .Container.CentersLines = true;
        opened.Button(ButtonColor.Gold, "Button_Ok", fields.OnClose, Places.CelebrationButton).Fading(delay: 0.3f);
    }
}
