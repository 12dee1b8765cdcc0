/*
 * Lists the agent skins as cards and lets the player pick one. InitializeEx wires the buttons and
 * fills the grid through InitCharacters, which sorting calls again to rebuild the rows. An
 * inventory update only sets the existing models into their slots again, so the rows keep their
 * order.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record AgentListModel(UserData UserData) : IGUIModel;

/// <summary>The grid of all agents, the owned ones first. A tap selects an owned agent, and opens the tooltip of any other.</summary>
public class AgentListController(AgentListModel model) : GUIBaseScreenController<AgentListModel, GUIAgentList>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    public void InitCharacters()
    {
        _gui.CharacterFields.Clear();
        _gui.ContentFields.Clear();
        // The sort is stable and puts true first, so the service's order holds within each group:
        // A (not owned), B, C (both owned) becomes B, C, A.
        foreach (var skin in _guiService.SortedCharacterSkins.OrderByDescending(skin => skin.HasItem()))
        {
            var row = _gui.CharacterFields.Append();
            row.CharacterModel = new(skin, Model.UserData, needTokens: false, needLevel: true, needCheckLock: true)
            {
                HasCustonBackroundAction = skin.HasItem(),
                ShowsUpgrades = true,
            };
            row.CharacterModel.OnBackground.AddListener(this, OnCharacterInfo);
            row.Slot.Set(row.CharacterModel);
            row.Name.Set(row.CharacterModel.GetName());
        }
    }

    protected override void InitializeEx()
    {
        Listen(_userEvents.InventoryUpdated, InventoryUpdated);
        _gui.Fields.DataRow.OnSort.SetOnClick(OnSortNext);
        // Every call takes another row's height off the panel, so this must run only once per
        // view.
        if (!_guiService.HasNextSortType)
            _gui.HideSortButton();
        _gui.Fields.DataRow.OnClose.SetOnClickTask(OnClose);
        _gui.ContentScrollList.SetRescanForMaskables(true);
        InitCharacters();
    }

    private void InventoryUpdated()
    {
        foreach (var row in _gui.CharacterFields)
            row.Slot.Set(row.CharacterModel);
    }

    private void OnSortNext(object sender)
    {
        _guiService.SortNext();
        InitCharacters();
    }

    private void OnCharacterInfo(DisplayModel card) =>
        TaskRunner.Run(OnCharacterInfoAsync(((CharacterDisplayModel)card).CharacterSkin!), MainThread.Scheduler);

    private async Task OnCharacterInfoAsync(CharacterSkin skin)
    {
        // Closing comes first, so the selection is stored only once the screen has closed without
        // an exception.
        await CloseAsync();
        await Model.UserData.Settings.SetSelectedCharacter(skin);
    }
}
