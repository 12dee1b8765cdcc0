#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class StageOptions
{
    public string ProductName { get; init; }
    public IRenderDevice? Renderer { get; init; }
    public ISoundDevice? Sound { get; init; }
    public IInputDevice? Input { get; init; }
    public DateTime? TestClock { get; init; }
    public string Version { get; init; }
    public string PackageId { get; init; }
    public bool IsDebugBuild { get; init; }
    public string DataFolder { get; init; }
    public string PackedFolder { get; init; }
}
