/*
 * Describes the collectable puzzle picture, its masks and the icon of its pieces.
 */
using Talvo.Art.Screen;
using Talvo.Content.Screen.Meta;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CollectionMaterialCatalog : ItemCatalog<CollectionMaterialDataBase, CollectionMaterialData, CollectionMaterialType>
{
    protected override CollectionMaterialData[] Entries =>
        [Puzzle(CollectionMaterialType.Picture1, PuzzleAndNewsImages.Puzzle, PuzzleAndNewsImages.PuzzleMasks)];

    private CollectionMaterialData Puzzle(CollectionMaterialType type, string picture, string[] masks)
    {
        var puzzle = Item(type, ScreenIcon.PuzzlePiece);
        // Item has put the piece icon in SpriteData. It must be copied before the next line
        // replaces it with the full picture, or the currency would show the picture.
        puzzle.CurrencySpriteData = puzzle.SpriteData;
        puzzle.SpriteData = Asset(picture);
        puzzle.MaskData = Array.ConvertAll(masks, Asset);
        return puzzle;
    }
}
