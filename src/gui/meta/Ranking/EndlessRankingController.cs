using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record EndlessRankingModel(UserData UserData, GmEndlessEvent GmFieldTraining) : IGUIModel;

/// <summary>The leaderboard of the endless event.</summary>
public class EndlessRankingController(EndlessRankingModel model) : ClosedScreenController<EndlessRankingModel>(model);
