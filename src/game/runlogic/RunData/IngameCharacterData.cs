using Stage;
using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>The agent of a run.</summary>
public class IngameCharacterData
{
    public SceneObject? CharacterPrefab;
    public CharacterClassData CharacterClass = null!;

    /// <summary>Added to the game speed.</summary>
    public float CharacterClassSpeedModifier;

    public void CleanUpAsset() => CharacterPrefab = null;
}
