namespace Talvo;

/// <summary>The result of an upgrade.</summary>
/// <param name="InventoryChanges">Null if the upgrade failed.</param>
public sealed record InventoryResponse(bool Success, InventoryChanges? InventoryChanges = null);
