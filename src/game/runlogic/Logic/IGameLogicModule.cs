namespace Talvo.GameLogic;

/// <summary>A module that is notified when the run pauses and resumes.</summary>
public interface IGameLogicModule
{
    void OnPause();
    void OnResume();
}
