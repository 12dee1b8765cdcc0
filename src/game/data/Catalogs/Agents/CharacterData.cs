using Stage;
using Talvo.Character;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>An agent.</summary>
public class CharacterData : UniqueItemData<CharacterSkinType>
{
    public CharacterClassType Class;

    /// <summary>For runs.</summary>
    public AssetData MainPrefab = new();

    /// <summary>For menus.</summary>
    public AssetData UIPrefab = new();
    public AssetData? IntroCinematicTimeline;
    public EnvironmentCinematic[] Cinematics = [];

    /// <summary>How the agent flies.</summary>
    [Authored]
    public FlyControlProvider? FlyControlProvider;
    public AssetData? SpecialOfferSpriteData;

    public static CharacterData? GetData(uint id) =>
        AssetDataBase.Find(DataBaseType.Characters, id, static (CharacterData data) => data.UniqueID);

    /// <summary>The agent must exist.</summary>
    public static EnvironmentCinematic? GetEnvirnmentCinematic(uint id, GameEnvironmentType environment) =>
        Array.Find(GetData(id)!.Cinematics, cinematic => cinematic.Environment == environment);
}

public class CharacterDataBase : DataBase<CharacterData>;
