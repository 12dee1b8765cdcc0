namespace Talvo.GUI;

/// <summary>A puzzle in the player's collection, as the popup shows it.</summary>
public class PuzzleData : CollectionMaterialData
{
    public Balance.Data.CollectionMaterialData? balanceData;
    public string Title = "";
    public List<PuzzlePiece> PiecesCollectedState = [];

    /// <summary>The catalog entry, which has one mask for each piece.</summary>
    public Data.CollectionMaterialData? collectionMaterialData;

    public bool IsComplete => CollectedCount == PiecesCollectedState.Count;

    public int CollectedCount => PiecesCollectedState.Count(piece => piece.collected);
}

/// <param name="ID">The id of the piece's item.</param>
public sealed record PuzzlePiece(uint ID, bool collected);
