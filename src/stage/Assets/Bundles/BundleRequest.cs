#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class BundleRequest : Operation
{
    public AssetBundle? Bundle { get; }
    public ulong ReceivedBytes { get; }
    public int ResponseCode { get; }
    public bool IsHttpError { get; }
    public bool IsNetworkError { get; }
    public string? Error { get; }
}
