using Talvo.Player;

namespace Talvo.Tutorials;

/// <summary>Leads the player through his first run.</summary>
public interface ITutorialServiceIngame
{
    /// <summary>The agent who runs.</summary>
    CharacterSkin GetTutorialCharacter();

    /// <summary>The runner has come to a place where something is shown or asked for.</summary>
    void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent);

    /// <summary>The player has done something. True when it was what he was asked for, so that it takes effect.</summary>
    bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent);
}
