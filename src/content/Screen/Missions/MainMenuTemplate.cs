/*
 * Builds the missions page: a head with two energy pills and a puzzle button, the agent strip, and
 * a list of game modes drawn as folders. Build registers the list's entry templates, and Folder
 * fills one from a MainMenuGameMode row, with AddTime and AddLock for the parts that depend on the
 * mode's state. Widgets are drawn in the order they are added, so several steps rely on their
 * position or set a sibling index.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Missions;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Missions;

internal sealed class MainMenuTemplate : ViewTemplate<GUIMainMenu>
{
    private const float TabHeight = 72;
    private const float CoverMargin = 12;
    /// <summary>
    /// The cover with an equal margin above and below it, so the folder follows any change of the
    /// cover's height.
    /// </summary>
    private const float FolderHeight = EpisodeCovers.Height + 2 * CoverMargin;
    private const float TextWidth = 624;

    private static readonly Color Alarm = Color.Hex("FF5A5E");

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page();
        var head = page.Group(Places.PageHead);
        head.Headline("Button_Missions", Left(0, 0, 396, 130), HorizontalAlign.Left).Sized(76).UpperCase();
        head.Pill(fields.LevelEnergyIcon1, fields.LevelEnergyValue1, Right(400, 0, 234, 78)).Tappable(fields.OnLevelEnergy1);
        head.Pill(fields.LevelEnergyIcon2, fields.LevelEnergyValue2, Right(136, 0, 234, 78)).Tappable(fields.OnLevelEnergy2);
        page.SquareButton(ScreenIcon.PuzzlePiece, fields.OnPuzzles, Places.PageAction);
        page.AgentStrip(fields.TopbarInfo);

        // Entry templates are told apart by their position. The two empty ones of height 0 keep
        // the campaign folder first and the other folder third, so they can't be dropped without
        // shifting the rest.
        View.Container = page.PageList(Model(view => view.GameModeList), top: Places.BelowAgentStrip)
            .Entry(Places.ColumnWidth, TabHeight + FolderHeight, (entry, row) => Folder(entry, row, isCampaign: true))
            .Entry(Places.ColumnWidth, 0, (_, _) => { })
            .Entry(Places.ColumnWidth, TabHeight + FolderHeight, (entry, row) => Folder(entry, row, isCampaign: false))
            .Entry(Places.ColumnWidth, 0, (_, _) => { })
            .Container;
        // Limits the scale so that two folders fit above the tab bar.
        page.Get<GUIZoom>().MaxScale = 1.12f;
    }

    private static void Folder(Widget entry, MainMenuGameMode row, bool isCampaign)
    {
        var tab = entry
            .Sprite(ScreenSprite.FolderTab, TopLeft(36, 2, 492, TabHeight))
            .Tinted(isCampaign ? ScreenColors.Gold : Color.Hex("7FD8FF"));
        tab.Value(LabelText.Localized(row.Description1), Left(30, -2, 390, 60)).Tinted(ScreenColors.Ink9).UpperCase();
        // The back tab is 6 lower in height and starts 6 further down, so both tabs end at 74, 2
        // units below the folder's top edge at 72. The folder is added later and covers that seam.
        var backTab = entry.Sprite(ScreenSprite.FolderTab, TopLeft(432, 8, 576, TabHeight - 6)).Tinted(ScreenColors.Ink6);
        backTab.Value(LabelText.Localized(row.Description2), Right(30, 0, 456, 54), HorizontalAlign.Center).Sized(36);
        // The front tab spans 36 to 528 and this one starts at 432, so it has to go behind to
        // leave the front tab whole.
        backTab.Rect.SiblingIndex = 0;

        var folder = entry.Panel(Bottom(0, 0, entry.Width, FolderHeight));
        folder.Picture(row.Icon, Center(0, 0, EpisodeCovers.Width, EpisodeCovers.Height));
        folder.Headline(row.Title, BottomLeft(48, 162, 960, 96), HorizontalAlign.Left).Sized(72).UpperCase();
        // The button beside this text reaches up to 30 + 130 = 160. The title starts at 162 and
        // may run above it, while the description shares its height and is kept to TextWidth.
        folder.Body(row.Description, BottomLeft(48, 30, TextWidth, 128), HorizontalAlign.Left).Sized(38);
        AddTime(folder, row);
        folder.Sprite(ScreenSprite.Pill, TopLeft(36, 36, 108, 78)).ShownBy(row.Energy).Image(row.EnergyIcon, Center(0, 0, 84, 84));

        // The OnStart field supplies both the label and the tap.
        folder
            .Button(
                isCampaign ? ButtonColor.Gold : ButtonColor.Blue,
                LabelText.Localized(row.OnStart),
                row.OnStart,
                BottomRight(30, 30, 336, 130)
            )
            .Named(isCampaign ? "ButtonCampaign" : "ButtonSpyMission");
        // The lock comes last, so that its veil covers the picture, the texts and the start
        // button.
        AddLock(folder, row);
    }

    /// <summary>
    /// Adds the countdown pill and, 18 units below it, the warning that time is running out. Each
    /// follows a field of its own and starts hidden, so a mode without a time limit shows neither.
    /// </summary>
    private static void AddTime(Widget folder, MainMenuGameMode row)
    {
        var time = folder.Sprite(ScreenSprite.Pill, TopLeft(162, 36, 306, 78)).ShownBy(row.TimeComponent).Hidden();
        time.Countdown(row.Time, Center(0, 0, 276, 60), HorizontalAlign.Center);
        var warning = folder
            .Plate(Color.Hex("E5324A"), TopLeft(162, 132, 306, 72))
            .ShownBy(row.EndingSoonComponent)
            .Hidden()
            .Pulsing(1.06f, 1);
        warning.Outlined("MainMenu_EndingSoon", Center(0, 0, 282, 60));
    }

    /// <summary>
    /// Covers a locked folder with a veil, a stamp and the reason for the lock. The level and the
    /// character reason use the same places, so the row should show just one of them; the level
    /// reason is the one visible at first.
    /// </summary>
    private static void AddLock(Widget folder, MainMenuGameMode row)
    {
        var veil = folder
            .Sprite(ScreenSprite.Panel, folder.Area)
            .Tinted(Color.Hex("404868").Fade(0.62f))
            .Tappable(row.LockComponent)
            .Hidden();
        veil.Stamp("Mission_Classified", Alarm, Center(-204, 72, 540, 168)).Sized(72);
        var byLevel = veil.Group(veil.Area).ShownBy(row.LockByLevel);
        byLevel.Shield(row.LockLvl, Center(300, 100, 190, 240));
        Reason(byLevel, LabelText.Localized(row.LockLvlDesc));
        var byAgent = veil.Group(veil.Area).ShownBy(row.LockByCharacter).Hidden();
        byAgent.Slot<CharacterDisplaySlot>(row.CampaignCharacter, Center(300, 100, 240, 288));
        Reason(byAgent, LabelText.Localized(row.LockByCharacterDesc));

        // Puts the text beside a lock icon at the bottom, alike for both reasons.
        static void Reason(Widget parent, LabelText text) =>
            parent.Row(Bottom(0, 24, 1008, 140)).IconLine(ScreenIcon.Lock, text, Center(0, 0, 936, 84));
    }
}
