/*
 * Passes the user data and episode mode to the closed-screen base, which supplies the controller's
 * behaviour.
 */
using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record SelectLevelModel(UserData UserData, GmEpisode GmEpisode) : IGUIModel;

/// <summary>Lists an episode's levels.</summary>
public class SelectLevelController(SelectLevelModel model) : ClosedScreenController<SelectLevelModel>(model);
