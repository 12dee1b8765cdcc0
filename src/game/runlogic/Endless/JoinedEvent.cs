/*
 * Represents the joined event by its balance rows, while only the event id and league id are
 * stored in the preferences. SaveToPlayerPrefs and LoadFromPlayerPrefs both end in the
 * constructor, which looks up the rows, so the balance must be loaded before either creates an
 * instance.
 */
using Korvat.Core;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Data;
using EndlessLeagueData = Talvo.Balance.Data.EndlessLeagueData;

namespace Talvo.GameMode;

/// <summary>The event that the player has joined, saved in the local preferences.</summary>
public class JoinedEvent
{
    public JoinedEvent(uint endlessId, uint leagueId)
    {
        var balance = ServiceLocator.Get<BalanceService>();
        EndlessData = balance.LiveOpsEndless[endlessId];
        // The league is found by its SubID, the number from 1 to 5, and not by a row id.
        EndlessLeague = balance.EndlessLeague.GetBySubId((int)leagueId);
    }

    public EndlessLeagueData? EndlessLeague { get; }

    /// <summary>Null if the event is no longer in the balance.</summary>
    public LiveOpsEndlessData? EndlessData { get; }

    /// <param name="leagueId">From 1 to 5.</param>
    public static JoinedEvent SaveToPlayerPrefs(uint endlessId, uint leagueId)
    {
        SecuredPlayerPrefs.SetLong(PlayerPrefKeys.JOINED_EVENT_KEY, endlessId);
        SecuredPlayerPrefs.SetLong(PlayerPrefKeys.JOINED_EVENT_LEAGUE_KEY, leagueId);
        return new(endlessId, leagueId);
    }

    public static JoinedEvent? LoadFromPlayerPrefs()
    {
        var endlessId = (uint)SecuredPlayerPrefs.GetLong(PlayerPrefKeys.JOINED_EVENT_KEY, 0);
        var leagueId = (uint)SecuredPlayerPrefs.GetLong(PlayerPrefKeys.JOINED_EVENT_LEAGUE_KEY, 0);
        // Zero is the default for a missing key, so half a pair counts as not joined: event 12
        // with league 0 gives null.
        return endlessId == 0 || leagueId == 0 ? null : new(endlessId, leagueId);
    }

    public static void Reset()
    {
        SecuredPlayerPrefs.DeleteKey(PlayerPrefKeys.JOINED_EVENT_KEY);
        SecuredPlayerPrefs.DeleteKey(PlayerPrefKeys.JOINED_EVENT_LEAGUE_KEY);
    }

    /// <summary>
    /// An event that has left the balance counts as not active.
    /// </summary>
    public bool IsActiveEvent(DateTime time) => EndlessData?.IsAvailableInTime(time) == true;

    public static class PlayerPrefKeys
    {
        public static string JOINED_EVENT_KEY => EnvironmentPrefixGenerator.AddEnvironmentPrefix("je_event");
        public static string JOINED_EVENT_LEAGUE_KEY => EnvironmentPrefixGenerator.AddEnvironmentPrefix("je_league");
    }
}
