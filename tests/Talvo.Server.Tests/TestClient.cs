/*
 * Posts JSON to the game server and keeps the player's credentials. Register and Login store the
 * guid and token of the response in Identity, and Post adds them to each later body, so one of the
 * two has to come first for requests that need a player. Send and SendRefused build on Post and
 * check the status, and Post hands over to SendRaw, where the response is parsed and checked.
 */
using System.Net;
using System.Text;
using Korvat.Security;
using Talvo.Balance;

namespace Talvo.Server.Tests;

/// <summary>A minimal HTTP client that checks every response against the <see cref="ResponseContract"/>.</summary>
public sealed class TestClient(string address) : IDisposable
{
    private readonly HttpClient _http = new();

    public JObject Identity { get; set; } = [];

    public void Dispose() => _http.Dispose();

    /// <summary>Sends a request that must succeed.</summary>
    public async Task<JObject> Send(string endpoint, JObject? body = null, string? idempotencyKey = null)
    {
        var (status, json) = await Post(endpoint, body, idempotencyKey);
        Assert.True(status == HttpStatusCode.OK, $"{endpoint}: {json.ToJson()}");
        return json;
    }

    /// <summary>Sends a request that must be refused and returns the error code.</summary>
    public async Task<TalvoServerErrorCode> SendRefused(string endpoint, JObject? body = null)
    {
        var (status, json) = await Post(endpoint, body);
        Assert.Equal(HttpStatusCode.BadRequest, status);
        return (TalvoServerErrorCode)(int)json["errorcode"];
    }

    public async Task<(HttpStatusCode Status, JObject Body)> Post(string endpoint, JObject? body = null, string? idempotencyKey = null)
    {
        // Works on a deep copy, so the caller can send the same body again. Keys already in the
        // body win over Identity, which lets a test send another guid or token.
        var content = JObject.MergeObjects(new(body, deepCopy: true), Identity, overwriteExistingKeys: false).ToJson();
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{endpoint}");
        request.Content = new StringContent(content, Encoding.UTF8, "application/json");
        request.Headers.Add(GameRequests.IdempotencyKey, idempotencyKey);
        return await SendRaw(request);
    }

    public async Task<(HttpStatusCode Status, JObject Body)> SendRaw(HttpRequestMessage request)
    {
        using var response = await _http.SendAsync(request);
        var text = await response.Content.ReadAsStringAsync();
        var json = JsonParser.ParseObject(text);
        // The contract goes by endpoint, so the address is cut off and "account/login" remains.
        ResponseContract.Check(request.RequestUri!.AbsoluteUri.Replace($"{address}/", ""), response.StatusCode, json);
        // Rejects numbers in exponent form, such as :1.5E+07; a quoted value does not match,
        // because the quote stands between the colon and the digits.
        Assert.DoesNotMatch("""[:\[,]-?[\d.]+E""", text);
        return (response.StatusCode, json);
    }

    public async Task<JObject> Register() =>
        Identify(
            await Send(
                "account/register",
                new()
                {
                    ["name"] = "",
                    ["age"] = 18,
                    ["l"] = 10,
                }
            )
        );

    public async Task<JObject> Login() => Identify(await Send("account/login"));

    public async Task<byte[]> Download(string path)
    {
        var configuration = await Send("get_client_configuration");
        // Fetched without Post, so no identity is sent and the contract is not checked for the
        // file itself.
        return await _http.GetByteArrayAsync($"{configuration["asseturl"].AsString()}/{path}?");
    }

    /// <summary>Downloads the balance named by a login response.</summary>
    public async Task<BalanceService> LoadBalance(JObject login)
    {
        var balance = new BalanceService();
        balance.InitBalance(JsonParser.ParseObject(new CryptoService().DecryptBytesAES(await Download(login["filePath"]!))));
        return balance;
    }

    private JObject Identify(JObject json)
    {
        Identity = new() { ["guid"] = json["guid"], ["tkn"] = json["tkn"] };
        return json;
    }
}
