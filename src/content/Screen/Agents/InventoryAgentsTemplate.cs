/*
 * Lays out the agents page from back to front: the height chart, the agent's image, the arrows,
 * and then a panel with the cards and the agent's file. The chart and the image share FeetY,
 * StageScale and the units of AgentStage, so the marks really measure the agent. Buttons and
 * stamps for the different states of an agent share the same places and start hidden; what is
 * shown later depends on the view and the bound fields.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Character;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

/// <summary>A line-up: the agent stands before a height chart, between the row of agent cards and the agent's file.</summary>
internal sealed class InventoryAgentsTemplate : ViewTemplate<GUIInventoryAgents>
{
    /// <summary>
    /// Scales the agent's view and the chart's marks alike: a metre takes 610 * 0.84 = 512.4 units
    /// on this page.
    /// </summary>
    private const float StageScale = 0.84f;
    /// <summary>
    /// The height of the agent's feet from the centre of the page, which is also the zero of the
    /// height chart.
    /// </summary>
    private const float FeetY = -150;
    private const float CardsY = 966;
    private const float ChartTop = 846;
    private const float ArrowSize = 132;

    /// <summary>The width of the file's left column, with the card, the rank and the tokens.</summary>
    private const float RankWidth = 264;

    /// <summary>
    /// This place starts 372 from the right edge, while UpgradePlace ends at 30 + 324 = 354, which
    /// leaves a gap of 18 between them.
    /// </summary>
    private static Placement SelectPlace => BottomRight(372, 45, 336, 130);
    private static Placement UpgradePlace => BottomRight(30, 45, 324, 130);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page();
        AddHeightChart(page, fields);
        var stageSize = AgentStage.Size * StageScale;
        // The feet are below the centre of the image, so the image is raised by the scaled
        // FeetDrop: -150 + 598 * 0.84 puts its centre at about 352 and the feet at FeetY.
        page.Slot<Item3DSlot>(
            fields.CharacterFull3D,
            Center(0, FeetY + AgentStage.FeetDrop * StageScale, stageSize, stageSize),
            StageScale
        );

        // The group has no size and only marks the middle of the stage, at (846 - 150) / 2 = 348.
        // The input bounds are centred on it and give the real area, 1440 by 1080.
        var swipeArea = page.Group(Center(0, (ChartTop + FeetY) / 2, 0, 0)).Named("SwipeArea");
        View.SwipeComponent = swipeArea.Add<SwipeComponent>();
        View.SwipeComponent.inputBounds = new(-AgentStage.Size / 2, -540, AgentStage.Size, 1080);
        View.ButtonLeft = Arrow(page, fields.ButtonLeft, Left(0, 300, ArrowSize, ArrowSize));
        // The left arrow uses the same "next" icon, mirrored. Only the content is flipped, so the
        // button's own skin stays as it is.
        View.ButtonLeft.Get<GUISkinnedButton>()!.Content.LocalScale = new(-1, 1, 1);
        View.ButtonRight = Arrow(page, fields.ButtonRight, Right(0, 300, ArrowSize, ArrowSize));

        // The cards and the file share this group, so the view can handle them as one object,
        // apart from the chart, the arrows and the agent.
        var info = page.Group(page.Area).Named("InfoPanel").Entering(0.18f);
        View.InfoPanel = info.Object;
        AddCards(info, fields);
        AddFile(info.Panel(Places.PageRows(top: -252, bottom: -880)), fields);
    }

    private static SceneObject Arrow(Widget page, EventField onClick, Placement place) =>
        page.RoundButton(ButtonColor.Blue, ScreenIcon.Next, onClick, place).Object;

    private static void AddHeightChart(Widget page, InventoryAgentsFields fields)
    {
        const int topCentimetres = 180;
        // The arrows stand at the ends of the chart.
        const float inset = ArrowSize + 6;
        // Runs from 846 down to -330, so the chart continues 180 units below the feet.
        var chart = page.Well(Places.PageRows(ChartTop, bottom: FeetY - 180)).Named("HeightChart");
        chart.Sprite(ScreenSprite.Row, chart.Area).Dimmed(0.7f);
        chart.Fade(Color.Hex("3FA8FF").Fade(0.75f), Inset(6, 6));
        page.Rays(Color.Hex("8FE6FF").Fade(0.5f), Center(0, 330, 1020, 1020));
        for (var centimetres = 10; centimetres <= topCentimetres; centimetres += 10)
        {
            // The mark at 180 cm lands at -150 + 1.8 * 512.4, about 772, which is still below
            // ChartTop. The division uses 100f because an integer division would put the marks
            // under one metre at zero.
            var y = FeetY + centimetres / 100f * AgentStage.UnitsPerMetre * StageScale;
            var isMajor = centimetres % 30 == 0;
            // Beyond the arrows' insets, a major line is 96 shorter at each end, which makes room
            // for its label of 90. Minor lines are shorter still and have no label.
            var width = Places.ColumnWidth - 2 * inset - (isMajor ? 192 : 264);
            page.Fill(ScreenColors.SecondText.Fade(isMajor ? 0.42f : 0.16f), Center(0, y, width, isMajor ? 6 : 4));
            if (!isMajor)
                continue;
            foreach (var place in (Placement[])[Left(inset, y, 90, 48), Right(inset, y, 90, 48)])
                page.Small(LabelText.Literal($"{centimetres}"), place, HorizontalAlign.Center);
        }

        chart.Small(fields.Agent_Title, TopLeft(30, 5, 360, 52)).Sized(42).UpperCase();
        chart.Small(fields.Agent_ClassTitle, TopRight(48, 5, 360, 52), HorizontalAlign.Right).Sized(42).UpperCase();
    }

    private static void AddCards(Widget info, InventoryAgentsFields fields)
    {
        var size = Places.CardSize * Places.SmallCard;
        info.HorizontalList(Model(view => view.Characters), Left(6, CardsY, 906, size.Y))
            .Entry(
                size.X,
                size.Y,
                (entry, row) =>
                {
                    // The highlight follows the row's field. Its plate is 22 larger than the card,
                    // so a border of 11 shows on each side once the slot, added last, covers the
                    // middle.
                    var highlight = entry.Group(entry.Area).ShownBy(row.Highlight).Hidden().Entering(0.18f);
                    highlight.Glow(ScreenColors.Gold, entry.Area);
                    highlight.Plate(ScreenColors.Gold, Center(0, 0, size.X + 22, size.Y + 22));
                    entry.Slot<CharacterDisplaySlot>(row.Slot, entry.Area, Places.SmallCard);
                }
            );
        info.SquareButton(ScreenIcon.List, fields.Agent_OnAgents, Right(0, CardsY, 112, 112));
        info.SquareButton(ScreenIcon.Back, fields.OnClose, Left(24, 690, 112, 112)).Hidden();
    }

    /// <summary>
    /// It needs the instance, unlike the helpers for the chart and the cards, because it hands the
    /// skill container to the view.
    /// </summary>
    private void AddFile(Widget file, InventoryAgentsFields fields)
    {
        file.Headline(fields.Agent_Name, TopLeft(42, 18, 510, 102), HorizontalAlign.Left).Sized(84).UpperCase();
        var agentClass = file.Sprite(ScreenSprite.Pill, TopRight(54, 32, 378, 78));
        agentClass.Image(fields.Agent_ClassIcon, Left(-18, 0, 96, 96));
        agentClass.Value(fields.Agent_Class, Right(18, 0, 282, 60), HorizontalAlign.Center);
        file.Small(fields.Agent_Motto, TopLeft(42, 120, 972, 52)).Sized(40);

        var rank = file.Group(BottomLeft(36, 0, RankWidth, 438));
        // 216 by 259 is the card of 240 by 288 at scale 0.9, so place and scale must change
        // together.
        rank.Slot<CharacterDisplaySlot>(fields.Agent_UpgradeProgress, Top(0, 0, 216, 259), scale: 0.9f);
        rank.Small("Agents_Rank", BottomLeft(0, 114, 138, 52)).Sized(42);
        rank.Title(fields.Agent_CurrentLevel, BottomRight(0, 110, 126, 56), HorizontalAlign.Right).Sized(45).Tinted(ScreenColors.Gold);
        rank.Bar(BarColor.Violet, fields.Agent_TokenProgress, Bottom(0, 28, RankWidth, 26));
        rank.Value(fields.Agent_TokenProgressLabel, BottomRight(0, 58, RankWidth - 60, 52), HorizontalAlign.Right);
        rank.Image(ScreenIcon.AgentCard, BottomLeft(-6, 60, 52, 52));

        var skills = file.Well(TopRight(24, 184, 726, 210));
        // The entry ignores its row and binds nothing, so the slots' content has to be set through
        // the container that the view receives.
        View.SkillContainer = skills
            .HorizontalList(Model(view => view.Skills), Center(0, 6, 714, Places.SkillTileSize))
            .Entry(Places.SkillTileSize, Places.SkillTileSize, (entry, _) => entry.Named("SkillPrefab").SkillSlot(entry.Area))
            .Container;

        // This button and the next two stamps share SelectPlace and would overlap if shown
        // together, so each starts hidden. The maxed stamp and the two upgrade buttons share
        // UpgradePlace in the same way.
        file.Button(ButtonColor.Gold, "Agents_Select", fields.Agent_OnSelect, SelectPlace).Hidden();
        AddStamp("Agents_OnDuty", ScreenColors.Good, fields.Agent_Selected, SelectPlace);
        AddStamp("Agents_Locked", Color.Hex("FF8078"), fields.Agent_OnLocked, SelectPlace);
        AddStamp("Agents_TopRank", ScreenColors.Gold, fields.Agent_UpgradeMaxed, UpgradePlace);
        AddUpgradeButton(ButtonColor.Disabled, fields.Agent_OnUpgradeDisabled);
        AddUpgradeButton(ButtonColor.Green, fields.Agent_OnUpgrade).Named("CharacterUpgradableButton");

        // Keeps the anchor and offset of the place but replaces its size, because a stamp is a
        // little smaller than the button it stands in for.
        void AddStamp(string word, Color color, DataField shownBy, Placement place) =>
            file.Stamp(word, color, place with { Size = new(312, 108) }).ShownBy(shownBy).Hidden();

        // One field supplies both the label and the click, so each state of the upgrade button can
        // have its own text and event.
        Widget AddUpgradeButton(ButtonColor color, EventField field) =>
            file.Button(color, LabelText.Localized(field), field, UpgradePlace).Hidden();
    }
}
