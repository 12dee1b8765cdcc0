/*
 * Builds the list of puzzles and the window that shows one puzzle. The list page stacks tall
 * entries above a hint, with a panel for when there are none. The puzzle window is different: its
 * parts get their sizes here, and View receives their rectangles, so that the layout can be
 * finished when the window is in use.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class CollectionMaterialsTemplate : ViewTemplate<GUICollectionMaterials>
{
    /// <summary>
    /// The line between the list and the hint panel. The list runs right down to it, while the
    /// empty panel stops one gap above it.
    /// </summary>
    private const float HintTop = -273;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Puzzles_Title", fields.OnClose);
        // The list is 903 + 273 = 1176 units high and an entry 1140, so about one puzzle is in
        // sight at a time.
        View.Container = page.VerticalList(Model(view => view.CollectionMaterialDataList), Places.PageRows(top: 903, bottom: HintTop))
            .Entry(Places.ColumnWidth, 1140, Puzzle)
            .Container;
        page.EmptyPanel(
            fields.NoPuzzles,
            ScreenIllustration.Clipboard,
            "Puzzles_Empty",
            "Puzzles_EmptyHint",
            Places.PageRows(top: 891, bottom: HintTop + Places.Gap)
        );

        var hint = page.Panel(Places.PageRows(top: HintTop, bottom: -783)).ShownBy(fields.Hint).Rising(delay: 0.06f);
        hint.Rays(ScreenColors.Line.Fade(0.45f), Left(-120, 0, 720, 720));
        hint.Image(ScreenIllustration.Trophy, Left(72, 0, 336, 336)).Popping(delay: 0.1f);
        hint.Body("Puzzles_Hint", Right(48, 0, 552, 360), HorizontalAlign.Left).Sized(54);
    }

    private static void Puzzle(Widget entry, CollectionMaterialData row)
    {
        // The tap belongs to the whole panel. The gold button below is a mere face without an
        // event, so it works only through this line.
        var panel = entry.Panel(entry.Area).Tappable(row.OnShow);
        panel.Photo(row.Icon, Top(0, 102, 936, 702), tilt: 2);
        var count = panel.Well(BottomLeft(48, 48, 384, 160));
        count.IconLine(ScreenIcon.PuzzlePiece, row.PiecesValue, Center(0, 0, 336, 100)).Sized(72);
        panel.ButtonFace(ButtonColor.Gold, "Puzzles_Open", BottomRight(48, 48, 552, 160));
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
        // The puzzle's shader needs its own material on the renderer of this object, the same
        // object that gets the GUISprite below.
        picture.Add<SpriteRenderer>().SharedMaterial = new(Shaders.Puzzle) { Name = "screen/puzzle" };
        picture.Sprite(ScreenSprite.PhotoFrame, Stretch);
        View.Pic = picture.Add<GUISprite>();

        // The ribbon and the three buttons are all placed at the centre, on top of each other.
        // Their positions have to be set through the rectangles on View.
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
