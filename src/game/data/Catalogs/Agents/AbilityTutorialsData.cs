using Stage;

namespace Talvo.Data;

/// <summary>The tutorials of all abilities. Only the catalog's first entry is used.</summary>
[Authored]
public class AbilityTutorialsData : IData
{
    /// <summary>Keyed by the balance id of the agent's ability.</summary>
    [Authored]
    internal Dictionary<uint, AbilityTutorial> _abilityTutorials = [];

    public static bool HasAbilityTutorial(uint characterSkinAbilityId) => GetTutorial(characterSkinAbilityId) != null;

    public static AbilityTutorial? GetTutorial(uint characterSkinAbilityId) =>
        AssetDataBase.All<AbilityTutorialsData>(DataBaseType.AbilityTutorials) is [var first, ..]
            ? first._abilityTutorials.GetValueOrDefault(characterSkinAbilityId)
            : null;

    public void Process()
    {
        foreach (var tutorial in _abilityTutorials.Values)
            tutorial.Process();
    }
}

public class AbilityTutorialDataBase : DataBase<AbilityTutorialsData>
{
    public void Process()
    {
        foreach (var entry in Entries)
            entry.Process();
    }
}
