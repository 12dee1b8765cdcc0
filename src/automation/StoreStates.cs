/*
 * Feeds the client hand-made data in the shape of server messages, so that the store shows the
 * offers, sale or amounts a caller asks for. Each method stands alone: it builds JSON under the
 * server's field names, hands it to the client and raises an event. SetOffers passes its data
 * along with the event itself, while SetSale and SetAmounts change a service or the player first
 * and raise the event last.
 */
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Events;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Automation;

/// <summary>Puts the client into states of the store that the server rarely sends. The server does not learn of them.</summary>
internal static class StoreStates
{
    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    /// <param name="offers">Offers without a bundle are ignored.</param>
    /// <param name="hoursLeft">Applies to the offers that have a duration.</param>
    public static void SetOffers(IEnumerable<SpecialOfferData> offers, float hoursLeft)
    {
        var now = ServiceLocator.Get<TimeService>().GetServerTime();
        // The join yields one entry per matching bundle, so an offer with two bundles appears
        // twice. The start lies an hour back so that the offer is already running: at 12:00 with
        // hoursLeft 2 it runs from 11:00 to 14:00, and with Duration 0 its end is
        // DateTime.MaxValue.
        var entries =
            from offer in offers
            join bundle in Balance.Bundles.Rows.Values on offer.ID equals bundle.SpecialOfferId
            select new JObject
            {
                [SPECIAL_OFFER_ID] = offer.ID,
                [BUNDLE_ID] = bundle.ID,
                [COUNT] = offer.Limit,
                [START_TIME] = $"{now.AddHours(-1):s}",
                [END_TIME] = $"{(offer.Duration == 0 ? DateTime.MaxValue : now.AddHours(hoursLeft)):s}",
            };
        EventLocator.Find<UserEvents>().RefreshUserData.Raise(GameState.Me.ID, new JObject { [SPECIAL_OFFERS] = new JArray(entries) });
    }

    /// <param name="percent">Null ends the sale.</param>
    public static void SetSale(BundleType pack, float? percent)
    {
        // Left empty when percent is null, which replaces the sale items with none. Otherwise the
        // key is the SKU of the currency in the pack's first price type, not the pack itself, so
        // the pack needs at least one price type.
        JObject sales = new();
        if (percent != null)
            sales[Balance.Currencies.Get(Balance.Bundles.Get((uint)pack).Price1Types[0]).SKU] = new JObject
            {
                [SALE_PERCENT] = percent.Value,
            };
        ServiceLocator.Get<SaleService>().SetSales(new() { [SALE_ITEMS] = sales });
        EventLocator.Find<SaleEvents>().DataArrived.Raise();
    }

    public static async Task SetAmounts(Dictionary<CurrencyType, int> amounts)
    {
        var items = amounts.Select(item => new JObject
        {
            [KIND] = BalanceUtils.GetKind((uint)item.Key),
            [SUB_KIND] = BalanceUtils.GetSubKind((uint)item.Key),
            [TYPE] = BalanceUtils.GetType((uint)item.Key),
            [SUB_ID] = BalanceUtils.GetSubID((uint)item.Key),
            [AMOUNT] = item.Value,
        });
        // The refresh is awaited before the event is raised, so listeners read the new amounts.
        await GameState.Me.Refresh(new JObject { [INVENTORY] = new JArray(items) });
        EventLocator.Find<UserEvents>().InventoryUpdated.Raise();
    }
}
