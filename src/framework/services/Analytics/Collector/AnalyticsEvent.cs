using System.Text;
using Korvat.Json;

namespace Korvat.Analytics.Internal;

/// <summary>An event on its way to the collector. Its JSON text is made only when it is sent or stored.</summary>
public sealed record AnalyticsEvent(string EventName, JObject Parameters)
{
    public JObject ToJson() => new() { ["EventName"] = EventName, ["Parameters"] = Parameters };

    public void WriteTo(StringBuilder builder) => ToJson().ToJson(builder);
}
