/*
 * Passes the user data and a game mode of any kind to the closed-screen base controller.
 */
using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record StartLevelModel(UserData UserData, GmBase GameMode) : IGUIModel;

/// <summary>The briefing before a level.</summary>
public class StartLevelController(StartLevelModel model) : ClosedScreenController<StartLevelModel>(model);
