/*
 * Runs LocalizationService against a local TestServer that hands out small language tables. Start
 * plays the part of an application launch: it creates a new service, loads _config and logs the
 * service's events in _events. Stored preferences outlive a Start within a test, so a second Start
 * shows what was cached and which language was remembered. Tests change _files or _config between
 * launches to provoke reloads, failures and fallbacks.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Model;
using Korvat.Network;
using Korvat.Security;
using Korvat.Util;
using Stage;

namespace Korvat.Tests;

public sealed class LocalizationServiceTests : ServiceTest
{
    /// <summary>
    /// The top byte, 5, selects "Currency" in Balance.Tables. The whole id is 83951618 in decimal,
    /// which gives the key "Currency_name_83951618" in the default table.
    /// </summary>
    private const uint Coins = 0x05_01_00_02;

    private readonly TestServer _server = new();
    /// <summary>
    /// Keyed by request path. A null text or a missing path is answered with 404, an empty text
    /// with an empty body.
    /// </summary>
    private readonly Dictionary<string, string> _files = new()
    {
        ["/texts/reference"] = """{"play":"Play","only_here":"Default","Currency_name_83951618":"Coins"}""",
        ["/texts/en"] = """{"play":"Start"}""",
        ["/texts/de"] = """{"play":"Los","only_here":""}""",
    };
    private readonly List<string> _events = [];
    private JObject _config;

    public LocalizationServiceTests()
    {
        // Built here and not in an initializer because Config needs the server's address.
        _config = Config(version: 1);
        // The slice drops "GET " and the last character of the line; what is left must equal a key
        // of _files.
        _server.Respond = request => Task.FromResult<TestResponse?>(Find(request.Line["GET ".Length..^1]));
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        ServiceLocator.Bind<Balance>(BindType.Lazy);
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Strings_come_from_the_selected_language_or_the_default_table()
    {
        var texts = Start();
        // Two steps, because both the default table and the selected language's table are loaded.
        Assert.Equal(["0/2", "1/2", "2/2", "loaded"], _events);
        Assert.Equal("English", texts.SelectedLanguage.Name);
        Assert.Equal(("Start", "0.5"), (texts.Localize("play"), FormatUtil.FormatPrice(0.5f)));

        Finish(texts.ChangeLocalization(texts.SelectableLanguages.Single(info => info.LanguageCode == "DE")));

        Assert.Equal("refreshed", _events[^1]);
        // The price shows that changing the language also changes the decimal separator.
        Assert.Equal(("Los", "0,5"), (texts.Localize("play"), FormatUtil.FormatPrice(0.5f)));
        // The German entry is an empty string, which counts as missing and falls back to the
        // default table. A key found in neither table gives "".
        Assert.Equal("Default", texts.Localize("only_here"));
        Assert.Equal("", texts.Localize("nowhere"));
        Assert.Equal("Coins", texts.GetLocalizationName(Coins));
        // The id is built from the table name and number even though no table has such an entry.
        Assert.Equal("Currency_description_83951618", texts.GetLocalizationDescriptionId(Coins));
        // Top byte 9 has no entry in Balance.Tables, so there is no id.
        Assert.Equal("", texts.GetLocalizationNameId(0x09_00_00_01));
    }

    [Fact]
    public void The_next_start_takes_the_players_language_and_needs_no_server()
    {
        var texts = Start();
        Finish(texts.ChangeLocalization(texts.SelectableLanguages[^1]));
        // With the server gone, both tables and the chosen language have to come from the stored
        // preferences.
        _server.Dispose();

        Assert.Equal("Los", Start().Localize("play"));
    }

    [Theory]
    [InlineData("a new version")]
    [InlineData("nothing stored")]
    [InlineData("an unreadable table")]
    [InlineData("a duplicate key")]
    [InlineData("an empty table")]
    [InlineData("a damaged value")]
    public void A_table_is_loaded_again_only_when_it_must_be(string reason)
    {
        Start();
        Start();
        // Two launches but only two requests: the second launch took both tables from the cache.
        Assert.Equal(2, _server.Requests.Count);
        // The new text becomes visible only if the table is downloaded again, so "Run" at the end
        // proves the reload.
        _files["/texts/en"] = """{"play":"Run"}""";
        // Each branch makes the cached English table unusable in its own way. The last one writes
        // through Preferences and not SecuredPlayerPrefs, so the stored text isn't what the
        // secured layer would have written.
        if (reason == "a new version")
            _config = Config(version: 2);
        else if (reason == "nothing stored")
            SecuredPlayerPrefs.DeleteKey("loc_English");
        else if (reason == "an unreadable table")
            SecuredPlayerPrefs.SetString("loc_English", "null");
        else if (reason == "a duplicate key")
            SecuredPlayerPrefs.SetString("loc_English", """{"a":1,"a":2}""");
        else if (reason == "an empty table")
            SecuredPlayerPrefs.SetString("loc_English", "{}");
        else
            Preferences.SetString("loc_English", "damaged");

        Assert.Equal("Run", Start().Localize("play"));
    }

    /// <summary>
    /// The three cases are a 404 answer, a successful answer without a body, and a valid table
    /// without entries.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{}")]
    public void An_empty_download_fails_and_is_not_cached(string? table)
    {
        var good = _files["/texts/reference"];
        _files["/texts/reference"] = table!;

        var exception = Assert.Throws<DataLoaderException>(() => Start());
        Assert.Equal("Localization downloading error!", exception.Message);
        Assert.NotNull(exception.KorvatResponse);
        // Had the bad table been stored, the launch after the repair could have picked it up.
        Assert.False(SecuredPlayerPrefs.HasKey("loc_DefaultText"));

        _files["/texts/reference"] = good;
        Assert.Equal("Start", Start().Localize("play"));
    }

    [Fact]
    public void A_language_that_cannot_be_loaded_leaves_the_old_one()
    {
        var texts = Start();
        _files.Remove("/texts/de");
        _events.Clear();

        // Finishes without throwing: the failure only reaches the log, and no refresh event is
        // raised.
        Finish(texts.ChangeLocalization(texts.SelectableLanguages[^1]));

        Assert.Equal(("English", "Start"), (texts.SelectedLanguage.Name, texts.Localize("play")));
        Assert.Empty(_events);
        Assert.Contains(TakeLog(), line => line.Contains("Localization downloading error!"));
    }

    [Fact]
    public void The_next_language_wraps_around()
    {
        var texts = Start();

        Finish(texts.ChangeToNextLocalization());
        Assert.Equal("Deutsch", texts.SelectedLanguage.Name);
        Finish(texts.ChangeToNextLocalization());
        Assert.Equal("English", texts.SelectedLanguage.Name);

        // Unlike a failed download, an exception from a listener does reach the caller.
        texts.RefreshLocalization.AddListener(() => throw new IOException());
        Assert.Throws<IOException>(() => Finish(texts.ChangeToNextLocalization()));
    }

    /// <summary>
    /// A disabled language is skipped, so a chosen "IT" falls through to the system's "DE". Among
    /// entries with the same code the later one wins, hence "German 2". "KO" matches nothing and
    /// ends at the entry named English, although that one is disabled and has no code.
    /// </summary>
    [Theory]
    [InlineData("", "DE", "German 2")]
    [InlineData("FR", "DE", "French")]
    [InlineData("IT", "DE", "German 2")]
    [InlineData("", "KO", "English")]
    [InlineData("", "IT", "English")]
    public void The_players_choice_overrides_the_system_language_which_overrides_English(string chosen, string system, string name)
    {
        LocalizationInfo[] infos =
        [
            Info("German 1", "DE"),
            Info("French", "FR"),
            Info("Italian", "IT", isEnabled: false),
            Info("English", "", isEnabled: false),
            Info("German 2", "DE"),
        ];

        Assert.Equal(name, LocalizationService.Choose(infos, chosen, system)?.Name);

        static LocalizationInfo Info(string name, string code, bool isEnabled = true) => new(0, name, 0, 0, "", isEnabled, code);
    }

    [Fact]
    public void A_language_that_no_font_can_show_is_replaced_by_English_until_there_is_a_font()
    {
        var texts = Start();
        Finish(texts.ChangeLocalization(texts.SelectableLanguages[^1]));
        var config = _config;
        // U+FDD0 is a Unicode noncharacter, so no font is expected to have a glyph for it. Going
        // through text and parsing again leaves the object kept in config unchanged.
        _config = JsonParser.ParseObject(_config.ToJson().Replace("Deutsch", "\uFDD0"));

        Assert.Equal("English", Start().SelectedLanguage.Name);

        _config = config;
        // The fallback to English didn't overwrite the player's choice, so German returns by
        // itself.
        Assert.Equal("Deutsch", Start().SelectedLanguage.Name);
    }

    [Theory]
    [InlineData("""{}""", "Could not prepare default localization.")]
    [InlineData("""{"localizationinfo":[{"name":"DefaultText"}]}""", "Could not prepare current localization.")]
    public void A_configuration_that_lacks_a_language_is_refused(string config, string message)
    {
        _config = JsonParser.ParseObject(config);

        Assert.Equal(message, Assert.Throws<DataLoaderException>(() => Start()).Message);
    }

    private LocalizationService Start()
    {
        var texts = new LocalizationService();
        // Before loading, Localize returns null, whereas after loading an unknown key gives "".
        Assert.Null(texts.Localize("play"));
        texts.Initialize();
        // Attached before LoadAsync, or the first step "0/2" would be missed.
        texts.OnDownloadProgress.AddListener((step, steps) => _events.Add($"{step}/{steps}"));
        texts.LocalizationLoaded.AddListener(() => _events.Add("loaded"));
        texts.RefreshLocalization.AddListener(() => _events.Add("refreshed"));
        Finish(texts.LoadAsync(_config, forceReloadData: false));
        return texts;
    }

    /// <summary>
    /// Only the English version varies, so raising it should invalidate just that table. Deutsch
    /// must stay last, since tests pick it with [^1].
    /// </summary>
    private JObject Config(int version) =>
        JsonParser.ParseObject(
            $$"""
            {"asseturl":"{{_server.Address}}","localizationinfo":[
             {"name":"DefaultText","fileName":"texts/reference","version":1},
             {"name":"English","fileName":"texts/en","version":{{version}},"languageCode":"EN"},
             {"name":"Deutsch","fileName":"texts/de","version":1,"languageCode":"DE"}]}
            """
        );

    private TestResponse Find(string path)
    {
        if (!_files.TryGetValue(path, out var text) || text == null)
            return TestResponse.Json("{}", "404 Not Found");
        // Tables are sent in the binary form and not as text, so the entries in _files must be
        // valid JSON objects unless they are empty or null.
        var body = text == "" ? [] : new SerializedJsonContent(JsonParser.ParseObject(text)).Bytes;
        return new("200 OK", MimeTypes.JsonSerialized, body);
    }

    private sealed class Balance : IBalanceTables
    {
        /// <summary>
        /// The key is the top byte of an id, as in Coins.
        /// </summary>
        public IReadOnlyDictionary<int, string> Tables { get; } = new Dictionary<int, string> { [5] = "Currency" };

        public void Initialize() { }

        public string? GetDescription(uint id) => null;
    }
}
