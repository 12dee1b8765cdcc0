using System.Text;

namespace Korvat.Network;

/// <summary>A URL-encoded form; fields keep their insertion order.</summary>
public sealed class WWWFormUrlEncodedContent : IHttpContent, IParameterizedContent
{
    private readonly OrderedDictionary<string, string> _fields;

    public WWWFormUrlEncodedContent() => _fields = [];

    public WWWFormUrlEncodedContent(IEnumerable<KeyValuePair<string, string>> fields) => _fields = new(fields);

    public byte[] Bytes => Encoding.UTF8.GetBytes(ToString());

    public HttpContentType ContentType => HttpContentType.WWWFormUrlEncoded;

    /// <param name="value">Must be a string.</param>
    public void Add(string key, object? value) => _fields.Add(key, (string)value!);

    public override string ToString() => string.Join('&', _fields.Select(field => $"{Encode(field.Key)}={Encode(field.Value)}"));

    public IHttpContent Clone() => new WWWFormUrlEncodedContent(_fields);

    /// <summary>Form encoding differs from URI escaping in three characters.</summary>
    private static string Encode(string text) => Uri.EscapeDataString(text).Replace("%20", "+").Replace("%2A", "*").Replace("~", "%7E");
}
