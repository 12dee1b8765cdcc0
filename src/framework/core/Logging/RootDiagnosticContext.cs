using Korvat.Core;

namespace Korvat.Logging;

/// <summary>The default diagnostic context. It is named after the product once the framework has started.</summary>
public sealed class RootDiagnosticContext() : DiagnosticContext("")
{
    public override string? Name => Framework.ProductName;
}
