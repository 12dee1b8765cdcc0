/*
 * Translates the screen kit's text styles into the list that template labels look up by type, and
 * adds it to the resources under the name of FontTemplates. Style copies colour, font style and
 * material from a kit style and pairs them with a default size, so a change to the kit's style
 * reaches these labels too.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.GUI.TemplateLabelData.Size;
using static Talvo.GUI.TemplateLabelData.Type;

namespace Talvo.Content.Screen.Shell;

/// <summary>Offers the kit's text styles to <see cref="TemplateLabel"/> components.</summary>
internal sealed class NamedTextStyles : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        var texts = (await content.Of<ScreenKit>()).Texts;
        // A kit style may serve several types: the headline is used at Size800 for PanelHeader and
        // at Size900 for Header01. The button styles differ by the colour of the button they are
        // made for.
        List<TemplateLabelData> styles =
        [
            Style(PanelHeader, texts.Headline, Size800),
            Style(SelectButtonTitle, texts.Button(ButtonColor.Gold), Size600),
            Style(StorePrice, texts.Button(ButtonColor.Green), Size400),
            Style(InfoDescription, texts.Body, Size400),
            Style(StatTitle, texts.Value, Size400),
            Style(ChangeButtonTitle, texts.Button(ButtonColor.Blue), Size500),
            Style(Header01, texts.Headline, Size900),
            Style(Header02, texts.Title, Size500),
            Style(ItemAmount, texts.Outlined, Size500),
        ];
        content.Resources.Add(nameof(FontTemplates), new FontTemplates { TemplateLabels = styles });
    }

    private static TemplateLabelData Style(TemplateLabelData.Type type, TextStyle style, TemplateLabelData.Size size) =>
        new()
        {
            TemplateType = type,
            TextColor = style.Color,
            FontStyles = [style.Style],
            FontMaterial = style.Material,
            DefaultSize = size,
        };
}
