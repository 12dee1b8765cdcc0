using Talvo.GUI.Plain;

namespace Talvo.GUI;

/// <summary>Makes the display of a run.</summary>
/// <param name="isTutorial">For the run in which the player learns to run.</param>
public class IngameControllerFactory(bool isTutorial)
{
    public bool IsTutorial => isTutorial;

    public virtual IIngameController CreateController() => new PlainIngameController();
}
