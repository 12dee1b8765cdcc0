namespace Korvat.GUIEngine;

/// <summary>A controller, as the GUI manager and the views see it.</summary>
public interface IGUIController
{
    /// <summary>Whether the view is placed one step in front of the open screens.</summary>
    bool AlignZpos { get; set; }

    Task ShowAsync(bool alignZpos);

    /// <param name="parent">A transform or a scene object.</param>
    Task ShowAsync(StageObject? parent, bool alignZpos);
    Task CloseAsync();
    void SetActive(bool visible);
    bool IsActive();

    /// <summary>Called for the back key while the view is the topmost screen.</summary>
    Task OnBack();

    /// <summary>Called, possibly twice, when the view is on top again after another screen has closed.</summary>
    Task OnReactivate();

    /// <summary>The click handler for close buttons.</summary>
    Task OnClose(object? sender);

    /// <summary>Shows the view if necessary, and waits for the player's response. The caller closes the controller afterwards.</summary>
    Task<bool> WaitForResponse();

    /// <summary>Finds an object of the view by name, preferring active objects. Returns null if there is none.</summary>
    SceneObject? GetSceneObjectByName(string name);
}
