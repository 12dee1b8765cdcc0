using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;

namespace Talvo.Content.Screen;

/// <summary>
/// Builder for one object of a view template. Methods named by a noun add a child and return it; later children are drawn on top. Methods
/// named by an adjective change this widget and return it.
/// </summary>
/// <param name="isFluid">True if the layout of the children scales with this widget's width.</param>
internal sealed partial class Widget(ScreenKit kit, SceneObject sceneObject, bool isFluid = false)
{
    private const string DefaultName = "Widget";

    public SceneObject Object => sceneObject;
    public RectTransform Rect => (RectTransform)sceneObject.Transform;
    public float Width => Rect.Rect.Width;
    public float Height => Rect.Rect.Height;

    /// <summary>The placement of a child that covers this widget.</summary>
    public Placement Area => Placement.Center(0, 0, Width, Height);

    private ScreenSprites Sprites => kit.Sprites;

    public T Add<T>()
        where T : Component, new() => sceneObject.Add<T>();

    /// <summary>Returns the first such component on or below this widget.</summary>
    public T Get<T>()
        where T : Component =>
        sceneObject.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"{sceneObject.Name} has no {typeof(T).Name}.");

    /// <summary>Returns a part of a composite widget.</summary>
    public Widget Child(int index) => new(kit, Rect.Children[index].SceneObject);

    /// <summary>Adds a binding component, and names the object after the field.</summary>
    public T Bind<T>(DataField field)
        where T : Component, IDataBinding, new()
    {
        var binding = Add<T>();
        Bindings.Bind(binding, field);
        Named(binding.GetFieldName());
        return binding;
    }

    /// <summary>An empty child, for moving or hiding several widgets together.</summary>
    public Widget Group(Placement place) => AddChild(isFluid ? place.WideningIn(Width) : place, isFluid);

    /// <summary>A binding that hosts another view, such as an item card. The scale applies to that view.</summary>
    public Widget Slot<TSlot>(DataField field, Placement place, float scale = 1)
        where TSlot : Component, IDataBinding, new()
    {
        var slot = Fixed(place).Scaled(scale);
        slot.Rect.SizeDelta /= scale;
        slot.Bind<TSlot>(field);
        return slot;
    }

    /// <summary>Tutorials and play scripts find objects by name.</summary>
    public Widget Named(string name)
    {
        sceneObject.Name = name;
        return this;
    }

    /// <summary>Follows the field's visibility, position and rotation. Widgets that are bound to a field do so already.</summary>
    public Widget ShownBy(DataField field)
    {
        Bind<DatabindingObject>(field);
        return this;
    }

    /// <summary>Inactive until code shows it.</summary>
    public Widget Hidden()
    {
        sceneObject.IsActive = false;
        return this;
    }

    public Widget Scaled(float scale)
    {
        Rect.LocalScale = new(scale, scale, 1);
        return this;
    }

    /// <param name="degrees">Counterclockwise.</param>
    public Widget Tilted(float degrees)
    {
        Rect.LocalEulerAngles = new(0, 0, degrees);
        return this;
    }

    /// <summary>
    /// Scales this widget's width with the window. The layout of children that are added to the returned widget scales with it.
    /// </summary>
    public Widget Widening()
    {
        Add<GUIWidening>();
        return new(kit, sceneObject, isFluid: true);
    }

    /// <summary>Makes this widget and its children translucent.</summary>
    public Widget Dimmed(float opacity = 0.55f)
    {
        Rect.Opacity = opacity;
        return this;
    }

    /// <summary>Sets the colour of this widget's own label or sprite.</summary>
    public Widget Tinted(Color color)
    {
        sceneObject.Get<TextLabel>()?.Color = color;
        sceneObject.Get<SpriteRenderer>()?.Color = color;
        return this;
    }

    /// <summary>A child that moves when this widget widens, but keeps its width.</summary>
    private Widget Fixed(Placement place) => AddChild(isFluid ? place.MovingIn(Width) : place, hasFluidChildren: false);

    /// <summary>A child that widens with this widget, but whose own children keep their widths.</summary>
    private Widget Frame(Placement place) => AddChild(isFluid ? place.WideningIn(Width) : place, hasFluidChildren: false);

    /// <summary>
    /// A <see cref="Frame"/> whose content is scaled up instead of widened, and therefore has less height in its own units.
    /// </summary>
    private Widget Zoomed(Placement place)
    {
        if (!isFluid)
            return Group(place);
        var content = Frame(place).Group(Placement.Stretch);
        content.Add<GUIZoom>();
        return content;
    }

    private Widget AddChild(Placement place, bool hasFluidChildren)
    {
        var layer = sceneObject.Layer;
        var child = new Widget(kit, new(DefaultName, sceneObject.Transform, isLayout: true) { Layer = layer }, hasFluidChildren);
        (child.Rect.AnchorMin, child.Rect.AnchorMax) = (place.AnchorMin, place.AnchorMax);
        (child.Rect.SizeDelta, child.Rect.AnchoredPosition) = (place.Size, place.Position);
        return child;
    }
}
