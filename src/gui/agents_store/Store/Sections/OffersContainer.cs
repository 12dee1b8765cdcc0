using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The special offers, side by side.</summary>
public class OffersContainer : StoreContainer
{
    /// <summary>The <see cref="SpecialOfferData.SpecialOfferType"/> of the offers whose card shows an agent.</summary>
    private const int AgentOfferType = 2;

    public DataModel<StoreHeaderFields> HeaderFields = new();

    /// <summary>Row type 0 is the plain card, and 1 the card with an agent.</summary>
    public DataModel<StoreSpecialOfferFields> OfferFields = new();
    public GUIScrollListNew ScrollList = null!;

    private readonly List<SpecialOfferSetter> _setters = [];

    private static IReadOnlyDictionary<uint, SpecialOfferServerInfo> Infos => ServiceLocator.Get<SpecialOfferService>().Infos;

    /// <summary>Updates the purchase counters, and removes the offers that are gone.</summary>
    public override void Refresh()
    {
        for (var index = OfferFields.Count - 1; index >= 0; index--)
        {
            var row = OfferFields[index];
            if (row.SpecialOfferServerInfo is not { } shown)
                continue;
            if (Infos.TryGetValue(shown.BundleData.SpecialOfferId, out var current))
                row.SpecialOfferServerInfo = current;
            else
                OfferFields.Remove(index);
        }
        HasContent = OfferFields.Count > 0;
    }

    /// <summary>Returns -1 if the agent's starter pack is not on offer.</summary>
    public int FindStarterPackIndex(uint characterReference) => IndexOf(offer => offer.IsSkinUnlocked == characterReference);

    public void SelectStarterPack(uint characterReference)
    {
        if (FindStarterPackIndex(characterReference) is >= 0 and var index)
            TurnTo(index);
    }

    /// <summary>Scrolls to the card of the tutorial's offer and returns it.</summary>
    /// <exception cref="InvalidOperationException">The card is not shown, or not yet.</exception>
    public SceneObject FindTutorialOffer()
    {
        var offerId = Balance.Bundles.Get(Balance.General[General.TutorialBundle].Reference).SpecialOfferId;
        var index = IndexOf(offer => offer.ID == offerId);
        if (index < 0)
            throw new InvalidOperationException("Error: tutorial starter pack not found!");

        TurnTo(index);
        return ScrollList.GUIContainer.Entries[index];
    }

    protected override void OnStart()
    {
        SetHeader(HeaderFields, LocalizationKeys.STORE_SPECIALOFFER);
        SetUpOffers();
        OnInited.Raise();
    }

    protected override void OnDestroyed() => _setters.ForEach(setter => setter.Unschedule());

    private void SetUpOffers()
    {
        OfferFields.Clear();
        foreach (var offer in Balance.SpecialOffer.SortedData.Where(offer => Infos.ContainsKey(offer.ID)))
        {
            SpecialOfferSetter setter = new(OfferFields.Append(offer.SpecialOfferType == AgentOfferType ? 1 : 0), Infos[offer.ID]);
            setter.SetUpOffer();
            _setters.Add(setter);
        }
        HasContent = OfferFields.Count > 0;
    }

    private int IndexOf(Predicate<SpecialOfferData> match) =>
        OfferFields.ToList().FindIndex(row => row.SpecialOfferServerInfo is { } info && match(info.SpecialOfferData));

    /// <summary>Scrolls to a card and highlights its page dot.</summary>
    private void TurnTo(int index)
    {
        ScrollList.AutoScrollToRecordX(index);
        ScrollList.OnSelectionChange.Raise(index);
    }
}
