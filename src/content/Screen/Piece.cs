using System.Numerics;
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>Builder for one object of a view template. Each method adds a child widget and returns it.</summary>
internal sealed partial class Piece(ScreenKit kit, SceneObject thing)
{
    private ScreenParts Parts => kit.Parts;

    public SceneObject Object => thing;
    public RectTransform Area => (RectTransform)thing.Transform;

    public T Add<T>()
        where T : Component, new() => thing.Add<T>();

    public Piece Named(string name)
    {
        thing.Name = name;
        return this;
    }

    /// <summary>An empty child, for moving or hiding several widgets together.</summary>
    public Piece Group(string name, Place place)
    {
        var part = new SceneObject(name, thing.Transform, isLayout: true) { Layer = thing.Layer };
        var area = (RectTransform)part.Transform;
        area.AnchorMin = area.AnchorMax = place.Anchor;
        area.SizeDelta = place.Size;
        area.AnchoredPosition = place.Middle;
        return new(kit, part);
    }

    /// <summary>A sprite stretched to the rectangle; its shadow extends beyond it.</summary>
    private Piece Picture(string name, PartSprite part, Place place, Color? tint = null)
    {
        var picture = Group(name, place);
        var renderer = picture.Add<SpriteRenderer>();
        renderer.Sprite = part.Sprite;
        renderer.Size = part.SizeFor(place.Size);
        renderer.Color = tint ?? Color.White;
        return picture;
    }
}
