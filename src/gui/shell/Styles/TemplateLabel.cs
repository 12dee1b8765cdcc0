using Korvat.Core;
using Stage;

namespace Talvo.GUI;

/// <summary>Applies one of the named text styles to the object's label when its view is created.</summary>
public class TemplateLabel : Script
{
    public TemplateLabelData.Type TemplateType;

    /// <summary><see cref="TemplateLabelData.Size.None"/> takes the style's default size.</summary>
    public TemplateLabelData.Size TemplateSize;

    /// <summary>Taken from the same object if it is not set.</summary>
    public TextLabel? Label;

    public void Init(TemplateLabelData? templateLabelData)
    {
        Label ??= SceneObject.Get<TextLabel>();
        UpdateTextMesh(templateLabelData);
    }

    public void UpdateTextMesh(TemplateLabelData? templateLabelData)
    {
        if (Label is not { } label)
            return;

        var style = TemplateType == TemplateLabelData.Type.None ? null : templateLabelData;
        var size = TemplateSize == TemplateLabelData.Size.None && style != null ? style.DefaultSize : TemplateSize;
        if (size != TemplateLabelData.Size.None)
            label.MaxSize = TemplateLabelData.GetFontSize(size);
        if (style == null)
            return;

        label.Style = style.FontStyles?.Aggregate(FontStyle.Normal, (all, flag) => all | flag) ?? label.Style;
        label.Font = style.Font ?? label.Font;
        label.SharedMaterial = style.FontMaterial ?? label.SharedMaterial;
        label.Color = style.TextColor;
    }

    protected override void OnAwake() => Init(ServiceLocator.Find<GUIService>()?.GetTemplateLabelData(TemplateType));
}
