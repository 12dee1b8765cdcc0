using Talvo.GUI.Plain;

namespace Talvo.GUI;

/// <summary>Creates the HUD of a run.</summary>
/// <param name="isTutorial">True for the tutorial run.</param>
public class IngameControllerFactory(bool isTutorial)
{
    public bool IsTutorial => isTutorial;

    public virtual IIngameController CreateController() => new PlainIngameController();
}
