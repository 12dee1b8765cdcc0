/*
 * Translates between languages and the codes used in table names. Codes is written by hand and
 * Languages is its inverse, so a new language needs an entry in Codes only. The two directions are
 * not fully symmetric: "DEF" gives Language.Default, but Language.Default has no entry in Codes
 * and gives "EN".
 */
namespace Talvo.Definitions;

/// <summary>The two letters of each language, as language tables are named.</summary>
public static class LanguageHelper
{
    private const string DefaultCode = "DEF";

    /// <summary>
    /// Each code may occur once only, because the inverse table uses it as a key. Some differ from
    /// current ISO 639-1, such as IW for Hebrew and IN for Indonesian, so a standard lookup cannot
    /// replace this table.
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
    /// Must stay below Codes: static fields are initialised in textual order, and Codes would still
    /// be null here. A duplicate code makes this constructor throw, which breaks every use of the
    /// class.
    /// </summary>
    private static readonly Dictionary<string, Language> Languages = new(Codes.Select(entry => KeyValuePair.Create(entry.Value, entry.Key)))
    {
        [DefaultCode] = Language.Default,
    };

    /// <summary>English stands in for what has no code of its own.</summary>
    public static string Get2LetterISOCode(Language language) => Codes.GetValueOrDefault(language, Codes[Language.English]);

    /// <summary>Goes by capital letters only. English stands in for what is unknown.</summary>
    public static Language GetEnum(string? code) => Languages.GetValueOrDefault(code ?? "", Language.English);
}
