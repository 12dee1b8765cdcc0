namespace Stage;

/// <summary>The program's folders. Callers must reduce file names from untrusted sources to letters, digits, "-" and "_".</summary>
public static class Folders
{
    private static string _pictures = "";

    /// <summary>Persistent data.</summary>
    public static string Data { get; private set; } = "";

    /// <summary>May be deleted at any time.</summary>
    public static string Cache { get; private set; } = "";

    /// <summary>Read-only content next to the executable.</summary>
    public static string Packed { get; private set; } = "";

    /// <summary>A folder in the user's Pictures folder, created on first use.</summary>
    public static string Pictures => Directory.CreateDirectory(_pictures).FullName;

    internal static void Start(StageOptions options)
    {
        Data = options.DataFolder ?? DataOf(options.ProductName);
        Cache = Path.Combine(Data, "cache");
        Packed = options.PackedFolder ?? Path.Combine(AppContext.BaseDirectory, "packed");
        _pictures =
            options.DataFolder == null ? Under(Environment.SpecialFolder.MyPictures, options.ProductName) : Path.Combine(Data, "pictures");
        Directory.CreateDirectory(Data);
        if (File.Exists(Cache))
            DataFolder.SetAside(Cache);
        Directory.CreateDirectory(Cache);
    }

    /// <summary>The default data folder of a product.</summary>
    public static string DataOf(string product) => Under(Environment.SpecialFolder.LocalApplicationData, product);

    private static string Under(Environment.SpecialFolder folder, string product) =>
        Path.Combine(Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify), product);
}
