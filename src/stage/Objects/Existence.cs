using System.Diagnostics.CodeAnalysis;

namespace Stage;

public static class Existence
{
    /// <summary>The one test for "set, there, not destroyed". It works on interface references too.</summary>
    public static bool Exists([NotNullWhen(true)] this object? thing) => thing is StageObject known ? !known.IsGone : thing != null;
}
