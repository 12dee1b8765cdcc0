namespace Stage;

/// <summary>Start-up options of the engine. Without devices it runs headless.</summary>
public sealed record StageOptions
{
    public string ProductName { get; init; } = "Stage";
    public string Version { get; init; } = "";
    public string PackageId { get; init; } = "";
    public bool IsDebugBuild { get; init; }

    /// <summary>Null uses a folder named after the product in the user's local application data.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Null uses "packed" next to the executable.</summary>
    public string? PackedFolder { get; init; }
    public IRenderDevice? Renderer { get; init; }
    public ISoundDevice? Sound { get; init; }
    public IInputDevice? Input { get; init; }

    /// <summary>Receives the URLs that the game opens. Null passes them to the operating system.</summary>
    public Action<Uri>? UrlHandler { get; init; }

    /// <summary>If set, time starts at this value and advances only by each frame's delta. Null uses the real clocks.</summary>
    public DateTime? TestClock { get; init; }

    /// <summary>The window's colour while no camera renders to it.</summary>
    public Color Background { get; init; } = new(0, 0, 0);
}
