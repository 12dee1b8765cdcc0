/*
 * Builds one row for each CollectionMaterial item in the inventory and opens the picture popup for
 * the row that is clicked. Refresh fills the visible list and _puzzData side by side, and OnShow
 * later finds the puzzle by the id stored in the row. Closing and going back take the same path to
 * MainMenuController.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Data;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record CollectionMaterialsModel(MyUserData UserData) : IGUIModel;

/// <summary>The tab that lists the player's puzzles. It is opened from the missions tab, and returns there.</summary>
public class CollectionMaterialsController(CollectionMaterialsModel model)
    : GUIBaseTabScreenController<CollectionMaterialsModel, GUICollectionMaterials>(model)
{
    /// <summary>
    /// The puzzles behind the visible rows, matched to them by ID. Only Refresh changes it,
    /// together with the list.
    /// </summary>
    private readonly List<PuzzleData> _puzzData = [];

    public void Refresh()
    {
        _gui.CollectionMaterialDataList.Clear();
        _puzzData.Clear();
        foreach (var item in Model.UserData.Inventory.GetAllItem<CollectionMaterial>() ?? [])
        {
            var puzzle = CreatePuzzle(item);
            _puzzData.Add(puzzle);
            // Requests the masks now because the popup loads them one by one when it opens. A
            // puzzle without a catalog entry requests nothing.
            ServiceLocator.Get<AssetManager>().ReadAhead(puzzle.collectionMaterialData?.MaskData ?? []);
            var row = _gui.CollectionMaterialDataList.Append(0);
            row.ID = item.ID;
            row.Icon.Set(_guiService.LoadSpriteAsset(item.Data));
            row.PiecesValue.Set($"{puzzle.CollectedCount}/{puzzle.PiecesCollectedState.Count}");
            row.OnShow.SetOnClickTask(OnShow);
        }
        _gui.Container.UpdateMask();
        _gui.Fields.DataRow.NoPuzzles.SetVisible(_puzzData.Count == 0);
        // Shown while at least one puzzle is unfinished. With no puzzles at all it stays hidden
        // and NoPuzzles is shown instead.
        _gui.Fields.DataRow.Hint.SetVisible(_puzzData.Exists(puzzle => !puzzle.IsComplete));
    }

    public Task OnShow(object sender)
    {
        // The sender is the button inside the row, so its row gives the id. First throws if no
        // puzzle has that id, which is why both lists must be filled together.
        var id = ((GUIButtonBase)sender).GetRow<CollectionMaterialData>().ID;
        return _guiService.ShowCollectablePuzzlePic(_puzzData.First(puzzle => puzzle.ID == id));
    }

    public override Task OnClose(object? sender) =>
        MainNavigatorController.GetInstance().ChangeNavigatorTab<MainMenuController>(new MainMenuModel(Model.UserData));

    public override Task OnBack() => OnClose(null);

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnClose.SetOnClickTask(OnClose);
        Refresh();
    }

    /// <summary>
    /// Ownership of the pieces is checked once, here, so a piece gained later shows up only after
    /// another Refresh. The pieces keep the order of Price1Types, which the popup relies on to pair
    /// them with their masks.
    /// </summary>
    private PuzzleData CreatePuzzle(CollectionMaterial item) =>
        new()
        {
            ID = item.ID,
            Title = item.GetName(),
            balanceData = item.Data,
            collectionMaterialData = AssetDataBase.Instance.GetCollectionMaterialAssetData(item.ID),
            PiecesCollectedState = [.. item.Data.Price1Types.Select(id => new PuzzlePiece(id, Model.UserData.Inventory.HasItem(id)))],
        };
}
