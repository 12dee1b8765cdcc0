using Talvo.Player;

namespace Talvo.Tutorials;

/// <summary>Guides the player through the tutorial run.</summary>
public interface ITutorialServiceIngame
{
    /// <summary>Returns the agent of the tutorial run.</summary>
    CharacterSkin GetTutorialCharacter();

    /// <summary>Called when the runner reaches a tutorial trigger.</summary>
    void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent);

    /// <summary>Called on player input. Returns true if the input is the expected one and should take effect.</summary>
    bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent);
}
