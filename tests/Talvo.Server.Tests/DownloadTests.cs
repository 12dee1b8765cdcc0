/*
 * Checks what a client can download: texts, balance and bundles. The constructor gives each test
 * its own folder of packed files with a tiny bundle, which the tests may edit. Clients learn the
 * paths from the login and the client configuration, and the tests compare or load exactly these.
 */
namespace Talvo.Server.Tests;

public class DownloadTests : ServerTest
{
    private readonly string _bundle;

    public DownloadTests()
    {
        var packed = Directory.CreateDirectory(Path.Combine(Folder, "packed")).FullName;
        foreach (var file in new[] { "balance.json", "languages.json" })
            File.Copy(Path.Combine(Packed, file), Path.Combine(packed, file));
        // Packed is redirected only after the copying, which still needs the old folder. From here
        // on, edits do not reach the shared files.
        Packed = packed;
        _bundle = Path.Combine(Directory.CreateDirectory(Path.Combine(packed, "downloads")).FullName, "snow.bundle");
        File.WriteAllText(_bundle, "flakes");
    }

    [Fact]
    public async Task Every_language_comes_in_the_form_that_the_game_reads()
    {
        var languages = (await Player.Send("get_client_configuration"))["localizationinfo"].AsArray();

        // The order counts as well: the entry with the empty code, named "DefaultText", has to
        // come first.
        Assert.Equal(
            ["", "EN", "FR", "DE", "IT", "JA", "KO", "PT", "RU", "ES"],
            languages.Select(language => language["languageCode"].AsString())
        );
        Assert.Equal("DefaultText", languages[0]["name"].AsString());
        foreach (var language in languages)
        {
            var texts = JObject.Deserialize(new(new MemoryStream(await Player.Download(language["fileName"]!))));
            Assert.NotEqual("", texts["Loading_Login"].AsString());
        }
    }

    [Fact]
    public async Task What_has_changed_gets_a_new_path()
    {
        var (balance, bundle) = await Paths();
        Assert.Equal("flakes"u8.ToArray(), await Player.Download(bundle));

        // A restart alone must keep both paths, so the differences further down can only come from
        // the new content.
        Restart();
        Assert.Equal((balance, bundle), await Paths());

        File.WriteAllText(_bundle, "more flakes");
        // The replacement depends on this exact spelling without a space. If the text is not
        // found, the balance stays the same and its path does not change.
        File.WriteAllText(
            Path.Combine(Packed, "balance.json"),
            File.ReadAllText(Path.Combine(Packed, "balance.json")).Replace("\"version\":1", "\"version\":2")
        );
        Restart();
        var (newBalance, newBundle) = await Paths();
        Assert.NotEqual(balance, newBalance);
        Assert.NotEqual(bundle, newBundle);

        async Task<(string Balance, string Bundle)> Paths() =>
            (
                (await Player.Login())["filePath"].AsString(),
                (await Player.Send("get_client_configuration"))["assetbundleinfo"][0]["filepath"].AsString()
            );
    }

    [Theory]
    [InlineData("assets/../players.db")]
    [InlineData("assets/%2e%2e/players.db")]
    [InlineData("assets/balance.json")]
    public async Task Nothing_else_can_be_loaded(string path)
    {
        // Uri would normally resolve "..", also in its encoded form, before sending. The option
        // passes the path on as written, so the server itself has to refuse it.
        using var request = new HttpRequestMessage(
            HttpMethod.Get,
            new Uri($"{Address}/{path}", new UriCreationOptions { DangerousDisablePathAndQueryCanonicalization = true })
        );
        Assert.Equal((int)TalvoServerErrorCode.WrongEndpoint, (int)(await Player.SendRaw(request)).Body["errorcode"]);
    }
}
