/*
 * Loads the globe asset under this object's transform into a field passed by reference, then hands
 * the globe the level to show on each Init call.
 */
using Korvat.Core;
using Stage;
using Talvo.Data;
using LevelData = Talvo.Balance.Data.LevelData;

namespace Talvo.GUI;

/// <summary>Creates the briefing's globe on first use.</summary>
public class Globe3DSlot : Script
{
    private GUIGlobe3D? _item3D;

    public void Init(LevelData level)
    {
        ServiceLocator.Get<GUIService>().LoadAsset(GeneralAssetData.GetData().GUI_3DGlobe, ref _item3D, Transform);
        _item3D!.Set(level);
    }
}
