namespace Talvo.GUI;

/// <summary>The screen behind a run.</summary>
public interface IResultController
{
    Task ShowAsync(bool alignZpos);

    /// <summary>Ends when the player has chosen.</summary>
    Task<bool> WaitForResponse();
    ResultEndType GetResultQuitType();
    Task CloseAsync();
}
