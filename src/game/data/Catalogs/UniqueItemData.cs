namespace Talvo.Data;

/// <summary>The visual assets of a balance item.</summary>
public abstract class UniqueItemData : ItemData
{
    /// <summary>The item's id in the balance.</summary>
    public uint UniqueID;
}

/// <summary>A <see cref="UniqueItemData"/> whose ids are named by an enum.</summary>
public abstract class UniqueItemData<TType> : UniqueItemData
    where TType : struct, Enum
{
    public TType Type;
}
