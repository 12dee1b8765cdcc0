namespace Talvo.GUI;

/// <summary>Creates the HUD of a run.</summary>
/// <param name="isTutorial">True for the tutorial run.</param>
public class IngameControllerFactory(bool isTutorial)
{
    public virtual IIngameController CreateController() => isTutorial ? new IngameTutorialController(new()) : new IngameController(new());
}
