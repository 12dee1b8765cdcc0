using Korvat.Core;

namespace Korvat.Logging;

/// <summary>The context of all loggers that were given none. It bears the product's name once the framework has started.</summary>
public sealed class RootDiagnosticContext() : DiagnosticContext("")
{
    public override string? Name => Framework.ProductName;
}
