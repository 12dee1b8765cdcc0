using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Ads;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameLogic;

namespace Talvo.GUI;

/// <summary>Base class of the result screens: the agent, the buttons, the bonus video and the interstitial.</summary>
public abstract class ResultsControllerBase<U, T>(U model) : GUIBaseScreenController<U, T>(model), IResultController
    where U : IGUIModel
    where T : GUIScreen
{
    private const string InterstitialPlacement = "PostRun";
    private const float IntroStepSeconds = 0.3f;

    private readonly AdService _adService = ServiceLocator.Get<AdService>();
    private ResultEndType _resultEndType = ResultEndType.Restart;

    /// <summary>True once the player has requested the bonus video, which replaces the interstitial.</summary>
    private bool _coinsDoubled;
    private bool _hasBonus;

    protected abstract ResultsFieldsBase SharedFields { get; }
    protected abstract (DataModel<RewardItemList> List, GUIContainer Container) Rewards { get; }

    /// <summary>The run, and the endpoint to which it was submitted.</summary>
    protected abstract (IGameResult Result, string Endpoint) BonusSource { get; }

    public ResultEndType GetResultQuitType() => _resultEndType;

    public override Task OnClose(object? sender) => Respond(ResultEndType.Continue);

    protected override void InitializeEx()
    {
        Listen(_guiEvents.GameModeStarted, GameModeStarted);
        Listen(_adService.BonusRewardSuccess, OnBonusRewardSuccess);
        Rewards.List.Clear();
        SharedFields.NoRewardsText.Set(LocalizationKeys.RESULTS_NOREWARDS);
        var bonus = _balanceService.General[General.EndGameVideoReward];
        SharedFields.BonusRewardText.Set(FormatUtil.FormatText(NameOf(bonus.ID), (int)bonus.Value, NameOf(bonus.Reference)));
        SharedFields.OnGetBonusReward.SetVisible(BonusSource.Result.TransactionLogId != 0);
    }

    /// <summary>Responds after the interstitial, so that the next run does not start behind it.</summary>
    protected Task Respond(ResultEndType choice) =>
        Guarded(async () =>
        {
            _resultEndType = choice;
            try
            {
                if (!_coinsDoubled)
                    await _guiEvents.ShowInterstitialAd.RaiseAsync(InterstitialPlacement);
            }
            finally
            {
                _taskCompletionSource.TrySet(true);
            }
        });

    protected string NameOf(uint id) => _localizationService.GetLocalizationName(id);

    protected void ShowAgent(uint characterSkinId)
    {
        SharedFields.CharacterName.Set(NameOf(characterSkinId));
        SharedFields.CharacterIcon.SetSingleValue(
            _guiService.LoadSpriteAsset(AssetDataBase.Instance.GetItemAssetData(DataBaseType.Characters, characterSkinId))
        );
    }

    /// <summary>Adds a card for each item, with the sum of its amounts.</summary>
    protected void ListRewards(IEnumerable<KeyValuePair<uint, int>> items)
    {
        var (list, container) = Rewards;
        var amounts = items.GroupBy(item => item.Key, item => item.Value).ToDictionary(item => item.Key, item => item.Sum());
        _guiService.SetRewardList([.. amounts.Keys], [.. amounts.Values], list, excludeSC: false, needTokens: true, needClear: false);
        container.UpdateMask();
        SharedFields.NoRewardsText.SetVisible(list.Count == 0);
    }

    /// <summary>Binds the buttons and shows them, even if the intro has failed, so that the player can leave.</summary>
    protected void EndIntro()
    {
        SharedFields.NoRewardsText.SetVisible(Rewards.List.Count == 0);
        SharedFields.ButtonsComponent.SetVisible(true);
        SharedFields.OnContinue.SetOnClickTask(OnClose);
        SharedFields.OnRestart.SetOnClickTask(OnRestart);
        SharedFields.OnGetBonusReward.SetOnClickTask(OnGetBonusReward);
    }

    protected static void Hide(params ReadOnlySpan<DataField> fields)
    {
        foreach (var field in fields)
            field.SetVisible(false);
    }

    /// <summary>Shows the fields one after the other, and waits after each.</summary>
    protected static async Task Reveal(params DataField[] fields)
    {
        foreach (var field in fields)
        {
            field.SetVisible(true);
            await IntroStep();
        }
    }

    protected async Task CountUp(DataField field, int score)
    {
        field.SetVisible(true);
        await _guiService.PlayNumberCounting(field, score, speed: 1);
        await IntroStep();
    }

    protected static async Task IntroStep() => await Wait.Seconds(IntroStepSeconds);

    private Task OnRestart(object sender) => Respond(ResultEndType.Restart);

    /// <summary>Blocks the other buttons until the reward has arrived. The offer returns if the player did not get it.</summary>
    private Task OnGetBonusReward(object sender) =>
        Guarded(async () =>
        {
            SharedFields.OnGetBonusReward.SetVisible(false);
            _coinsDoubled = true;
            var (result, endpoint) = BonusSource;
            try
            {
                await _guiEvents.GetBonusRewardClicked.RaiseAsync(new(result, endpoint, result.TransactionLogId, StartPresentingBonus));
            }
            finally
            {
                SharedFields.OnGetBonusReward.SetVisible(!_hasBonus);
            }
        });

    /// <summary>Starts the bonus animation without waiting for it, so that the player can leave the screen meanwhile.</summary>
    private Task StartPresentingBonus(IReadOnlyDictionary<uint, int> bonus)
    {
        TaskRunner.Run(PresentBonus(bonus));
        return Task.CompletedTask;
    }

    /// <summary>
    /// Animates the bonus, which flies to the card of the same item and increases its amount. Adds a card if there is none.
    /// </summary>
    private async Task PresentBonus(IReadOnlyDictionary<uint, int> bonus)
    {
        var (id, amount) = bonus.First();
        var (list, _) = Rewards;
        var row = list.FirstOrDefault(row => row.ItemModel?.BalanceData?.ID == id);
        var previous = row?.ItemModel!.Amount ?? 0;
        if (row == null)
        {
            ListRewards(bonus);
            row = list[^1];
            row.Slot.SetVisible(false);
        }

        var card = row.Slot.SceneObject!.Transform.Position;
        await _guiService.ShowRewardAnim(RewardPopupType.Anim, bonus, Vector3.Zero, card, lastTransactionLogId: 0, message: null);
        row.Slot.SetVisible(true);
        await GUIService.Count(previous, previous + amount, speed: 2, ShowAmount);
        await _guiService.HandleLevelUp(showLevelUp: true);

        void ShowAmount(int value)
        {
            row.ItemModel!.Amount = value;
            row.Slot.SetSingleValue(row.ItemModel);
        }
    }

    private void OnBonusRewardSuccess(bool valid) => _hasBonus = valid;

    private void GameModeStarted() => Close();
}
