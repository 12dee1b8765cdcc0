using Talvo.Data;

namespace Talvo.Abilities.Ingame;

/// <summary>The tutorial of an ability, as it is in a run.</summary>
public class AbilityTutorial
{
    public bool HasAbilityTutorial;

    /// <summary>In roads from the start of the run on.</summary>
    public int TutorialLenght;
    public TutorialPopupData[] popupData = [];
}
