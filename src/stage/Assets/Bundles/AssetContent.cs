using System.Text.Json;

namespace Stage;

/// <summary>What the files of an asset hold.</summary>
internal sealed record AssetContent(JsonElement Fields, byte[]? Bulk)
{
    /// <summary>The asset itself, where it could be made without others.</summary>
    public StageObject? Whole { get; set; }
}
