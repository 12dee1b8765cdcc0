using Korvat.Core;
using Korvat.GUIEngine.Components;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <summary>
/// A binding that shows the box row in its field in 3D. An <see cref="eMysteryBox3DState"/> in the field animates that box.
/// </summary>
public class MysteryBox3DSlot : DataBinding
{
    private GUIMysteryBox3D? _item3D;

    protected override void OnDataChange(object?[]? values)
    {
        switch (values)
        {
            case [eMysteryBox3DState.Jump, ..]:
                _item3D?.PlayJumpAnim();
                break;
            case [eMysteryBox3DState.Open, ..]:
                _item3D?.PlayOpenAnim();
                break;
            case [BuyableBalanceData row, ..]:
                ServiceLocator
                    .Get<GUIService>()
                    .LoadAsset(Data.GUIPanelData.GetData(GUIMysteryBox3D.PanelName)?.GUIPanel, ref _item3D, Transform);
                _item3D?.SetItem(row);
                break;
        }
    }
}

public enum eMysteryBox3DState
{
    Idle,
    Open,
    Jump,
}
