namespace Talvo.Data;

/// <summary>How an item of the balance looks.</summary>
public abstract class UniqueItemData : ItemData
{
    /// <summary>The item's id in the balance.</summary>
    public uint UniqueID;
}

/// <summary>The same for kinds of items whose ids have names.</summary>
public abstract class UniqueItemData<TType> : UniqueItemData
    where TType : struct, Enum
{
    public TType Type;
}
