using Talvo.Balance.Data;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>
/// The weekly spy missions. One that returns is a new mission: its stars and rewards can be earned again.
/// </summary>
internal static class SpyMissions
{
    private const int DaysPerMission = 7;

    /// <summary>Clears the progress in a spy mission that has opened again.</summary>
    public static void Renew(PlayerRequest request)
    {
        var player = request.Player;
        var missions = request.Balance.Episodes.SortedData.Where(row => row.IsSpyMission() && request.Balance.IsAvailable(row.ID)).ToList();
        if (missions.Find(row => row.IsAvailableInTime(request.Now)) is not { } open || player.SpyMissionStart == open.StartDate)
            return;
        // Saves of earlier versions have no start. Their progress may be from an earlier week unless the player registered after that.
        var lastEnd = open.EndDate.AddDays(-DaysPerMission * missions.Count);
        if (player.SpyMissionStart != default || player.Registered < lastEnd)
        {
            MailUnclaimed(open, request);
            player.Levels.Remove(open.ID);
            player.EpisodeRewards.Remove(open.ID);
        }
        player.SpyMissionStart = open.StartDate;
    }

    /// <summary>
    /// Sends the star rewards of closed missions that the player has not claimed, since a closed mission cannot be opened. Called when the
    /// player looks at the inbox, so that a run and a claim that arrive shortly after the end still count.
    /// </summary>
    public static void MailUnclaimed(PlayerRequest request)
    {
        foreach (var mission in request.Balance.Episodes.SortedData)
            if (!HasProgress(mission.ID, request))
                MailUnclaimed(mission, request);
    }

    /// <summary>
    /// False for a spy mission that is closed. Its progress is not sent, because a client that is running when it opens again would show it.
    /// </summary>
    public static bool HasProgress(uint episode, PlayerRequest request) =>
        request.Balance.Episodes[episode] is not { } row || !row.IsSpyMission() || row.IsAvailableInTime(request.Now);

    private static void MailUnclaimed(EpisodeData mission, PlayerRequest request)
    {
        var player = request.Player;
        var claimed = player.EpisodeRewards.GetValueOrDefault(mission.ID);
        var earned = mission.GetStarIndex(player.StarsIn(mission)) + 1;
        if (earned <= claimed)
            return;
        player.EpisodeRewards[mission.ID] = earned;
        player.Inbox.SendUnclaimed(request.Now, mission.Rewards.Zip(mission.RewardAmounts).Take(claimed..earned));
    }
}
