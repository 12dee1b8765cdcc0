using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CollectionMaterialCatalog : ItemCatalog<CollectionMaterialDataBase, CollectionMaterialData, CollectionMaterialType>
{
    protected override CollectionMaterialData[] Entries => [Puzzle(CollectionMaterialType.Picture1)];

    private CollectionMaterialData Puzzle(CollectionMaterialType type)
    {
        var puzzle = Item(type, ScreenIcon.PuzzlePiece);
        puzzle.CurrencySpriteData = puzzle.SpriteData;
        return puzzle;
    }
}
