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
        var footer = Root.Group(Center(0, -1000, 912, 264)).Entering(0.2f);
        footer.Outlined(texts.Label, Top(0, 0, footer.Width, 72)).Sized(50);
        footer.Sprite(ScreenSprite.Pill, Center(0, 0, footer.Width + 24, 62));
        footer.Bar(BarColor.Gold, texts.Progressbar, Center(0, 0, footer.Width, 38));
        footer.Title(texts.Progress, Bottom(0, 24, 240, 72)).Tinted(ScreenColors.Gold);
        footer.Small(texts.FileProgress, BottomRight(0, 36, 240, 48)).Hidden();
    }
}
