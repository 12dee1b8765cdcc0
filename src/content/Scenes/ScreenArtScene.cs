/*
 * Lays out the GUI's icons, illustrations and sprites in three grids on one sheet and registers it
 * as a preview scene. The grids are filled from the enums, so new values appear by themselves. The
 * local function AddGrid moves the shared variable top down as it goes, so the order of its calls
 * is the order on the sheet.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Screen;

namespace Talvo.Content.Scenes;

/// <summary>Preview scene with every shared icon, illustration and sprite of the GUI. Open it with <c>--scene ScreenArt</c>.</summary>
internal sealed class ScreenArtScene : IContentProvider
{
    private const float Height = 2436;
    private const float Width = Height * 9 / 16;

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        var sheet = kit.Begin("Sheet", Width, Height);
        sheet.Fill(ScreenColors.Ink6, sheet.Area);
        // Upper edge of the next row, shared by the grids, so each one starts where the one before
        // it ended.
        var top = 12f;
        AddGrid<ScreenIcon>(columns: 14, (icon, cell) => sheet.Image(icon, cell));
        AddGrid<ScreenIllustration>(columns: 6, (illustration, cell) => sheet.Image(illustration, cell));
        AddGrid<ScreenSprite>(columns: 11, (sprite, cell) => sheet.Image(kit.Sprites[sprite].Sprite, cell));

        var camera = SceneObject.Template("Camera").Add<Camera>();
        camera.Transform.LocalPosition = new(0, 0, -100);
        (camera.IsOrthographic, camera.OrthographicSize) = (true, Height / 2);
        content.AddPreviewScene("ScreenArt", camera.SceneObject, sheet.Object);

        void AddGrid<T>(int columns, Action<T, Placement> add)
            where T : struct, Enum
        {
            // More columns mean smaller cells and also lower rows: 14 columns give a pitch of
            // 97.875, 6 give 228.375. Nothing checks the sum of the rows against Height, so a
            // growing enum may need more columns.
            var pitch = Width / columns;
            foreach (var row in Enum.GetValues<T>().Chunk(columns))
            {
                // A cell fills 0.84 of the pitch with 0.08 free on either side, so 14 columns give
                // pictures about 82 wide. A last row that is not full still takes a whole pitch.
                foreach (var (column, value) in row.Index())
                    add(value, Placement.TopLeft((column + 0.08f) * pitch, top, pitch * 0.84f, pitch * 0.84f));
                top += pitch;
            }
        }
    }
}
