using Korvat.GUIEngine;
using Korvat.Utils;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <param name="NotEnoughResources">The missing amounts by currency id.</param>
public sealed record BuyMoreModel(Dictionary<uint, int> NotEnoughResources, BuyableBalanceData BalanceData, int PriceType) : IGUIModel;

/// <summary>
/// Offers up to three packs of the missing coins or diamonds. It responds when a purchase has ended or the player cancels.
/// </summary>
public class BuyMoreController(BuyMoreModel model) : GUIBaseScreenController<BuyMoreModel, GUIBuyMore>(model)
{
    private readonly List<GUIStoreItemDisplay> _cards = [];

    private KeyValuePair<uint, int> Missing => _model.NotEnoughResources.First();

    public static BundleData? GetNextToMinPack(IReadOnlyList<BundleData> packs, BundleData min) =>
        packs.FirstOrDefault(pack => pack.Order == min.Order + 1);

    public static BundleData GetMaxPack(IReadOnlyList<BundleData> packs) => packs.MaxBy(pack => pack.Order)!;

    /// <summary>
    /// Returns the smallest pack that covers the missing amount. If none does, it returns the first of the three largest.
    /// </summary>
    public BundleData GetMinPack(IReadOnlyList<BundleData> packs) =>
        packs.Where(pack => AmountIn(pack) >= Missing.Value).MinBy(AmountIn)
        ?? packs.OrderByDescending(pack => pack.Order).ElementAt(packs.Count >= 3 ? 2 : 0);

    public void OnBuy() => TaskRunner.Run(OnClose(null));

    public override Task OnClose(object? sender)
    {
        foreach (var card in _cards)
            card.Buy -= OnBuy;
        return Respond(true);
    }

    protected override void InitializeEx()
    {
        _gui.Methods.DataRow.OnCancel.SetOnClickTask(OnClose);
        var needsCoins = Missing.Key == _balanceService.GetSoftCurrencyId;
        List<BundleData> packs =
        [
            .. _balanceService.Bundles.SortedData.Where(pack => needsCoins ? pack.IsSoftCurrencyPack() : pack.IsHardCurrencyPack()),
        ];
        if (packs.Count == 0)
            return;

        var min = GetMinPack(packs);
        BundleData?[] choices = [min, GetNextToMinPack(packs, min), GetMaxPack(packs)];
        _gui.CurrencyFields.Clear();
        foreach (var pack in choices.Take(packs.Count).OfType<BundleData>().Distinct())
            _gui.CurrencyFields.Append().ItemSlot.Set(StoreItemDisplayModel.ForPack(pack, disableConfirm: true, disableRewardPopup: true));

        _gui.SceneObject.GetAllInChildren(_cards);
        foreach (var card in _cards)
            card.Buy += OnBuy;
    }

    private int AmountIn(BundleData pack) =>
        _balanceService.BundleContents.GetDataByReference(pack.ID) is [var first, ..] && first.RewardID == Missing.Key
            ? first.RewardValue
            : 0;
}
