using Korvat.Core;
using Korvat.Core.Modular;
using Korvat.Logging;
using Talvo.Ads;
using Talvo.AdvertisementCallback;
using Talvo.GUI;

namespace Talvo.Revive;

/// <summary>
/// Decides whether a run continues after a death. Automatic revives are tried first; then the player can buy a revive at a rising price, or
/// watch a video, which is allowed once and only before any purchase.
/// </summary>
public class ReviveManager : IReviveManager, IModule
{
    private const string Placement = "ContinueRun";
    private static readonly ILog logger = LogSystem.GetLogger("ReviveManager");

    [Inject]
    internal IReviveData _reviveData = null!;

    private readonly List<IRevive> _autoRevives = [];
    private AdService _adService = null!;
    private InventoryService _inventoryService = null!;
    private UserService _userService = null!;

    /// <summary>Incremented when a video starts, regardless of the outcome.</summary>
    private int _videosWatched;

    /// <summary>Revives bought or obtained by video.</summary>
    private int _paidRevives;

    public void Init()
    {
        _adService = ServiceLocator.Get<AdService>();
        _inventoryService = ServiceLocator.Get<InventoryService>();
        _userService = ServiceLocator.Get<UserService>();
    }

    public void PushRevive(IRevive revive) => _autoRevives.Add(revive);

    public IRevive PopRevive()
    {
        var last = _autoRevives[^1];
        _autoRevives.RemoveAt(_autoRevives.Count - 1);
        return last;
    }

    public Task<ReviveResult> GameTimeRevive() => AutoRevive(gameTime: true);

    public async Task<ReviveResult> PausedRevive()
    {
        var result = await AutoRevive(gameTime: false);
        return result == ReviveResult.NoRevive && CanRevive() ? await ShowReviveWindow() : result;
    }

    /// <summary>Returns the result of the first source that revives.</summary>
    public async Task<ReviveResult> AutoRevive(bool gameTime)
    {
        for (var i = _autoRevives.Count - 1; i >= 0; i--)
            if (_autoRevives[i].IsGameTime() == gameTime && await _autoRevives[i].Revive() is not ReviveResult.NoRevive and var result)
                return result;
        return ReviveResult.NoRevive;
    }

    public bool CanRevive() => HasRevives() && (CanWatchReviveVideo() || CanBuyRevive());

    public bool HasRevives() => _reviveData.MaxRevive > _videosWatched + _paidRevives;

    public bool CanWatchReviveVideo() =>
        _paidRevives == 0 && _videosWatched < _reviveData.MaxVideoReviveCount && _adService.IsAdAvailable(AdType.Rewarded, null);

    public bool CanBuyRevive() => GetReviveTimes() < _reviveData.MaxPaidReviveLevel;

    /// <summary>Returns the current price level.</summary>
    public int GetReviveTimes() => Math.Min(_paidRevives, _reviveData.MaxPaidReviveLevel);

    public ReviveConstraits BuildConstraits() => new(GetReviveTimes(), CanBuyRevive(), CanWatchReviveVideo());

    /// <summary>Shows the revive window and carries out the player's choice.</summary>
    public async Task<ReviveResult> ShowReviveWindow()
    {
        var constraits = BuildConstraits();
        var item = _inventoryService.GetReviveItem(constraits.ReviveTimes);
        var window = new ReviveController(new(_userService.Me, constraits, item));
        await window.ShowAsync(alignZpos: true);
        await window.WaitForResponse();
        await window.CloseAsync();
        if (window.IsBuyRevive)
            return await BuyRevive();
        return window.IsVideoRevive ? await WatchReviveVideo() : ReviveResult.NoRevive;
    }

    /// <summary>The price rises even if the purchase fails.</summary>
    public async Task<ReviveResult> BuyRevive()
    {
        var isBought = await _inventoryService.BuyAndUseRevive(GetReviveTimes());
        _paidRevives++;
        return isBought ? ReviveResult.BoughtRevive : ReviveResult.NoRevive;
    }

    public async Task<ReviveResult> WatchReviveVideo()
    {
        _videosWatched++;
        _paidRevives++;
        return await new TalvoAdProvider().ShowAd(AdType.Rewarded, Placement) switch
        {
            AdState.Canceled => ReviveResult.Cancelled,
            AdState.Success when await ClaimReward() => ReviveResult.WatchVideo,
            _ => ReviveResult.NoRevive,
        };
    }

    public void Destroy() { }

    private async Task<bool> ClaimReward()
    {
        try
        {
            return (await _adService.GetAdvertisementReward(Placement, AdvertisementRewardType.VideoRevive, transactionLogId: 0)).Success;
        }
        catch (Exception exception)
        {
            logger.Error("GetUserReward exception: {0} {1}", exception.Message, exception.StackTrace);
            return false;
        }
    }
}
