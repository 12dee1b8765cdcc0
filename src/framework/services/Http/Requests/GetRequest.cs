/*
 * Describes a GET request with its query parameters, kept in insertion order. The constructor and
 * both AddParameters overloads go through AddParameter, so a duplicate key throws whichever way it
 * comes in.
 */
using Korvat.Json;
using Korvat.Network;

namespace Korvat.Client.Network;

public sealed class GetRequest : HttpRequest
{
    public GetRequest(string? endpoint)
        : base(endpoint, HttpContentType.Json) { }

    public GetRequest(string? host, string? endpoint, HttpContentType accept = HttpContentType.Json)
        : base(host, endpoint, accept) { }

    /// <summary>
    /// Copies the pairs, so later changes to the source collection do not affect this request.
    /// </summary>
    public GetRequest(string? host, string? endpoint, HttpContentType accept, IEnumerable<KeyValuePair<string, string>>? parameters)
        : base(host, endpoint, accept) => AddParameters(parameters);

    /// <summary>The query parameters.</summary>
    public OrderedDictionary<string, string> Parameters { get; set; } = [];

    /// <exception cref="ArgumentException">The parameter already exists.</exception>
    public void AddParameter(string key, string value) => Parameters.Add(key, value);

    /// <summary>
    /// Null adds nothing. If a duplicate throws midway, the pairs before it stay added.
    /// </summary>
    public void AddParameters(IEnumerable<KeyValuePair<string, string>>? parameters)
    {
        foreach (var (key, value) in parameters ?? [])
            AddParameter(key, value);
    }

    /// <summary>Adds each member as JSON, so strings keep their quotes.</summary>
    public void AddParameters(JObject? parameters)
    {
        // A string member ab becomes "ab" with quotes, while the number 5 becomes 5. A null object
        // adds nothing.
        foreach (var (key, value) in parameters ?? JObject.Empty)
            AddParameter(key, value.ToJson());
    }
}
