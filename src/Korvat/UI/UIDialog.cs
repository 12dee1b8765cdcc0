namespace Korvat.UI;

/// <summary>The dimmed backdrop that a blocking layer object is wrapped in. It keeps the pointer from what lies behind.</summary>
public sealed class UIDialog : UILayerObject
{
    public static UIDialog Create(UILayerObject content)
    {
        var dialog = new SceneObject(nameof(UIDialog), isLayout: true).Add<UIDialog>();
        dialog.RectTransform.Stretch();
        dialog.SceneObject.Add<UIImage>().Color = new(0, 0, 0, 0.4f);
        content.Transform.SetParent(dialog.Transform, keepWorldPose: false);
        return dialog;
    }
}
