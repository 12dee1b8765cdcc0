using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public class AgencyModel(MyUserData userData, GmEndlessEvent? endlessGameMode) : IGUIModel
{
    public MyUserData UserData { get; set; } = userData;

    /// <summary>The current event's game mode, or null between events. The hub replaces it when an event starts.</summary>
    public GmEndlessEvent? EndlessGameMode { get; set; } = endlessGameMode;
}
