using Stage;

namespace Talvo.Data;

/// <summary>A catalog entry with an icon.</summary>
[Authored]
public abstract class ItemData : IData
{
    public AssetData? SpriteData;
}
