using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record StoreModel(StoreOpenType OpenType, uint SpecialOfferCharacterReference) : IGUIModel;

/// <summary>The store tab.</summary>
public class StoreController(StoreModel model) : ClosedScreenController<StoreModel>(model)
{
    /// <summary>Scrolls the open store to the coin packs.</summary>
    public Task OpenSoftCurrency() => Task.CompletedTask;

    /// <summary>Scrolls the open store to the diamond packs.</summary>
    public Task OpenHardCurrency() => Task.CompletedTask;
}
