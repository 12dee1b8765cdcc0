/*
 * Shows tutorial texts in every language and fails if LayoutCheck finds anything wrong with the
 * popup that holds them. The texts of a run come from the enum of its events, so a new event is
 * covered by itself, while those of the menus are listed by name and have to be added by hand.
 */
using Talvo.Game.Tests.Screens;
using Talvo.GUI;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

public sealed class TutorialTextTests : ScreenTest
{
    [Fact]
    public void Every_text_of_the_tutorial_run_exists_and_fits_its_bubble_in_every_language()
    {
        IngameTutorialPopupController popup = new(new(null, IngameTutorialStep.Input.None, AutoHide: true, AutoClose: false));
        Finish(popup.ShowAsync(alignZpos: true));

        InEveryLanguage(_ =>
        {
            foreach (var step in Enum.GetValues<IngameTutorialStep.Events>())
            foreach (var line in IngameTutorialStep.GetTutorialText(step))
            {
                // Die and End do not hide by themselves and appear in the dialog; the other events
                // use the bubble.
                var waits = step is IngameTutorialStep.Events.Die or IngameTutorialStep.Events.End;
                popup.SetDialog([line], autoHide: !waits);
                Run(11, seconds: 0.1f);
                var view = Gui.Get<GUIIngameTutorialPopup>()!;
                Assert.True((waits ? view.Dialog : view.Bubble).IsActive);
                Assert.Empty(LayoutCheck.Find(view.SceneObject));
            }
        });
    }

    /// <summary>
    /// Each name becomes part of a text key: FT1 stands for Tutorial_FT1_Desc. The lists are split
    /// by whether the popup has an OK button.
    /// </summary>
    [Theory]
    [InlineData(true, "FT1 Profile1 Avatar2 Nametag2")]
    [InlineData(false, "Bundle1 Briefcase1 CharacterUnlock1 SkillUpgrade1 SkillUpgrade2 LevelUp2 FT2 FT3 Profile2 Nametag3 Achievements1")]
    public void The_long_texts_of_the_menu_tutorials_fit_their_bubble_in_every_language(bool hasOk, string names) =>
        InEveryLanguage(_ =>
        {
            foreach (var name in names.Split(' '))
            {
                Finish(TutorialPopupController.ShowPopup(new($"Tutorial_{name}_Desc", 0, hasOk, needBlackout: true, needAnimation: false)));
                Run(20, seconds: 0.1f);
                Assert.Empty(LayoutCheck.Find(TutorialPopupController.Current!.GUI.SceneObject));
                Finish(TutorialPopupController.HidePopup());
            }
        });
}
