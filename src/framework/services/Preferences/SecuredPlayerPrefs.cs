/*
 * Stores typed values as encrypted text. The typed setters convert to text and end in SetString,
 * while the getters share Read, which decrypts, parses and falls back to the default. All of them
 * use one CryptoService, looked up on first use and kept until OnWillRestartApp drops it.
 */
using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Korvat.Security;

/// <summary>
/// Preferences with plain keys and encrypted values. An unreadable value is logged and kept, and the default is returned.
/// </summary>
public static class SecuredPlayerPrefs
{
    private static readonly ILog _log = LogSystem.GetLogger(typeof(SecuredPlayerPrefs));
    private static CryptoService? _cryptoService;

    /// <summary>
    /// Without a bound service the setters throw. In the getters Read catches the exception, so
    /// they log it and return the default.
    /// </summary>
    public static CryptoService Crypto =>
        _cryptoService ??= ServiceLocator.Find<CryptoService>() ?? throw new InvalidOperationException("No CryptoService is bound.");

    /// <summary>Throws for an empty string.</summary>
    public static void SetString(string key, string value) => SetEncryptedString(key, Crypto.EncryptStringAES(value));

    /// <summary>Stores a value that is already encrypted.</summary>
    public static void SetEncryptedString(string key, string encrypted) => Preferences.SetString(key, encrypted);

    public static string GetString(string key, string defaultValue) => Read(key, defaultValue, static text => text);

    public static void SetInt(string key, int value) => SetString(key, value.ToString());

    public static int GetInt(string key, int defaultValue) => Read(key, defaultValue, int.Parse);

    public static void SetLong(string key, long value) => SetString(key, value.ToString());

    public static long GetLong(string key, long defaultValue) => Read(key, defaultValue, long.Parse);

    public static void SetFloat(string key, float value) => SetString(key, value.ToString());

    public static float GetFloat(string key, float defaultValue) => Read(key, defaultValue, float.Parse);

    /// <summary>
    /// Only the ticks are stored, so the value comes back with DateTimeKind.Unspecified.
    /// </summary>
    public static void SetDateTime(string key, DateTime value) => SetLong(key, value.Ticks);

    /// <summary>
    /// Text that is not a number gives the default without a warning; ticks outside the DateTime
    /// range throw and are handled in Read.
    /// </summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue) =>
        Read(key, defaultValue, text => long.TryParse(text, out var ticks) ? new DateTime(ticks) : defaultValue);

    public static bool HasKey(string key) => Preferences.Has(key);

    public static void DeleteKey(string key) => Preferences.Delete(key);

    /// <summary>Deletes all preferences, including unencrypted ones.</summary>
    public static void DeleteAll() => Preferences.DeleteAll();

    public static void RegisterRestartDispatch(Dispatch restart) => restart.AddListener(OnWillRestartApp);

    /// <summary>
    /// The next access looks the service up again, so a restarted app does not keep using the
    /// previous instance.
    /// </summary>
    public static void OnWillRestartApp() => _cryptoService = null;

    private static T Read<T>(string key, T defaultValue, Func<string, T> parse)
    {
        // An absent key is a normal case: it returns before the CryptoService is needed and logs
        // nothing.
        if (!HasKey(key))
            return defaultValue;
        try
        {
            // Decrypting and parsing share the try, so a failure in either gives the default.
            return parse(Crypto.DecryptStringAES(Preferences.GetString(key)));
        }
        catch (Exception exception)
        {
            _log.Warn("The preference '{0}' cannot be read: {1}", key, exception.Message);
            return defaultValue;
        }
    }
}
