using Korvat.Core;
using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <param name="SpecialOfferCharacterReference">The id of the agent whose pack is offered.</param>
public sealed record BuyStarterPackPopupModel(uint SpecialOfferCharacterReference) : IGUIModel;

/// <summary>Offers an agent's starter pack. It responds with false only after a purchase that did not succeed.</summary>
public class BuyStarterPackPopupController(BuyStarterPackPopupModel model)
    : GUIBaseScreenController<BuyStarterPackPopupModel, GUIBuyStarterPackPopup>(model)
{
    private SpecialOfferSetter? _setter;

    private SpecialOfferServerInfo? Offer =>
        ServiceLocator
            .Get<SpecialOfferService>()
            .Infos.Values.LastOrDefault(offer => offer.IsStarterPackForCharacter(_model.SpecialOfferCharacterReference));

    /// <summary>Closes the popup without showing it if the agent has no offer.</summary>
    public override Task ShowAsync(bool alignZpos) => Offer == null ? CloseAsync() : base.ShowAsync(alignZpos);

    public override Task OnClose(object? sender) => Respond(true);

    public void OnClose(bool success)
    {
        _taskCompletionSource.TrySet(success);
        Close();
    }

    public override Task Destroy()
    {
        _setter?.Unschedule();
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _gui.Methods.DataRow.OnCancel.SetOnClickTask(OnClose);
        _gui.OfferId = _model.SpecialOfferCharacterReference;
        _gui.OfferFields.Clear();
        _setter = new(_gui.OfferFields.Append(), Offer!);
        _setter.SetUpOffer();
        _setter.OnBuyEnded.AddListener(OnClose);
    }
}
