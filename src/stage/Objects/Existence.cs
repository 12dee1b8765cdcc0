using System.Diagnostics.CodeAnalysis;

namespace Stage;

public static class Existence
{
    /// <summary>Returns true if the reference is not null and not destroyed. It also works on interface references.</summary>
    public static bool Exists([NotNullWhen(true)] this object? obj) => obj is StageObject known ? !known.IsDestroyed : obj != null;
}
