using System.Diagnostics.CodeAnalysis;
using Korvat.Json;

namespace Korvat.Client.Network;

public static class KorvatWebResponseExtension
{
    /// <summary>True if the request succeeded; the body may be JSON null.</summary>
    public static bool HasValidJsonContent([NotNullWhen(true)] this KorvatWebResponse? response) =>
        response is { Success: true, Content.Data: not null };

    /// <summary>True if the request succeeded and the body is a JSON object.</summary>
    public static bool HasValidJObjectContent([NotNullWhen(true)] this KorvatWebResponse? response) =>
        response is { Success: true, Content.Data: JObject };
}
