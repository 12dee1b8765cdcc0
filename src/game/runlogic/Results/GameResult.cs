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
    public required GmEpisode GmEpisode { get; init; }

    /// <summary>The one that was played. The mode may have gone on to the next.</summary>
    public required LevelData LevelData { get; init; }
    public uint CharacterSkinID { get; init; }
    public int Stars { get; init; }

    /// <summary>Before the run, as is <see cref="LastScore"/>.</summary>
    public int LastStars { get; init; }

    /// <summary>The count of the level's first objective.</summary>
    public int Score { get; init; }
    public int LastScore { get; init; }
    public float CollectedCurrency { get; init; }

    /// <summary>What the run has brought; set when the server has booked it.</summary>
    public InventoryChanges? InventoryChanges { get; set; }

    public bool Win => Stars > 0;
    public bool IsNewRecord => Score > LastScore;

    /// <summary>The one before the run, if there was any.</summary>
    public int BestScore => LastScore == 0 ? Score : LastScore;
}
