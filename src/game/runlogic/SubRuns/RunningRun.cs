namespace Talvo.GameLogic;

/// <summary>The part of a run spent on foot.</summary>
public class RunningRun(GameplaySessionManager gameplaySessionManager) : InGameRun(gameplaySessionManager)
{
    public override void Start()
    {
        base.Start();
        _guiEvents.RunModeGUIVisibilityChanged.Raise(true);
    }

    public override void End() => _guiEvents.RunModeGUIVisibilityChanged.Raise(false);
}
