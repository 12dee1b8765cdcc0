using Talvo.Server.Downloads;
using Talvo.Server.Players;
using Talvo.Tutorials;

namespace Talvo.Server;

/// <summary>The server-wide state and services available to every endpoint.</summary>
internal sealed record GameContext
{
    public required Random Random { get; init; }
    public required PlayerStore Players { get; init; }
    public required ServedBalance Balance { get; set; }
    public required DownloadList Downloads { get; init; }
    public required ServerTexts Texts { get; init; }
    public PlayerCreatedHandler? PlayerCreated { get; init; }

    /// <inheritdoc cref="ServerOptions.TutorialOverride"/>
    public Func<TutorialType?>? TutorialOverride { private get; init; }

    /// <summary>The tutorials that players get.</summary>
    public TutorialType EnabledTutorials =>
        TutorialOverride?.Invoke() ?? (TutorialType)Balance.Rows.General[General.EnabledTutorials].IntValue;

    /// <summary>The current UTC time. The server uses no other clock, so tests can control the date.</summary>
    public DateTime Now => Players.Clock.Read().ServerTime;

    /// <summary>Returns the player's name, or a default such as "Agent 1001" in the player's language.</summary>
    public string NameOf(PlayerState player) =>
        player.Name != "" ? player.Name : string.Format(Texts.Find(LocalizationKeys.PLAYER_DEFAULTNAME, player.Language), player.Uid);

    /// <summary>
    /// Switches to the current week's balance. Clients get its path only at login; until then they use an older one, whose calendar covers
    /// some weeks in advance.
    /// </summary>
    public void RefreshBalance()
    {
        if (Balance.Week == LiveCalendar.WeekOf(Now))
            return;
        Balance = Balance.ForWeek(LiveCalendar.WeekOf(Now), Players.FirstRegistration);
        Downloads.Add(Balance);
    }
}
