using System.Numerics;
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>
/// A part of a screen in the making. Each method puts a part into this one and gives it back, to be filled in turn:
/// <code>
/// var panel = screen.Panel(Place.Center(1198, 900));
/// panel.Title("SUITCASE OPENED", Place.Top(0, 48, 900, 70));
/// panel.Button(ButtonColor.Gold, "TAKE ALL", Place.Bottom(0, 60, 620, 160)).Add&lt;GUIButton&gt;();
/// </code>
/// </summary>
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

    /// <summary>An empty part, to move or hide others together.</summary>
    public Piece Group(string name, Place place)
    {
        var part = new SceneObject(name, thing.Transform, isLayout: true) { Layer = thing.Layer };
        var area = (RectTransform)part.Transform;
        area.AnchorMin = area.AnchorMax = place.Anchor;
        area.SizeDelta = place.Size;
        area.AnchoredPosition = place.Middle;
        return new(kit, part);
    }

    /// <summary>A painted part, stretched to the place; its shadow lies outside.</summary>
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
