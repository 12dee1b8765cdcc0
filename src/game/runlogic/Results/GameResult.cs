using Talvo.Balance.Data;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.GameLogic;

/// <summary>The result of a level.</summary>
public class GameResult : IGameResult
{
    public GameEnd GameEnd { get; set; }
    public required ObjectiveStats Stats { get; init; }
    public float GameTimeInSeconds { get; set; }
    public long TransactionLogId { get; set; }
    public required GmEpisode GmEpisode { get; init; }

    /// <summary>The level that was played; the mode may have advanced to the next.</summary>
    public required LevelData LevelData { get; init; }
    public uint CharacterSkinID { get; init; }
    public int Stars { get; init; }

    /// <summary>The value before the run, like <see cref="LastScore"/>.</summary>
    public int LastStars { get; init; }

    /// <summary>The value of the level's first objective.</summary>
    public int Score { get; init; }
    public int LastScore { get; init; }
    public float CollectedCurrency { get; init; }
    public InventoryChanges? InventoryChanges { get; set; }

    public bool Win => Stars > 0;
    public bool IsNewRecord => Score > LastScore;

    /// <summary>The best score before the run, or this run's score if there was none.</summary>
    public int BestScore => LastScore == 0 ? Score : LastScore;
}
