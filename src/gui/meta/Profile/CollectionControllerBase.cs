using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Base class of the pages that list all items of a kind, the owned ones first, and let the player choose an owned one.</summary>
public abstract class CollectionControllerBase<U, T>(U model, UserData user) : GUITabController<U, T>(model)
    where U : IGUIModel
    where T : GUITab
{
    private readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    private readonly List<CollectionItemData> _rows = [];
    private ToolTipHandler<TooltipModel, TooltipController>? _toolTipHandler;

    /// <summary>The item that is chosen on the page. It is not saved before the page closes.</summary>
    protected uint CurrentId { get; private set; }

    public override Task Destroy()
    {
        _toolTipHandler?.Close();
        return base.Destroy();
    }

    /// <param name="createRow">Appends a row for an item, owned or not, and passes it to <see cref="InitRow"/>.</param>
    /// <param name="hint">Hidden if the player owns all items.</param>
    protected void FillList(Func<CurrencyData, bool> isListed, Action<CurrencyData, bool> createRow, uint storedId, DataField hint)
    {
        var items = _balanceService.Currencies.Rows.Values.Where(isListed);
        foreach (var item in items.OrderByDescending(item => user.Inventory.HasItem(item.ID)))
            createRow(item, user.Inventory.HasItem(item.ID));
        RefreshSelected(storedId);
        hint.SetVisible(_rows.Exists(row => !user.Inventory.HasItem(row.ID)));
    }

    protected virtual void OnChosen(uint previous, uint current) { }

    protected void InitRow(CollectionItemData row, CurrencyData item, bool owned)
    {
        _rows.Add(row);
        row.ID = item.ID;
        row.Icon.Set(_guiService.LoadSpriteAsset(item));
        row.Name.Set(_localizationService.GetLocalizationName(item.ID));
        row.OwnedComponent.SetVisible(owned);
        row.NotOwnedComponent.SetVisible(!owned);
        if (user.IsMe)
            row.OnSelect.SetOnClick(owned ? OnSelect : OnInfo);
    }

    private void RefreshSelected(uint id)
    {
        CurrentId = id;
        foreach (var row in _rows)
            row.SelectedComponent.SetVisible(row.ID == id && user.Inventory.HasItem(id));
    }

    private void OnSelect(object sender)
    {
        var (previous, chosen) = (CurrentId, ((GUIButtonBase)sender).GetRow<CollectionItemData>().ID);
        if (chosen == previous)
            return;

        RefreshSelected(chosen);
        OnChosen(previous, chosen);
    }

    /// <summary>
    /// Describes how to unlock the item. Returns the item's own description if it is not a reward of a level or an achievement.
    /// </summary>
    private string? DescribeSource(uint item)
    {
        if (_balanceService.XPSystem.SortedData.FirstOrDefault(level => level.RewardTypes.Contains(item)) is { } level)
            return _localizationService.Format(LocalizationKeys.MAINMENU_UNLOCKRANK, level.Level);
        if (_balanceService.Achievement.Rows.Values.FirstOrDefault(row => row.Reward1Types.Contains(item)) is { } achievement)
            return FormatUtil.FormatText(
                _localizationService.GetLocalizationDescription(achievement.Objective),
                achievement.ObjectiveValue
            );
        return _localizationService.GetLocalizationDescription(item);
    }

    private void OnInfo(object sender)
    {
        var row = ((GUIButtonBase)sender).GetRow<CollectionItemData>();
        TooltipModel tooltip = new(row.OnSelect.SceneObject!, _localizationService.GetLocalizationName(row.ID), DescribeSource(row.ID));
        _toolTipHandler ??= new(parentModel: null, tooltip);
        _toolTipHandler.SetToolTipModel(tooltip);
        _toolTipHandler.OnBackground(sender);
    }
}
