using Korvat.GUIEngine;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

/// <summary>The splash screen, whose key art and logo the loading screens share.</summary>
internal sealed class KeyArtScreen : IContentProvider
{
    private Sprite _picture = null!;
    private Sprite _widePicture = null!;

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        _picture = await content.Make("Painting the key art", KeyArt.CreateSprite);
        _widePicture = await content.Make("Painting the wide key art", KeyArt.CreateWideSprite);

        var splash = kit.Begin(nameof(GUISplash), 0, 0);
        splash.Rect.Stretch();
        splash.Add<GUISplash>();
        AddArt(splash);
        content.Resources.Add(GUISplash.ResourcePath, splash.Object);
        // Listed by name, so that the views refer to these textures instead of getting copies of their own.
        foreach (
            var sprite in new[]
            {
                _picture,
                _widePicture,
                kit.Sprites[ScreenSprite.Pill].Sprite,
                kit.Sprites[ScreenIllustration.Logo].Sprite,
            }
        )
            content.Resources.Add(sprite.Texture!);
    }

    /// <summary>A caption above a progress bar. Returns their group, which has room for a line below the bar.</summary>
    public static Widget AddProgress(Widget root, LabelText caption, DataField progress)
    {
        var footer = root.Group(Center(0, -1000, 912, 264)).Entering(0.2f);
        footer.Outlined(caption, Top(0, 0, footer.Width, 72)).Sized(50);
        footer.Sprite(ScreenSprite.Pill, Center(0, 0, footer.Width + 24, 62));
        footer.Bar(BarColor.Gold, progress, Center(0, 0, footer.Width, 38));
        return footer;
    }

    /// <summary>Adds the key art without an entrance animation, so that one screen can replace another seamlessly.</summary>
    public void AddArt(Widget root)
    {
        // In a wide window the key art keeps its size, because enlarging it would put the agent's face behind the logo.
        const float width = 1540;
        const float height = 2738;
        root.Fill(ScreenColors.Ink9, Window);
        root.Fill(KeyArt.SkyColor, TopStrip(-Overscan, Overscan));
        root.Picture(_widePicture, Center(0, 0, width * KeyArt.WideRatio, height));
        root.Picture(_picture, Center(0, 0, width, height));
        root.Image(ScreenIllustration.Logo, Center(0, 760, 960, 420));
    }
}
