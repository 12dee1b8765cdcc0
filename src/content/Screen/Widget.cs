using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Builder for one object of a view template. Each method adds a child widget and returns it.</summary>
internal sealed partial class Widget(ScreenKit kit, SceneObject sceneObject)
{
    private ScreenSprites Parts => kit.Parts;

    public SceneObject Object => sceneObject;
    public RectTransform Rect => (RectTransform)sceneObject.Transform;

    public T Add<T>()
        where T : Component, new() => sceneObject.Add<T>();

    public Widget Named(string name)
    {
        sceneObject.Name = name;
        return this;
    }

    /// <summary>An empty child, for moving or hiding several widgets together.</summary>
    public Widget Group(string name, Placement place)
    {
        var part = new SceneObject(name, sceneObject.Transform, isLayout: true) { Layer = sceneObject.Layer };
        var area = (RectTransform)part.Transform;
        area.AnchorMin = area.AnchorMax = place.Anchor;
        area.SizeDelta = place.Size;
        area.AnchoredPosition = place.Position;
        return new(kit, part);
    }

    /// <summary>A sprite stretched to the rectangle; its shadow extends beyond it.</summary>
    private Widget Sprite(string name, PaddedSprite part, Placement place, Color? tint = null)
    {
        var texture = Group(name, place);
        var renderer = texture.Add<SpriteRenderer>();
        renderer.Sprite = part.Sprite;
        renderer.Size = part.SizeFor(place.Size);
        renderer.Color = tint ?? Color.White;
        return texture;
    }
}
