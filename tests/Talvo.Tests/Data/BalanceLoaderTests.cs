using System.Text;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Model;
using Korvat.Security;
using Korvat.Tests;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Tests.Data;

public sealed class BalanceLoaderTests : ServiceTest
{
    private readonly TestServer _server = new();

    public BalanceLoaderTests()
    {
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<ClientInfoService>(info => info.SetEnvironmentType(EnvironmentType.PRODUCTION));
        Serve("""{"version": 1}""");
    }

    public override void Dispose()
    {
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_balance_is_downloaded_once_for_each_file_that_the_server_names()
    {
        Assert.Equal(1, Load("balance_1"));
        Serve("""{"version": 2}""");
        Assert.Equal(1, Load("balance_1"));
        Assert.Equal(2, Load("balance_2"));

        Assert.Equal(["GET /balance_1", "GET /balance_2"], _server.Requests.Select(request => request.Line.TrimEnd('?')));
        Assert.DoesNotContain("version", Preferences.GetText("PRODUCTION__savbal"));
    }

    [Fact]
    public void A_balance_of_another_server_is_not_taken_for_its_own()
    {
        Load("balance");
        Serve("""{"version": 2}""");

        Assert.Equal(2, Load("balance", force: true));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("no cipher text")]
    public void A_balance_that_got_lost_on_the_device_is_downloaded_again(string? kept)
    {
        Load("balance");
        if (kept == null)
            Preferences.Delete("PRODUCTION__savbal");
        else
            Preferences.SetText("PRODUCTION__savbal", kept);
        Serve("""{"version": 2}""");
        TakeLog();

        Assert.Equal(2, Load("balance"));

        Assert.Contains("Error: Error when loading balance form playerprefs! Try to download...", TakeLog());
        Assert.Equal(2, Load("balance"));
        Assert.Equal(2, _server.Requests.Count);
    }

    [Fact]
    public void A_download_that_fails_is_reported_and_leaves_nothing()
    {
        _server.AlwaysSend(Answer.Json("{}", "404 Not Found"));

        var fault = Assert.Throws<DataLoaderException>(() => Load("balance"));

        Assert.Equal("Balance downloading error!", fault.Message);
        Assert.Equal(404, (int)fault.KorvatResponse!.StatusCode);
        Assert.False(Preferences.Has("PRODUCTION__balanceFilePath"));
    }

    [Fact]
    public void A_balance_that_cannot_be_read_is_downloaded_again_the_next_time()
    {
        Serve("no document");
        Assert.ThrowsAny<Exception>(() => Load("balance"));
        Serve("""{"version": 2}""");

        Assert.Equal(2, Load("balance"));
    }

    private int Load(string file, bool force = false)
    {
        var loader = new BalanceLoaderService();
        Finish(loader.LoadAsync(_server.Address, file, force));
        return loader.BalanceData!["version"];
    }

    private void Serve(string document) =>
        _server.AlwaysSend(
            new("200 OK", "application/octet-stream", ServiceLocator.Find<CryptoService>()!.EncryptStringAESToBytes(document))
        );
}
