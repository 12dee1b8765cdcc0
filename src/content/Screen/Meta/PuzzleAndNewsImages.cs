using Talvo.Art.Screen;
using Talvo.Content.Building;

namespace Talvo.Content.Screen.Meta;

/// <summary>Adds the puzzle image with its masks, and the default news image, to the GUI bundle.</summary>
internal sealed class PuzzleAndNewsImages : IContentProvider
{
    public const string PigeonPost = "PigeonPost";
    public const string Puzzle = "Puzzle1";

    /// <summary>The names of the puzzle masks, in the order of the pieces in the balance.</summary>
    public static readonly string[] PuzzleMasks = ["Puzzle1_Left", "Puzzle1_Right"];

    public async Task AddTo(ContentBuilder content)
    {
        string[] names = [PigeonPost, Puzzle, .. PuzzleMasks];
        var images = await content.Make(
            "Painting the puzzle",
            () => (byte[][])[KeyArt.PigeonPost(), KeyArt.PuzzlePicture(), PuzzleMask.Paint(isRight: false), PuzzleMask.Paint(isRight: true)]
        );
        foreach (var (name, image) in names.Zip(images))
            content.Bundle("gui").AddSprite(name, image);
    }
}
