namespace Stage;

/// <summary>What a program tells the stage at its start. Without devices it runs all the same, unseen and unheard.</summary>
public sealed class StageOptions
{
    public string ProductName { get; init; } = "Stage";
    public string Version { get; init; } = "";
    public string PackageId { get; init; } = "";
    public bool IsDebugBuild { get; init; }

    /// <summary>Null: the user's own folder for programs, by the product's name.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Null: "packed" beside the program.</summary>
    public string? PackedFolder { get; init; }
    public IRenderDevice? Renderer { get; init; }
    public ISoundDevice? Sound { get; init; }
    public IInputDevice? Input { get; init; }

    /// <summary>Null: real clocks. Else time begins here and goes on by what each frame is given.</summary>
    public DateTime? TestClock { get; init; }

    /// <summary>What the window shows while no camera draws on it.</summary>
    public Color Background { get; init; } = new(0, 0, 0);
}
