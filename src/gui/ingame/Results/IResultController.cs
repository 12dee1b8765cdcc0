namespace Talvo.GUI;

/// <summary>The result screen after a run.</summary>
public interface IResultController
{
    Task ShowAsync(bool alignZpos);

    /// <summary>Completes when the player has made a choice.</summary>
    Task<bool> WaitForResponse();
    ResultEndType GetResultQuitType();
    Task CloseAsync();
}
