/*
 * Draws an item card from its model. Refresh first settles which item is counted, then sets the
 * frame, icon, amount, badge and claim effects, and last the agent lock. It can run again with
 * another model, so the steps write both the on and the off state, and the four effect players are
 * kept in fields for reuse.
 */
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Data;
using BundleRow = Talvo.Balance.Data.BundleData;

namespace Talvo.GUI;

public class ItemDisplayController(ItemDisplayModel model) : ItemCardController<GUIItemDisplay>(model)
{
    /// <summary>The item that is counted: the model's, or the first content of a bundle.</summary>
    private BalanceData? _balanceData;

    private ClipPlayer? VFX_Claim;
    private ClipPlayer? VFX_ClaimBig;
    private ClipPlayer? VFX_Claimable;
    private ClipPlayer? VFX_ClaimableBig;

    protected override ItemDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(ItemDisplayModel model)
    {
        base.Refresh(model);
        // For a bundle, the frame and the owned amount come from its first content, while the icon
        // and the shown amount still come from the bundle's model. This must be set before
        // SetFrame and SetAmount use it.
        _balanceData = model.BalanceData is BundleRow bundle ? FirstContentOf(bundle) : model.BalanceData;
        _gui.SetFrame(_balanceData);
        Row.Icon.SetSingleValue(model.GetIcon());
        SetAmount();
        Row.Badge.Set(new BadgeModel(model.GetBadgeCount()));
        PlayEffects();
        SetCharacter();
    }

    /// <summary>Applies the lock of an agent's card, and removes it when the card shows another item.</summary>
    private void SetCharacter()
    {
        var agent = _userService.Me.Inventory.GetCharaterSkin(_model.GetCharacterId());
        var isShown = agent == null || _model.NeedIcon;
        Row.Icon.SetVisible(isShown);
        Row.Badge.SetVisible(isShown);
        // A null agent makes the comparison false, so cards of other items get the unlocked
        // colour.
        Row.Icon.Set(_model.NeedCheckLock && agent?.HasItem() == false ? GUIService.LockedColor : GUIService.UnlockedColor);
    }

    /// <summary>
    /// The list pattern does not match null or an empty list, so a bundle without contents gives
    /// null: the card then gets the first frame and a plain amount text.
    /// </summary>
    private BalanceData? FirstContentOf(BundleRow bundle) =>
        _balanceService.BundleContents.GetDataByReference(bundle.ID) is [var first, ..]
            ? _balanceService.GetBalanceData(first.RewardID)
            : null;

    private void SetAmount()
    {
        Row.Amount.SetVisible(_model.Amount > 0);
        if (_model.NeedUserAmount && _balanceData is { ID: var id })
            _guiService.SetPrice(Row.Amount, iconField: null, id, _model.Amount, _userService.Me.Inventory.GetItemAmount(id));
        else
            Row.Amount.Set(FormatAmount(shorten: true));
    }

    private void PlayEffects()
    {
        var assets = GeneralAssetData.GetData();
        var (claim, claimable) = (_gui.VFX_ClaimParent, _gui.VFX_ClaimableParent);
        SetEffect(_model.NeedClaimVFX, assets.VFX_GUIItemClaim, ref VFX_Claim, claim, GUIAnimationStrings.ITEMDISPLAY_CLAIM);
        SetEffect(_model.NeedClaimBigVFX, assets.VFX_GUIItemBigClaim, ref VFX_ClaimBig, claim, GUIAnimationStrings.ITEMDISPLAY_CLAIM_BIG);
        SetEffect(
            _model.NeedClaimableVFX,
            assets.VFX_GUIItemClaimHighlight,
            ref VFX_Claimable,
            claimable,
            GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE
        );
        SetEffect(
            _model.NeedClaimableBigVFX,
            assets.VFX_GUIItemBigClaimHightlight,
            ref VFX_ClaimableBig,
            claimable,
            GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE_BIG
        );
    }

    /// <summary>The highlights loop, so an effect is hidden again once its flag is cleared.</summary>
    private void SetEffect(bool isOn, AssetData? asset, ref ClipPlayer? effect, Transform parent, string clip)
    {
        if (isOn)
            _guiService.LoadAnimation(asset, ref effect, parent);
        // An effect that was never loaded has nothing to hide. The object is activated before its
        // clip starts, and the clip runs through TaskRunner so that Refresh does not wait for it.
        effect?.SceneObject.IsActive = isOn;
        if (isOn)
            TaskRunner.Run(_guiService.PlayAnimationAsync(effect, clip));
    }
}
