/*
 * Lays widgets out over the empty window, takes screenshots of them, then opens tooltips from them
 * one at a time. Run fills the window through Add, which also records each widget so that Run can
 * close them before it returns to the hub. The tooltip steps look up widgets by view type, so they
 * have to come after the widgets are added and before they are closed.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The agent cards and the agent strip over the empty window, and the tooltips that widgets open.</summary>
internal sealed class AgentCardTour : ScreenTour
{
    private const float TooltipSettleSeconds = 0.25f;

    private readonly List<IGUIController> _widgets = [];

    protected override async Task Run()
    {
        await GameActions.LeaveHub();
        var me = GameState.Me;
        await Add(new TopbarInfoDisplayController(new(me.Settings.SelectedCharacter, needCharacterSelect: true)), new(0, 819));
        // Three columns 400 apart, filled row by row downwards. Index 4 gives x = 1 * 400 - 400 =
        // 0 and y = 200 - 1 * 400 = -200, the middle of the second row.
        foreach (var (index, skin) in Gui.SortedCharacterSkins.Index())
            await Add(
                new CharacterDisplayController(new(skin, me, needTokens: false, needLevel: true, needCheckLock: true)),
                new(index % 3 * 400 - 400, 200 - index / 3 * 400)
            );
        var coins = ServiceLocator.Get<BalanceService>().GetBalanceData((uint)CurrencyType.SoftCurrency);
        // Sits right and low in the window. The text tooltips are anchored to this widget, which
        // is how one of them comes to be shown at the edge.
        await Add(new ItemDisplayController(new(coins, 2500)), new(400, -900));
        await Show<GUICharacterDisplay>("owned-and-locked", TooltipSettleSeconds);
        await Show<GUITopbarInfoDisplay>("selected-agent", settleSeconds: 0);

        await ShowTooltip<GUITooltipItem>(Find<GUICharacterDisplay>()!, "agent");
        await ShowTooltip<GUITooltipItem>(Find<GUIItemDisplay>()!, "coin");
        await ShowTooltip<GUITooltipSkill>(Find<GUISkillDisplay>()!, "gadget");
        var texts = ServiceLocator.Get<LocalizationService>();
        const uint icon = (uint)CurrencyType.PlayerIcon1Currency;
        await ShowTextTooltip(texts.GetLocalizationName(icon), texts.GetLocalizationDescription(icon), "at-the-edge");
        // The empty description gives the tooltip with a name alone.
        await ShowTextTooltip(texts.GetLocalizationName(icon), "", "name-only");

        // These widgets were shown directly rather than through the navigator, so the tour closes
        // them itself.
        foreach (var widget in _widgets)
            await widget.CloseAsync();
        await Gui.MainNavigator.OnAgency(this);
    }

    private async Task Add<TModel, TView>(GUIDisplayController<TModel, TView> widget, Vector2 position)
        where TModel : DisplayModel
        where TView : GUIDisplay
    {
        // The widget is shown first, then placed, then refreshed with the model it already has.
        await widget.ShowAsync(alignZpos: true);
        widget.SetLocalPosition(new(position, 0));
        widget.Refresh(widget.Model);
        _widgets.Add(widget);
    }

    /// <summary>
    /// Opens the tooltip as a player would, by tapping the owner's background, and closes it with
    /// Escape. Waiting for it to close keeps it out of the next screenshot.
    /// </summary>
    private async Task ShowTooltip<TView>(GUIDisplay owner, string state)
        where TView : GUIBase
    {
        Host.Input.Tap(GuiActions.PositionOf(nameof(DisplayField.OnBackground), within: owner.SceneObject));
        await Show<TView>(state, TooltipSettleSeconds);
        Host.Input.Press(KeyCode.Escape);
        await Closed<TView>();
    }

    private async Task ShowTextTooltip(string name, string description, string state)
    {
        // Built directly instead of by a tap, so name and description can be chosen freely. It
        // needs an item display on screen as its anchor.
        TooltipController tooltip = new(new(Find<GUIItemDisplay>()!.SceneObject, name, description));
        await tooltip.ShowAsync(alignZpos: true);
        await Show<GUITooltip>(state, TooltipSettleSeconds);
        await tooltip.CloseAsync();
        await Closed<GUITooltip>();
    }
}
