/*
 * Builds the pause popup: a record block at the top, the agent's skills in a well, and the buttons
 * to leave or resume. Build first lays one placeholder per ability into the well and then puts the
 * data-bound list over them, so the entries cover the placeholders from the top down and the rest
 * stay visible. The two layers are placed independently and match only through the shared row
 * constants.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>This popup has no blurred background, so that the run stays visible.</summary>
internal sealed class PauseTemplate : ViewTemplate<GUIPause>
{
    /// <summary>
    /// The list is inset by 24 on both sides, which leaves 960 - 48 = 912, the width that
    /// placeholders and entries both use.
    /// </summary>
    private const float ContentWidth = 960;
    private const float RowHeight = 168;
    private const float RowGap = 12;

    /// <summary>An agent has four abilities.</summary>
    private const int RowCount = 4;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Sheet(1344, "Pause_Title");
        View.NeedFullscreenPopupBg = false;

        var record = panel.Group(Top(0, 108, ContentWidth, 204));
        record.Image(ScreenIllustration.Trophy, Left(0, 0, 204, 204));
        record.Value(LabelText.Localized(fields.LastHighScoreTitle), TopLeft(228, 24, 384, 54)).Tinted(ScreenColors.SecondText).UpperCase();
        record.Headline(fields.LastHighScore, BottomLeft(228, 6, 384, 120), HorizontalAlign.Left).Sized(96).Tinted(ScreenColors.Gold);
        record.Body(fields.PromotionInfoText, Right(0, 0, 336, 156), HorizontalAlign.Left).Sized(38);

        var well = panel.Well(Top(0, 336, ContentWidth, 768));
        // The rows start at 24, 204, 384 and 564, a step of 168 + 12 = 180, and the last one ends
        // at 732, inside the well's 768. The list has to keep the same step, or its entries no
        // longer cover the placeholders.
        for (var row = 0; row < RowCount; row++)
            AddLockedSkill(well, Top(0, 2 * RowGap + row * (RowHeight + RowGap), 912, RowHeight));
        well.VerticalList(Model(view => view.CharacterSkills), Inset(24, RowGap), RowGap, endSpace: 0).Entry(912, RowHeight, AddSkill);

        panel.Button(ButtonColor.Red, "Pause_Leave", fields.OnMainMenu, BottomLeft(48, 78, 312, 100));
        panel.Button(ButtonColor.Gold, "Pause_Resume", fields.OnResume, BottomRight(48, 48, 612, 160));
        View.TestToolButton = panel.Group(TopRight(0, 0, 100, 100)).Named("TestTools").Hidden().Add<GUIInputComponent>();
    }

    /// <summary>Adds a placeholder for a locked skill. The list, which has no entries for locked skills, is drawn over it.</summary>
    private static void AddLockedSkill(Widget well, Placement place)
    {
        var row = well.Well(place).Dimmed();
        row.Image(ScreenIcon.Lock, Left(43, 0, 90, 90));
    }

    private static void AddSkill(Widget entry, CharacterSkill skill)
    {
        var row = entry.Row(entry.Area);
        row.Sprite(ScreenSprite.SkillTile, Left(18, 0, 140, 140)).Image(skill.Icon, Center(0, 0, 94, 94));
        row.Title(skill.AbilityType, TopLeft(182, 4, 660, 54), HorizontalAlign.Left).Sized(44).Tinted(ScreenColors.Gold).UpperCase();
        row.Body(skill.Description, TopLeft(182, 54, 712, 108), HorizontalAlign.Left).Sized(38).Wrapped(VerticalAlign.Top);
    }
}
