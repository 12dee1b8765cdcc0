/*
 * Opens the tooltip of each currency item and character skill in every language and searches its
 * layout for defects. Check shows one tooltip, adds what LayoutCheck finds to a shared list and
 * closes the view again. The list is asserted only at the end, so one run reports all the defects
 * found.
 */
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class TooltipLayoutTests : ScreenTest
{
    [Fact]
    public void The_texts_of_every_item_and_skill_fit_their_tooltip_in_every_language()
    {
        var (anchor, inventory) = (Gui.SafeArea.SceneObject, GameState.Me.Inventory);
        // The query is lazy and runs again for each language. Entries that stand for payments,
        // videos or TapJoy are left out.
        var items = ServiceLocator
            .Get<BalanceService>()
            .Currencies.Rows.Values.Where(item => !item.IsIAP() && !item.IsVideo() && !item.IsTapJoy());
        List<string> defects = [];

        InEveryLanguage(_ =>
        {
            foreach (var item in items.Select(item => new ItemDisplayModel(item, 1)))
                Check(
                    new TooltipItemController(
                        new(
                            anchor,
                            item.GetName(),
                            item.GetDescription(),
                            item.GetIcon(),
                            item.GetResourceTypeName(),
                            item.GetCharacterId()
                        )
                    )
                );
            foreach (var skin in ServiceLocator.Get<GUIService>().SortedCharacterSkins)
                for (var skill = 0; skill < skin.Abilities.Count; skill++)
                    Check(
                        new TooltipSkillController(
                            new(anchor, inventory.GetSkinAbilityName(skin, skill), inventory.GetSkinAbilityDescription(skin, skill))
                        )
                    );
        });

        // The same defect can turn up in several tooltips or languages, so duplicates are dropped
        // from the message.
        Assert.True(defects.Count == 0, string.Join('\n', defects.Distinct()));

        void Check(IGUIController tooltip)
        {
            Finish(tooltip.ShowAsync(alignZpos: true));
            var view = Gui.ActualGuiScreen!;
            defects.AddRange(LayoutCheck.Find(view.SceneObject));
            // The view is closed before the next tooltip opens, so that ActualGuiScreen refers to
            // the tooltip being checked.
            Gui.Close(view);
        }
    }
}
