using System.Diagnostics.CodeAnalysis;
using Korvat.Json;

namespace Korvat.Client.Network;

public static class KorvatWebResponseExtension
{
    /// <summary>Whether the request succeeded; its document may be the JSON null.</summary>
    public static bool HasValidJsonContent([NotNullWhen(true)] this KorvatWebResponse? response) =>
        response is { Success: true, Content.Data: not null };

    /// <summary>Whether the request succeeded with a JSON object, so that state can be read out of it.</summary>
    public static bool HasValidJObjectContent([NotNullWhen(true)] this KorvatWebResponse? response) =>
        response is { Success: true, Content.Data: JObject };
}
