using Talvo.Art.Fonts;
using Talvo.Art.Screen;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>
/// Sprites and text styles shared by all views. Start a view with <see cref="Begin"/> and fill it with the methods of <see cref="Widget"/>.
/// </summary>
internal sealed class ScreenKit : IContentProvider
{
    private const int GuiLayer = 5;

    public ScreenSprites Parts { get; private set; } = null!;
    public TextStyles Texts { get; private set; } = null!;

    /// <summary>Radial fill material, controlled by "_Progress".</summary>
    public Material Ring { get; } = new(Shaders.Ring) { Name = "screen/ring" };

    public async Task AddTo(ContentBuilder content)
    {
        Parts = await content.Make("Painting screens", () => new ScreenSprites());
        var plain = new Material(Shaders.Text) { Name = "text/plain" };
        plain.Values.Set("_IconTex", Parts.Icons);
        Texts = new(await content.Make("Drawing letters", () => GameFont.Make(plain)));
        content.Resources.Add("text/font", Texts.Font);
        content.Resources.Add("text/icons", Parts.Icons);
        content.Resources.Add(Parts.WindowIcon);
        foreach (var material in Texts.Materials)
            content.Resources.Add(material);
    }

    /// <summary>Creates an empty template of the given size.</summary>
    public Widget Begin(string name, float width, float height)
    {
        var root = SceneObject.Template(name, isLayout: true);
        root.Layer = GuiLayer;
        ((RectTransform)root.Transform).SetSize(new(width, height));
        return new(this, root);
    }
}
