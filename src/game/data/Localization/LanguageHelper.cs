/*
 * Translates between languages and table codes through two static dictionaries, the second built
 * by inverting the first. Both lookups fall back to English instead of failing. The round trip is
 * not exact for the default language: DEF reads as Language.Default, but Language.Default has no
 * entry in Codes and is written as EN.
 */
namespace Talvo.Definitions;

/// <summary>Maps languages to the two-letter codes that name the localization tables.</summary>
public static class LanguageHelper
{
    private const string DefaultCode = "DEF";

    /// <summary>
    /// These are table names, not strictly current ISO codes (Hebrew is IW, Indonesian IN), so
    /// changing one changes which table is named. The English entry must stay, because
    /// Get2LetterISOCode reads it on each call as the fallback.
    /// </summary>
    private static readonly Dictionary<Language, string> Codes = new()
    {
        [Language.Afrikaans] = "AF",
        [Language.Arabic] = "AR",
        [Language.Basque] = "EU",
        [Language.Belarusian] = "BY",
        [Language.Bulgarian] = "BG",
        [Language.Catalan] = "CA",
        [Language.Chinese] = "ZH",
        [Language.Czech] = "CS",
        [Language.Danish] = "DA",
        [Language.Dutch] = "NL",
        [Language.English] = "EN",
        [Language.Estonian] = "ET",
        [Language.Faroese] = "FO",
        [Language.Finnish] = "FI",
        [Language.French] = "FR",
        [Language.German] = "DE",
        [Language.Greek] = "EL",
        [Language.Hebrew] = "IW",
        [Language.Hungarian] = "HU",
        [Language.Icelandic] = "IS",
        [Language.Indonesian] = "IN",
        [Language.Italian] = "IT",
        [Language.Japanese] = "JA",
        [Language.Korean] = "KO",
        [Language.Latvian] = "LV",
        [Language.Lithuanian] = "LT",
        [Language.Norwegian] = "NO",
        [Language.Polish] = "PL",
        [Language.Portuguese] = "PT",
        [Language.Romanian] = "RO",
        [Language.Russian] = "RU",
        [Language.SerboCroatian] = "SH",
        [Language.Slovak] = "SK",
        [Language.Slovenian] = "SL",
        [Language.Spanish] = "ES",
        [Language.Swedish] = "SV",
        [Language.Thai] = "TH",
        [Language.Turkish] = "TR",
        [Language.Ukrainian] = "UK",
        [Language.Vietnamese] = "VI",
    };
    /// <summary>
    /// Must stay below Codes, since static fields are initialized in textual order. Codes must also
    /// be unique: a repeated one makes this constructor throw, and the class then fails on first
    /// use.
    /// </summary>
    private static readonly Dictionary<string, Language> Languages = new(Codes.Select(entry => KeyValuePair.Create(entry.Value, entry.Key)))
    {
        [DefaultCode] = Language.Default,
    };

    /// <summary>Falls back to English for languages without a code.</summary>
    public static string Get2LetterISOCode(Language language) => Codes.GetValueOrDefault(language, Codes[Language.English]);

    /// <summary>Expects upper case. Falls back to English for unknown codes.</summary>
    public static Language GetEnum(string? code) => Languages.GetValueOrDefault(code ?? "", Language.English);
}
