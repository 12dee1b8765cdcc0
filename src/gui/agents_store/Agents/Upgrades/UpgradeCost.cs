using Korvat.Util;

namespace Talvo.GUI;

internal static class UpgradeCost
{
    /// <summary>Returns "12/30" or "30", in red if the player owns too little.</summary>
    public static string Format(int price, int owned, bool showsOwned)
    {
        var text = FormatUtil.FormatNumber(price, shorten: false);
        if (showsOwned)
            text = $"{FormatUtil.FormatNumber(owned, shorten: false)}/{text}";
        return owned < price ? $"<color=#FF8078>{text}</color>" : text;
    }
}
