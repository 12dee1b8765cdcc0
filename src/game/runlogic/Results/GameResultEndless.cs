using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Score;

namespace Talvo.GameLogic;

/// <summary>The result of a run in an endless event.</summary>
public class GameResultEndless : IGameResult
{
    public GameEnd GameEnd { get; set; }
    public required ObjectiveStats Stats { get; init; }
    public float GameTimeInSeconds { get; set; }
    public long TransactionLogId { get; set; }
    public required GmEndlessEvent GmEndlessEvent { get; init; }

    /// <summary>A multiplier, despite its name.</summary>
    public float ScoreMultiplierPercent { get; init; }
    public uint CharacterSkinID { get; init; }

    /// <summary>The player's score in the event before the run.</summary>
    public int LastScore { get; init; }
    public IReadOnlyList<BoosterRecord> BoosterReport { get; init; } = [];
    public InventoryChanges? InventoryChanges { get; set; }

    public bool IsNewRecord() => ScoreController.GetScore(Stats, ScoreMultiplierPercent) > LastScore;
}
