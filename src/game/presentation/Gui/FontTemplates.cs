using Stage;

namespace Talvo.GUI;

/// <summary>The named text styles that labels can refer to.</summary>
public class FontTemplates : DataAsset
{
    public List<TemplateLabelData> TemplateLabels = [];
}
