/*
 * Fills the icon page through the base class, which keeps the current choice in CurrentId. A
 * choice only raises SelectedIconChanged; the icon is stored when the page closes. If the stored
 * icon then differs from the chosen one, the same event is raised in the opposite direction.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CollectionIconModel(UserData UserData) : IGUIModel;

/// <summary>The page on which the player chooses an icon. The tab bar shows a choice at once.</summary>
public class CollectionIconController(CollectionIconModel model)
    : CollectionControllerBase<CollectionIconModel, GUICollectionIcon>(model, model.UserData)
{
    public uint CurrentIconId => CurrentId;

    private UserSettings Settings => Model.UserData.Settings;

    public override Task CloseAsync()
    {
        // Not awaited, so the page closes without waiting for the save to finish.
        TaskRunner.Run(Save(), MainThread.Scheduler);
        return base.CloseAsync();
    }

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnBack.SetOnClickTask(OnClose);
        // The rows of the view are emptied first because CreateIcon only appends.
        _gui.CollectionIconDataList.Clear();
        FillList(item => item.IsPlayerIcon(), CreateIcon, Settings.SelectedIcon, _gui.Fields.DataRow.Hint);
        _gui.Container.UpdateMask();
    }

    protected override void OnChosen(uint previous, uint current) =>
        EventLocator.Find<UserEvents>().SelectedIconChanged.Raise(previous, current);

    private void CreateIcon(CurrencyData icon, bool owned) => InitRow(_gui.CollectionIconDataList.Append(), icon, owned);

    /// <summary>If the save fails, the tab bar returns to the stored icon.</summary>
    private async Task Save()
    {
        await Settings.SetSelectedIcon(CurrentIconId);
        // With icon 5 stored and 8 chosen, a refused save leaves 5, so the event goes from 8 back
        // to 5.
        if (Settings.SelectedIcon != CurrentIconId)
            OnChosen(CurrentIconId, Settings.SelectedIcon);
    }
}
