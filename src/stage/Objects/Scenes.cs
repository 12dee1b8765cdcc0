#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Scenes
{
    public static Scene Active { get; set; }

    public static Scene? Get(string name) => throw null!;

    public static Operation Load(string name) => throw null!;

    public static Operation Unload(string name) => throw null!;
}
