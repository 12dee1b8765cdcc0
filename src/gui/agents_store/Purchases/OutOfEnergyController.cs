using Korvat.GUIEngine;
using Talvo.Events;
using Talvo.GameMode;

namespace Talvo.GUI;

public sealed record OutOfEnergyModel(GmBase GameMode) : IGUIModel;

/// <summary>Offers the energy packs of a game mode. It closes as soon as the player has gained energy.</summary>
public class OutOfEnergyController(OutOfEnergyModel model) : GUIBaseScreenController<OutOfEnergyModel, GUIOutOfEnergy>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly int _initialEnergy = model.GameMode.GetActualEnergy();

    /// <summary>Closes the popup if the player has gained energy. The inventory already holds the new amounts.</summary>
    public void InventoryWillUpdate()
    {
        if (_model.GameMode.GetActualEnergy() > _initialEnergy)
            Close();
    }

    protected override void InitializeEx()
    {
        Listen(_userEvents.InventoryWillUpdate, InventoryWillUpdate);
        var fields = _gui.Fields.DataRow;
        fields.BundleStoreItem.Set(CardOf(_model.GameMode.GetEnergyBundleId()));
        fields.VideoStoreItem.Set(CardOf(_model.GameMode.GetEnergyVideoId()));
        fields.OnOk.SetOnClickTask(OnClose);
    }

    private StoreItemDisplayModel CardOf(uint bundleId) =>
        new(_balanceService.Bundles[bundleId], disableConfirm: true, isFree: false, disableRewardPopup: false);
}
