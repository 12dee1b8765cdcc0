using System.Text.Json;

namespace Stage;

/// <summary>An asset as read from its bundle.</summary>
internal sealed record AssetContent(JsonElement Fields)
{
    /// <summary>The deserialized asset, if it has no dependencies.</summary>
    public StageObject? Asset { get; init; }
}
