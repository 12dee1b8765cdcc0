using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>This popup has no blurred background, so that the run stays visible.</summary>
internal sealed class PauseTemplate : ViewTemplate<GUIPause>
{
    private const float ContentWidth = 960;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Sheet(1560, "Pause_Title");
        View.NeedFullscreenPopupBg = false;

        var record = panel.Group(Top(0, 108, ContentWidth, 312));
        record.Image(ScreenIllustration.Trophy, Left(36, 0, 264, 264));
        record.Value("Pause_BestScore", TopRight(0, 12, 612, 54)).Tinted(ScreenColors.SecondText).UpperCase();
        record.Headline(fields.LastHighScore, TopRight(0, 60, 612, 132), HorizontalAlign.Left).Sized(108).Tinted(ScreenColors.Gold);
        record.Body(fields.PromotionInfoText, BottomRight(0, 6, 612, 108), HorizontalAlign.Left);

        var well = panel.Well(Top(0, 444, ContentWidth, 864));
        well.Image(ScreenIllustration.Seal, Center(0, 0, 560, 560)).Dimmed(0.1f);
        well.VerticalList(Model(view => view.CharacterSkills), Inset(24, 12), gap: 12, endSpace: 0).Entry(912, 192, AddSkill);

        panel.Button(ButtonColor.Red, "Pause_Leave", fields.OnMainMenu, BottomLeft(48, 78, 312, 100));
        panel.Button(ButtonColor.Gold, "Pause_Resume", fields.OnResume, BottomRight(48, 48, 612, 160));
        View.TestToolButton = panel.Group(TopRight(0, 0, 100, 100)).Named("TestTools").Hidden().Add<GUIInputComponent>();
    }

    private static void AddSkill(Widget entry, CharacterSkill skill)
    {
        var row = entry.Row(entry.Area);
        row.Sprite(ScreenSprite.SkillTile, Left(18, 0, 150, 150)).Image(skill.Icon, Center(0, 0, 100, 100));
        row.Title(skill.AbilityType, TopLeft(192, 10, 660, 54), HorizontalAlign.Left).Sized(44).Tinted(ScreenColors.Gold).UpperCase();
        row.Body(skill.Description, TopLeft(192, 60, 702, 126), HorizontalAlign.Left).Sized(38).Wrapped(VerticalAlign.Top);
    }
}
