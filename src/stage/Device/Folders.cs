namespace Stage;

/// <summary>Where files lie. Names that come from texts or servers are cut down to letters, digits, "-" and "_" first.</summary>
public static class Folders
{
    private static string _pictures = "";

    /// <summary>Is kept.</summary>
    public static string Data { get; private set; } = "";

    /// <summary>May be emptied at any time.</summary>
    public static string Cache { get; private set; } = "";

    /// <summary>Beside the program, read only.</summary>
    public static string Packed { get; private set; } = "";

    /// <summary>Among the player's own pictures. The folder is made at its first use.</summary>
    public static string Pictures => Directory.CreateDirectory(_pictures).FullName;

    internal static void Start(StageOptions options)
    {
        Data = options.DataFolder ?? DataOf(options.ProductName);
        Cache = Path.Combine(Data, "cache");
        Packed = options.PackedFolder ?? Path.Combine(AppContext.BaseDirectory, "packed");
        _pictures =
            options.DataFolder == null ? Below(Environment.SpecialFolder.MyPictures, options.ProductName) : Path.Combine(Data, "pictures");
        Directory.CreateDirectory(Data);
        Directory.CreateDirectory(Cache);
    }

    /// <summary>Where a product keeps its data unless somebody says otherwise.</summary>
    public static string DataOf(string product) => Below(Environment.SpecialFolder.LocalApplicationData, product);

    private static string Below(Environment.SpecialFolder folder, string product) =>
        Path.Combine(Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify), product);
}
