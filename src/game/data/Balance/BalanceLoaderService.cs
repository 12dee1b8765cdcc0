using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Network;
using Korvat.Security;
using Stage;
using Talvo.Data;

namespace Talvo.Balance;

/// <summary>
/// Loads the balance document: from the local cache while the server names the same file, otherwise from the asset server. The file is
/// encrypted in transit and in the cache.
/// </summary>
public class BalanceLoaderService : IService
{
    private readonly CryptoService _cryptoService = ServiceLocator.Get<CryptoService>();

    /// <summary>The document of the last load.</summary>
    public JObject? BalanceData { get; private set; }

    public void Initialize() { }

    /// <param name="forceReloadData">Bypasses the cache, because the server has changed.</param>
    public async Task LoadAsync(string assetURL, string filepath, bool forceReloadData)
    {
        ArgumentNullException.ThrowIfNull(filepath);
        if (!forceReloadData && filepath == Preferences.GetString(PlayerPrefKeys.FilePath))
        {
            if (TryLoadFromPlayerPrefs())
                return;
            Log.Error("Error when loading balance form playerprefs! Try to download...");
        }
        BalanceData = await CallDownloadBalance(filepath, assetURL);
    }

    /// <summary>Returns an empty object if nothing is cached or the cache cannot be decrypted.</summary>
    public JObject LoadFromPlayerPrefs() => JsonParser.ParseObject(SecuredPlayerPrefs.GetString(PlayerPrefKeys.Balance, ""));

    public async Task<JObject> CallDownloadBalance(string filePath, string assetURL)
    {
        Log.Info("loading balance...");
        var document = await DownloadBalance(filePath, assetURL);
        Log.Info("Balance downloading finished");
        Preferences.SetString(PlayerPrefKeys.FilePath, filePath);
        return document;
    }

    public async Task<JObject> DownloadBalance(string filePath, string assetURL)
    {
        var response = await new HttpService(assetURL).GetAsync(
            new GetRequest(assetURL, filePath, HttpContentType.None),
            sendDefaultParams: false,
            sendDefaultHostHeader: false,
            throwException: false,
            HttpContentType.None
        );
        if (response is not { Success: true, Content.Bytes: { Length: > 0 } bytes })
            throw new DataLoaderException("Balance downloading error!", response);
        var encrypted = _cryptoService.ConvertBytesToString(bytes);
        var text = _cryptoService.DecryptStringAES(encrypted);
        SecuredPlayerPrefs.SetEncryptedString(PlayerPrefKeys.Balance, encrypted);
        return JsonParser.ParseObject(text);
    }

    private bool TryLoadFromPlayerPrefs()
    {
        try
        {
            BalanceData = LoadFromPlayerPrefs();
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception))
        {
            return false;
        }
        return BalanceData.Count > 0;
    }

    private static class PlayerPrefKeys
    {
        public static string Balance => EnvironmentPrefixGenerator.AddEnvironmentPrefix("_savbal");
        public static string FilePath => EnvironmentPrefixGenerator.AddEnvironmentPrefix("_balanceFilePath");
    }
}
