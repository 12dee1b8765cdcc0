using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Balance.Data;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>Base class of the sections that list bundles. They are refilled when the sale data arrives.</summary>
public abstract class PackContainer : StoreContainer
{
    public DataModel<StoreHeaderFields> HeaderFields = new();
    public GUIContainer Container = null!;

    private SaleEvents? _saleEvents;

    protected abstract string TitleId { get; }

    /// <summary>Replaces the section's entries with the bundles that it sells.</summary>
    protected abstract void Fill(IEnumerable<BundleData> bundles);

    protected override void OnStart()
    {
        _saleEvents = EventLocator.Find<SaleEvents>();
        _saleEvents.DataArrived.AddListener(SetCurrencyPacks);
        SetHeader(HeaderFields, TitleId);
        SetCurrencyPacks();
    }

    protected override void OnDestroyed() => _saleEvents?.DataArrived.RemoveListener(SetCurrencyPacks);

    private void SetCurrencyPacks()
    {
        Fill(Balance.Bundles.SortedData);
        Container.UpdateMask();
    }
}
