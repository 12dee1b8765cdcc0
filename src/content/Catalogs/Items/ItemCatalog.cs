/*
 * Builds the common part of an item entry for the derived catalogs: its number, its type and its
 * sprite.
 */
using Talvo.Art.Screen;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Base class of catalogs whose entries are items of the balance.</summary>
internal abstract class ItemCatalog<TCatalog, TEntry, TType> : Catalog<TCatalog, TEntry>
    where TCatalog : DataBase<TEntry>, new()
    where TEntry : UniqueItemData<TType>, new()
    where TType : struct, Enum
{
    /// <summary>
    /// The number is the enum value, so a type with value 7 gets UniqueID 7, and a negative value
    /// throws an OverflowException. Without an icon the sprite stays null.
    /// </summary>
    protected TEntry Item(TType type, ScreenIcon? icon = null) =>
        new()
        {
            UniqueID = Convert.ToUInt32(type),
            Type = type,
            SpriteData = icon == null ? null : Asset(ItemIcons.NameOf(icon.Value)),
        };

    protected TEntry Item(TType type, string spriteName)
    {
        var item = Item(type);
        item.SpriteData = Asset(spriteName);
        return item;
    }
}
