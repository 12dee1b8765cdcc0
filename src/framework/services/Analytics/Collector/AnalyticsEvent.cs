using System.Text;
using Korvat.Json;

namespace Korvat.Analytics.Internal;

/// <summary>A queued analytics event. It is serialized only when sent or saved.</summary>
public sealed record AnalyticsEvent(string EventName, JObject Parameters)
{
    public JObject ToJson() => new() { ["EventName"] = EventName, ["Parameters"] = Parameters };

    public void WriteTo(StringBuilder builder) => ToJson().ToJson(builder);
}
