namespace Korvat.GUIEngine.Components;

/// <summary>Shows the field's value, a <see cref="Sprite"/> or a <see cref="Color"/>, on the object's sprite renderer.</summary>
public class GUISprite : MaskableBinding<SpriteRenderer>
{
    /// <summary>Widens the sprite on windows that are wider than the reference.</summary>
    public bool IsStretched;

    public static GUISprite Create(string name)
    {
        var created = new SceneObject(name);
        created.Add<SpriteRenderer>();
        return created.Add<GUISprite>();
    }

    public SpriteRenderer? GetRenderer() => Renderer;

    public Color GetColor() => Renderer!.Color;

    public void SetColor(Color color) => Renderer?.Color = color;

    public void SetSprite(Sprite? sprite)
    {
        Renderer?.Sprite = sprite;
        // The fitter updates in OnLateFrame, which may already have run in this frame.
        SceneObject.Get<GUISpriteFitter>()?.Fit();
    }

    protected override void OnAwake()
    {
        if (IsStretched)
            Renderer?.Size *= new Vector2(Manager.GetWidthAspectScale(), 1);
    }

    protected override void OnDataChange(object?[]? values)
    {
        if (values is [Color color, ..])
            SetColor(color);
        else if (values is [Sprite sprite, ..])
            SetSprite(sprite);
    }
}
