/*
 * Tests the puzzle collection, from earning a piece to saving and sharing the picture, as well as
 * the popup's layout in two window shapes and a prototype component that stands alone in the
 * scene. The tests of the collection enter through OpenPuzzles, which switches the navigator to a
 * tab built from the current player.
 */
using Korvat.Client.Network;
using Talvo.GUI;

namespace Talvo.Game.Tests.Meta;

public sealed class PuzzleTests : MetaScreenTest
{
    private const uint TenMissionsAchievement = 0x2A_01_08_01;

    [Fact]
    public void Ten_missions_earn_the_first_piece()
    {
        OpenPuzzles();
        Assert.Contains("0/2", TextsOf(View<GUICollectionMaterials>()));

        // The missions are reported straight to the server instead of being played. They only make
        // the achievement claimable, and the claim below brings the piece.
        var http = ServiceLocator.Get<IHttpService>();
        for (var run = 0; run < 10; run++)
            Finish(http.Send("episode", "complete_level", RequestBodies.CompleteLevel()));
        Assert.True(Finish(ServiceLocator.Get<AchievementService>().ClaimRewards(TenMissionsAchievement)));

        Finish(GameActions.LeaveHub());
        OpenPuzzles();
        Assert.Contains("1/2", TextsOf(View<GUICollectionMaterials>()));
    }

    [Fact]
    public void The_picture_is_saved_to_the_gallery_and_shared_as_a_file()
    {
        OpenPuzzles();
        TapAll("OnShow", "OnExportClick");
        Assert.Contains("Saved to", WaitForMessage());
        ConfirmMessage();
        Tap("OnShareClick");

        Assert.Equal("Evidence_No__1.jpg", Path.GetFileName(Assert.Single(Directory.GetFiles(Folders.Pictures))));
        // The last line of the shared text is the path of the file, so the part after the final
        // line break is taken.
        var shared = Uri.UnescapeDataString(Assert.Single(Driver.OpenedUrls).AbsoluteUri).Split('\n')[^1];
        Assert.True(File.Exists(shared), shared);

        Tap("OnCloseClick");
        Press(KeyCode.Escape);
        WaitFor(() => IsOpen<GUIMainMenu>());
    }

    [Theory]
    [InlineData(444, 960)]
    [InlineData(1280, 720)]
    public void The_popup_stays_inside_the_window(int width, int height)
    {
        Resize(width, height);
        OpenPuzzles();
        Tap("OnShow");
        Assert.Empty(LayoutCheck.Find(View<GUICollectablePuzzle>().SceneObject));
    }

    [Fact]
    public void The_prototype_saves_its_picture_with_its_debug_button()
    {
        SceneObject quad = new("Puzzle");
        quad.Add<MeshRenderer>().SharedMaterial = new(Shader.Find("Puzzle")!);
        var prototype = quad.Add<Rendering.Puzzle>();
        prototype.picture = new(4, 4);
        Run(2);
        // The debug button is hit by its pixel position, and counting from Screen.Height keeps the
        // distance to that edge at 25 pixels in any window.
        Driver.Input.Tap(new(50, Screen.Height - 25));
        Run(10);
        Assert.True(prototype.HasSavedTexture());
    }

    private static void OpenPuzzles()
    {
        Finish(
            MainNavigatorController
                .GetInstance()
                .ChangeNavigatorTab<CollectionMaterialsController>(new CollectionMaterialsModel(GameState.Me))
        );
        // Gives the tab 20 frames to build its entries before a caller reads or taps them.
        Run(20);
    }
}
