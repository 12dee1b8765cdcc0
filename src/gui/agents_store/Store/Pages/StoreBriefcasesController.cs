/*
 * Keeps the page's sections in step with the player's inventory. InitializeEx builds them and then
 * listens for updates. An update rebuilds the page if free items have appeared or run out;
 * otherwise it refreshes the free section, and only if the key text differs from the last one
 * stored.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Stage;
using Talvo.Balance;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>The store's page of briefcases: those that the player has keys for, and those on sale.</summary>
public class StoreBriefcasesController(StoreModel model) : GUITabController<StoreModel, GUIStoreBriefcases>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly UserService _userService = ServiceLocator.Get<UserService>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private bool _hadFreeItems;
    private string _freeItemString = "";

    private UserInventory Inventory => _userService.Me.Inventory;

    /// <summary>
    /// Null while the page has no such section, so callers must allow for that.
    /// </summary>
    private FreeItemsContainer? FreeItems =>
        _gui.Container.FindEntryByType((int)StoreBriefcasesContentType.FreeItems)?.Get<FreeItemsContainer>();

    /// <inheritdoc cref="FreeItemsContainer.GetSceneObjectByName"/>
    public override SceneObject? GetSceneObjectByName(string name) => FreeItems?.GetSceneObjectByName(name);

    protected override void InitializeEx()
    {
        ReBuildStore();
        Listen(_userEvents.InventoryUpdated, InventoryUpdated);
    }

    private void ReBuildStore()
    {
        // The sections are appended from scratch, so old ones must go first. Free items, if
        // present, come before the briefcases on sale.
        _gui.ContentFields.Clear();
        _hadFreeItems = Inventory.HasFreeItems();
        if (_hadFreeItems)
            SetUpFreeItems();
        _gui.ContentFields.Append((int)StoreBriefcasesContentType.BriefCases);
    }

    private void SetUpFreeItems()
    {
        // Having keys is not enough: without a box in the shop the section is left out.
        if (_balanceService.MysteryBoxes.SortedData.Any(box => box.IsInShop()))
            _gui.ContentFields.Append((int)StoreBriefcasesContentType.FreeItems);
    }

    private void InventoryUpdated()
    {
        Log.Debug("InventoryUpdated");
        if (Inventory.HasFreeItems() != _hadFreeItems)
        {
            Log.Debug("FreeItems availability changed");
            ReBuildStore();
            return;
        }

        var keys = Inventory.FreeItemString();
        // Many inventory changes do not touch the keys, and comparing the text spares the cards a
        // rebuild.
        if (keys != _freeItemString)
            FreeItems?.Refresh();
        _freeItemString = keys;
    }
}
