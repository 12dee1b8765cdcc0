/*
 * Declares the bindings of the puzzle list: one row of page-wide fields, and a repeated row for
 * each puzzle.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUICollectionMaterials : GUITabScreen
{
    public DataModel<CollectionMaterialsFields> Fields = new();
    public DataModel<CollectionMaterialData> CollectionMaterialDataList = new();
    public GUIContainer Container = null!;
}

public class CollectionMaterialsFields : DataRow
{
    public EventField OnClose = null!;
    public DataField NoPuzzles = null!;

    /// <summary>How to find more pieces.</summary>
    public DataField Hint = null!;
}

public class CollectionMaterialData : DataRow
{
    /// <summary>
    /// Identifies the puzzle when the row is clicked. PuzzleData inherits it, so both sides compare
    /// the same field.
    /// </summary>
    public uint ID;
    public DataField Icon = null!;
    public DataField PiecesValue = null!;
    public EventField OnShow = null!;
}
