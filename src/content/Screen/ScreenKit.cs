using Talvo.Art.Fonts;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Sounds;

namespace Talvo.Content.Screen;

/// <summary>
/// Sprites and text styles shared by all views. To author a view, derive from <see cref="ViewTemplate{TView}"/>.
/// </summary>
internal sealed class ScreenKit : IContentProvider
{
    public ScreenSprites Sprites { get; private set; } = null!;
    public TextStyles Texts { get; private set; } = null!;
    public GameSounds Sounds { get; private set; } = null!;

    /// <summary>Radial fill material, controlled by "_Progress".</summary>
    public Material Ring { get; } = new(Shaders.Ring) { Name = "screen/ring" };

    /// <summary>Horizontal fill material, controlled by "_Progress".</summary>
    public Material Progress { get; } = new(Shaders.Progress) { Name = "screen/progress" };

    public async Task AddTo(ContentBuilder content)
    {
        Sprites = await content.Make("Painting screens", () => new ScreenSprites());
        var plain = new Material(Shaders.Text) { Name = "text/plain" };
        plain.Values.Set("_IconTex", Sprites.Icons);
        Texts = new(await content.Make("Drawing glyphs", () => GameFont.Make(plain)));
        Sounds = await content.Of<GameSounds>();
        content.Resources.Add("text/font", Texts.Font);
        content.Resources.Add("text/icons", Sprites.Icons);
        content.Resources.Add(Sprites.WindowIcon);
        foreach (var material in Texts.Materials)
            content.Resources.Add(material);
    }

    /// <summary>Creates an empty template of the given size.</summary>
    public Widget Begin(string name, float width, float height)
    {
        var root = SceneObject.Template(name, isLayout: true);
        root.Layer = Layers.Number("GUI");
        ((RectTransform)root.Transform).SetSize(new(width, height));
        return new(this, root);
    }
}
