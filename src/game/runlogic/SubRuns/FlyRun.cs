namespace Talvo.GameLogic;

/// <summary>The part of a run spent in flight.</summary>
public class FlyRun(GameplaySessionManager gameplaySessionManager) : InGameRun(gameplaySessionManager)
{
    public override void Start()
    {
        base.Start();
        _guiEvents.FlyModeGUIVisibilityChanged.Raise(true);
    }

    public override void End() => _guiEvents.FlyModeGUIVisibilityChanged.Raise(false);
}
