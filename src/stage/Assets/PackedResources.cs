/*
 * Gives the signatures for loading packed assets by path and unloading them; both bodies only
 * throw when called.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class PackedResources
{
    public static T? Load<T>(string path)
        where T : StageObject => throw null!;

    public static void Unload(StageObject asset) => throw null!;
}
