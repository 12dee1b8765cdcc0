/*
 * Builds the loading screen from the key art that it shares with the splash screen, with a
 * caption, a progress bar and a percentage below.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class DataLoaderTemplate : ViewTemplate<GUIDataLoader>
{
    private KeyArtScreen _keyArt = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _keyArt = await content.Of<KeyArtScreen>();
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var texts = Row(view => view.Texts);
        _keyArt.AddArt(Root);
        var footer = KeyArtScreen.AddProgress(Root, texts.Label, texts.Progressbar);
        // The footer is 264 high and the pill in its middle 62, which leaves 101 below; this text
        // takes 24 to 96 from the bottom edge.
        footer.Title(texts.Progress, Bottom(0, 24, 240, 72)).Tinted(ScreenColors.Gold);
        footer.Small(texts.FileProgress, BottomRight(0, 36, 240, 48)).Hidden();
    }
}
