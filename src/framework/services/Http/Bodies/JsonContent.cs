using System.Text;
using Korvat.Json;

namespace Korvat.Network;

/// <summary>A JSON request body. It copies the value it is given.</summary>
public class JsonContent : IHttpContent, IParameterizedContent
{
    private JValue? _content;

    public JsonContent() { }

    public JsonContent(JValue value) => _content = value.DeepCopy();

    public virtual byte[] Bytes => Encoding.UTF8.GetBytes(Value.ToJson());

    public virtual HttpContentType ContentType => HttpContentType.Json;

    /// <summary>A copy of the object or array; null for any other value.</summary>
    public JValue? Content => _content is JObject or JArray ? _content.DeepCopy() : null;

    protected JValue Value => _content ?? throw new InvalidOperationException("The JSON body has no value yet.");

    /// <summary>Adds an object member. An empty body becomes an object; a body of another type is left unchanged.</summary>
    public void Add(string key, object? value)
    {
        _content ??= new JObject();
        (_content as JObject)?.Add(key, value as JValue ?? JValue.FromObject(value));
    }

    /// <summary>Adds an array element. An empty body becomes an array; a body of another type is left unchanged.</summary>
    public void Add(JValue value)
    {
        _content ??= new JArray();
        (_content as JArray)?.Add(value);
    }

    public void SetJsonContent(string text) => _content = JsonParser.ParseValue(text);

    public override string ToString() => _content?.ToString() ?? "";

    public virtual IHttpContent Clone() => new JsonContent(Value);
}
