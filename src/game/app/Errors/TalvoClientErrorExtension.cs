/*
 * Turns a client error into text for the player, in the current language or as an English fallback
 * that carries the numeric code.
 */
using Korvat.Core;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Definitions;

namespace Talvo;

public static class TalvoClientErrorExtension
{
    /// <summary>
    /// Needs an entry for every enum member, because the lookup below throws on a missing key.
    /// </summary>
    private static readonly Dictionary<TalvoClientError, string> _localizationKeys = new()
    {
        [TalvoClientError.PurchaseError] = LocalizationKeys.PURCHASEERROR_CLIENT,
        [TalvoClientError.DataLoaderError] = LocalizationKeys.DATALOADERERROR_CLIENT,
    };

    public static string ToLocalizedString(this TalvoClientError error)
    {
        var text = ServiceLocator.Find<LocalizationService>()?.Localize(_localizationKeys[error]);
        return FormatUtil.FormatText(string.IsNullOrEmpty(text) ? "Client errorcode: {0}" : text, (int)error);
    }
}
