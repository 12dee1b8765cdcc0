using Talvo.Server.Downloads;
using Talvo.Server.Players;

namespace Talvo.Server;

/// <summary>What requests are answered with.</summary>
internal sealed record Game
{
    public required TimeProvider Clock { get; init; }
    public required Random Random { get; init; }
    public required PlayerStore Players { get; init; }
    public required ServedBalance Balance { get; set; }
    public required DownloadList Downloads { get; init; }
    public required ServerTexts Texts { get; init; }

    /// <summary>In UTC. Nothing here asks another clock, so tests can set the day.</summary>
    public DateTime Now => Clock.GetUtcNow().UtcDateTime;

    /// <summary>Opens the events of the present week. Only who signs in is told where the new balance lies.</summary>
    public void RenewBalance()
    {
        if (Balance.Week == LiveCalendar.WeekOf(Now))
            return;
        Balance = Balance.In(LiveCalendar.WeekOf(Now));
        Downloads.Add(Balance);
    }
}
