/*
 * Lists the sound and music managers to create at startup; GetOnStart returns the catalog's own
 * array.
 */
using Stage;

namespace Talvo.Data;

/// <summary>Assets that are instantiated before the first menu.</summary>
[Authored]
public class OnStartData : IData
{
    public AssetData SoundManager = new();
    public AssetData MusicManager = new();
    public AssetData GuiSoundManager = new();

    public static OnStartData[] GetOnStart() => AssetDataBase.All<OnStartData>(DataBaseType.OnStart);

    /// <summary>
    /// The temporary array holds references, so Process acts on the entry's own assets.
    /// </summary>
    public void Process() => AssetDataUtil.Process([SoundManager, MusicManager, GuiSoundManager]);
}

public class OnStartDataBase : DataBase<OnStartData>;
