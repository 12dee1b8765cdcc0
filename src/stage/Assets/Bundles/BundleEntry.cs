using System.Text.Json;

namespace Stage;

/// <summary>
/// A line of a bundle's index. Small assets stand in it whole, with the sizes of pictures and the lengths of sounds;
/// trees and data assets have a file of their own.
/// </summary>
/// <param name="Needs">The addresses of the assets that this one refers to.</param>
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
