using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <param name="GameMode">The current endless event, or null.</param>
public sealed record AgencyModel(UserData UserData, GmEndlessEvent? GameMode) : IGUIModel;
