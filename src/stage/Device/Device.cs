using System.Globalization;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>The machine that the program runs on, told as a phone would.</summary>
public static class Device
{
    private static string? _installationId;

    /// <summary>Comes before <see cref="Start"/>, which leaves the player's culture.</summary>
    static Device()
    {
        Culture = CultureInfo.CurrentCulture;
        HttpClient.DefaultProxy = new DirectLocalProxy(HttpClient.DefaultProxy);
    }

    public static string Model => "Desktop";
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>Random, made at the first start.</summary>
    public static string InstallationId => _installationId ??= ReadInstallationId(Path.Combine(Folders.Data, "installation"));
    public static bool IsHandheld => false;

    /// <summary>The server is on this machine.</summary>
    public static bool HasNetwork => true;
    public static SystemLanguage Language => LanguageOf(Culture);

    /// <summary>The player's own, for dates on the screen. The program itself runs in the invariant one.</summary>
    public static CultureInfo Culture { get; }

    internal static void Start(StageOptions options)
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Application.Start(options);
        Folders.Start(options);
        Preferences.Start(Folders.Data);
        _installationId = null;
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
