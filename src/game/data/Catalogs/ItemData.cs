using Stage;

namespace Talvo.Data;

/// <summary>Something with an icon.</summary>
[Authored]
public abstract class ItemData : IData
{
    public AssetData? SpriteData;
}
