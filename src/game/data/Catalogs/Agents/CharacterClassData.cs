/*
 * Holds the walking, jumping and sliding values of agent classes as a catalog keyed by
 * CharacterClassType. CharacterData.Class has the same type, so an agent's class can be passed to
 * GetCharacterClassData, which returns null for an unlisted class.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>On-foot movement settings of an agent class.</summary>
public class CharacterClassData : ItemData
{
    public CharacterClassType Type;
    public string LocalizationName = "";
    public Color ClassColor;
    public float Speed;
    public float JumpHeight;
    public float JumpDistance;
    public float SwipeSpeed;
    public float SlideDistance;
    public float FallingSpeed;
    public Curve JumpCurve = new();

    public static CharacterClassData? GetCharacterClassData(CharacterClassType type) =>
        AssetDataBase.Find(DataBaseType.CharacterClasses, type, static (CharacterClassData data) => data.Type);
}

public class CharacterClassDataBase : DataBase<CharacterClassData>;
