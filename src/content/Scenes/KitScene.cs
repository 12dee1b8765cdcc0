/*
 * Draws one tall sheet with samples of the GUI kit and registers it, with a camera, as a preview
 * scene. AddTo fetches the kit, stores the sheet and the text styles in fields and then calls one
 * method per section, so those fields must be set before any section runs. The sections place
 * their widgets at fixed coordinates counted from the top left corner, y downwards. Nothing moves
 * aside when a section grows, so the neighbouring coordinates have to be checked by hand.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Screen;

namespace Talvo.Content.Scenes;

/// <summary>Preview scene with all GUI widgets at their in-game size. Open it with <c>--scene Kit</c>.</summary>
internal sealed class KitScene : IContentProvider
{
    private const float Height = 2436;
    /// <summary>
    /// 2436 * 9 / 16 = 1370.25, which is the right limit for the coordinates below.
    /// </summary>
    private const float Width = Height * 9 / 16;

    /// <summary>
    /// Null until AddTo has begun the sheet. The section methods draw on it without a check.
    /// </summary>
    private Widget _sheet = null!;
    private TextStyles _texts = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        _texts = kit.Texts;
        _sheet = kit.Begin("Sheet", Width, Height);
        _sheet.Fill(Color.Hex("2B4590"), Placement.Center(Width, Height));
        // The negative y scale turns the fade upside down. The placement is centred on the sheet,
        // so the flipped fade still covers the same area.
        _sheet.Fade(Color.Hex("121E4A"), Placement.Center(Width, Height)).Object.Transform.LocalScale = new(1, -1, 1);
        AddType();
        AddButtons();
        AddCards();
        AddPanel();
        AddBars();
        AddRunParts();
        AddIcons();
        AddColors();
        AddTabs();

        var camera = SceneObject.Template("Camera");
        // With near 1 and far 10,000 this sees z from -4999 to 5000, and half of Height as the
        // orthographic size fits the sheet exactly from top to bottom.
        camera.Transform.LocalPosition = new(0, 0, -5000);
        var lens = camera.Add<Camera>();
        (lens.IsOrthographic, lens.OrthographicSize, lens.Near, lens.Far) = (true, Height / 2, 1, 10_000);
        content.AddPreviewScene("Kit", camera, _sheet.Object);
    }

    private void AddType()
    {
        Caption("TYPE", 36, 24);
        _sheet.Headline("PLAY 128,450", Placement.TopLeft(36, 66, 720, 122), HorizontalAlign.Left);
        _sheet.Small("headline 100", Placement.TopLeft(36, 186, 400, 44));
        _sheet.Title("UMBRELLA", Placement.TopLeft(36, 236, 300, 70), HorizontalAlign.Left);
        _sheet.Small("title 54", Placement.TopLeft(350, 246, 240, 44));
        _sheet.Value("Silver League", Placement.TopLeft(36, 304, 320, 56));
        _sheet.Small("value 42", Placement.TopLeft(350, 310, 240, 44));
        _sheet.Body("Good run, agent.", Placement.TopLeft(36, 362, 400, 56));
        _sheet.Small("body 42", Placement.TopLeft(420, 368, 200, 44));
        _sheet.Small("Rank #12 · top 10 move up", Placement.TopLeft(36, 420, 500, 44));
        // Mixes Cyrillic, French and Polish letters, so a glyph that the font lacks shows up here.
        // The next line does the same for inline sprites and colour tags.
        _sheet.Small("Привет, агент! Où est Łódź?", Placement.TopLeft(36, 468, 540, 44));
        _sheet.Small("Price 1,200 <sprite=0>  <color=#FFCB3A>12 / 30</color> <sprite=6>", Placement.TopLeft(36, 516, 540, 44));
    }

    private void AddButtons()
    {
        Caption("BUTTONS", 800, 24);
        var play = Placement.TopLeft(800, 70, 534, 212);
        // Added before the button so that it lies behind it; both use the same placement.
        _sheet.Glow(ScreenColors.Gold, play);
        _sheet.Button(ButtonColor.Gold, "PLAY", play);

        (ButtonColor Color, string Text, ScreenIcon? Icon)[] rows =
        [
            (ButtonColor.Gold, "PLAY", null),
            (ButtonColor.Green, "1,200", ScreenIcon.Coin),
            (ButtonColor.Blue, "DETAILS", null),
            (ButtonColor.Violet, "DOUBLE", ScreenIcon.Video),
            (ButtonColor.Red, "LEAVE", null),
        ];
        string[] states = ["Normal", "Selected", "Disabled"];
        for (var row = 0; row < rows.Length; row++)
        for (var state = 0; state < states.Length; state++)
        {
            // The columns start at 620, 864 and 1108, and the last ends at 1334, flush with the
            // large button above. The fifth row ends at 326 + 4 * 120 + 100 = 906, just above the
            // caption of the cards at 930.
            var place = Placement.TopLeft(620 + state * 244, 326 + row * 120, 226, 100);
            var button = _sheet.Button(rows[row].Color, rows[row].Text, place, rows[row].Icon);
            // A button holds one child per state, found by name. Leaving just the matching one
            // active freezes the button in that state; a child with any other name is switched off
            // too, so these strings must follow the names the kit gives.
            foreach (var face in button.Rect.Children)
                face.SceneObject.IsActive = face.Name == states[state];
        }
    }

    private void AddCards()
    {
        Caption("CARDS", 36, 930);
        Card(0, CardRarity.Common, ScreenIcon.Coin, "x2,500", "common");
        Card(1, CardRarity.Rare, ScreenIcon.Gem, "x25", "rare");
        Card(2, CardRarity.Epic, ScreenIcon.Suitcase, "x1", "epic");
        Card(3, CardRarity.Legend, ScreenIcon.Pigeon, "x4", "legend");
        _sheet.Glow(Color.Hex("EBCBFF"), CardPlace(4));
        Card(4, CardRarity.Epic, ScreenIcon.Umbrella, "x1", "chosen");
        Card(5, CardRarity.Common, ScreenIcon.Agent, "12 / 30", "locked");
        // Comes after the card so that the lock lies on top of it, whereas the glow of the fifth
        // card is added before its card.
        _sheet.Lock(CardPlace(5));
    }

    private void Card(int at, CardRarity rarity, ScreenIcon icon, string amount, string caption)
    {
        var place = CardPlace(at);
        _sheet.Card(rarity, icon, amount, place);
        // Position counts upwards, unlike the y given to TopLeft, so subtracting moves the caption
        // down. Between the centres, 152 is half the card (123) plus half the caption (22) plus a
        // gap of 7.
        _sheet.Small(caption, place with { Position = place.Position - new Vector2(0, 152), Size = new(202, 44) }, HorizontalAlign.Center);
    }

    /// <summary>
    /// The step of 219 leaves 17 between cards. The sixth card, at = 5, starts at 1139 and ends at
    /// 1341, inside the width of 1370.25.
    /// </summary>
    private static Placement CardPlace(int at) => Placement.TopLeft(44 + at * 219, 980, 202, 246);

    private void AddPanel()
    {
        Caption("PANEL", 36, 1296);
        // The placements of the following texts are relative to this panel, not to the sheet.
        // Their left offset of 48 matches the well, whose width of 444 is the panel's 540 less 48
        // on both sides.
        var panel = _sheet.Panel(Placement.TopLeft(40, 1344, 540, 330));
        panel.Small("one corner is cut", Placement.TopLeft(48, 36, 470, 44));
        panel.Value("24 units inside,", Placement.TopLeft(48, 88, 440, 54));
        panel.Value("48 to the edge", Placement.TopLeft(48, 142, 440, 54));
        panel.Well(Placement.Bottom(0, 36, 444, 90)).Small("well: ink 62 percent", Placement.Center(380, 44));
    }

    private void AddBars()
    {
        Caption("BARS, PILLS, BADGES", 640, 1296);
        // Fill and text are passed separately and nothing ties them together: 18 / 30 has to be
        // given as 0.6 by hand.
        _sheet.Bar(BarColor.Violet, 0.6f, Placement.TopLeft(646, 1350, 320, 38), "18 / 30");
        _sheet.Bar(BarColor.Cyan, 0.64f, Placement.TopLeft(646, 1412, 320, 26));
        _sheet.Bar(BarColor.Gold, 0.42f, Placement.TopLeft(646, 1462, 320, 26));
        _sheet.Pill(ScreenIcon.Coin, "24,580", Placement.TopLeft(640, 1514, 340, 86), hasPlus: true);
        _sheet.Pill(ScreenIcon.Coin, "1,386", Placement.TopLeft(640, 1620, 294, 78));
        _sheet.Ribbon("REWARD", Placement.TopLeft(1080, 1344, 196, 96));
        _sheet.SquareButton(ScreenIcon.Mail, Placement.TopLeft(1010, 1484, 112, 112)).Badge(3);
        _sheet.RoundButton(ButtonColor.Blue, ScreenIcon.Pause, Placement.TopLeft(1150, 1480, 116, 116));
        _sheet.RoundButton(ButtonColor.Red, ScreenIcon.Cross, Placement.TopLeft(1150, 1616, 104, 104));
        _sheet.SquareButton(ScreenIcon.Tasks, Placement.TopLeft(1010, 1616, 112, 112)).Badge(12);
    }

    private void AddRunParts()
    {
        var gadget = _sheet.Gadget(ScreenIcon.Umbrella, Placement.TopLeft(60, 604, 248, 248));
        // The negative offset lets the text hang 44 below the gadget, down to 604 + 248 + 44 =
        // 896, which still clears the next caption at 930.
        gadget.Text(_texts.Outlined, "79%", Placement.Bottom(0, -44, 200, 60), HorizontalAlign.Center);
        Charge(gadget, 0.79f);
        Charge(_sheet.Clock(ScreenIcon.Pigeon, Placement.TopLeft(356, 586, 116, 116)), 0.7f);
        _sheet.Multiplier("x12", Placement.TopLeft(360, 740, 120, 72));
        _sheet.Shield("27", Placement.TopLeft(480, 690, 124, 156));
    }

    /// <summary>
    /// Sets how full a ring looks, with progress as a fraction. The ring must contain a child named
    /// "Charge" that has a sprite renderer with a material; the child may be inactive.
    /// </summary>
    private static void Charge(Widget ring, float progress)
    {
        var light = ring.Object.FindInChildren("Charge", includeInactive: true)!.Get<SpriteRenderer>()!;
        // The copy has to be made before the value is set. Otherwise the progress would go into
        // the shared material and change each renderer that uses it.
        light.SharedMaterial = Objects.Instantiate(light.SharedMaterial!);
        light.SharedMaterial.Values.Set("_Progress", progress);
    }

    private void AddIcons()
    {
        Caption("ICONS", 36, 1722);
        // Icons come from the enum, so a new value appears without a change here. Icon 27 goes to
        // column 2, row 1, at (144, 1820). Four rows, or 100 icons, end at 1980, just above the
        // colour plates at 1996.
        var icons = Enum.GetValues<ScreenIcon>();
        for (var at = 0; at < icons.Length; at++)
            _sheet.Icon(icons[at], Placement.TopLeft(40 + at % 25 * 52, 1764 + at / 25 * 56, 48, 48));
    }

    private void AddColors()
    {
        Color[] colors =
        [
            ScreenColors.Ink9,
            ScreenColors.Ink8,
            ScreenColors.Ink7,
            ScreenColors.Ink6,
            ScreenColors.Line,
            ScreenColors.SecondText,
            ScreenColors.Gold,
            ScreenColors.Good,
        ];
        for (var at = 0; at < colors.Length; at++)
            _sheet.Plate(colors[at], Placement.TopLeft(600 + at * 90, 1996, 76, 88));
    }

    private void AddTabs() =>
        _sheet.TabBar(
            Width,
            open: 3,
            (ScreenIcon.Store, "Store"),
            (ScreenIcon.Agent, "Agents"),
            (ScreenIcon.Missions, "Missions"),
            (ScreenIcon.Agency, "Agency"),
            (ScreenIcon.AgentCard, "Profile")
        );

    /// <summary>
    /// The with expression makes a changed copy of the small style, so the samples that use the
    /// style itself keep their look.
    /// </summary>
    private void Caption(string text, float x, float y) =>
        _sheet.Text(
            _texts.Small with
            {
                Style = FontStyle.Bold | FontStyle.Italic,
                Color = ScreenColors.Gold,
            },
            text,
            Placement.TopLeft(x, y, 600, 44),
            HorizontalAlign.Left
        );
}
