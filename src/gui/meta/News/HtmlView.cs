using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Data;

namespace Talvo.GUI;

/// <summary>Shows an <see cref="HtmlPage"/> in labels; the desktop has no web view. It downloads nothing.</summary>
public class HtmlView : Script
{
    public TextLabel Heading = null!;
    public TextLabel Body = null!;
    public GUISprite Image = null!;

    /// <summary>The packed sprites that a page can use as its image, by name. The first is the default.</summary>
    public AssetData[] Images = [];

    /// <summary>Activating the object again replays its entrance animation.</summary>
    public void Load(string html, string baseUrl)
    {
        var page = HtmlPage.Parse(html, baseUrl);
        (Heading.Text, Body.Text) = (page.Heading, page.Body);
        Image.SetSprite(ServiceLocator.Get<GUIService>().LoadSprite(Array.Find(Images, image => image.Name == page.Image) ?? Images[0]));
        SceneObject.IsActive = false;
        SceneObject.IsActive = true;
    }
}
