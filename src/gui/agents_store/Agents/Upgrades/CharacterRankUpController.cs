/*
 * Celebrates a bought rank and then runs the follow-up screens. InitializeEx fills in the new rank
 * and plays the entry animation. The OK button leads to OnClose, which plays the exit animation,
 * handles a player level-up and offers a starter pack or, failing that, the rating prompt. The
 * result is set only at the end, so the waiting caller doesn't close this screen before the
 * follow-ups are over.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CharacterRankUpModel(CharacterSkin CharacterSkin, UserData UserData) : IGUIModel;

/// <summary>Celebrates a new agent or rank. A level-up can follow, and a starter pack or the rating prompt. The caller closes it.</summary>
public class CharacterRankUpController(CharacterRankUpModel model)
    : GUIBaseScreenController<CharacterRankUpModel, GUICharacterRankUp>(model)
{
    /// <summary>
    /// Index 0 is the first rank. The screen opens after the purchase, so 0 means that the agent
    /// has just been unlocked.
    /// </summary>
    private bool IsUnlock => Model.CharacterSkin.CurrentLevelIndex == 0;

    public override Task OnClose(object? sender) =>
        Guarded(async () =>
        {
            try
            {
                var animation = _gui.MainAnimation!;
                animation.Play(GUIAnimationStrings.RANKUP_HIDE);
                // Waits for the exit clip to finish, so that the next screen doesn't cut into it.
                await Wait.Until(() => !animation.IsPlayingClip(GUIAnimationStrings.RANKUP_HIDE));
                await _guiService.HandleLevelUp(showLevelUp: true);
                if (!await ShowCharacterStarterPack())
                    await _guiEvents.ShowRateMe.RaiseAsync(RateMeSwitch.CharacterUpgraded);
            }
            finally
            {
                // Runs even if a step above throws; otherwise the caller would wait forever.
                _taskCompletionSource.TrySet(true);
            }
        });

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        var rank = Model.CharacterSkin.DisplayCurrentLevelIndex;
        fields.Title.Set(IsUnlock ? LocalizationKeys.CHARACTERRANKUP_TITLEUNLOCK : LocalizationKeys.CHARACTERRANKUP_TITLEUPGRADE);
        fields.Level.Set(LocalizationKeys.CHARACTERRANKUP_LEVEL, rank);
        fields.AbilityLevelInfo.Set(LocalizationKeys.CHARACTERRANKUP_ABILITYLEVELINFO, rank);
        fields.CharacterDisplaySlot.Set(
            new CharacterDisplayModel(Model.CharacterSkin, Model.UserData, needTokens: false, needLevel: true, needCheckLock: false)
        );
        fields.OnOk.SetOnClickTask(OnClose);
        _gui.MainAnimation!.Play(GUIAnimationStrings.RANKUP_SHOW);
    }

    /// <summary>Returns false if there is no pack to show.</summary>
    private async Task<bool> ShowCharacterStarterPack()
    {
        Log.Debug("RefreshSpecialOffers... Character level: {0}", Model.CharacterSkin.CurrentLevelIndex);
        var offers = ServiceLocator.Get<SpecialOfferService>();
        // Starter packs belong to a fresh unlock; a later rank goes straight to the rating prompt.
        if (!IsUnlock || !offers.StarterPackPopupEnabled)
            return false;

        try
        {
            // The offers are updated before the search, so that a pack which came with the unlock
            // can be found.
            await ServiceLocator.Get<AccountService>().UpdatSpecialOffers();
            if (!offers.Infos.Values.Any(offer => offer.IsStarterPackForCharacter(Model.CharacterSkin.ID)))
                return false;
            await ShowAndWaitScreen<BuyStarterPackPopupController>(new BuyStarterPackPopupModel(Model.CharacterSkin.ID), alignZpos: true);
            return true;
        }
        catch (Exception exception)
        {
            // A failed update counts as no pack, so the closing sequence goes on with the rating
            // prompt.
            Log.Error("Error refreshing special offers: {0}", exception);
            return false;
        }
    }
}
