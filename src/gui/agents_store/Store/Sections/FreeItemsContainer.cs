using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <param name="Index">The position of the box's key among the player's currencies.</param>
public sealed record MysteryBoxWrapper(int Index, MysteryBoxData MysteryBoxData);

/// <summary>One briefcase for each kind of key that the player owns.</summary>
public class FreeItemsContainer : StoreContainer
{
    public DataModel<StoreHeaderFields> HeaderFields = new();
    public DataModel<StoreContentItemDisplay> MysteryboxFields = new();

    /// <summary>One entry for each row.</summary>
    private readonly List<MysteryBoxWrapper> _wrappers = [];

    public override void Refresh() => SetUpFreeBoxes();

    /// <summary>
    /// Resolves "TutorialBox" to the slot of that briefcase's card. Returns null for other names, and while there is no such card.
    /// </summary>
    public SceneObject? GetSceneObjectByName(string targetName) =>
        targetName == nameof(Definitions.MysteryBoxType.TutorialBox)
        && _wrappers.FindIndex(wrapper => wrapper.MysteryBoxData.ID == (uint)Definitions.MysteryBoxType.TutorialBox) is >= 0 and var index
            ? MysteryboxFields[index].ItemSlot.SceneObject
            : null;

    protected override void OnStart()
    {
        SetHeader(HeaderFields, LocalizationKeys.STORE_FREEITEMS);
        SetUpFreeBoxes();
    }

    private void SetUpFreeBoxes()
    {
        Log.Debug("SetUpFreeBoxes");
        _wrappers.Clear();
        foreach (var (index, key) in ServiceLocator.Get<UserService>().Me.Inventory.GetCurrencies().Index())
            if (
                key is { SubKind: (int)CurrencyKeys.LootboxKey, Amount: > 0 }
                && Balance.MysteryBoxes.SortedData.FirstOrDefault(box => box.Price2Types[0] == key.ID) is { } box
            )
                _wrappers.Add(new(index, box));
        SetCards(MysteryboxFields, _wrappers.Select(wrapper => StoreItemDisplayModel.ForBox(wrapper.MysteryBoxData, isFree: true)));
    }
}
