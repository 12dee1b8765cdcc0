#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Completion<T>
{
    public Task<T> Task { get; }

    public bool TrySet(T value) => throw null!;

    public bool TryFail(Exception fault) => throw null!;

    public bool TryCancel() => throw null!;
}
