using Stage;
using Talvo.Character;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>The assets of an agent.</summary>
public class CharacterData : UniqueItemData<CharacterSkinType>
{
    public CharacterClassType Class;

    /// <summary>The prefab used in runs.</summary>
    public AssetData MainPrefab = new();

    /// <summary>The prefab used in menus.</summary>
    public AssetData UIPrefab = new();
    public AssetData? IntroCinematicTimeline;
    public EnvironmentCinematic[] Cinematics = [];

    /// <summary>Provides the agent's flight controls.</summary>
    [Authored]
    public FlyControlProvider? FlyControlProvider;
    public AssetData? SpecialOfferSpriteData;

    /// <summary>The portrait on the result screen of a lost level.</summary>
    public AssetData DisappointedSpriteData = new();

    public static CharacterData? GetData(uint id) =>
        AssetDataBase.Find(DataBaseType.Characters, id, static (CharacterData data) => data.UniqueID);

    /// <summary>Throws if the agent does not exist.</summary>
    public static EnvironmentCinematic? GetEnvirnmentCinematic(uint id, GameEnvironmentType environment) =>
        Array.Find(GetData(id)!.Cinematics, cinematic => cinematic.Environment == environment);
}

public class CharacterDataBase : DataBase<CharacterData>;
