namespace Korvat.UI;

/// <summary>The dimmed backdrop around a blocking layer object. It blocks pointer input to everything behind it.</summary>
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
