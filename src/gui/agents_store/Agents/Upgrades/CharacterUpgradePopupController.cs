/*
 * Sells an agent's next rank. InitializeEx closes the popup at once if the agent can't level up;
 * otherwise Refresh shows the prices and the button. OnTrain buys the rank, and on success hides
 * the popup and waits for the celebration screen before closing. That screen is kept in a field
 * while open, so that Destroy can close it first.
 */
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CharacterUpgradePopupModel(CharacterSkin CharacterSkin, UserData UserData) : IGUIModel;

/// <summary>Sells an agent's next rank; the first rank unlocks the agent. It closes after any attempt to buy.</summary>
public class CharacterUpgradePopupController(CharacterUpgradePopupModel model)
    : GUIBaseScreenController<CharacterUpgradePopupModel, GUICharacterUpgradePopup>(model)
{
    private CharacterRankUpController? _characterRankUp;

    private CharacterUpgradePopupFields Fields => _gui.Fields.DataRow;
    /// <summary>
    /// Not null only while the agent can level up, which InitializeEx checks before the first use.
    /// It moves on with the agent's level, so after a purchase it no longer means the rank just
    /// bought.
    /// </summary>
    private CharacterSkinLevel NextRank => Model.CharacterSkin.NextSkinLevel!;

    public void Refresh()
    {
        var inventory = Model.UserData.Inventory;
        Fields.OnTrain.SetState(inventory.HasEnoughResource(NextRank, amount: 1) ? ButtonState.Normal : ButtonState.Disabled);
        Fields.UpgradeButtonText.Set(_localizationService.Localize(ButtonTextId(Model.CharacterSkin)));
        _gui.Prices.Clear();
        foreach (var (id, price) in NextRank.BalanceReference.GetPrice(0))
        {
            var currency = _balanceService.Currencies.Get(id);
            var row = _gui.Prices.Append();
            row.CurrencyIcon.Set(_guiService.LoadSpriteAsset(currency));
            // Agent tokens show the owned amount too, as in "12/30"; other currencies show only
            // the price.
            row.CurrencyAmount.Set(UpgradeCost.Format(price, inventory.GetItemAmount(id), showsOwned: currency.IsCharacterToken()));
        }
    }

    public override async Task Destroy()
    {
        if (_characterRankUp != null)
            await _characterRankUp.CloseAsync();
        await base.Destroy();
    }

    /// <summary>
    /// Also labels the upgrade buttons of the agents tab, so both places use the same wording. It
    /// returns a localization key, not the text.
    /// </summary>
    internal static string ButtonTextId(CharacterSkin skin) =>
        skin.HasItem() ? LocalizationKeys.CHARACTERUPGRADE_UPGRADE : LocalizationKeys.CHARACTERUPGRADE_UNLOCK;

    protected override void InitializeEx()
    {
        Fields.OnTrain.SetOnClickTask(OnTrain);
        Fields.OnClose.SetOnClickTask(OnClose);
        if (Model.CharacterSkin.CanLevelUp)
            Refresh();
        else
            Close();
    }

    private async Task OnTrain(object sender)
    {
        // Asks for no further confirmation, as this popup has already shown the price, and for no
        // reward popup, as the celebration screen follows.
        if ((await _guiService.BuyItem(NextRank.BalanceReference, amount: 1, needRewardPopup: false, needConfirm: false)).Success)
        {
            SetActive(false);
            await ShowCharacterRankUp();
        }

        await CloseAsync();
    }

    private async Task ShowCharacterRankUp()
    {
        await GUIService.Ask(_characterRankUp = new(new(Model.CharacterSkin, Model.UserData)));
        _characterRankUp = null;
    }
}
