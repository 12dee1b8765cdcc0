#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public static class Preferences
{
    public static bool Has(string key) => throw null!;

    public static string GetText(string key, string whenAbsent = "") => throw null!;

    public static void SetText(string key, string value) => throw null!;

    public static int GetInt(string key, int whenAbsent = 0) => throw null!;

    public static void SetInt(string key, int value) => throw null!;

    public static void Delete(string key) => throw null!;

    public static void DeleteAll() => throw null!;
}
