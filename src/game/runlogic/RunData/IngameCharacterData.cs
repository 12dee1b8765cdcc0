using Stage;
using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>The agent of a run.</summary>
public class IngameCharacterData
{
    public SceneObject? CharacterPrefab;
    public CharacterClassData CharacterClass = null!;

    /// <summary>Added to the pace of the whole run.</summary>
    public float CharacterClassSpeedModifier;

    public void CleanUpAsset() => CharacterPrefab = null;
}
