/*
 * Builds the popup for loading asset bundles, with the shared key art behind a progress bar and a
 * text counter.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class AssetBundleLoadingPopupTemplate : ViewTemplate<GUIAssetBundleLoadingPopup>
{
    private KeyArtScreen _keyArt = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        // Has to be fetched before the base class takes over, because Build uses it and can't
        // await anything itself.
        _keyArt = await content.Of<KeyArtScreen>();
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        _keyArt.AddArt(Overlay());
        var footer = KeyArtScreen.AddProgress(Root, "Loading_AssetBundle", fields.Progressbar);

        // Left-aligned, so that the counter stays in place while its dots grow.
        footer.Outlined(fields.Progress, Bottom(96, 30, 288, 60), HorizontalAlign.Left).Tinted(ScreenColors.Gold);
    }
}
