/*
 * Runs the client's own HTTP, balance and localization services against a server started for the
 * test, where other tests use a test client. The services are bound first and the host name is set
 * before any request. The configuration and the login then lead to the balance file, which is
 * decrypted and parsed, and the texts are loaded last.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Network;
using Korvat.Security;
using Korvat.Tests;
using Stage;
using Talvo.Balance;

namespace Talvo.Server.Tests;

/// <summary>The game's own services on a real server.</summary>
public sealed class GameClientTests : ServiceTest
{
    private readonly GameServer _server;

    public GameClientTests() => _server = new(new() { DataFolder = Folders.Data });

    public override void Dispose()
    {
        // The server works in the test's data folder, so it stops before the base class ends.
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void The_game_reads_the_balance_and_the_languages()
    {
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        ServiceLocator.Bind<BalanceService>(BindType.Lazy);
        ServiceLocator.Bind<LocalizationService>(BindType.Lazy);
        var http = ServiceLocator.Find<IHttpService>()!;
        http.HostName = TestClient.AddressOf(_server.Connection);
        var configuration = Post("get_client_configuration");
        // The configuration is requested without this identifier; the login and the requests after
        // it carry it.
        http.AddDefaultParam("guid", $"{Guid.NewGuid()}");
        var login = Post("account/login");

        // The address takes its base from the configuration and its path from the login, so both
        // answers must be there first.
        var file = Finish(http.GetAsync(new(configuration["asseturl"], login["filePath"]), false, false, false, HttpContentType.None));
        var balance = ServiceLocator.Find<BalanceService>()!;
        balance.InitBalance(JsonParser.ParseObject(ServiceLocator.Find<CryptoService>()!.DecryptBytesAES(file.Content!.Bytes!)));
        var texts = ServiceLocator.Find<LocalizationService>()!;
        Finish(texts.LoadAsync(configuration, forceReloadData: false));
        // The languages to select from are read only after the texts have loaded.
        Finish(texts.ChangeLocalization(texts.SelectableLanguages.First(language => language.Name == "Français")));

        Assert.Equal("Pièces", texts.GetLocalizationName((uint)CurrencyType.SoftCurrency));

        JObject Post(string endpoint) =>
            Finish(http.PostAsync(new(endpoint, new JObject(), HttpContentType.Json), true, true, false, HttpContentType.None))
                .Content!.Data.AsObject();
    }
}
