using Stage;

namespace Talvo.GUI;

/// <summary>A named text style.</summary>
[Authored]
public class TemplateLabelData
{
    /// <summary>The maximum auto-size of each <see cref="Size"/> step.</summary>
    private static readonly int[] FontSizeMax = [300, 400, 500, 600, 700, 800, 900];

    public Type TemplateType;
    public Color TextColor;

    /// <summary>Null keeps the label's own style.</summary>
    public FontStyle[]? FontStyles;
    public Font? Font;
    public Material? FontMaterial;

    /// <summary>For labels that name no size.</summary>
    public Size DefaultSize;

    public enum Type
    {
        None,
        PanelHeader,
        SelectButtonTitle,
        StorePrice,
        InfoDescription,
        SelectButtonWithPriceTitle,
        StatTitle,
        WhiteButtonTitle,
        ChangeButtonTitle,
        ChangeButtonWithPriceTitle,
        Header01,
        Header02,
        Timer,
        ItemAmount,
    }

    public enum Size
    {
        None,
        Size300,
        Size400,
        Size500,
        Size600,
        Size700,
        Size800,
        Size900,
    }

    public static int GetFontSize(Size size) => FontSizeMax[size is >= Size.Size300 and <= Size.Size900 ? (int)size - 1 : 0];
}
