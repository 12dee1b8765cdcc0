using System.Text.Json;

namespace Stage;

/// <summary>
/// An entry of a bundle's index. Small field sets, such as texture sizes and clip lengths, are stored inline; templates and data assets
/// have their own file.
/// </summary>
/// <param name="Needs">Addresses of the assets that this one refers to.</param>
internal sealed record BundleEntry(
    string Name,
    string Class,
    string[]? Parts,
    string[]? Needs,
    JsonElement? Fields,
    string? File,
    string? Bulk
);

internal sealed record BundleIndex(string Name, BundleEntry[] Assets);
