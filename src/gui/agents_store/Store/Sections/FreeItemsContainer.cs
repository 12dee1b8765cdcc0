using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>One briefcase for each kind of key that the player owns.</summary>
public class FreeItemsContainer : StoreContainer
{
    public DataModel<StoreHeaderFields> HeaderFields = new();
    public DataModel<StoreContentItemDisplay> MysteryboxFields = new();

    /// <summary>The box of each row.</summary>
    private List<MysteryBoxData> _boxes = [];

    public override void Refresh() => SetUpFreeBoxes();

    /// <summary>Resolves "TutorialBox" to the slot of that briefcase's card. Returns null for other names, and while there is no such card.</summary>
    public SceneObject? GetSceneObjectByName(string targetName) =>
        targetName == nameof(Definitions.MysteryBoxType.TutorialBox)
        && _boxes.FindIndex(box => box.ID == (uint)Definitions.MysteryBoxType.TutorialBox) is >= 0 and var index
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
        _boxes =
        [
            .. ServiceLocator
                .Get<UserService>()
                .Me.Inventory.GetCurrencies()
                .Where(item => item is { SubKind: (int)CurrencyKeys.LootboxKey, Amount: > 0 })
                .Select(key => Balance.MysteryBoxes.SortedData.FirstOrDefault(box => box.Price2Types[0] == key.ID))
                .OfType<MysteryBoxData>(),
        ];
        SetCards(
            MysteryboxFields,
            _boxes.Select(box => new StoreItemDisplayModel(box, disableConfirm: false, isFree: true, disableRewardPopup: false))
        );
    }
}
