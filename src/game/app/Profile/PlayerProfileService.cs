/*
 * Fetches another player's profile by id and sends a new name for the local player. Both requests
 * go through the Send extension of GameRequests, so they wait their turn in the RequestQueue, and
 * a failure comes back as a response that is shown here as an error popup. Initialize must run
 * first, because it fills the two services that the instance methods use.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo;

/// <summary>Downloads other players' profiles and changes the local player's name.</summary>
public class PlayerProfileService : IService
{
    private UserService _userService = null!;
    private IHttpService _httpService = null!;

    public static async Task<PlayerProfilData> ParsePlayerData(long id, JObject playerData)
    {
        PlayerProfilData profile = new(id);
        await profile.Refresh(playerData);
        // Refresh has finished by now, so these assignments win over anything it set for the same
        // properties.
        profile.Name = playerData[ServerFields.PLAYER_NAME].AsString();
        var endless = playerData[ServerFields.PLAYER_ENDLESS_DATA];
        profile.GroupId = endless[ServerFields.GROUP_ID];
        profile.EndlessLeagueId = endless[ServerFields.LEAGUE_ID];
        profile.Score = endless[ServerFields.SCORE];
        profile.Rank = endless[ServerFields.POSITION];
        return profile;
    }

    public void Initialize()
    {
        _userService = ServiceLocator.Get<UserService>();
        _httpService = ServiceLocator.Get<IHttpService>();
    }

    /// <summary>Shows an error and returns null if the request fails.</summary>
    public async Task<PlayerProfilData?> GetUserDataAsync(long id)
    {
        // This endpoint counts as read-only, so a lost response is not retried and leads to the
        // error popup below.
        var response = await _httpService.Send(
            ServerEndpointGroups.PLAYER_DATA,
            ServerEndpoints.GET_PLAYER_DATA,
            new() { [ServerFields.PLAYER_DATA_TARGET_ID] = id }
        );
        if (response.GetJson() is { } json)
            return await ParsePlayerData(id, json);
        await response.ShowFailure(LocalizationKeys.FAILEDRECEIVEUSERDATA);
        return null;
    }

    public async Task SetMyNameAsync(string name)
    {
        var response = await _httpService.Send(
            ServerEndpointGroups.PLAYER_DATA,
            ServerEndpoints.SET_MY_PLAYER_DATA,
            new() { [ServerFields.NAME] = name }
        );
        // The local name changes only after the server reports success; otherwise the old one
        // stays.
        if (await response.CheckSuccess(LocalizationKeys.FAILEDUPDATEUSERINFO))
            _userService.Me.Name = name;
    }

    /// <summary>Sends nothing: the server does not store play time.</summary>
    public Task SetMyPlayTimeAsync(long minutesPlayed) => Task.CompletedTask;

    public void OnPaused(bool pause)
    {
        if (!pause)
            TaskRunner.Run(SetMyPlayTimeAsync(_userService.Me.SumPlayTimeInMinutes));
    }
}
