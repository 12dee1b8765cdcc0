using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class CollectionMaterialsTemplate : ViewTemplate<GUICollectionMaterials>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Puzzles_Title", fields.OnClose);
        var hint = page.Well(Places.PageRows(top: 891, bottom: 711));
        hint.Image(ScreenIcon.Trophy, Left(30, 0, 120, 120));
        hint.Body("Puzzles_Hint", Right(36, 0, 840, 156), HorizontalAlign.Left);
        View.Container = page.PageList(Model(view => view.CollectionMaterialDataList), top: 687)
            .Entry(Places.ColumnWidth, 1008, Puzzle)
            .Container;
        page.EmptyPanel(fields.NoPuzzles, ScreenIllustration.Clipboard, "Puzzles_Empty", "Puzzles_EmptyHint");
    }

    private static void Puzzle(Widget entry, CollectionMaterialData row)
    {
        var panel = entry.Panel(entry.Area).Tappable(row.OnShow);
        panel.Photo(row.Icon, Top(0, 84, 888, 666), tilt: 2);
        var count = panel.Well(BottomLeft(48, 48, 384, 130));
        count.IconLine(ScreenIcon.PuzzlePiece, row.PiecesValue, Center(0, 0, 336, 100));
        panel.ButtonFace(ButtonColor.Gold, "Puzzles_Open", BottomRight(48, 48, 480, 130));
    }
}

internal sealed class CollectablePuzzleTemplate : ViewTemplate<GUICollectablePuzzle>
{
    protected override void Build()
    {
        var methods = Row(view => view.Methods);
        var window = ResizableDialog(1008, 890);
        View.Window = window.Rect;

        var picture = window.Group(Center(0, 0, 788, 591)).Named("Pic");
        picture.Add<SpriteRenderer>().SharedMaterial = new(Shaders.Puzzle) { Name = "screen/puzzle" };
        picture.Sprite(ScreenSprite.PhotoFrame, Stretch);
        View.Pic = picture.Add<GUISprite>();

        View.Header = window.Ribbon(Row(view => view.Texts).TitleText, Center(0, 0, 540, 120)).Rect;
        View.CloseButton = window.RoundButton(ButtonColor.Red, ScreenIcon.Cross, methods.OnCloseClick, Center(0, 0, 100, 100)).Rect;
        View.ShareButton = window
            .Button(ButtonColor.Blue, "Puzzles_Share", methods.OnShareClick, Center(0, 0, 400, 100), ScreenIcon.Share)
            .Rect;
        View.ExportButton = window
            .Button(ButtonColor.Blue, "Puzzles_Save", methods.OnExportClick, Center(0, 0, 400, 100), ScreenIcon.Save)
            .Rect;
    }
}
