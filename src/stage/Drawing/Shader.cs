/*
 * Offers shader lookup by name, which may yield null, and one static set of values outside any
 * instance.
 */
#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Shader : StageObject
{
    public static ShaderValues Globals { get; }

    public static Shader? Find(string name) => throw null!;
}
