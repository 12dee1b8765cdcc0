/*
 * Remembers how far the star rewards of each episode have been claimed, and holds the request
 * helpers that the run submissions also use. Initialize must run first: it fetches the services
 * and subscribes to the user's progress, which fills _claimedRewards, and to the HTTP responses.
 * ClaimReward moves the index on after the server agrees. Rewards of auto runs take another path,
 * from the response listener to the GUI.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.GameMode;

/// <summary>Submits level results and tracks the claimed episode rewards.</summary>
public partial class EpisodeService : IService
{
    /// <summary>The index of the last claimed reward, by episode id. Rewards are claimed in order.</summary>
    private readonly Dictionary<uint, int> _claimedRewards = [];
    private IHttpService _httpService = null!;
    private UserService _userService = null!;
    private BalanceService _balanceService = null!;
    private GUIService _guiService = null!;
    private EpisodeEvents _episodeEvents = null!;
    private UserEvents _userEvents = null!;

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _userService = ServiceLocator.Get<UserService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _guiService = ServiceLocator.Get<GUIService>();
        _episodeEvents = EventLocator.Find<EpisodeEvents>();
        _userEvents = EventLocator.Find<UserEvents>();
        _userEvents.ProgressInited.AddListener(OnProgressInited);
        _httpService.OnResponseArrived.AddListener(OnHTTPResponseArrived);
    }

    /// <summary>
    /// Replaces the stored index without comparing, so callers must pass the highest one claimed.
    /// </summary>
    public void SetRewardClaimed(uint episodeId, int index) => _claimedRewards[episodeId] = index;

    /// <summary>-1 if none was claimed.</summary>
    public int GetLastClaimedRewardIndex(uint episodeId) => _claimedRewards.GetValueOrDefault(episodeId, -1);

    /// <summary>
    /// Relies on claiming in order: if the last claimed index is 1, then 0 and 1 are claimed and 2
    /// is not. With none claimed, -1 makes this false from index 0 on.
    /// </summary>
    public bool IsRewardClaimed(uint episodeId, int index) => GetLastClaimedRewardIndex(episodeId) >= index;

    public async Task<InventoryResponse> ClaimReward(uint episodeId, int index)
    {
        var response = await Send(
            ServerEndpoints.EPISODE_CLAIM_REWARD,
            new() { [ServerFields.EPISODE] = episodeId, [ServerFields.REWARD_INDEX] = index }
        );
        // Stored before the event is raised, so listeners that ask IsRewardClaimed get the new
        // state.
        if (response.Success)
            SetRewardClaimed(episodeId, index);
        (response.Success ? _episodeEvents.ClaimRewardSuccess : _episodeEvents.ClaimRewardFailed).Raise(episodeId, index);
        return InventoryResponse.Read(response);
    }

    /// <summary>
    /// A response without content gives code 0.
    /// </summary>
    private static TalvoServerErrorCode ErrorCodeOf(KorvatWebResponse response) =>
        (TalvoServerErrorCode)(int)(response.Content?.Data[ServerFields.ERROR_CODE] ?? 0);

    private Task<KorvatWebResponse> Send(string endpoint, JObject body, params object?[] returnParams) =>
        _httpService.SendBlocking(ServerEndpointGroups.EPISODE, endpoint, body, returnParams);

    private void OnProgressInited(long userId, JObject progress)
    {
        foreach (var reward in progress[ServerFields.EPISODE_REWARDS].AsArray())
            SetRewardClaimed(reward[ServerFields.EPISODE_ID], reward[ServerFields.REWARD_INDEX]);
    }

    /// <summary>Shows the rewards of an auto run.</summary>
    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        // The listener is not limited to this service's requests, so the key test picks out auto
        // runs. An auto run without inventory changes shows nothing. The popup runs as its own
        // task, so handling the response does not wait for the player to close it.
        if (
            response.GetJson()?.ContainsKey(ServerFields.AUTORUN) == true
            && InventoryService.GetHTTPInventoryChanges(response) is { } changes
        )
            TaskRunner.Run(_guiService.ShowRewardAsync(changes.Id, changes.GetAllChangedItems(), forceShowPopup: true));
        return Task.CompletedTask;
    }
}
