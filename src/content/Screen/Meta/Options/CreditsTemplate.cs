/*
 * Builds the rolling credits inside a sheet. Build makes a fixed window with a moving content
 * group in it, and gives both to a CreditsText that scrolls the content. It then stacks blocks
 * from top to bottom through Block, which keeps the running height in a field, so the order of the
 * calls is the order on screen.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class CreditsTemplate : ViewTemplate<GUICredits>
{
    private const float BlockWidth = 888;

    /// <summary>The third-party components of the game, as listed in THIRD-PARTY-NOTICES.md, under the text id of each heading.</summary>
    private static readonly (string Heading, string[] Names)[] Components =
    [
        ("Credits_Font", ["Inter"]),
        ("Credits_Graphics", ["raylib", "Raylib-cs", "SkiaSharp"]),
        ("Credits_Physics", ["Jitter2"]),
        ("Credits_Storage", ["SQLite", "SQLitePCLRaw", "Microsoft.Data.Sqlite", "Dapper"]),
    ];

    /// <summary>
    /// Parent of the blocks; Build must set it before the first call of Block.
    /// </summary>
    private Widget _content = null!;
    /// <summary>
    /// The offset of the next block from the top. Nothing resets it, so an instance supports one
    /// Build.
    /// </summary>
    private float _contentHeight;

    protected override void Build()
    {
        var well = Sheet(1800, "Credits_Title", Row(view => view.Fields).OnCloseClick).Well(Places.SheetWell(aboveButton: false));
        var window = well.Group(Center(0, 0, BlockWidth, well.Height - 24)).Named("Credits");
        // The collider sits on the window, not on the content, so the touch area stays in place
        // while the credits move.
        window.Add<BoxCollider2D>().Size = window.Rect.Rect.Size;
        _content = window.Group(window.Area).Named("Content");
        var roll = View.CreditsText = window.Add<CreditsText>();
        (roll._scrollableObject, roll.scrollSpeed, roll.scrollStartDelay) = (_content.Rect, 150, 1.5f);
        roll.maskArea = new(0, 0, window.Width, window.Height);

        Block(480).Image(ScreenIllustration.Logo, Center(0, 0, 816, 357));
        Block(192).Body("Credits_Project", Top(0, 0, BlockWidth, 132)).Sized(50);
        foreach (var (heading, names) in Components)
        {
            // The heading sits 12 units above the block's bottom, which leaves 132 - 12 - 72 = 48
            // units of space after the previous names.
            Block(132).Title(heading, Bottom(0, 12, BlockWidth, 72)).UpperCase().Tinted(ScreenColors.Gold);
            foreach (var name in names)
                Block(72).Value(LabelText.Literal(name), Center(0, 0, BlockWidth, 66), HorizontalAlign.Center).Sized(50).WithoutMarkup();
        }
        Block(216).Body("Credits_Licenses", Bottom(0, 0, BlockWidth, 132)).Tinted(ScreenColors.SecondText);
        Block(480).Image(ScreenIllustration.Seal, Bottom(0, 0, 384, 384));
        Block(192).Title("Credits_Thanks", Center(0, 0, BlockWidth, 168)).Sized(66).Wrapped();
    }

    /// <summary>Appends an empty block to the credits.</summary>
    private Widget Block(float height)
    {
        // After the logo (480) and the project text (192), the first heading gets offset 672.
        var block = _content.Group(Top(0, _contentHeight, BlockWidth, height));
        _contentHeight += height;
        return block;
    }
}
