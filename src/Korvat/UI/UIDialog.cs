namespace Korvat.UI;

/// <summary>The dimmed backdrop that a blocking layer object is wrapped in.</summary>
public sealed class UIDialog : UILayerObject
{
    /// <summary>Larger than any canvas.</summary>
    private const float BackdropSize = 100_000;

    private Texture? _white;

    public static UIDialog Create(UILayerObject content)
    {
        var root = new SceneObject(nameof(UIDialog), isLayout: true);
        ((RectTransform)root.Transform).Stretch();
        content.Transform.SetParent(root.Transform, keepWorldPose: false);
        return root.Add<UIDialog>();
    }

    protected override void OnAwake()
    {
        _white = new(1, 1);
        _white.SetPixels([new(1, 1, 1)]);
        var backdrop = SceneObject.Add<SpriteRenderer>();
        (backdrop.Sprite, backdrop.Color, backdrop.Size) = (new(_white, new(0, 0, 1, 1)), new(0, 0, 0, 0.4f), new(BackdropSize));
    }

    protected override void OnDestroyed() => Objects.Destroy(_white);
}
