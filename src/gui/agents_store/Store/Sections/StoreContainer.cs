using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance;

namespace Talvo.GUI;

/// <summary>
/// Base class of the store's sections. A section fills itself when it starts, in the frame after its page has created it.
/// </summary>
public abstract class StoreContainer : BaseDataContainer, IStoreContainer
{
    public Color HeaderColor;

    public Dispatch OnInited { get; } = new();

    public bool HasContent { get; protected set; }

    protected static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    public virtual void Refresh() { }

    protected void SetHeader(DataModel<StoreHeaderFields> header, string titleId)
    {
        header.DataRow.Title.Set(titleId);
        header.DataRow.HeaderCenter.Set(HeaderColor);
    }

    /// <summary>Replaces the list's cards.</summary>
    protected void SetCards(DataModel<StoreContentItemDisplay> list, IEnumerable<StoreItemDisplayModel> cards)
    {
        list.Clear();
        foreach (var card in cards)
            list.Append().ItemSlot.Set(card);
        HasContent = list.Count > 0;
    }
}

public class StoreHeaderFields : DataRow
{
    public DataField Title = null!;

    /// <summary>Receives the header's colour.</summary>
    public DataField HeaderCenter = null!;
}
