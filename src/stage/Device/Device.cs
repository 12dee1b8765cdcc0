using System.Globalization;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Information about the machine, its operating system and the user's language.</summary>
public static class Device
{
    /// <summary>The user's regional formats, read before <see cref="UseInvariantCulture"/>.</summary>
    private static readonly CultureInfo UserCulture;
    private static string? _installationId;

    static Device()
    {
        UserCulture = Culture = CultureInfo.CurrentCulture;
        HttpClient.DefaultProxy = new DirectLocalProxy(HttpClient.DefaultProxy);
    }

    public static string Model => "Desktop";
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>A random id, generated on the first start.</summary>
    public static string InstallationId => _installationId ??= ReadInstallationId(Path.Combine(Folders.Data, "installation"));

    /// <summary>Always true, because the server runs on this machine.</summary>
    public static bool HasNetwork => true;

    /// <summary>The display language of the operating system, which may differ from the language of the regional formats.</summary>
    public static SystemLanguage Language => LanguageOf(CultureInfo.CurrentUICulture);

    /// <summary>The culture for displaying numbers and dates. The program itself runs in the invariant culture.</summary>
    public static CultureInfo Culture { get; internal set; }

    /// <summary>Sets <see cref="Culture"/> to match the language of the displayed texts.</summary>
    /// <param name="languageCode">A two-letter ISO code.</param>
    public static void SetDisplayLanguage(string languageCode) => Culture = FormatsOf(languageCode, UserCulture);

    /// <summary>Makes files and logs independent of the user's formats. A program calls it first, because <see cref="Start"/> comes late.</summary>
    public static void UseInvariantCulture() =>
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

    internal static void Start(StageOptions options)
    {
        UseInvariantCulture();
        Application.Start(options);
        Folders.Start(options);
        Preferences.Start(Folders.Data);
        _installationId = null;
        Culture = UserCulture;
    }

    /// <summary>Returns the user's regional formats if they belong to the language, and otherwise the language's default formats.</summary>
    internal static CultureInfo FormatsOf(string languageCode, CultureInfo user)
    {
        if (user.TwoLetterISOLanguageName.Equals(languageCode, StringComparison.OrdinalIgnoreCase))
            return user;
        try
        {
            return CultureInfo.GetCultureInfo(languageCode);
        }
        catch (CultureNotFoundException)
        {
            // .NET may run without culture data, and then knows only this one.
            return CultureInfo.InvariantCulture;
        }
    }

    internal static SystemLanguage LanguageOf(CultureInfo culture) =>
        culture.TwoLetterISOLanguageName switch
        {
            "zh" => culture.Name.Contains("Hant") || culture.Parent.Name.Contains("Hant")
                ? SystemLanguage.ChineseTraditional
                : SystemLanguage.ChineseSimplified,
            "hr" or "sr" or "bs" => SystemLanguage.SerboCroatian,
            _ => Enum.TryParse<SystemLanguage>(culture.EnglishName.Split(' ')[0], out var language) ? language : SystemLanguage.Unknown,
        };

    private static string ReadInstallationId(string file)
    {
        if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file), out var known))
            return known.ToString();
        var made = Guid.NewGuid().ToString();
        File.WriteAllText(file, made);
        return made;
    }
}
