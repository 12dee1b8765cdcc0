using System.Text.Json;

namespace Stage;

/// <summary>The raw data of an asset.</summary>
internal sealed record AssetContent(JsonElement Fields, byte[]? Bulk)
{
    /// <summary>The deserialized asset, if it has no dependencies.</summary>
    public StageObject? Asset { get; init; }
}
