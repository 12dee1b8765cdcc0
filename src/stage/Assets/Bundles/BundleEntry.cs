using System.Text.Json;

namespace Stage;

/// <summary>
/// A line of a bundle's index. Small assets stand in it whole, with the sizes of pictures and the lengths of sounds;
/// trees and data assets have a file of their own.
/// </summary>
internal sealed record BundleEntry(string Name, string Class, string[]? Parts, JsonElement? Fields, string? File, string? Bulk);

internal sealed record BundleIndex(string Name, BundleEntry[] Assets);
