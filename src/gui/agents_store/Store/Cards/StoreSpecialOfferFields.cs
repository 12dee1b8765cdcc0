using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The row of a special offer's card. A <see cref="SpecialOfferSetter"/> fills it.</summary>
public class StoreSpecialOfferFields : DataRow
{
    public DataField Title = null!;
    public DataField Description = null!;

    /// <summary>The countdown's clock.</summary>
    public DataField Icon = null!;
    public DataField CharacterSlot = null!;
    public DataField CharacterIcon = null!;
    public DataField Background = null!;
    public DataField Discount = null!;
    public DataField ItemSlot1 = null!;
    public DataField ItemSlot2 = null!;
    public DataField ItemSlot3 = null!;
    public DataField Count = null!;
    public DataField Time = null!;
    public DataField PriceIcon = null!;
    public DataField PriceValue = null!;
    public DataField MoreItems = null!;
    public EventField OnBuy = null!;

    /// <summary>Null until the row is filled. Setting it redraws the purchase counter.</summary>
    public SpecialOfferServerInfo? SpecialOfferServerInfo
    {
        get;
        set
        {
            field = value;
            SetCounter();
        }
    }

    public void SetCounter()
    {
        var offer = SpecialOfferServerInfo;
        Count.SetVisible(offer?.SpecialOfferData.Limit > 1);
        if (offer != null)
            Count.Set($"{offer.GetActualCount()} / {offer.SpecialOfferData.Limit}");
    }
}
