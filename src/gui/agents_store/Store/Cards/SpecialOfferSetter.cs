/*
 * Turns the server's data on a special offer into the values of its card and keeps the remaining
 * time up to date. The constructor registers the object with the frame scheduler, whose ticks
 * redraw the time until Unschedule is called. SetUpOffer stores the offer in the row, and both the
 * tick and the purchase read it back from there. The buy button runs OnBuySpecialOffer, which
 * reports the result through OnBuyEnded.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Fills the card of a special offer, runs its countdown and buys it. Its owner must call <see cref="Unschedule"/>.</summary>
public class SpecialOfferSetter : IIntervalUpdatable
{
    private const float TickSeconds = 0.5f;
    private const float SlotsYWithoutDescription = 12.5f;
    /// <summary>
    /// With two items, slot 1 goes to local X 126 and slot 2 to -124, which puts them 250 units
    /// apart.
    /// </summary>
    private const float FirstOfTwoSlotsX = 126;
    private const float SecondOfTwoSlotsX = -124;

    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly FrameScheduler _frameScheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly Countdown _countdown = new(LocalizationKeys.STORE_OFFERENDED);
    private readonly SpecialOfferServerInfo _specialOffer;

    public SpecialOfferSetter(StoreSpecialOfferFields offerFields, SpecialOfferServerInfo specialOffer)
    {
        (OfferFields, _specialOffer) = (offerFields, specialOffer);
        // A tick may come before SetUpOffer; SetTime ignores it while the row holds no offer.
        _frameScheduler.ScheduleInterval(TickSeconds, this, isRealTimeUpdateable: true);
    }

    public StoreSpecialOfferFields OfferFields { get; }

    /// <summary>Raised with true if the offer was bought, and with false if the purchase was cancelled or has failed.</summary>
    public Dispatch<bool> OnBuyEnded { get; } = new();

    /// <summary>
    /// The order counts: the first item left after the agent token goes to the first slot, and so
    /// on.
    /// </summary>
    private DataField[] ItemSlots => [OfferFields.ItemSlot1, OfferFields.ItemSlot2, OfferFields.ItemSlot3];

    /// <summary>
    /// Changes one axis and keeps the others. A field without a scene object is left alone, as
    /// cards need not have every slot.
    /// </summary>
    public static void SetPositionX(DataField field, float x)
    {
        if (field.SceneObject?.Transform is { } transform)
            transform.LocalPosition = transform.LocalPosition with { X = x };
    }

    public static void SetPositionY(DataField field, float y)
    {
        if (field.SceneObject?.Transform is { } transform)
            transform.LocalPosition = transform.LocalPosition with { Y = y };
    }

    public void SetUpOffer()
    {
        var (row, bundle, offer) = (OfferFields, _specialOffer.BundleData, _specialOffer.SpecialOfferData);
        // Has to come before SetTime, which takes the offer from the row.
        row.SpecialOfferServerInfo = _specialOffer;
        row.Title.Set(_localizationService.GetLocalizationNameId(bundle.ID));
        SetDescription(bundle);
        // The sign is turned for display: a discount of 30 is formatted as -30. A discount of 0
        // hides the label.
        row.Discount.Set(FormatUtil.FormatPercent(-offer.Discount));
        row.Discount.SetVisible(offer.Discount != 0);
        row.Time.SetVisible(!_specialOffer.HasUnlimitedTime());
        row.Icon.SetVisible(!_specialOffer.HasUnlimitedTime());
        SetTime();
        row.Background.Set(_guiService.LoadSpriteAsset(offer));
        // Shows the first entry of the first price, so the bundle must have at least one type and
        // one value there.
        _guiService.SetPrice(row.PriceValue, row.PriceIcon, bundle.Price1Types[0], bundle.Price1Values[0], amount: 0);
        SetCustomizations(bundle);
        row.OnBuy.SetOnClickTask(OnBuySpecialOffer);
    }

    public void Unschedule() => _frameScheduler.UnscheduleInterval(this);

    /// <summary>
    /// The elapsed time is not needed: SetTime subtracts the server's time from the end date
    /// afresh, so late or missed ticks add no error.
    /// </summary>
    public void IntervalTick(float dt) => SetTime();

    public async Task OnBuySpecialOffer(object? sender)
    {
        var bundle = OfferFields.SpecialOfferServerInfo!.BundleData;
        // The bundle that removes ads is bought without a confirmation; other bundles ask first.
        var needConfirm = bundle.ID != (uint)BundleType.RemoveAdsBundle;
        OnBuyEnded.Raise((await _guiService.BuyItem(bundle, 1, needRewardPopup: true, needConfirm)).Success);
    }

    private void SetDescription(BundleData bundle)
    {
        var textId = _localizationService.GetLocalizationDescriptionId(bundle.ID);
        if (_localizationService.Localize(textId) != "")
        {
            OfferFields.Description.Set(textId);
            return;
        }

        OfferFields.Description.SetVisible(false);
        // The slots move only on a card without a character slot; with one they keep their height.
        if (OfferFields.CharacterSlot.SceneObject == null)
            Array.ForEach(ItemSlots, slot => SetPositionY(slot, SlotsYWithoutDescription));
    }

    private void SetTime()
    {
        if (OfferFields.SpecialOfferServerInfo is { } offer && !offer.HasUnlimitedTime())
            _countdown.Show(OfferFields.Time, offer.EndDate - _timeService.GetServerTime());
    }

    /// <summary>
    /// Shows the first agent token with its agent's portrait if the card has room for one, and up to three other currencies.
    /// </summary>
    private void SetCustomizations(BundleData bundle)
    {
        var contents = _balanceService.BundleContents.GetDataByReference(bundle.ID) ?? [];
        // Keeps the currency rows in bundle order. The casts to CurrencyData below rely on this
        // filter.
        List<ItemDisplayModel> items =
        [
            .. contents
                .Select(content => new ItemDisplayModel(_balanceService.GetBalanceData(content.RewardID), content.RewardValue))
                .Where(item => item.BalanceData is CurrencyData),
        ];
        // On a card without a portrait the token stays null, so agent tokens remain in the list
        // and take ordinary slots.
        var token =
            OfferFields.CharacterIcon.SceneObject == null ? null : items.Find(item => ((CurrencyData)item.BalanceData!).IsCharacterToken());
        SetSlot(OfferFields.CharacterSlot, token);
        if (token != null)
        {
            // Keeps the token from being shown twice and moves the rest up: one token and two
            // currencies leave 2 items, which fill slots 1 and 2 and are then spread out.
            items.Remove(token);
            OfferFields.CharacterIcon.Set(PortraitOf(token.BalanceData!.Reference));
        }

        // Past the end of the list the item is null, which hides the slot.
        foreach (var (index, slot) in ItemSlots.Index())
            SetSlot(slot, items.ElementAtOrDefault(index));
        if (items.Count == 2)
        {
            SetPositionX(OfferFields.ItemSlot1, FirstOfTwoSlotsX);
            SetPositionX(OfferFields.ItemSlot2, SecondOfTwoSlotsX);
        }
        // Counts the bundle's rows before the filter: 3 rows hide the marker, 4 show it.
        OfferFields.MoreItems.SetVisible(contents.Count > ItemSlots.Length);
    }

    private static void SetSlot(DataField slot, ItemDisplayModel? item)
    {
        slot.SetVisible(item != null);
        slot.SetSingleValue(item);
    }

    /// <summary>
    /// Prefers the sprite made for special offers. If the asset is not a character's, or no such
    /// sprite is loaded, the sprite for the agent's ID is used.
    /// </summary>
    private Sprite PortraitOf(uint agentId) =>
        _guiService.LoadSprite((Data.AssetDataBase.Instance.GetItemAssetData(agentId) as Data.CharacterData)?.SpecialOfferSpriteData)
        ?? _guiService.LoadSpriteAsset(agentId);
}
