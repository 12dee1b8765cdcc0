using Stage;
using Talvo.Balance.Data;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Track;

/// <summary>An agent token, tinted with the colour of the agent's class.</summary>
public class LaneObjectCharacterToken : LaneObjectPickup
{
    private static readonly ShaderId Color1 = "_Color1";
    private static readonly ShaderId Color2 = "_Color2";
    private static readonly Color Border = new(0.8627451f, 0.8627451f, 0.8627451f);

    public MeshRenderer? token;
    public MeshRenderer? character;

    /// <summary>Tints the token for an agent or an agent's currency. Other items are ignored.</summary>
    public void Init(BalanceData? item)
    {
        var id = (GameDataKind?)item?.Kind switch
        {
            GameDataKind.Currency => item!.Reference,
            GameDataKind.CharacterSkin => item!.ID,
            _ => 0u,
        };
        if (
            id == 0
            || !character.Exists()
            || token?.SharedMaterial is not { } material
            || CharacterData.GetData(id) is not { } agent
            || CharacterClassData.GetCharacterClassData(agent.Class) is not { } agentClass
        )
            return;
        material.Values.Set(Color1, agentClass.ClassColor);
        material.Values.Set(Color2, Border);
    }
}
