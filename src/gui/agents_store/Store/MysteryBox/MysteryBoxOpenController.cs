/*
 * Runs the box page from its first display to the purchase, after which the reveal methods take
 * over. InitializeEx loads the box's balance data, binds the buttons and shows the prices. Both
 * buy buttons end in Buy, which either brings the buttons back after a failed purchase or passes
 * the inventory changes on and starts the reveal. The two stages share _items, the rewards to
 * reveal, and the navigator's hidden coins, which Destroy resets.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Util;
using Korvat.Utils;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.GUI;

/// <summary>The page on which briefcases are bought and opened.</summary>
public partial class MysteryBoxOpenController(MysteryBoxOpenModel model)
    : GUIBaseTabScreenController<MysteryBoxOpenModel, GUIMysteryBoxOpen>(model)
{
    /// <summary>
    /// The place of the single-purchase button when it stands alone; ShowBuyButtons applies it only
    /// if the second button is hidden.
    /// </summary>
    private static readonly float[] SingleButtonPosition = [0, -909, 0];

    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    /// <summary>
    /// Null until InitializeEx loads it; the price methods, the analytics and Buy depend on it.
    /// </summary>
    private BuyableBalanceData _balanceData = null!;
    private bool _chancePopupInitialized;

    private MysteryBoxOpenFields Row => _gui.Fields.DataRow;

    /// <summary>
    /// False only if the box is opened with keys and MaxPieces is exactly 1. Keys with 3 pieces, or
    /// a sale with 1 piece, still show both buttons.
    /// </summary>
    private bool HasMultipleButton => !_model.IsFree || _model.MaxPieces != 1;

    private IReadOnlyList<MysteryBoxContentData> Contents =>
        _balanceService.MysteryBoxContents.GetDataByReference(_model.MysteryBoxId) ?? [];

    /// <summary>Every item that the box can hold, once each.</summary>
    private IEnumerable<uint> RewardIds =>
        Contents
            .SelectMany(content => _balanceService.MysteryBoxReward.GetDataByReference(content.ID) ?? [])
            .Select(reward => reward.RewardID)
            .Distinct();

    public Task OnBuy(object? sender) => Buy(1);

    public Task OnBuyMultiple(object? sender) => Buy(_model.MaxPieces);

    public void OnShowChances(object? sender)
    {
        Row.ChancePopup.SetVisible(true);
        InitChancePopup();
    }

    public void OnCloseChances(object? sender) => Row.ChancePopup.SetVisible(false);

    public override Task OnClose(object? sender) =>
        _guiService.MainNavigator.ChangeNavigatorTab<StoreController>(new StoreModel(StoreOpenType.MysteryBox, 0));

    /// <summary>
    /// An open chance popup takes the first back action for itself, so only the next one leaves the
    /// page.
    /// </summary>
    public override Task OnBack()
    {
        if (!Row.ChancePopup.IsVisible())
            return OnClose(null);
        OnCloseChances(null);
        return Task.CompletedTask;
    }

    public override Task Destroy()
    {
        // A page left before its coin card is revealed would otherwise keep those coins missing
        // from the top bar.
        ShowCoins();
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        // Registered before a button can start a purchase, because HideCoins must run during the
        // purchase, not after it.
        Listen(_userEvents.InventoryItemsBought, HideCoins);
        Row.OnClose.SetOnClickTask(OnClose);
        Row.OnBuy.SetOnClickTask(OnBuy);
        Row.OnBuyMultiple.SetOnClickTask(OnBuyMultiple);
        Row.OnShowChances.SetOnClick(OnShowChances);
        Row.OnCloseChances.SetOnClick(OnCloseChances);
        Row.OnSkip.SetOnClickTask(OnSkip);
        // A button ignores taps while its task runs, and a tap must be able to cut a reveal short.
        Row.OnNext.SetOnClick(sender => TaskRunner.Run(OnNext(sender)));

        // The Enter key opens a briefcase for a key, but never buys one.
        Row.OnBuy.SceneObject?.Get<GUIButton>()?.IsMain = _model.IsFree;

        // Must precede the steps below: the icon, the name, ShowBuyButtons and TrackAnalytics read
        // this data.
        _balanceData = _balanceService.MysteryBoxes.Get(_model.MysteryBoxId);
        var icon = _guiService.LoadSpriteAsset(_balanceData);
        Row.MysteryBoxIcon1.Set(icon);
        Row.MysteryBoxIcon2.Set(icon);
        Row.MysteryBox3D.SetVisible(true);
        Row.MysteryBox3D.Set(_balanceData);
        Row.MysterBoxName.Set(_localizationService.GetLocalizationName(_balanceData.ID));
        // The three components are the stages of the page: before the purchase, during the reveal,
        // and the final list. SetItem switches between the last two.
        Row.OpenComponent.SetVisible(true);
        Row.OpeningComponent.SetVisible(false);
        Row.OpenedComponent.SetVisible(false);
        Row.ChancePopup.SetVisible(false);
        InitializePreviewItems();
        _gui.VfxAnim.Play(GUIAnimationStrings.LOOTBOX_OPEN_VIGNETTE);
        ShowBuyButtons();
        TrackAnalytics();
    }

    private void TrackAnalytics() =>
        PurchaseAnalytics.TrackStart(GameDataKind.MysteryBox, _balanceData, [(_model.PriceType, _model.PriceValue)]);

    private ItemDisplayModel Preview(uint id) => new(_balanceService.GetBalanceData(id), amount: 0);

    private void InitializePreviewItems()
    {
        // Zip stops at the shorter side: of five rewards the first three are shown, and with two
        // the third slot is not set.
        foreach (var (id, slot) in RewardIds.Zip([Row.PreviewItemSlot1, Row.PreviewItemSlot2, Row.PreviewItemSlot3]))
            slot.Set(Preview(id));
    }

    private void InitChancePopup()
    {
        if (_chancePopupInitialized)
            return;

        List<uint> ids = [.. RewardIds];
        // One reward that is not a character token is enough to select the common component.
        var isLegendary = ids.TrueForAll(id => BalanceUtils.GetSubKind(id) == (int)CurrencyKeys.CharacterToken);
        Row.Open_ChanceCommonComponent.SetVisible(!isLegendary);
        Row.Open_ChanceLegendaryComponent.SetVisible(isLegendary);

        // The range comes from the last content entry alone, or is 0 to 0 without contents. Counts
        // of 2 and 2 give "x2", while 10 and 50 give "10 - 50".
        var (min, max) = Contents is [.., var last] ? (last.MinCount, last.MaxCount) : (0, 0);
        Row.Open_ChanceValue.Set(min == max ? $"x{Format(min)}" : $"{Format(min)} - {Format(max)}");
        Row.Open_OtherData.SetVisible(ids.Count > 0);

        _gui.ChanceItemList.Clear();
        foreach (var id in ids)
            _gui.ChanceItemList.Append().ItemSlot.Set(Preview(id));
        _chancePopupInitialized = true;
    }

    private void ShowBuyButtons()
    {
        Row.OnBuy.SetVisible(true);
        Row.OnBuyMultiple.SetVisible(HasMultipleButton);
        if (!HasMultipleButton)
            Row.OnBuy.SetLocalPosition(SingleButtonPosition);
        SetPrice(Row.PriceValue, 1);
        SetPrice(Row.PriceValue10x, _model.MaxPieces);
        Row.Multipler.Set($"{_model.MaxPieces}x");
    }

    /// <summary>A purchase takes keys whenever the player has enough of them, so a box that is on sale may cost keys too.</summary>
    private bool TakesKeys(int boxes) => GUIService.GetPriceIndex(_model.UserData, _balanceData, boxes) == 1;

    /// <summary>
    /// Each button is priced on its own. At one key per box, a player with 3 keys sees a key price
    /// for 1 box but the sale price for 10; a sale price of 100 then becomes 1000.
    /// </summary>
    private void SetPrice(DataField field, int boxes)
    {
        if (_model.IsFree)
            field.Set(LocalizationKeys.FREEBRIEFCASE);
        else if (TakesKeys(boxes))
            field.Set(
                LocalizationKeys.PRICE,
                Format(_balanceData.Price2Values[0] * boxes),
                _guiService.GetSmileText(_balanceData.Price2Types[0])
            );
        else
            _guiService.SetPrice(field, Row.PriceIcon, _model.PriceType, _model.PriceValue * boxes, amount: 0);
    }

    private async Task Buy(int boxes)
    {
        // Hidden while the purchase is pending, so that a second one cannot be started from them.
        // They return only on failure.
        Row.OnBuy.SetVisible(false);
        Row.OnBuyMultiple.SetVisible(false);
        // If the purchase reports no reward items, the list stays empty and SetItem goes straight
        // to the final list.
        _items = [];
        // Only several boxes paid for without keys ask for confirmation.
        var needConfirm = boxes > 1 && !TakesKeys(boxes);
        var purchase = await _guiService.BuyItem(_balanceData, boxes, needRewardPopup: false, needConfirm);
        if (!purchase.Success)
        {
            ShowBuyButtons();
            return;
        }
        SafeInventoryItemsBought(purchase.InventoryChanges);
        // Waits for the first reward only; OnNext and OnSkip drive the rest.
        await PlayInventoryItemsBought();
    }

    private static string Format(int number) => FormatUtil.FormatNumber(number, shorten: false);
}
