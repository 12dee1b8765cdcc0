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
/// Gets the balance document: from the device while the server names the same file, else from the asset server. The file is
/// encrypted on its way and on the device.
/// </summary>
public class BalanceLoaderService : IService
{
    private readonly CryptoService _cryptoService = ServiceLocator.Find<CryptoService>()!;

    /// <summary>What the last load found.</summary>
    public JObject? BalanceData { get; private set; }

    public void Initialize() { }

    /// <param name="forceReloadData">Do not trust what is on the device: the server has become another one.</param>
    public async Task LoadAsync(string assetURL, string filepath, bool forceReloadData)
    {
        ArgumentNullException.ThrowIfNull(filepath);
        if (!forceReloadData && filepath == Preferences.GetText(PlayerPrefKeys.FilePath))
        {
            if (TryLoadFromPlayerPrefs())
                return;
            Log.Error("Error when loading balance form playerprefs! Try to download...");
        }
        BalanceData = await CallDownloadBalance(filepath, assetURL);
    }

    /// <summary>The empty object when there is none, or none that can be decrypted.</summary>
    public JObject LoadFromPlayerPrefs() => JsonParser.ParseObject(SecuredPlayerPrefs.GetString(PlayerPrefKeys.Balance, ""));

    public async Task<JObject> CallDownloadBalance(string filePath, string assetURL)
    {
        Log.Info("loading balance...");
        var document = await DownloadBalance(filePath, assetURL);
        Log.Info("Balance downloading finished");
        Preferences.SetText(PlayerPrefKeys.FilePath, filePath);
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
        catch (JsonParseException)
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
