namespace Talvo.Data;

/// <summary>How an item of the balance looks.</summary>
public abstract class UniqueItemData : ItemData
{
    /// <summary>The item's id in the balance.</summary>
    public uint UniqueID;
}
