using Korvat.Util;

namespace Talvo.GUI;

internal static class UpgradeCost
{
    /// <summary>Returns "12/30" if the owned amount is given, otherwise "30".</summary>
    public static string Format(int price, int? owned)
    {
        var text = FormatUtil.FormatNumber(price, shorten: false);
        return owned is { } amount ? $"{FormatUtil.FormatNumber(amount, shorten: false)}/{text}" : text;
    }
}
