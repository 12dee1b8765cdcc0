using Talvo.Data;

namespace Talvo.Abilities.Ingame;

/// <summary>The ability tutorial of a run.</summary>
public class AbilityTutorial
{
    public bool HasAbilityTutorial;

    /// <summary>The number of roads, counted from the start of the run.</summary>
    public int TutorialLenght;
    public TutorialPopupData[] popupData = [];
}
