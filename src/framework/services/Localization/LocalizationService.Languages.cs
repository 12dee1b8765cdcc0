/*
 * Picks the language to show, loads its string table and remembers the choice. LoadAsync must run
 * first: it fills the language list and the asset URL that LoadLanguage needs, then loads the
 * default table and the current one. Later changes go through ChangeLocalization or
 * ChangeToNextLocalization, which load a table before they switch to it and then raise
 * RefreshLocalization. Tables and the choice are kept in SecuredPlayerPrefs, with the path and
 * version of each table stored beside it.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Network;
using Korvat.Security;
using Stage;

namespace Korvat.Localization;

/// <content>Selects languages and loads their string tables. A table is downloaded again when its path or version changes.</content>
public sealed partial class LocalizationService
{
    /// <summary>
    /// Names the entry that supplies the fallback table; it is not offered to the player as a
    /// language.
    /// </summary>
    public const string DEFAULT_LOCALIZATION = "DefaultText";
    private const string LANGUAGE_CODE_KEY = "languageCode";
    private const string LANGUAGE_VERSION_KEY = "version";

    /// <summary>
    /// Kept in the order of the configuration, which is also the order in which
    /// ChangeToNextLocalization cycles.
    /// </summary>
    private LocalizationInfo[] _localizationInfos = [];
    private string _assetUrl = "";
    private string _languageCode = "";

    /// <summary>Raised during the initial load with the current step and the step count.</summary>
    public Dispatch<int, int> OnDownloadProgress { get; } = new();

    /// <summary>Set by the initial load.</summary>
    public LocalizationInfo SelectedLanguage { get; private set; } = null!;

    public LocalizationInfo[] SelectableLanguages =>
        [.. _localizationInfos.Where(info => info.IsEnabled && info.Name != DEFAULT_LOCALIZATION)];

    /// <summary>Performs the initial load, using the languages and asset server from the client configuration.</summary>
    /// <param name="forceReloadData">Ignored; cached tables are validated by path and version.</param>
    public async Task LoadAsync(JObject configData, bool forceReloadData)
    {
        // Without a stored code the field keeps its present value, so a repeated load in the same
        // session stays with the language in use.
        _languageCode = ReadStored(PlayerPrefKeys.LOCALIZATION_LANGUAGE)[LANGUAGE_CODE_KEY].AsString(_languageCode);
        _localizationInfos = [.. configData["localizationinfo"].AsArray().Select(info => new LocalizationInfo(info.AsObject()))];
        // Must be set before the first LoadLanguage call, which uses it as the host of the
        // download.
        _assetUrl = configData["asseturl"].AsString();
        var reference =
            Array.Find(_localizationInfos, info => info.Name == DEFAULT_LOCALIZATION)
            ?? throw new DataLoaderException("Could not prepare default localization.");
        // Choose takes the first enabled match for the stored code but the last one for the system
        // code. Its final English fallback also accepts a disabled entry, so null means that there
        // is no English entry either.
        var preferred =
            Choose(_localizationInfos, _languageCode, GetISOLanguageCode(Device.Language))
            ?? throw new DataLoaderException("Could not prepare current localization.");
        // If the font cannot show the language's own name, English is shown instead. The empty
        // code makes Choose skip the search for the player's choice. If no English entry exists,
        // the preferred language is used after all.
        var current = Font.Default.CanShow(preferred.Name) ? preferred : Choose(_localizationInfos, "", "EN") ?? preferred;

        OnDownloadProgress.Raise(0, 2);
        // The default table comes first because Localize returns null until it is set. If either
        // load throws, LocalizationLoaded is not raised.
        SetDefaultLocalization(reference, await LoadLanguage(reference, forceReloadData: false));
        OnDownloadProgress.Raise(1, 2);
        // This also saves the shown language as the choice, so the SaveChoice call below has to
        // come after it to put the preferred one back.
        SetCurrentLocalization(current, await LoadLanguage(current, forceReloadData: false));
        // English is shown in place of a language only until there is a font for it.
        SaveChoice(preferred);
        OnDownloadProgress.Raise(2, 2);
        LocalizationLoaded.Raise();
    }

    /// <exception cref="DataLoaderException">The table is not cached and its download failed.</exception>
    public async Task<JObject> LoadLanguage(LocalizationInfo languageInfo, bool forceReloadData)
    {
        var name = languageInfo.Name;
        // Both path and version must match; a missing path reads as an empty string and a missing
        // version as 0.
        var isCurrent =
            SecuredPlayerPrefs.GetString(PlayerPrefKeys.GetSavedLocalizationPathKey(name), "") == languageInfo.LocalizationPath
            && SecuredPlayerPrefs.GetLong(PlayerPrefKeys.GetLocalizationVersionKey(name), 0) == languageInfo.Version;
        // A stored table that is empty or cannot be parsed counts as absent and is downloaded
        // again.
        if (isCurrent && !forceReloadData && ReadStored(PlayerPrefKeys.GetLocalizationKey(name)) is { Count: > 0 } stored)
            return stored;

        var request = new GetRequest(_assetUrl, languageInfo.LocalizationPath, HttpContentType.JsonSerialized);
        var http = ServiceLocator.Get<IHttpService>();
        var response = await http.GetAsync(request, false, false, false, HttpContentType.JsonSerialized);
        if (!response.Success || response.Content?.Data is not JObject { Count: > 0 } texts)
            throw new DataLoaderException("Localization downloading error!", response);
        // The table is written before its version and path. If writing stops halfway, the old
        // markers do not match the new entry and the table is downloaded again; in the reverse
        // order, new markers could vouch for an old table.
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.GetLocalizationKey(name), texts.ToJson());
        SecuredPlayerPrefs.SetLong(PlayerPrefKeys.GetLocalizationVersionKey(name), languageInfo.Version);
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.GetSavedLocalizationPathKey(name), languageInfo.LocalizationPath);
        return texts;
    }

    /// <summary>A failure is logged and leaves the language unchanged.</summary>
    public async Task ChangeLocalization(LocalizationInfo localInfo)
    {
        try
        {
            // The table is awaited before SetCurrentLocalization runs, so a failed download
            // changes no state.
            SetCurrentLocalization(localInfo, await LoadLanguage(localInfo, forceReloadData: false));
            RefreshLocalization.Raise();
        }
        catch (Exception exception)
        {
            Log.Error("{0}", exception);
        }
    }

    /// <summary>Cycles through all languages in order, including disabled ones. A failed download is logged and changes nothing.</summary>
    public async Task ChangeToNextLocalization()
    {
        // Before the initial load the list is empty, so the search yields -1 without reading the
        // unset SelectedLanguage.
        var index = Array.FindIndex(_localizationInfos, info => info.Name == SelectedLanguage.Name);
        if (index < 0)
            return;
        var next = After(index);
        // Steps over the default entry. With DefaultText, English and German, German at 2 leads to
        // 0, which is DefaultText, and so on to English at 1.
        var info = _localizationInfos[_localizationInfos[next].Name == DEFAULT_LOCALIZATION ? After(next) : next];
        JObject texts;
        try
        {
            texts = await LoadLanguage(info, forceReloadData: false);
        }
        catch (Exception exception)
        {
            Log.Error("{0}", exception);
            return;
        }
        // Stands outside the try, so unlike in ChangeLocalization an exception from here on
        // reaches the caller.
        SetCurrentLocalization(info, texts);
        RefreshLocalization.Raise();

        int After(int position) => (position + 1) % _localizationInfos.Length;
    }

    /// <summary>Sets the current language and saves the choice.</summary>
    public void SetCurrentLocalization(LocalizationInfo info, JObject text)
    {
        // Raises no event itself; a caller that switches the language has to raise
        // RefreshLocalization afterwards.
        SelectedLanguage = info;
        Texts = text;
        _languageCode = info.LanguageCode;
        Device.SetDisplayLanguage(info.LanguageCode);
        SaveChoice(info);
    }

    public void SetDefaultLocalization(LocalizationInfo info, JObject text) => DefaultTexts = text;

    /// <summary>
    /// Languages without a case map to "EN", so the result is never empty.
    /// </summary>
    public static string GetISOLanguageCode(SystemLanguage language) =>
        language switch
        {
            SystemLanguage.French => "FR",
            SystemLanguage.German => "DE",
            SystemLanguage.Italian => "IT",
            SystemLanguage.Japanese => "JA",
            SystemLanguage.Korean => "KO",
            SystemLanguage.Portuguese => "PT",
            SystemLanguage.Russian => "RU",
            SystemLanguage.Spanish => "ES",
            _ => "EN",
        };

    /// <summary>Returns the player's choice if available, otherwise the system language, otherwise English.</summary>
    internal static LocalizationInfo? Choose(LocalizationInfo[] infos, string chosenCode, string systemCode) =>
        Array.Find(infos, info => chosenCode.Length > 0 && info.IsEnabled && info.LanguageCode == chosenCode)
        ?? Array.FindLast(infos, info => info.IsEnabled && info.LanguageCode == systemCode)
        ?? Array.FindLast(infos, info => info.LanguageCode == "EN" || info.Name == "English");

    private static void SaveChoice(LocalizationInfo info)
    {
        // LoadAsync reads back only the language code; the versions that validate tables are
        // stored under their own keys.
        var choice = new JObject { [LANGUAGE_CODE_KEY] = info.LanguageCode, [LANGUAGE_VERSION_KEY] = info.Version };
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.LOCALIZATION_LANGUAGE, choice.ToJson());
    }

    /// <summary>Returns an empty object if the value is missing or unreadable.</summary>
    private static JObject ReadStored(string key)
    {
        // Only parse errors become an empty object; other exceptions pass to the caller.
        try
        {
            return JsonParser.ParseObject(SecuredPlayerPrefs.GetString(key, ""));
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception))
        {
            Log.Warn("The preference '{0}' cannot be parsed: {1}", key, exception.Message);
            return JObject.Empty;
        }
    }

    /// <summary>
    /// For the name "English" the keys are "loc_English", "loc_version_English" and
    /// "savlocpath_English". Changing a prefix makes tables that are already stored unreachable, so
    /// they are downloaded again.
    /// </summary>
    public static class PlayerPrefKeys
    {
        public const string LOCALIZATION_LANGUAGE = "Localization_Language";

        public static string GetLocalizationKey(string name) => "loc_" + name;

        public static string GetLocalizationVersionKey(string name) => "loc_version_" + name;

        public static string GetSavedLocalizationPathKey(string name) => "savlocpath_" + name;
    }
}
