using Korvat.Client.Network;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Utils;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Applies the inventory changes of every response, and buys agents, items, upgrades and revives.</summary>
public partial class InventoryService : BuyableService
{
    /// <summary>Server id of the last run or purchase. Video reward requests refer to it.</summary>
    public long LastTransactionLogId { get; private set; }

    /// <summary>Returns the items gained in a response, or null if the inventory did not change.</summary>
    public static InventoryChanges? GetHTTPInventoryChanges(KorvatWebResponse response)
    {
        if (response.GetJson() is not { } json || json[ServerFields.INVENTORY].AsArray().Count == 0)
            return null;
        InventoryChanges changes = new() { Id = response.RetParams is [uint id, ..] ? id : 0 };
        foreach (var (reason, items) in json[ServerFields.INVENTORY_REWARDS].AsObject())
            if (Enum.TryParse<InventoryChangeType>(reason, out var type))
                changes.SeparatedChangedItems[type] = CreateItemListFromArray(items.AsArray());
            else
                Log.Error("Unknown inventory change type '{0}'.", reason);
        return changes;
    }

    /// <summary>Returns the increase of each item whose amount grew. Only the first entry of an item counts.</summary>
    public static Dictionary<uint, int> CreateItemListFromArray(JArray items)
    {
        Dictionary<uint, int> gains = [];
        foreach (var item in items)
        {
            var id = BalanceUtils.GetID(
                item[ServerFields.KIND],
                item[ServerFields.SUB_KIND],
                item[ServerFields.TYPE],
                item[ServerFields.SUB_ID]
            );
            int gain = (int)item[ServerFields.AMOUNT] - item[ServerFields.OLD_AMOUNT];
            if (gain > 0)
                gains.TryAdd(id, gain);
        }
        return gains;
    }

    protected override async Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        if (response.GetJson() is not { } json)
            return;
        if (json.TryGetValue(ServerFields.TRANSACTION_LOG_ID, out var logId))
            LastTransactionLogId = logId;
        if (_userService.Me is not { } me || IsAboutOtherPlayer(json, me.ID))
            return;
        await me.Refresh(json);
        if (GetHTTPInventoryChanges(response) is not { } changes)
            return;
        _userEvents.InventoryWillUpdate.Raise();
        // Not awaited: listeners may wait for player input, which must not block the next response.
        TaskRunner.Run(_userEvents.InventoryItemsBought.RaiseAsync(changes));
        _userEvents.InventoryUpdated.Raise();
    }

    private static bool IsAboutOtherPlayer(JObject json, long myId) =>
        json[ServerFields.USER_ID].AsLong(0) is not 0 and var id && id != myId
        || json.ContainsKey(ServerFields.OTHER_USER_ID)
        || json.ContainsKey(ServerFields.OTHER_GUID);
}
