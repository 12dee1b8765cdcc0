using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Balance.Data;
using Talvo.Data;

namespace Talvo.GUI;

/// <summary>A binding that puts the menu model of the first agent row in its field directly into the GUI.</summary>
public class CharacterFull3DSlot : DataBinding
{
    private SceneObject? _goCharacter;

    protected override void OnDataChange(object?[]? values)
    {
        if (
            values is [BuyableBalanceData row, ..]
            && AssetDataBase.Instance.GetItemAssetData(DataBaseType.Characters, row.ID) is CharacterData agent
        )
            ServiceLocator.Get<GUIService>().LoadAsset(agent.UIPrefab, ref _goCharacter, Transform);
    }
}
