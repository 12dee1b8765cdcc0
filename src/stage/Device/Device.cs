using System.Globalization;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Information about the machine, in the terms of a mobile device.</summary>
public static class Device
{
    private static string? _installationId;

    /// <summary>Captures the user's culture before <see cref="Start"/> switches to the invariant culture.</summary>
    static Device()
    {
        Culture = CultureInfo.CurrentCulture;
        HttpClient.DefaultProxy = new DirectLocalProxy(HttpClient.DefaultProxy);
    }

    public static string Model => "Desktop";
    public static string OperatingSystem => RuntimeInformation.OSDescription;

    /// <summary>A random id, generated on the first start.</summary>
    public static string InstallationId => _installationId ??= ReadInstallationId(Path.Combine(Folders.Data, "installation"));
    public static bool IsHandheld => false;

    /// <summary>Always true, because the server runs on this machine.</summary>
    public static bool HasNetwork => true;
    public static SystemLanguage Language => LanguageOf(Culture);

    /// <summary>The user's culture, for displaying dates. The program itself runs in the invariant culture.</summary>
    public static CultureInfo Culture { get; internal set; }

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
