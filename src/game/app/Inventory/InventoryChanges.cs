namespace Talvo;

/// <summary>What the player gained with one answer of the server.</summary>
public sealed class InventoryChanges
{
    /// <summary>The item that the request was about; 0 where it was about none.</summary>
    public uint Id { get; set; }
}
