/*
 * Checks how TemplateLabel.Init combines a label's own settings with a style: the label's size
 * comes first, then the style's, then the size it already had.
 */
using Talvo.GUI;
using static Talvo.GUI.TemplateLabelData;

namespace Talvo.Tests.Presentation;

public sealed class TemplateLabelTests : StageTest
{
    /// <summary>
    /// Differs from the sizes expected in the other cases, so finding it again proves that the size
    /// was left alone.
    /// </summary>
    private const float AuthoredSize = 123;

    /// <summary>
    /// With Type.None the style is ignored, both its size and its font styles, yet the label's own
    /// size still applies, as the 900 shows. The cast value 8 must give 300.
    /// </summary>
    [Theory]
    [InlineData(TemplateLabelData.Type.Timer, Size.Size500, Size.Size800, 500, true)]
    [InlineData(TemplateLabelData.Type.Timer, Size.None, Size.Size800, 800, true)]
    [InlineData(TemplateLabelData.Type.Timer, Size.None, Size.None, AuthoredSize, true)]
    [InlineData(TemplateLabelData.Type.Timer, (Size)8, Size.None, 300, true)]
    [InlineData(TemplateLabelData.Type.None, Size.None, Size.Size800, AuthoredSize, false)]
    [InlineData(TemplateLabelData.Type.None, Size.Size900, Size.Size800, 900, false)]
    public void A_labels_own_size_wins_over_its_style(TemplateLabelData.Type type, Size own, Size ofStyle, float expected, bool isStyled)
    {
        var label = new SceneObject("Label").Add<TextLabel>();
        (label.MaxSize, label.Style) = (AuthoredSize, FontStyle.UpperCase);
        var template = label.SceneObject.Add<TemplateLabel>();
        (template.TemplateType, template.TemplateSize) = (type, own);

        template.Init(new() { DefaultSize = ofStyle, FontStyles = [FontStyle.Bold, FontStyle.Italic] });

        // The styles in the list are combined into one value that replaces the label's UpperCase;
        // an unstyled label keeps it.
        Assert.Equal((expected, isStyled ? FontStyle.Bold | FontStyle.Italic : FontStyle.UpperCase), (label.MaxSize, label.Style));
    }
}
