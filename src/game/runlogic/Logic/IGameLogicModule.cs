namespace Talvo.GameLogic;

/// <summary>A module of a run that hears when the run stops for a while.</summary>
public interface IGameLogicModule
{
    void OnPause();
    void OnResume();
}
