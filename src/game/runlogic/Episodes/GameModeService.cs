using Korvat.Client.Network;
using Korvat.Core;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>
/// Provides the currently playable game modes. Menus and runs share the cached instances, including their selected level.
/// </summary>
public class GameModeService : IService
{
    private const LevelDifficulty Normal = LevelDifficulty.Normal;

    private readonly List<GmSpyMission> _spyMissions = [];
    private BalanceService _balanceService = null!;
    private UserService _userService = null!;
    private TimeService _timeService = null!;
    private IHttpService _httpService = null!;
    private GmCampaign? _campaign;
    private GmStory? _story;
    private GmEndlessEvent? _endlessEvent;

    public void Initialize()
    {
        _balanceService = ServiceLocator.Get<BalanceService>();
        _userService = ServiceLocator.Get<UserService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _httpService = ServiceLocator.Get<IHttpService>();
    }

    public GmStory GetActualStory() =>
        _story ??= _balanceService.Episodes.GetFirst() is { } first
            ? new(first, GetLevel(first), Normal)
            : throw new InvalidDataException("The balance has no episode.");

    public GmCampaign CreateCampaign(uint episodeId) => CreateCampaign(_balanceService.Episodes.Get(episodeId));

    /// <summary>Starts at the first level without a star.</summary>
    public GmCampaign CreateCampaign(EpisodeData episode) => new(episode, GetLevel(episode), Normal);

    /// <summary>Returns the cached campaign; the ids are used only when it is first created.</summary>
    public GmCampaign CreateCampaign(uint episodeId, uint levelId) =>
        _campaign ??= new(_balanceService.Episodes.Get(episodeId), _balanceService.Levels[levelId], Normal);

    /// <summary>Returns the cached campaign, creating it at its first level if necessary.</summary>
    public GmCampaign GetFirstCampaign()
    {
        var episode = _balanceService.Episodes.Get(_balanceService.GetEpisodeCampaignID);
        return CreateCampaign(episode.ID, episode.LevelReferences[0]);
    }

    /// <summary>Null if no event is open.</summary>
    public GmEndlessEvent? GetActualEndlessEvent()
    {
        if (_endlessEvent?.IsEnabledToPlay() == true)
            return _endlessEvent;
        return _balanceService.GetActiveEndlessEventInTime(_timeService.GetServerTime()) is { } row ? _endlessEvent = new(row) : null;
    }

    /// <summary>Null if the episode is not open.</summary>
    public GmSpyMission? GetActualSpyMission(uint episodeId)
    {
        RemoveOldSpyMissions();
        if (_spyMissions.Find(mission => mission.EpisodeData!.ID == episodeId) is { } cached)
            return cached;
        var episode = _balanceService.Episodes.Get(episodeId);
        if (!episode.IsAvailableInTime(_timeService.GetServerTime()))
            return null;
        var mission = new GmSpyMission(episode, GetLevel(episode), Normal);
        _spyMissions.Add(mission);
        return mission;
    }

    public void RemoveOldSpyMissions() => _spyMissions.RemoveAll(mission => !mission.IsAvailableInTime());

    /// <summary>Returns how many suitcases the server still grants in a level.</summary>
    public async Task<int> GetItemDropAmount(uint levelId)
    {
        var response = await _httpService.Send(
            ServerEndpointGroups.EPISODE,
            ServerEndpoints.GET_DROP_CHANCE,
            new() { [ServerFields.LEVEL_ID] = levelId }
        );
        if (response.GetJson() is { } json)
            return json[ServerFields.DROP_CHANCE_AMOUNT];
        await response.ShowFailure(null);
        return 0;
    }

    private LevelData? GetLevel(EpisodeData episode) => _userService.Me.Progress.GetLastLevelInEpisode(episode, Normal);
}
